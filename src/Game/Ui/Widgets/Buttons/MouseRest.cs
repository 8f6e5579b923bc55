using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>How long the mouse has neither moved, clicked nor turned its wheel. A hand at rest isn't on its way to anything.</summary>
public sealed class MouseRest
{
    private readonly Stage stage = Stage.Current;
    private Vector2 pointer = Stage.Current.Get<Input>().PointerPosition;

    public float Seconds { get; private set; }

    /// <summary>Of the mouse, in the world.</summary>
    public Vector2 Place => stage.Get<Screen>().Camera.ToWorld(pointer);

    /// <summary>To be called in each frame.</summary>
    public void Update()
    {
        var input = stage.Get<Input>();
        var isAtRest = input.PointerPosition == pointer && !input.PointerIsDown && !input.WheelWasTurned;
        Seconds = isAtRest ? Seconds + stage.Clock.UnscaledDelta : 0;
        pointer = input.PointerPosition;
    }
}
