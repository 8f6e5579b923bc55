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

    /// <summary>Each check with so many issues or more on a line of its own, the worst first.</summary>
    public StringBuilder Report(int leastIssues = 0) =>
        PerformanceLogger
            .SortByIssueCount(perfLogResults.Where(result => result.issueCount >= leastIssues))
            .Aggregate(new StringBuilder(), (text, result) => text.AppendLine(result.ToString()))
            .AppendLine();

    public StringBuilder Summary(int leastIssues = 0)
    {
        var text = new StringBuilder($"Validation {(isSuccess ? "Success!" : "FAILED")} after {totalTests} tests").Append(
            $" taking {PerformanceLogger.FormatTime(totalElapsed)}"
        );
        return isSuccess ? text : text.AppendLine().Append(Report(leastIssues));
    }
}
