using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A cell or column that doesn't hold what its record needs.</summary>
public sealed class CSVTreeImportException : ContentManagerException
{
    public CSVTreeImportException(string message, LogLevel logType)
        : base(message, logType) { }

    public CSVTreeImportException(string message, LogLevel logType, Exception inner)
        : base(message, logType, inner) { }
}

/// <summary>A column that a record needs and the sheet lacks.</summary>
public sealed class CSVTreeNullReferenceException : NullReferenceException
{
    public CSVTreeNullReferenceException(string message, LogLevel logType)
        : base(message) => _ = logType;
}
