namespace Vantor;

public sealed partial class SeasonBarView
{
    partial void TellStoryOfAscension() => episode.TriggerPlotpoint(PlotpointTrigger.AscensionAvailable);
}
