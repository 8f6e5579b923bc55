using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>The striking squares that a stage shows in place of pictures that it doesn't have.</summary>
internal sealed class MissingPictures
{
    private readonly Dictionary<string, Picture> known = [];

    public Picture Get(string name)
    {
        if (known.TryGetValue(name, out var picture)) return picture;

        Log.Error($"The picture \"{name}\" is missing: a square stands in its place.");
        return known[name] = new Picture(new Texture(name, Draw()));
    }

    private static SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(64, 64));
        using var paint = new SKPaint { Color = new SKColor(0xFF, 0x3D, 0xC8) };
        surface.Canvas.Clear(new SKColor(0x2B, 0x1A, 0x3F));
        surface.Canvas.DrawRect(0, 0, 32, 32, paint);
        surface.Canvas.DrawRect(32, 32, 32, 32, paint);
        return surface.Snapshot();
    }
}
