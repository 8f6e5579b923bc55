namespace Vantor.ContentTools;

/// <summary>Runs tests against the records of a registry; what a test throws becomes an issue of the report.</summary>
public sealed class ValidationPlan(IDataManager dataManager)
{
    private readonly List<IValidatable> tests = [];

    public ValidationReport report { get; } = new();

    /// <summary>What the tests are written against.</summary>
    public IDataManager dataManager { get; } = dataManager;

    public void Add(IValidatable test)
    {
        if (!tests.Contains(test))
            tests.Add(test);
    }

    /// <summary>Runs every test that was added.</summary>
    public void Validate()
    {
        foreach (var test in tests)
            Validate(test);
    }

    public void Validate(IValidatable test)
    {
        var logger = new PerformanceLogger("Issues in " + test.name);
        logger.Start();
        try
        {
            test.Run();
        }
        catch (Exception fault)
        {
            logger.count++;
            logger.AddIssue(fault);
        }
        finally
        {
            report.Add(logger);
            logger.Stop();
        }
    }
}

/// <summary>One test of the content. It reports a problem by throwing.</summary>
public interface IValidatable
{
    string name { get; }

    void Run();
}
