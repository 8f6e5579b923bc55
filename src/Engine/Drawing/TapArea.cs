namespace Tessaro.Engine;

/// <summary>Takes taps on the object's rectangle and draws nothing.</summary>
public class TapArea : Graphic
{
    public TapArea() => TakesTaps = true;

    protected internal sealed override void OnDraw(Painter painter) { }
}
