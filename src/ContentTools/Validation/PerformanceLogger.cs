using System.Diagnostics;
using System.Text;

namespace Vantor.ContentTools;

/// <summary>How long one thing took and what was wrong with it.</summary>
public sealed class PerformanceLogger(string type, string itemName = "")
{
    private readonly Stopwatch stopwatch = new();
    private List<string>? issues;

    public string itemName { get; set; } = itemName;
    public int count { get; set; }
    public int issueCount => issues?.Count ?? 0;

    /// <summary>In ticks of 10,000 to the millisecond, whatever the machine's stopwatch counts in.</summary>
    public long elapsed => stopwatch.Elapsed.Ticks;

    public void Start() => stopwatch.Start();

    public void Stop() => stopwatch.Stop();

    public void AddIssue(Exception exception) => AddIssue(exception.Message);

    public void AddIssue(string issueMessage) => (issues ??= []).Add(issueMessage);

    public StringBuilder? AllIssues() => issues?.Aggregate(new StringBuilder(), (text, issue) => text.AppendLine(issue));

    public override string ToString()
    {
        var text = $"{count} x {type} {itemName} took {FormatTime(stopwatch)} ";
        return issues is null ? text : text + Environment.NewLine + string.Concat(issues);
    }

    public static string FormatTime(Stopwatch stopwatch) => FormatTime(stopwatch.Elapsed.Ticks);

    public static string FormatTime(long ticks) =>
        (ticks / TimeSpan.TicksPerMillisecond) switch
        {
            _ when ticks == 0 => "[NO TIME]",
            0 => "< 1ms",
            < 1000 and var milliseconds => milliseconds + "ms",
            var milliseconds => milliseconds / 1000 + "s",
        };

    public static IEnumerable<PerformanceLogger> SortByTime(IEnumerable<PerformanceLogger> loggers) =>
        loggers.OrderByDescending(logger => logger.elapsed);

    public static IEnumerable<PerformanceLogger> SortByIssueCount(IEnumerable<PerformanceLogger> loggers) =>
        loggers.OrderByDescending(logger => logger.issueCount);
}
