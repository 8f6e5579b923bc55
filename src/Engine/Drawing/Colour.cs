/*
 * Holds a colour as four floats, reads and writes it as hex text, and mixes or multiplies colours
 * channel by channel. Construction doesn't limit the channels; Lerp limits only its share, and
 * ToString limits what it writes.
 */
using System.Globalization;

namespace Tessaro.Engine;

/// <summary>Red, green, blue and opacity, each from 0 to 1.</summary>
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1);
    /// <summary>
    /// White without opacity, so a blend from here to White changes only A.
    /// </summary>
    public static readonly Colour Clear = new(1, 1, 1, 0);

    /// <summary>Reads "#RRGGBB" or "#RRGGBBAA", also with one digit for each: "#RGB".</summary>
    public static Colour Parse(string text) =>
        TryParse(text, out var colour)
            ? colour
            : throw new FormatException($"\"{text}\" isn't a colour: write #RRGGBB or #RRGGBBAA.");

    public static bool TryParse(string? text, out Colour colour)
    {
        colour = White;
        // Doubles each digit, so "#F80" becomes "#FF8800" and one path reads both forms.
        if (text is ['#', _, _, _] or ['#', _, _, _, _])
            text = "#" + string.Concat(text.Skip(1).Select(digit => new string(digit, 2)));
        if (text is not { Length: 7 or 9 } || text[0] != '#')
            return false;
        if (!uint.TryParse(text.AsSpan(1), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return false;

        // Six digits get full opacity as their lowest byte: FF8000 becomes FF8000FF, so the shifts
        // below fit both lengths.
        if (text.Length == 7)
            bits = bits << 8 | 0xFF;
        colour = new Colour((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    public static Colour Lerp(Colour from, Colour to, float share)
    {
        share = Math.Clamp(share, 0, 1);
        return new Colour(
            from.R + (to.R - from.R) * share,
            from.G + (to.G - from.G) * share,
            from.B + (to.B - from.B) * share,
            from.A + (to.A - from.A) * share
        );
    }

    /// <summary>One colour seen through the other.</summary>
    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>
    /// Opacity is left out from 1 upwards, so "#FF8000" comes back unchanged after parsing.
    /// </summary>
    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{(A < 1 ? Byte(A).ToString("X2") : "")}";

    private static int Byte(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
