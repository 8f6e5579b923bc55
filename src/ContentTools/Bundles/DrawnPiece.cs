using SkiaSharp;

namespace Vantor.ContentTools;

/// <summary>Pixels without the transparent margin around them.</summary>
/// <param name="X">From the left edge of the whole picture.</param>
/// <param name="Y">From its top.</param>
public sealed record DrawnPiece(SKBitmap Pixels, int X, int Y)
{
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
            0
        );
    }

    /// <param name="margin">How far the bitmap reaches beyond the picture on each side.</param>
    public static DrawnPiece Trim(SKBitmap bitmap, int margin)
    {
        var (left, top, right, bottom) = (bitmap.Width, bitmap.Height, 0, 0);
        var pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.Width, bitmap.Width);
            var first = row.IndexOfAnyExcept(0u);
            if (first < 0)
                continue;

            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept(0u) + 1);
            top = Math.Min(top, y);
            bottom = y + 1;
        }

        using (bitmap)
        {
            if (right <= left)
                return new DrawnPiece(new SKBitmap(), 0, 0);

            using var trimmed = new SKBitmap();
            bitmap.ExtractSubset(trimmed, new SKRectI(left, top, right, bottom));
            return new DrawnPiece(trimmed.Copy(), left - margin, top - margin); // not a view that keeps the large one alive
        }
    }
}
