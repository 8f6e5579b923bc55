using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Neighbours of one typeface. Places are measured from the start of the word, y down.</summary>
internal sealed record GlyphRun(Typeface Typeface, ushort[] Glyphs, Vector2[] Places);
