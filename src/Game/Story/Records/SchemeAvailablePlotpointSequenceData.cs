namespace Vantor;

/// <summary>When a scheme can be bought.</summary>
public sealed class SchemeAvailablePlotpointSequenceData : VantorPlotpointSequenceData
{
    public override PlotpointTrigger triggerType => PlotpointTrigger.SchemeAvailable;

    public string businessId { get; set; } = "";
}
