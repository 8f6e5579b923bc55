namespace Vantor.ContentTools;

/// <summary>A long operation that tells how it went.</summary>
public interface IPerformanceLoggable
{
    LogCollector logCollector { get; }
}
