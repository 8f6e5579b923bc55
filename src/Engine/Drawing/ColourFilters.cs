using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>The filters that colour pictures, kept because most frames need the same ones as the last.</summary>
internal sealed class ColourFilters : IDisposable
{
    private const int Most = 2048;

    private readonly Dictionary<(SKColor Colour, byte Grey), SKColorFilter> known = [];

    /// <summary>The colour's opacity doesn't count here. Null changes nothing.</summary>
    public SKColorFilter? For(Colour colour, float grey)
    {
        var key = (Colour: ToSkia(colour.WithAlpha(1)), Grey: (byte)(Math.Clamp(grey, 0, 1) * 255));
        if (key == (SKColors.White, 0))
            return null;
        if (known.TryGetValue(key, out var filter))
            return filter;

        filter =
            key.Grey == 0
                ? SKColorFilter.CreateBlendMode(key.Colour, SKBlendMode.Modulate)
                : SKColorFilter.CreateColorMatrix(Matrix(key.Colour, key.Grey / 255f));
        known.Add(key, filter);
        return filter;
    }

    /// <summary>Makes room after a fade through many colours. Until now, the last frame could still need its filters.</summary>
    public void BeginFrame()
    {
        if (known.Count > Most)
            Dispose();
    }

    public void Dispose()
    {
        foreach (var filter in known.Values)
            filter.Dispose();
        known.Clear();
    }

    internal static SKColor ToSkia(Colour colour) => new(Byte(colour.R), Byte(colour.G), Byte(colour.B), Byte(colour.A));

    private static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    private static float[] Matrix(SKColor colour, float grey)
    {
        var (r, g, b) = (colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f);
        var (red, green, blue) = (0.299f * grey, 0.587f * grey, 0.114f * grey);
        var own = 1 - grey;
        return
        [
            r * (red + own),
            r * green,
            r * blue,
            0,
            0,
            g * red,
            g * (green + own),
            g * blue,
            0,
            0,
            b * red,
            b * green,
            b * (blue + own),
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
