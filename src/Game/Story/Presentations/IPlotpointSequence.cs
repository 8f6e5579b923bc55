namespace Vantor;

/// <summary>A story scene on its way to the screen.</summary>
public interface IPlotpointSequence : IPresentable
{
    IPlotpointSequenceData data { get; }
}
