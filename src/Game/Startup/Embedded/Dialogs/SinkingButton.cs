using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A button of which one part sinks while it is held down.</summary>
public abstract class SinkingButton : TzoButton
{
    [Authored]
    private float topOffset = -10;

    private Vector2 upPosition;

    public enum ButtonState
    {
        UP = 0,
        DOWN = 1,
    }

    protected abstract Transform SinkingPart { get; }

    public override void SetParameter(string stateParameter)
    {
        base.SetParameter(stateParameter);
        Show(isPressed ? ButtonState.DOWN : ButtonState.UP);
    }

    protected override void OnCreated() => upPosition = SinkingPart.Offset;

    private void Show(ButtonState state) =>
        SinkingPart.Offset = upPosition + new Vector2(0, state == ButtonState.DOWN ? topOffset : 0);
}
