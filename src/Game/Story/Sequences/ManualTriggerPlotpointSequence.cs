using System.Collections;

namespace Vantor;

/// <summary>Follows the scene that asks for it by its id.</summary>
public sealed class ManualTriggerPlotpointSequence(ManualTriggerPlotpointSequenceData record) : PlotpointSequence(record)
{
    public string id => data.id;

    protected override IEnumerator AwaitTurn()
    {
        Queue();
        yield break;
    }
}
