namespace Vantor;

/// <summary>When the season can end.</summary>
public sealed class AscensionAvailablePlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionAvailable;
}
