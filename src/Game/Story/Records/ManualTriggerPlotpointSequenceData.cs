namespace Vantor;

/// <summary>When the game asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequenceData : VantorPlotpointSequenceData
{
    public ManualTriggerPlotpointSequenceData() { }

    public ManualTriggerPlotpointSequenceData(ManualTriggerPlotpointSequenceData other)
        : base(other) { }

    public override PlotpointTrigger triggerType => PlotpointTrigger.ManualTrigger;

    public static ManualTriggerPlotpointSequenceData Create() => new() { id = NewId.Text() };
}
