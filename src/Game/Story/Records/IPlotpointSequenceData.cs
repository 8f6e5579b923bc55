namespace Vantor;

public interface IPlotpointSequenceData : IStaticData
{
    PlotpointTrigger triggerType { get; }

    /// <summary>The number of a <see cref="PlotpointSequenceFormat"/>, or of a later one.</summary>
    int plotpointFormat { get; }

    /// <summary>The frames in the order in which they are shown.</summary>
    string[] frameDataIds { get; }
}
