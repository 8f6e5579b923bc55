namespace Vantor;

/// <summary>When the player ends the season.</summary>
public sealed class AscensionStartPlotpointSequenceData : VantorPlotpointSequenceData
{
    public AscensionStartPlotpointSequenceData() { }

    public AscensionStartPlotpointSequenceData(AscensionStartPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionStarted;

    public static AscensionStartPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
