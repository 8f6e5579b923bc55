using System.Numerics;
using System.Text;
using HarfBuzzSharp;
using Buffer = HarfBuzzSharp.Buffer;

namespace Tessaro.Engine;

/// <summary>Turns words into glyphs, and remembers them: most words of a frame were in the last one, too.</summary>
internal sealed class Shaper : IDisposable
{
    private const int MostWords = 4096;

    private readonly Dictionary<string, ShapedWord> known = [];
    private readonly Dictionary<string, ShapedWord>.AlternateLookup<ReadOnlySpan<char>> lookup;
    private readonly List<GlyphRun> runs = [];
    private readonly Buffer buffer = new();

    public Shaper() => lookup = known.GetAlternateLookup<ReadOnlySpan<char>>();

    public ShapedWord Shape(ReadOnlySpan<char> word)
    {
        if (lookup.TryGetValue(word, out var shaped))
            return shaped;

        if (known.Count == MostWords)
            known.Clear(); // numbers that run for hours
        return lookup[word] = ShapeNew(word);
    }

    public void Dispose() => buffer.Dispose();

    private ShapedWord ShapeNew(ReadOnlySpan<char> word)
    {
        runs.Clear();
        var width = 0f;
        var isRightToLeft = false;
        while (!word.IsEmpty)
        {
            var typeface = TypefaceOf(word, out var length);
            width = ShapeRun(typeface, word[..length], width, out isRightToLeft);
            word = word[length..];
        }

        return new ShapedWord(runs.ToArray(), width, isRightToLeft);
    }

    /// <summary>The typeface of the first letter, and how far it reaches.</summary>
    private static Typeface TypefaceOf(ReadOnlySpan<char> text, out int length)
    {
        Typeface? typeface = null;
        length = 0;
        while (length < text.Length)
        {
            Rune.DecodeFromUtf16(text[length..], out var rune, out var used);
            typeface ??= Typefaces.For(rune.Value);
            if (length > 0 && !Belongs(rune, typeface))
                break;

            length += used;
        }

        return typeface!;
    }

    private static bool Belongs(Rune rune, Typeface typeface) =>
        Rune.GetUnicodeCategory(rune)
            is System.Globalization.UnicodeCategory.Format
                or System.Globalization.UnicodeCategory.NonSpacingMark
        || typeface == Typefaces.For(rune.Value);

    private float ShapeRun(Typeface typeface, ReadOnlySpan<char> text, float start, out bool isRightToLeft)
    {
        buffer.ClearContents();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        isRightToLeft = buffer.Direction == Direction.RightToLeft;
        typeface.Shapes.Shape(buffer, []);

        var glyphs = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        var run = new GlyphRun(typeface, new ushort[glyphs.Length], new Vector2[glyphs.Length]);
        var unit = 1f / typeface.UnitsPerEm;
        for (var i = 0; i < glyphs.Length; i++)
        {
            run.Glyphs[i] = (ushort)glyphs[i].Codepoint;
            run.Places[i] = new Vector2(start + places[i].XOffset * unit, -places[i].YOffset * unit);
            start += places[i].XAdvance * unit;
        }

        runs.Add(run);
        return start;
    }
}

/// <summary>The glyphs of a word in the order in which they stand, for a font size of 1.</summary>
internal sealed record ShapedWord(GlyphRun[] Runs, float Width, bool IsRightToLeft);

/// <summary>Neighbours of one typeface. Places are measured from the start of the word, y down.</summary>
internal sealed record GlyphRun(Typeface Typeface, ushort[] Glyphs, Vector2[] Places);
