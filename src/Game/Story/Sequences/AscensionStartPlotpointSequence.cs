namespace Vantor;

public sealed class AscensionStartPlotpointSequence(AscensionStartPlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override void Watch(ISeason season) => lifetime.Follow(season, nameof(season.onAscend), Trigger);
}
