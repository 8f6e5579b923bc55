namespace Vantor;

/// <summary>When a scheme can be automated.</summary>
public sealed class AutomationAvailablePlotpointSequenceData : VantorPlotpointSequenceData
{
    public AutomationAvailablePlotpointSequenceData() { }

    public AutomationAvailablePlotpointSequenceData(AutomationAvailablePlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AutomationAvailable;

    public string businessId { get; set; } = "";

    public static AutomationAvailablePlotpointSequenceData Create() => new() { id = NewId.Text() };
}
