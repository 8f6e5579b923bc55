using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;

namespace Tessaro.Engine;

/// <summary>Reads the attributes that place an object.</summary>
internal static partial class LayoutReader
{
    /// <summary>Its own point that is placed: the object grows, turns and scales around it.</summary>
    public static Vector2 Anchor(string text)
    {
        var anchor = new Vector2(0.5f);
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            anchor = word switch
            {
                "left" => anchor with { X = 0 },
                "right" => anchor with { X = 1 },
                "bottom" => anchor with { Y = 0 },
                "top" => anchor with { Y = 1 },
                _ => throw new FormatException("Write left, right, top, bottom, or two of them with a space."),
            };
        }

        return anchor;
    }

    /// <summary>"600 420", "100%-14 50%": the share of the parent and what is added to it, for width and height.</summary>
    public static (Vector2 Share, Vector2 Units) Size(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 2)
            throw new FormatException("Write width and height, as \"600 420\" or \"100% 50%-14\".");

        var (width, height) = (Length(words[0]), Length(words[1]));
        return (new Vector2(width.Share, height.Share), new Vector2(width.Units, height.Units));
    }

    /// <summary>One number for both directions, or two.</summary>
    public static Vector2 Scale(string text)
    {
        var numbers = Converters.Numbers(text, text.Trim().Contains(' ') ? 2 : 1);
        return new Vector2(numbers[0], numbers[^1]);
    }

    public static Vector2 Vector(string text)
    {
        var numbers = Converters.Numbers(text, 2);
        return new Vector2(numbers[0], numbers[1]);
    }

    public static Layout Place(
        Vector2 pivot,
        Vector2 anchor,
        Vector2 at,
        Vector2 share,
        Vector2 units,
        Vector2 scale,
        float turn,
        Vector2 shift
    )
    {
        // The anchors are as far apart as the share asks, with the pivot's place between them on the anchor's point.
        var min = anchor - share * pivot;
        return new Layout(min, min + share, pivot, at, units, new Vector3(scale, 1), turn, shift);
    }

    private static (float Share, float Units) Length(string word)
    {
        var match = LengthPattern().Match(word);
        if (!match.Success)
        {
            throw new FormatException($"\"{word}\" is no length. Write units, or a share of the parent like 100% or 100%-14.");
        }

        return (Number(match.Groups["share"]) / 100, Number(match.Groups["units"]));
    }

    private static float Number(Group group) =>
        group.Success ? float.Parse(group.Value, NumberStyles.Float, CultureInfo.InvariantCulture) : 0;

    [GeneratedRegex(@"^((?<share>\d*\.?\d+)%(?<units>[+-]\d*\.?\d+)?|(?<units>\d*\.?\d+))$")]
    private static partial Regex LengthPattern();
}

/// <summary>Where an authored object stands in its parent's rectangle. See <see cref="Transform"/> for the parts.</summary>
internal readonly record struct Layout(
    Vector2 AnchorMin,
    Vector2 AnchorMax,
    Vector2 Pivot,
    Vector2 Offset,
    Vector2 SizeDelta,
    Vector3 Scale,
    float Turn,
    Vector2 Shift
);
