using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A column that a record needs and the sheet lacks.</summary>
public sealed class CSVTreeNullReferenceException : NullReferenceException
{
    public CSVTreeNullReferenceException(string message, LogLevel logType)
        : base(message) => _ = logType;
}
