namespace Vantor;

/// <summary>When the season can end.</summary>
public sealed class AscensionAvailablePlotpointSequenceData : VantorPlotpointSequenceData
{
    public AscensionAvailablePlotpointSequenceData() { }

    public AscensionAvailablePlotpointSequenceData(AscensionAvailablePlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.AscensionAvailable;

    public static AscensionAvailablePlotpointSequenceData Create() => new() { id = NewId.Text() };
}
