namespace Tessaro.Engine;

/// <summary>One line of the log, with the object that it is about, if any.</summary>
public sealed record LogEntry(LogLevel Level, string Text, string StackTrace, object? About);
