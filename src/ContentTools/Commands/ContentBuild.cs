namespace Vantor.ContentTools;

/// <summary>One run of the build: where the content lies, where its files go, and what the checks found.</summary>
public sealed class ContentBuild(string contentFolder, string outputFolder)
{
    public string ContentFolder { get; } = contentFolder;
    public string OutputFolder { get; } = outputFolder;
    public ValidationReport Report { get; } = new();

    /// <summary>Runs one check. Whatever it throws is a fault of the content, which the build names at its end.</summary>
    public bool Check(string name, Action check)
    {
        var log = new PerformanceLogger("Issues in " + name);
        log.Start();
        try
        {
            check();
        }
        catch (Exception fault)
        {
            log.count++;
            log.AddIssue(fault);
        }

        log.Stop();
        Report.Add(log);
        return log.issueCount == 0;
    }
}
