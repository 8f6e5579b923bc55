namespace Vantor;

/// <summary>When the season starts.</summary>
public sealed class EpisodeStartPlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.EpisodeStart;
}
