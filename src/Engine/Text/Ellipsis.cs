using System.Globalization;
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Cuts the end off a text that is too long for its room.</summary>
internal static class Ellipsis
{
    private const string Dots = "…";

    /// <summary>The text itself if it fits, or if not even the dots would. Else its longest beginning that fits, with dots.</summary>
    public static string Shorten(TextRequest request, Vector2 room, Typesetter typesetter)
    {
        var text = request.Text;

        // Cutting can't make a single line lower, so one line always counts as low enough.
        var mostHeight = Math.Max(
            room.Y,
            typesetter.Measure(request with { Text = text.Split(["\n", "<br>"], default)[0], Width = float.PositiveInfinity }).Y
        );
        if (Fits(text) || !Fits(Dots))
            return text;

        var cuts = PlacesToCut(text, request.HasMarkup);
        var (fitting, tooLong) = (0, cuts.Count);
        while (tooLong - fitting > 1)
        {
            var middle = (fitting + tooLong) / 2;
            if (Fits(CutAt(middle)))
                fitting = middle;
            else
                tooLong = middle;
        }

        return CutAt(fitting);

        string CutAt(int cut) => text[..cuts[cut]].TrimEnd() + Dots;

        bool Fits(string candidate)
        {
            var needed = typesetter.Measure(request with { Text = candidate });
            return needed.X <= room.X + 0.5f && needed.Y <= mostHeight + 0.5f;
        }
    }

    /// <summary>Before each letter or tag; never inside a tag, an emoji or a letter with an accent.</summary>
    private static List<int> PlacesToCut(string text, bool hasMarkup)
    {
        var cuts = new List<int>();
        for (var i = 0; i < text.Length; )
        {
            cuts.Add(i);
            var tagEnd = hasMarkup && text[i] == '<' ? text.IndexOf('>', i) : -1;
            i = tagEnd > 0 ? tagEnd + 1 : i + StringInfo.GetNextTextElementLength(text, i);
        }

        return cuts;
    }
}
