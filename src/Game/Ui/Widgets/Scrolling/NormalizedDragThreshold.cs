using Tessaro.Engine;

namespace Vantor;

/// <summary>Lets a drag begin after the same distance on every screen, measured by finger and not by pixels.</summary>
public sealed class NormalizedDragThreshold : Component
{
    [Authored] private int _referenceDPI = 96;

    private float configured;

    protected override void OnStart()
    {
        var input = Stage.Get<Input>();
        configured = input.DragThreshold;
        input.DragThreshold = MathF.Round(Stage.Get<Screen>().Dpi / _referenceDPI * configured);
    }

    protected override void OnDestroyed()
    {
        if (configured > 0) Stage.Get<Input>().DragThreshold = configured;
    }
}
