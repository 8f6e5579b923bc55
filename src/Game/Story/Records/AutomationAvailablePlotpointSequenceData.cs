namespace Vantor;

/// <summary>When a scheme can be automated.</summary>
public sealed class AutomationAvailablePlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.AutomationAvailable;

    public string businessId { get; set; } = "";
}
