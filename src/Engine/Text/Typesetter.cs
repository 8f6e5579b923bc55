using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>Breaks text into lines, measures it and makes it ready to draw.</summary>
internal sealed class Typesetter : IDisposable
{
    /// <summary>A line with a smaller share of the text's width looks like a mistake.</summary>
    private const float LeastLine = 0.34f;

    /// <summary>Where the last line has a smaller share, the words are spread evenly over all lines.</summary>
    private const float LeastLastLine = 0.6f;

    private readonly Shaper shaper = new();
    private readonly MarkupReader reader;
    private readonly SKTextBlobBuilder glyphs = new();
    private readonly Dictionary<Typeface, SKFont> fonts = [];
    private readonly List<TextPiece> pieces = [];
    private readonly List<TextLine> lines = [];
    private readonly List<TextStyle> styles = [];
    private readonly List<Vector2> places = [];

    public Typesetter() => reader = new MarkupReader(shaper);

    public Vector2 Measure(TextRequest text)
    {
        BreakLines(text);
        return SizeOfLines();
    }

    /// <param name="anchor">0 makes lines start at the same place, 0.5 centres them, 1 lets them end at the same place.</param>
    public TextLayout Set(TextRequest text, float anchor)
    {
        var size = Measure(text);
        if (anchor == 0.5f && lines.Count == 2 && FindSentence(text.Width) is > 0 and var second)
            size = BreakAt(second, text.FontSize);
        else if (anchor == 0.5f && lines.Count > 1 && lines[^1].Width < size.X * LeastLastLine)
            size = Measure(text with { Width = FindEvenWidth(text, size) });
        PlacePieces(anchor);
        var largest = lines.Count == 0 ? 0 : lines.Max(static line => line.FontSize);
        return new TextLayout
        {
            Size = size,
            LargestFontSize = largest,
            Blocks = MakeBlocks(),
            Icons = MakeIcons(),
        };
    }

    public void Dispose()
    {
        shaper.Dispose();
        glyphs.Dispose();
        foreach (var font in fonts.Values)
            font.Dispose();
    }

    private Vector2 SizeOfLines()
    {
        var size = Vector2.Zero;
        foreach (var line in lines)
            size = new Vector2(Math.Max(size.X, line.Width), size.Y + line.FontSize * TextLayout.LineHeight);
        return size;
    }

    /// <summary>Two lines are read most easily if the second begins with a sentence.</summary>
    /// <returns>The piece that begins the second line; 0 if no sentence leaves two lines that fit and look even.</returns>
    private int FindSentence(float width)
    {
        var found = 0;
        for (var i = 0; i < pieces.Count; i++)
        {
            if (pieces[i].StartsLine)
                return 0;
            if (!pieces[i].StartsSentence)
                continue;

            var (first, second) = (LineOf(0, i).Width, LineOf(i, pieces.Count).Width);
            var longer = Math.Max(first, second);
            if (longer <= width && Math.Min(first, second) >= longer * LeastLine)
                (found, width) = (i, longer);
        }

        return found;
    }

    private Vector2 BreakAt(int second, float fontSize)
    {
        lines.Clear();
        EndLine(0, second, fontSize);
        EndLine(second, pieces.Count, fontSize);
        return SizeOfLines();
    }

    /// <summary>The least width at which the text needs no more lines, so that all are about equally long.</summary>
    private float FindEvenWidth(TextRequest text, Vector2 size)
    {
        var (tooNarrow, enough) = (0f, Math.Min(size.X, text.Width)); // a word may be wider than its line
        while (enough - tooNarrow > 1)
        {
            var width = (tooNarrow + enough) / 2;
            var needed = Measure(text with { Width = width });
            if (needed.X <= width && needed.Y <= size.Y)
                enough = width;
            else
                tooNarrow = width;
        }

        return enough;
    }

    private void BreakLines(TextRequest text)
    {
        pieces.Clear();
        lines.Clear();
        reader.Read(text.Text, text.HasMarkup, text.FontSize, text.Icons, pieces);

        var (start, lastBreak, width) = (0, 0, 0f);
        for (var i = 0; i < pieces.Count; i++)
        {
            var piece = pieces[i];
            if (piece.StartsLine)
            {
                EndLine(start, i, text.FontSize);
                (start, width) = (i, 0);
            }

            if (piece.MayBreak)
                lastBreak = i;
            if (!piece.IsSpace && width + piece.Width > text.Width + 0.01f && lastBreak > start)
            {
                EndLine(start, lastBreak, text.FontSize);
                (start, width, i) = (lastBreak, 0, lastBreak - 1); // what follows the break is measured again
                continue;
            }

            width += piece.Width;
        }

        if (pieces.Count > 0)
            EndLine(start, pieces.Count, text.FontSize);
    }

    private void EndLine(int start, int end, float fontSize)
    {
        var line = LineOf(start, end);
        lines.Add(line.FontSize > 0 ? line : line with { FontSize = fontSize });
    }

    private TextLine LineOf(int start, int end)
    {
        var last = end;
        while (last > start && pieces[last - 1].IsSpace)
            last--;

        var (width, size) = (0f, 0f);
        for (var i = start; i < last; i++)
        {
            width += pieces[i].Width;
            size = Math.Max(size, pieces[i].Style.Size);
        }

        return new TextLine(start, last, width, size);
    }

    /// <summary>Finds the left end of each piece on its baseline, from the middle of the text's upper edge, y down.</summary>
    private void PlacePieces(float anchor)
    {
        places.Clear();
        var top = 0f;
        foreach (var line in lines)
        {
            while (places.Count < line.Start)
                places.Add(default); // spaces at the end of a line
            OrderRightToLeft(line);
            var place = new Vector2(-line.Width * anchor, top + line.FontSize * TextLayout.Baseline);
            for (var i = line.Start; i < line.End; i++)
            {
                places.Add(place);
                place.X += pieces[i].Width;
            }

            top += line.FontSize * TextLayout.LineHeight;
        }
    }

    /// <summary>Words of Arabic or Hebrew that follow each other are read from the right.</summary>
    private void OrderRightToLeft(TextLine line)
    {
        for (var i = line.Start; i < line.End; i++)
        {
            if (!pieces[i].IsRightToLeft)
                continue;

            var end = i + 1;
            for (var next = end; next < line.End && (pieces[next].IsRightToLeft || pieces[next].IsSpace); next++)
            {
                if (pieces[next].IsRightToLeft)
                    end = next + 1;
            }

            pieces.Reverse(i, end - i);
            i = end - 1;
        }
    }

    private TextBlock[] MakeBlocks()
    {
        styles.Clear();
        foreach (var piece in CollectionsMarshal.AsSpan(pieces))
        {
            if (piece.Word is not null && !piece.IsSpace && !styles.Contains(LookOf(piece)))
                styles.Add(LookOf(piece));
        }

        var blocks = new TextBlock[styles.Count];
        for (var i = 0; i < blocks.Length; i++)
            blocks[i] = new TextBlock(MakeGlyphs(styles[i]), styles[i].Size, styles[i].Colour);
        return blocks;
    }

    private static TextStyle LookOf(in TextPiece piece) => piece.Style with { StaysTogether = false };

    private SKTextBlob MakeGlyphs(TextStyle look)
    {
        for (var i = 0; i < places.Count; i++)
        {
            if (pieces[i] is not { Word: { } word, IsSpace: false } || LookOf(pieces[i]) != look)
                continue;

            foreach (var run in word.Runs)
                AddRun(run, places[i], look.Size);
        }

        return glyphs.Build()!;
    }

    private void AddRun(GlyphRun run, Vector2 start, float size)
    {
        var font = FontFor(run.Typeface);
        font.Size = size;
        var buffer = glyphs.AllocatePositionedRun(font, run.Glyphs.Length);
        run.Glyphs.CopyTo(buffer.Glyphs);
        var positions = buffer.Positions;
        for (var i = 0; i < positions.Length; i++)
        {
            var place = start + run.Places[i] * size;
            positions[i] = new SKPoint(place.X, place.Y);
        }
    }

    private SKFont FontFor(Typeface typeface)
    {
        if (fonts.TryGetValue(typeface, out var font))
            return font;

        return fonts[typeface] = new SKFont(typeface.Skia)
        {
            Subpixel = true,
            Hinting = SKFontHinting.None,
            Edging = SKFontEdging.Antialias,
        };
    }

    private PlacedIcon[] MakeIcons()
    {
        var icons = new List<PlacedIcon>();
        for (var i = 0; i < places.Count; i++)
        {
            if (pieces[i].Icon is not { } picture)
                continue;

            // Centred on the capitals, which are 0.7 of the font size high.
            var height = pieces[i].Style.Size * TextLayout.IconHeight;
            var bottom = -places[i].Y + pieces[i].Style.Size * 0.35f - height / 2;
            icons.Add(new PlacedIcon(picture, new Rect(places[i].X, bottom, pieces[i].Width, height), pieces[i].IconIsTinted));
        }

        return icons.ToArray();
    }
}

/// <summary>The pieces from <paramref name="Start"/> up to <paramref name="End"/>, which isn't among them.</summary>
internal readonly record struct TextLine(int Start, int End, float Width, float FontSize);

/// <summary>A text to set, with what decides its size.</summary>
internal readonly record struct TextRequest(
    string Text,
    bool HasMarkup,
    float FontSize,
    float Width,
    IReadOnlyList<Picture> Icons
);
