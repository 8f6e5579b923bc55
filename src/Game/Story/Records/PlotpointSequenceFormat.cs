namespace Vantor;

public enum PlotpointSequenceFormat
{
    /// <summary>A story scene.</summary>
    Scene = 0,

    /// <summary>A tutorial scene.</summary>
    FTUE = 1,
}
