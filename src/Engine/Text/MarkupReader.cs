/*
 * Cuts a text into pieces from front to back and appends them to the caller's list, which it
 * doesn't clear. On each turn Read takes either a tag or one piece off the front, so a tag affects
 * only what follows it. Words and spaces go through AddText, which has the shaper measure them,
 * and icons through AddIcon; both end in Add. What one piece decides about the next waits in
 * fields that Read resets first, so a reader handles one text at a time.
 */
using System.Globalization;

namespace Tessaro.Engine;

/// <summary>Takes a label's text apart into words, spaces and icons, each with its style.</summary>
internal sealed class MarkupReader(Shaper shaper)
{
    /// <summary>
    /// Higher than any screen. Some texts come from a server, and no float tells apart the widths of lines that are much larger.
    /// </summary>
    private const float LargestSize = 2000;

    private readonly Stack<TextStyle> styles = new();
    private List<TextPiece> pieces = [];
    private IReadOnlyList<Picture> icons = [];
    private TextStyle style;
    /// <summary>
    /// These three carry over from one piece to the next. Add stamps the first two on a piece and
    /// then clears them, so they count for that piece only.
    /// </summary>
    private bool mayBreak;
    private bool startsLine;
    private bool hasSentenceEnded;

    public void Read(ReadOnlySpan<char> text, bool hasMarkup, float size, IReadOnlyList<Picture> icons, List<TextPiece> pieces)
    {
        this.pieces = pieces;
        this.icons = icons;
        style = new TextStyle(size);
        mayBreak = startsLine = hasSentenceEnded = false;
        styles.Clear();

        while (!text.IsEmpty)
        {
            // A tag that ReadTag refuses is shown as text: LengthOfPiece searches from the second
            // character on, so the '<' is consumed and the loop moves on.
            if (hasMarkup && text[0] == '<' && ReadTag(text, out var tagLength))
            {
                text = text[tagLength..];
                continue;
            }

            var length = text[0] is '\n' or '\r' ? 1 : LengthOfPiece(text, hasMarkup);
            AddText(text[..length]);
            text = text[length..];
        }
    }

    /// <summary>Up to the next space, line break or tag; a hyphen belongs to the word before it.</summary>
    private static int LengthOfPiece(ReadOnlySpan<char> text, bool hasMarkup)
    {
        if (text[0] == ' ')
            return text.IndexOfAnyExcept(' ') is > 0 and var spaces ? spaces : text.Length;

        for (var i = 1; i < text.Length; i++)
        {
            if (text[i] is ' ' or '\n' or '\r' || (text[i] == '<' && hasMarkup))
                return i;
            // "well-known" becomes "well-" and "known", while "-a" and "3-4" stay whole.
            if (text[i - 1] == '-' && char.IsLetter(text[i]) && i > 1)
                return i;
            if (IsIdeograph(text[i]) || IsIdeograph(text[i - 1]))
                return i;
        }

        return text.Length;
    }

    /// <summary>Scripts without spaces, whose lines break anywhere.</summary>
    private static bool IsIdeograph(char letter) => letter is (>= '\u3041' and <= '\u30FF') or (>= '\u3400' and <= '\u9FFF');

    private void AddText(ReadOnlySpan<char> text)
    {
        if (text[0] == '\r')
            return;

        if (text[0] == '\n')
        {
            // The first break only sets the flag, so "a\n\nb" gives three pieces, the middle one
            // without a word, and a single break at the end adds nothing.
            if (startsLine)
                Add(new TextPiece(style, 0)); // an empty line
            startsLine = true;
            return;
        }

        var word = shaper.Shape(text);
        var isSpace = text[0] == ' ';
        // Must come before Add, which clears mayBreak. Spaces leave hasSentenceEnded alone, so in
        // "Hi. You" the full stop still counts at "You".
        var startsSentence = hasSentenceEnded && mayBreak && char.IsUpper(text[0]);
        Add(
            new TextPiece(style, word.Width * style.Size)
            {
                Word = word,
                IsSpace = isSpace,
                StartsSentence = startsSentence,
            }
        );
        if (!isSpace)
            hasSentenceEnded = text[^1] is '.' or '!' or '?';
        // Set after Add because it concerns the next piece. After an icon it stays false, so a
        // word directly behind one keeps to its line.
        mayBreak = !style.StaysTogether && (isSpace || text[^1] == '-' || IsIdeograph(text[^1]));
    }

    private void Add(TextPiece piece)
    {
        pieces.Add(piece with { MayBreak = mayBreak, StartsLine = startsLine });
        mayBreak = startsLine = false;
    }

    private bool ReadTag(ReadOnlySpan<char> text, out int length)
    {
        length = text.IndexOf('>') + 1;
        if (length == 0)
            return false;

        var tag = text[1..(length - 1)];
        if (tag is "br")
            AddText("\n");
        else if (tag is "nobr")
            Begin(style with { StaysTogether = true });
        else if (tag is "/size" or "/color" or "/nobr")
            End();
        else if (tag.StartsWith("size=") && TryReadSize(tag[5..], out var size))
            Begin(style with { Size = size });
        else if (tag.StartsWith("color=") && Colour.TryParse(tag[6..].Trim('"').ToString(), out var colour))
            Begin(style with { Colour = colour });
        else if (tag.StartsWith("sprite="))
            AddIcon(tag[7..]);
        else
            return false;

        return true;
    }

    private void Begin(TextStyle next)
    {
        styles.Push(style);
        style = next;
    }

    /// <summary>
    /// Closing tags aren't matched by name: each brings back the style from before the latest
    /// opening tag, and one too many changes nothing.
    /// </summary>
    private void End()
    {
        if (styles.Count > 0)
            style = styles.Pop();
    }

    private bool TryReadSize(ReadOnlySpan<char> value, out float size)
    {
        var isShare = value.EndsWith("%");
        if (!float.TryParse(value.TrimEnd('%'), NumberStyles.Float, CultureInfo.InvariantCulture, out size))
            return false;

        // A share refers to the style in force, not to the label: 50% inside a size of 40 gives
        // 20.
        if (isShare)
            size *= style.Size / 100;
        return size is > 0 and <= LargestSize;
    }

    private void AddIcon(ReadOnlySpan<char> value)
    {
        var end = value.IndexOf(' ');
        var number = end < 0 ? value : value[..end];
        // NumberStyles.None allows no sign, so index can't be negative and only its upper end
        // needs a check.
        if (!int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var index) || index >= icons.Count)
        {
            Log.Warning($"A text asks for the icon {number}, but its label has {icons.Count}.");
            return;
        }

        var icon = icons[index];
        var height = style.Size * TextLayout.IconHeight;
        Add(
            new TextPiece(style, height * icon.Size.X / icon.Size.Y)
            {
                Icon = icon,
                IconIsTinted = value.Contains("tint=1", StringComparison.Ordinal),
            }
        );
    }
}
