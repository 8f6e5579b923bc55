using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Drawing text: its letters, their outline, and the icons among them.</summary>
public sealed partial class Painter
{
    /// <summary>For a font size of 1.</summary>
    private const float OutlineWidth = 0.25f;

    /// <param name="place">The upper edge of the text, at the point that its lines are aligned to.</param>
    internal void Draw(TextLayout text, Vector2 place, Colour outline)
    {
        if (colour.A <= 0)
            return;

        using var together = outline.A > 0 ? FadeTogether(Around(text, place)) : default; // or the outline would show through
        DrawGlyphs(text, place, outline);
        var own = colour;
        foreach (var icon in text.Icons)
        {
            colour = icon.IsTinted ? own : Colour.White.WithAlpha(own.A);
            Draw(icon.Picture, new Rect(place + icon.Area.Position, icon.Area.Size));
        }

        colour = own;
    }

    /// <summary>A rectangle that holds the text however its lines are aligned, with room for the outline.</summary>
    private static Rect Around(TextLayout text, Vector2 place)
    {
        var size = text.Size + new Vector2(text.LargestFontSize);
        return new Rect(place.X - size.X, place.Y - size.Y, 2 * size.X, size.Y + text.LargestFontSize);
    }

    private void DrawGlyphs(TextLayout text, Vector2 place, Colour outline)
    {
        if (outline.A > 0)
        {
            foreach (var block in text.Blocks)
                Draw(block, place, outline, block.Size * OutlineWidth);
        }

        foreach (var block in text.Blocks)
            Draw(block, place, block.Colour is { } special ? special.WithAlpha(special.A * colour.A) : colour, 0);
    }

    private void Draw(TextBlock block, Vector2 place, Colour colour, float stroke)
    {
        var bounds = block.Bounds;
        bounds.Offset(place.X, -place.Y);
        bounds.Inflate(stroke, stroke);
        list.Add(
            new DrawCommand(DrawStep.Text)
            {
                Content = block.Glyphs,
                Target = new SKRect(place.X, -place.Y, place.X, -place.Y),
                Place = InOwnUnits,
                Colour = ColourFilters.ToSkia(colour),
                Filter = filters.For(Colour.White, grey),
                Mode = mode,
                IsSmooth = true,
                Stroke = stroke,
            },
            bounds
        );
    }
}
