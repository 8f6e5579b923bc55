using Tessaro.Engine;

namespace Vantor;

/// <summary>A problem of the content itself, as grave as its log level says.</summary>
public class ContentManagerException : Exception
{
    public ContentManagerException() { }

    public ContentManagerException(string message, LogLevel logType)
        : base(message) => this.logType = logType;

    public ContentManagerException(string message, LogLevel logType, Exception inner)
        : base(message, inner) => this.logType = logType;

    public LogLevel logType { get; }

    public bool isFatal => logType is LogLevel.Error or LogLevel.Exception;
}
