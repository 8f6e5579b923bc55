using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>A measured text, ready to draw. Places are measured from the middle of its upper edge.</summary>
internal sealed class TextLayout : IDisposable
{
    /// <summary>Of a line, for a font size of 1.</summary>
    public const float LineHeight = 1.22f;

    /// <summary>From the upper edge of the line to the feet of the letters.</summary>
    public const float Baseline = 0.97f;

    /// <summary>Of an icon for a font size of 1: with the margin around its drawing it looks as large as the capitals.</summary>
    public const float IconHeight = 1.3f;

    public Vector2 Size { get; init; }

    public TextBlock[] Blocks { get; init; } = [];

    public PlacedIcon[] Icons { get; init; } = [];

    public float LargestFontSize { get; init; }

    public void Dispose()
    {
        foreach (var block in Blocks)
            block.Glyphs.Dispose();
    }
}

/// <summary>All glyphs of a text that share size and colour.</summary>
internal sealed record TextBlock(SKTextBlob Glyphs, float Size, Colour? Colour)
{
    public SKRect Bounds { get; } = Glyphs.Bounds;
}

/// <summary>An icon among the words; the area is measured from the text's upper edge, y up.</summary>
internal readonly record struct PlacedIcon(Picture Picture, Rect Area, bool IsTinted);
