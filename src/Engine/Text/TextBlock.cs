using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>All glyphs of a text that share size and colour.</summary>
internal sealed record TextBlock(SKTextBlob Glyphs, float Size, Colour? Colour);
