namespace Vantor;

/// <summary>Plays in front of the fire that has just been lit. By then its season is gone, so it doesn't end with it.</summary>
public sealed class AscensionStartPlotpointSequence(AscensionStartPlotpointSequenceData record) : PlotpointSequence(record)
{
    protected override bool WaitsForCalm => false;

    protected override void Watch(ISeason season) => lifetime.Follow(season, nameof(season.onAscend), Trigger);
}
