using System.Text;

namespace Vantor.ContentTools;

/// <summary>What a run of checks found, and how long it took.</summary>
public sealed class ValidationReport
{
    private readonly List<PerformanceLogger> perfLogResults = [];
    private int totalTests;
    private int totalIssues;
    private long totalElapsed;

    public bool isSuccess { get; private set; } = true;

    public void Add(PerformanceLogger performanceLogger)
    {
        totalElapsed += performanceLogger.elapsed;
        totalTests++;
        totalIssues += performanceLogger.issueCount;
        isSuccess = totalIssues == 0;
        perfLogResults.Add(performanceLogger);
    }

    /// <summary>Every check on a line of its own, those with the most issues first.</summary>
    public StringBuilder Report() =>
        PerformanceLogger
            .SortByIssueCount(perfLogResults)
            .Aggregate(new StringBuilder(), (text, result) => text.AppendLine(result.ToString()))
            .AppendLine();

    public StringBuilder Summary()
    {
        var text = new StringBuilder($"Validation {(isSuccess ? "Success!" : "FAILED")} after {totalTests} tests").Append(
            $" taking {PerformanceLogger.FormatTime(totalElapsed)}"
        );
        return isSuccess ? text : text.AppendLine().Append(Report());
    }
}
