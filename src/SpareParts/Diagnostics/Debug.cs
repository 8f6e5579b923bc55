using System.Diagnostics;
using System.Numerics;
using System.Reflection;
using Tessaro.Engine;

namespace Tessaro.Core;

/// <summary>The framework's way to write to the log. Any thread may call it.</summary>
public static class Debug
{
    /// <summary>Whether this build is for its developers.</summary>
    public static bool isDebugBuild { get; } =
        typeof(Debug).Assembly.GetCustomAttribute<DebuggableAttribute>() is { IsJITOptimizerDisabled: true };

    public static LogWriter logger { get; } = new();

    /// <summary>Whether the newest errors stand over the picture.</summary>
    public static bool developerConsoleVisible
    {
        get => Console.IsVisible;
        set => Console.IsVisible = value;
    }

    private static DeveloperConsole Console => Stage.Current.Get<DeveloperConsole>();

    public static void ClearDeveloperConsole() => Console.Clear();

    public static void Log(object? message) => Log(message, null);

    public static void Log(object? message, Component? context) => Write(LogLevel.Log, message, context);

    public static void LogFormat(string format, params object?[] args) => Log(Fill(format, args));

    public static void LogFormat(Component? context, string format, params object?[] args) => Log(Fill(format, args), context);

    public static void LogWarning(object? message) => LogWarning(message, null);

    public static void LogWarning(object? message, Component? context) => Write(LogLevel.Warning, message, context);

    public static void LogWarningFormat(string format, params object?[] args) => LogWarning(Fill(format, args));

    public static void LogWarningFormat(Component? context, string format, params object?[] args) =>
        LogWarning(Fill(format, args), context);

    public static void LogError(object? message) => LogError(message, null);

    public static void LogError(object? message, Component? context) => Write(LogLevel.Error, message, context);

    public static void LogErrorFormat(string format, params object?[] args) => LogError(Fill(format, args));

    public static void LogErrorFormat(Component? context, string format, params object?[] args) =>
        LogError(Fill(format, args), context);

    /// <summary>On the game's own thread this opens the dialog for fatal errors.</summary>
    public static void LogException(Exception exception) => LogException(exception, null);

    public static void LogException(Exception exception, Component? context) => Engine.Log.Exception(exception, context);

    /// <summary>Does nothing: assertions only document the code.</summary>
    public static void Assert(bool condition, object? message = null, Component? context = null) { }

    public static void AssertFormat(bool condition, string format, params object?[] args) { }

    public static void AssertFormat(bool condition, Component? context, string format, params object?[] args) { }

    public static void LogAssertion(object? message, Component? context = null) { }

    public static void LogAssertionFormat(string format, params object?[] args) { }

    public static void LogAssertionFormat(Component? context, string format, params object?[] args) { }

    /// <summary>Stops here where a debugger is attached.</summary>
    public static void Break()
    {
        if (Debugger.IsAttached)
            Debugger.Break();
    }

    public static void DebugBreak() => Break();

    /// <summary>Lines in the scene are for an editor: a running game draws none.</summary>
    public static void DrawLine(Vector3 start, Vector3 end, Colour? color = null, float duration = 0, bool depthTest = true) { }

    public static void DrawRay(Vector3 start, Vector3 dir, Colour? color = null, float duration = 0, bool depthTest = true) { }

    /// <summary>A message that doesn't fit its arguments is written as it is: reporting an error must not cause another one.</summary>
    private static string Fill(string format, object?[] args)
    {
        try
        {
            return string.Format(format, args);
        }
        catch (FormatException)
        {
            return format;
        }
    }

    private static void Write(LogLevel level, object? message, Component? context) =>
        Engine.Log.Write(level, message?.ToString() ?? "", context);
}

/// <summary>The log as an object, for code that is handed what it shall write to.</summary>
public sealed class LogWriter
{
    public void Write(LogLevel level, string text, object? about = null) => Log.Write(level, text, about);

    public void Exception(Exception exception, object? about = null) => Log.Exception(exception, about);
}
