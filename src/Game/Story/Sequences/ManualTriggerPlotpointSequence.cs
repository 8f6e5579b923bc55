namespace Vantor;

/// <summary>Follows the scene that asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequence(ManualTriggerPlotpointSequenceData record) : PlotpointSequence(record)
{
    public string id => data.id;

    protected override bool WaitsForCalm => false;
}
