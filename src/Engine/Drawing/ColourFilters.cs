using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>The filters that colour pictures, kept because most frames need the same ones as the last.</summary>
internal sealed class ColourFilters : IDisposable
{
    private const int Most = 2048;

    private readonly Dictionary<(uint Colour, byte Grey), SKColorFilter> known = [];

    /// <summary>The colour's opacity doesn't count here. Null changes nothing.</summary>
    public SKColorFilter? For(Colour colour, float grey)
    {
        var key = (Colour: (uint)ToSkia(colour.WithAlpha(1)), Grey: (byte)(Math.Clamp(grey, 0, 1) * 255));
        if (key is (0xFFFFFFFF, 0))
            return null;
        if (known.TryGetValue(key, out var filter))
            return filter;

        if (known.Count == Most)
            Dispose(); // a long fade through many colours
        filter =
            key.Grey == 0
                ? SKColorFilter.CreateBlendMode(new SKColor(key.Colour), SKBlendMode.Modulate)
                : SKColorFilter.CreateColorMatrix(Matrix(colour, grey));
        known.Add(key, filter);
        return filter;
    }

    public void Dispose()
    {
        foreach (var filter in known.Values)
            filter.Dispose();
        known.Clear();
    }

    internal static SKColor ToSkia(Colour colour) => new(Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A));

    private static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    private static float[] Matrix(Colour colour, float grey)
    {
        var (red, green, blue) = (0.299f * grey, 0.587f * grey, 0.114f * grey);
        var own = 1 - grey;
        return
        [
            colour.R * (red + own),
            colour.R * green,
            colour.R * blue,
            0,
            0,
            colour.G * red,
            colour.G * (green + own),
            colour.G * blue,
            0,
            0,
            colour.B * red,
            colour.B * green,
            colour.B * (blue + own),
            0,
            0,
            0,
            0,
            0,
            1,
            0,
        ];
    }
}
