namespace Vantor;

/// <summary>When a scheme can be bought.</summary>
public sealed class SchemeAvailablePlotpointSequenceData : VantorPlotpointSequenceData
{
    public SchemeAvailablePlotpointSequenceData() { }

    public SchemeAvailablePlotpointSequenceData(SchemeAvailablePlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.SchemeAvailable;

    public string businessId { get; set; } = "";

    public static SchemeAvailablePlotpointSequenceData Create() => new() { id = NewId.Text() };
}
