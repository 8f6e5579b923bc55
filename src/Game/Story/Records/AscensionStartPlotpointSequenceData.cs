namespace Vantor;

/// <summary>When the player ends the season.</summary>
public sealed class AscensionStartPlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionStarted;
}
