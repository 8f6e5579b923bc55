using System.Diagnostics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Collects what goes wrong during a frame, where an exception would be swallowed, and fails the play after it.</summary>
internal sealed class Faults
{
    private const int MostCalls = 8;

    private readonly List<string> found = [];
    private readonly List<string> expected = [];

    /// <summary>The message of an exception, and the files and lines that it came through.</summary>
    public static string Describe(Exception exception) =>
        (exception is PlayFailedException ? "" : $"{exception.GetType().Name}: ")
        + exception.Message
        + SourceLines(exception.StackTrace)
        + (exception.InnerException is { } cause ? $"{Environment.NewLine}Caused by {Describe(cause)}" : "");

    public void Expect(string text) => expected.Add(text);

    public void Add(string fault)
    {
        if (!expected.Exists(text => fault.Contains(text, StringComparison.Ordinal)))
            found.Add(fault);
    }

    public void AddIfError(LogEntry entry)
    {
        if (entry.Level is not (LogLevel.Error or LogLevel.Assert or LogLevel.Exception))
            return;
        if (expected.Exists(text => entry.Text.Contains(text, StringComparison.Ordinal)))
            return;

        // The trace of a plain error has no line numbers, but the code that logs it is still on the stack.
        var trace = entry.Level is LogLevel.Exception ? entry.StackTrace : new StackTrace(fNeedFileInfo: true).ToString();
        found.Add(
            $"The game reported an error: {entry.Text}{(entry.About is null ? "" : $" ({entry.About})")}{SourceLines(trace)}"
        );
    }

    public void ThrowIfAny()
    {
        if (found.Count == 0)
            return;

        var all = string.Join(Environment.NewLine, found.Distinct().Append("The play was here:"));
        found.Clear();
        throw new PlayFailedException(all);
    }

    /// <summary>The calls of a trace that have a file and line, without those of the log and the workbench.</summary>
    private static string SourceLines(string? trace) =>
        string.Concat(
            (trace ?? "")
                .Split(Environment.NewLine)
                .Where(call => call.Contains(":line ", StringComparison.Ordinal) && !IsPlumbing(call))
                .Take(MostCalls)
                .Select(call => Environment.NewLine + call)
        );

    private static bool IsPlumbing(string call) =>
        new[] { "/Play/Workbench/", "/Diagnostics/", " Xunit.", nameof(Stage) + ".RaiseLogged" }.Any(
            call.Replace('\\', '/').Contains
        );
}

/// <summary>The game didn't do what the play expects, or logged an error.</summary>
public sealed class PlayFailedException(string message) : Exception(message);
