namespace Tessaro.Engine;

/// <summary>The glyphs of a word in the order in which they stand, for a font size of 1.</summary>
internal sealed record ShapedWord(GlyphRun[] Runs, float Width, bool IsRightToLeft);
