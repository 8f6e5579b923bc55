using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows a share of a sprite that is authored as a full bar, starting at its left end.</summary>
internal sealed class BarFill(Sprite sprite)
{
    private readonly Vector2 fullEnd = sprite.Transform.OffsetMax;

    public void Show(float ratio)
    {
        var place = sprite.Transform;
        place.OffsetMax = fullEnd;
        var width = place.Size.X;
        var ends = sprite.Picture is { } picture ? picture.Insets.Left + picture.Insets.Right : 0;
        var shown = ratio > 0 ? Math.Max(ratio * width, Math.Min(ends, width)) : 0; // never thinner than its rounded ends

        sprite.Enabled = shown > 0;
        place.OffsetMax = fullEnd - new Vector2(width - shown, 0);
    }
}
