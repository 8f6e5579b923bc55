using System.Diagnostics;

namespace Tessaro.Engine;

/// <summary>How grave a log entry is. The numbers are what listeners and saved reports use.</summary>
public enum LogLevel
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}

/// <summary>
/// The one log of the process. Any thread may write; a stage is told only what its own thread wrote, so that a failing background
/// job never reaches the player as an error of the game.
/// </summary>
public static class Log
{
    private static readonly object Gate = new();

    /// <summary>Receives every entry of every thread, one at a time. A host points it at console and file.</summary>
    public static Action<LogEntry> Sink { get; set; } = WriteToConsole;

    public static void Info(string text, object? about = null) => Write(LogLevel.Log, text, about);

    public static void Warning(string text, object? about = null) => Write(LogLevel.Warning, text, about);

    public static void Error(string text, object? about = null) => Write(LogLevel.Error, text, about);

    public static void Exception(Exception exception, object? about = null) =>
        Write(new LogEntry(LogLevel.Exception, Describe(exception), exception.StackTrace ?? "", about));

    /// <summary>As <see cref="Exception(System.Exception, object?)"/>, with a sentence that says where and what now.</summary>
    public static void Exception(string context, Exception exception, object? about = null) =>
        Write(new LogEntry(LogLevel.Exception, $"{context}: {Describe(exception)}", exception.StackTrace ?? "", about));

    public static void Write(LogLevel level, string text, object? about = null) =>
        Write(new LogEntry(level, text, level is LogLevel.Error ? new StackTrace(2).ToString() : "", about));

    private static void Write(LogEntry entry)
    {
        lock (Gate)
            Sink(entry);
        Stage.CurrentOrNone?.RaiseLogged(entry);
    }

    private static string Describe(Exception exception) => $"{exception.GetType().Name}: {exception.Message}";

    private static void WriteToConsole(LogEntry entry)
    {
        var about = entry.About is null ? "" : $" ({entry.About})";
        var trace = entry.Level is LogLevel.Exception ? Environment.NewLine + entry.StackTrace : "";
        try
        {
            Console.Error.WriteLine($"{entry.Level}: {entry.Text}{about}{trace}");
        }
        catch (IOException)
        {
            // The terminal was closed, and the program goes on without it.
        }
    }
}

/// <summary>One line of the log, with the object that it is about, if any.</summary>
public sealed record LogEntry(LogLevel Level, string Text, string StackTrace, object? About);
