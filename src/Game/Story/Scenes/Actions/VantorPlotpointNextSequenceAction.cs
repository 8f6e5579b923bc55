using Tessaro.Engine;

namespace Vantor;

/// <summary>Asks for the scene that follows this one, and leaves its picture at once.</summary>
[Authored]
public sealed class VantorPlotpointNextSequenceAction : VantorPlotpointAction
{
    [Authored]
    public string sequenceId { get; private set; } = null!;

    protected override void Begin(Lifetime lifetime)
    {
        plotpoint.services.screenController.TriggerPlotpointId(sequenceId);
        if (!plotpoint.editMode)
            plotpoint.NextFrame();
    }
}
