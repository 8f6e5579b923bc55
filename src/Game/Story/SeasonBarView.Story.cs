namespace Vantor;

public sealed partial class SeasonBarView
{
    private void TellStoryOfAscension() => episode.TriggerPlotpoint(PlotpointTrigger.AscensionAvailable);
}
