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
