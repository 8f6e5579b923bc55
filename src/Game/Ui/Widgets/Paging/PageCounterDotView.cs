using Tessaro.Engine;

namespace Vantor;

/// <summary>One page in a <see cref="PageCounterView"/>.</summary>
public sealed class PageCounterDotView : ViewTemplate
{
    [Authored]
    private Sprite dot = null!;

    public Colour colour
    {
        set => dot.Colour = value;
    }
}
