using System.Numerics;
using SkiaSharp;

namespace Vantor.ContentTools;

/// <summary>A drawing within another picture.</summary>
/// <param name="At">Its centre, from the picture's centre, y up.</param>
/// <param name="Colours">New colours for shapes by their ids.</param>
/// <param name="Without">Ids of what is left out.</param>
public sealed record DrawingLayer(
    Drawing Drawing,
    float Scale,
    Vector2 At,
    IReadOnlyDictionary<string, string> Colours,
    IReadOnlySet<string> Without
)
{
    public string Hash => $"{Drawing.Hash} {Scale} {At} {string.Join(',', Colours)} {string.Join(',', Without)}";

    public void Draw(SKCanvas canvas, Vector2 size, Action<SKCanvas, DrawingLayer> draw)
    {
        canvas.Save();
        canvas.Translate(size.X / 2 + At.X, size.Y / 2 - At.Y);
        canvas.Scale(Scale);
        canvas.Translate(-Drawing.Size.X / 2, -Drawing.Size.Y / 2);
        draw(canvas, this);
        canvas.Restore();
    }
}
