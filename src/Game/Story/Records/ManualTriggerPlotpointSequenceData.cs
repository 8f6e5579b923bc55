namespace Vantor;

/// <summary>When the game asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.ManualTrigger;
}
