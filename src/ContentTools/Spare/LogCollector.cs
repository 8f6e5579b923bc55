using System.Globalization;
using System.Text;
using Tessaro.Engine;

namespace Vantor.ContentTools;

public delegate bool LogMessageHandler(StringBuilder message, LogLevel logLevel);

/// <summary>Where the tools' long operations write. Without a listener it goes to the platform's log.</summary>
public sealed class LogCollector(TimeProvider? clock = null)
{
    private const string Line = "+----------------------------------------------------";

    public event LogMessageHandler? onLogMessage;

    public void LogMessage(string message) => Send(new StringBuilder(message));

    public void LogHeader(string title) =>
        Send(
            new StringBuilder()
                .AppendLine(Line)
                .AppendLine(" | " + title)
                .AppendLine(" | " + (clock ?? TimeProvider.System).GetLocalNow().DateTime.ToString(CultureInfo.CurrentCulture))
                .AppendLine(Line)
        );

    public void LogReport<TKey>(IReadOnlyDictionary<TKey, PerformanceLogger> loggers) => LogReport(loggers.Values);

    /// <summary>One line each, the slowest first.</summary>
    public void LogReport(IEnumerable<PerformanceLogger> loggers) =>
        Send(
            PerformanceLogger
                .SortByTime(loggers)
                .Aggregate(new StringBuilder(), (text, logger) => text.AppendLine(logger.ToString()))
                .AppendLine()
        );

    public void LogReport(PerformanceLogger logger) => Send(new StringBuilder($"{logger.itemName}-{logger}").AppendLine());

    public void LogReport(string reportName, PerformanceLogger logger) =>
        Send(new StringBuilder($"{reportName} - {logger}").AppendLine());

    public void LogException(Exception exception)
    {
        if (onLogMessage is null)
            throw exception;
        onLogMessage(new StringBuilder(exception.Message), LogLevel.Exception);
    }

    public void LogAssert(string message) => onLogMessage?.Invoke(new StringBuilder(message), LogLevel.Assert);

    private void Send(StringBuilder text)
    {
        if (onLogMessage is null)
            Log.Info(text.ToString());
        else
            onLogMessage(text, LogLevel.Log);
    }
}

/// <summary>A long operation that tells how it went.</summary>
public interface IPerformanceLoggable
{
    LogCollector logCollector { get; }
}
