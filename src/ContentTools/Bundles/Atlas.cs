using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Pieces of pictures on one sheet, and where each stands.</summary>
public sealed record Atlas(
    byte[] Png,
    byte[] HalfPng,
    int Width,
    int Height,
    IReadOnlyList<(PartEntry Part, List<int> Region)> Places
)
{
    /// <summary>As many sheets as the pieces need, whose pixels are gone afterwards.</summary>
    public static IEnumerable<Atlas> DrawAll(IReadOnlyList<(PartEntry Part, DrawnPiece Pixels)> pieces, int largestSide)
    {
        if (pieces.Count == 0)
            yield break;

        var packer = new AtlasPacker(largestSide);
        var places = packer.Pack([
            .. pieces.Select(piece => (Even(piece.Pixels.Pixels.Width), Even(piece.Pixels.Pixels.Height))),
        ]);
        for (var page = 0; page < packer.Pages.Count; page++)
        {
            var here = pieces
                .Zip(places, (piece, place) => (piece.Part, piece.Pixels.Pixels, place.X, place.Y, place.Page))
                .Where(piece => piece.Page == page)
                .Select(piece => (piece.Part, piece.Pixels, piece.X, piece.Y));
            yield return Draw([.. here], packer.Pages[page].Width, packer.Pages[page].Height);
        }
    }

    private static Atlas Draw(IReadOnlyList<(PartEntry Part, SKBitmap Pixels, int X, int Y)> pieces, int width, int height)
    {
        using var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        sheet.Erase(SKColors.Transparent);
        foreach (var (_, pixels, x, y) in pieces)
        {
            using var piece = pixels.PeekPixels();
            piece.ReadPixels(piece.Info, sheet.GetAddress(x, y), sheet.RowBytes);
        }

        var places = pieces
            .Select(piece => (piece.Part, new List<int> { piece.X, piece.Y, piece.Pixels.Width, piece.Pixels.Height }))
            .ToList();
        foreach (var piece in pieces)
            piece.Pixels.Dispose();

        sheet.SetImmutable(); // or Skia would copy it first
        using var half = sheet.Resize(sheet.Info.WithSize(width / 2, height / 2), new SKSamplingOptions(SKFilterMode.Linear));
        return new Atlas(ToPng(sheet), ToPng(half), width, height, places);
    }

    /// <summary>With even sizes, each piece begins on a whole pixel of the half-sized sheet too.</summary>
    private static int Even(int size) => size + size % 2;

    /// <summary>
    /// Flat colours pack best, and are read fastest, without a filter. To pack harder would take much of a first build's time.
    /// </summary>
    private static byte[] ToPng(SKBitmap sheet)
    {
        using var all = sheet.PeekPixels();
        using var png = all.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, 5));
        return png!.ToArray();
    }
}
