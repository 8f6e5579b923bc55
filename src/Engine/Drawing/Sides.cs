using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// The pictures that go on to the left and right of the game, as high as the window. Further out they follow each other in
/// turn: right, left, game, right, left.
/// </summary>
public sealed record Sides(Picture Left, Picture Right);

/// <summary>Draws what a window shows beside the game's area.</summary>
internal sealed class SidePainter(Painter painter)
{
    /// <param name="window">In pixels of the canvas, like <paramref name="area"/>.</param>
    public void Draw(SKRect window, SKRect area, Sides? sides)
    {
        if (sides is null)
            return;

        painter.Use(Painter.InPixels, Colour.White, 0);
        painter.Decoder?.IsBesideGame = true;
        DrawToTheLeft(sides, window, area.Left);
        DrawToTheRight(sides, window, area.Right);
        painter.Decoder?.IsBesideGame = false;
    }

    private void DrawToTheLeft(Sides sides, SKRect window, float right)
    {
        for (var next = sides.Left; right > window.Left; next = Other(sides, next))
        {
            var width = WidthOf(next, window);
            right -= width;
            Draw(next, right, width, window);
        }
    }

    private void DrawToTheRight(Sides sides, SKRect window, float left)
    {
        for (var next = sides.Right; left < window.Right; next = Other(sides, next))
        {
            var width = WidthOf(next, window);
            Draw(next, left, width, window);
            left += width;
        }
    }

    private void Draw(Picture picture, float left, float width, SKRect window) =>
        painter.Draw(picture, new Rect(left, -window.Bottom, width, window.Height));

    private static Picture Other(Sides sides, Picture picture) => picture == sides.Left ? sides.Right : sides.Left;

    /// <summary>In whole pixels, or a line would show between two pictures.</summary>
    private static float WidthOf(Picture picture, SKRect window) =>
        Math.Max(1, MathF.Round(window.Height * picture.Size.X / picture.Size.Y));
}
