using SkiaSharp;

namespace Vantor.ContentTools;

/// <summary>Pixels without the transparent margin around them.</summary>
/// <param name="X">From the left edge of the whole picture.</param>
/// <param name="Y">From its top.</param>
public sealed record DrawnPiece(SKBitmap Pixels, int X, int Y)
{
    public static readonly DrawnPiece None = new(new SKBitmap(), 0, 0);

    public int Area => Pixels.Width * Pixels.Height;

    public bool IsEmpty => Area == 0;

    public byte[] ToPng()
    {
        using var png = Pixels.Encode(SKEncodedImageFormat.Png, quality: 100);
        return png.ToArray();
    }

    public static DrawnPiece Decode(byte[] file)
    {
        using var codec = SKCodec.Create(new MemoryStream(file));
        return Trim(
            SKBitmap.Decode(
                codec,
                new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul)
            ),
            0,
            0
        );
    }

    /// <param name="x">Where the bitmap's left edge is on the whole picture.</param>
    /// <param name="y">Where its top is.</param>
    public static DrawnPiece Trim(SKBitmap bitmap, int x, int y)
    {
        using var whole = bitmap;
        var (left, top, right, bottom) = (bitmap.Width, bitmap.Height, 0, 0);
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var line = 0; line < bitmap.Height; line++)
        {
            var row = pixels.Slice(line * bitmap.Width, bitmap.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;

            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, line);
            bottom = line + 1;
        }

        if (right <= left)
            return None;

        var trimmed = new SKBitmap(); // shares the pixels, which stay until both are gone
        bitmap.ExtractSubset(trimmed, new SKRectI(left, top, right, bottom));
        return new DrawnPiece(trimmed, x + left, y + top);
    }
}
