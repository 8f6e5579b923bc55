/*
 * Carries a painter and two values to the end of a using block, where they go to EndFade; a
 * default scope does nothing.
 */
namespace Tessaro.Engine;

/// <summary>See <see cref="Painter.FadeTogether"/>.</summary>
public readonly ref struct FadeScope
{
    private readonly Painter? painter;
    private readonly int outside;
    private readonly float alpha;

    internal FadeScope(Painter painter, int outside, float alpha)
    {
        this.painter = painter;
        this.outside = outside;
        this.alpha = alpha;
    }

    public void Dispose() => painter?.EndFade(outside, alpha);
}
