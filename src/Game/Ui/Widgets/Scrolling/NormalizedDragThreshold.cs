using Tessaro.Engine;

namespace Vantor;

/// <summary>Sets the drag threshold by physical distance instead of pixels, so it feels the same on every screen.</summary>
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
