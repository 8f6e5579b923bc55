using System.Numerics;
using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>The striking squares that a stage shows in place of pictures that it doesn't have.</summary>
internal sealed class MissingPictures
{
    private const int Side = 64;

    private readonly Texture square = new("missing", Draw());

    /// <summary>Stands in for a picture that can't be read, which the caller logs.</summary>
    public Picture StandIn(string name, Vector2 size) => new(name, square, new PixelArea(0, 0, Side, Side), size);

    private static SKImage Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(Side, Side));
        using var paint = new SKPaint { Color = new SKColor(0xFF, 0x3D, 0xC8) };
        surface.Canvas.Clear(new SKColor(0x2B, 0x1A, 0x3F));
        surface.Canvas.DrawRect(0, 0, Side / 2, Side / 2, paint);
        surface.Canvas.DrawRect(Side / 2, Side / 2, Side / 2, Side / 2, paint);
        return surface.Snapshot();
    }
}
