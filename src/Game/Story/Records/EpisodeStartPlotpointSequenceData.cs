namespace Vantor;

/// <summary>When the season starts.</summary>
public sealed class EpisodeStartPlotpointSequenceData : VantorPlotpointSequenceData
{
    public EpisodeStartPlotpointSequenceData() { }

    public EpisodeStartPlotpointSequenceData(EpisodeStartPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.EpisodeStart;

    public static EpisodeStartPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
