using Tessaro.Engine;

namespace Vantor;

/// <summary>Lets a drag begin after the same distance on every screen, measured by finger and not by pixels.</summary>
public sealed class NormalizedDragThreshold : Component
{
    [Authored]
    private int referenceDPI = 96;

    private float configured;

    protected override void OnCreated()
    {
        configured = Stage.Get<Input>().DragThreshold;
        Fit();
        ScreenChangeListener.onWindowResize += Fit; // a window can move to another screen
    }

    protected override void OnDestroyed()
    {
        ScreenChangeListener.onWindowResize -= Fit;
        Stage.Get<Input>().DragThreshold = configured;
    }

    private void Fit() => Stage.Get<Input>().DragThreshold = MathF.Round(Stage.Get<Screen>().Dpi / referenceDPI * configured);
}
