using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Pieces of pictures, and where each will stand on the atlas that is drawn from them.</summary>
public sealed class AtlasPage
{
    private readonly IReadOnlyList<(PartEntry Part, SKBitmap Pixels, int X, int Y)> pieces;
    private readonly int width;
    private readonly int height;

    private AtlasPage(IReadOnlyList<(PartEntry Part, SKBitmap Pixels, int X, int Y)> pieces, int width, int height) =>
        (this.pieces, this.width, this.height) = (pieces, width, height);

    /// <summary>As many pages as the pieces need.</summary>
    public static IEnumerable<AtlasPage> Arrange(IReadOnlyList<(PartEntry Part, DrawnPiece Drawn)> pieces, int largestSide)
    {
        if (pieces.Count == 0)
            return [];

        var packer = new AtlasPacker(largestSide);
        var places = packer.Pack([
            .. pieces.Select(piece => (InEights(piece.Drawn.Pixels.Width), InEights(piece.Drawn.Pixels.Height))),
        ]);
        return pieces
            .Zip(places, (piece, place) => (place.Page, Piece: (piece.Part, piece.Drawn.Pixels, place.X, place.Y)))
            .GroupBy(placed => placed.Page, placed => placed.Piece)
            .OrderBy(page => page.Key)
            .Select(page => new AtlasPage([.. page], packer.Pages[page.Key].Width, packer.Pages[page.Key].Height));
    }

    /// <summary>Tells each piece where it stands.</summary>
    public void Number(int number)
    {
        foreach (var (part, pixels, x, y) in pieces)
            (part.texture, part.region) = (number, [x, y, pixels.Width, pixels.Height]);
    }

    /// <summary>The pixels of the pieces are gone afterwards.</summary>
    public Atlas Draw()
    {
        using var sheet = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        foreach (var (_, pixels, x, y) in pieces)
        {
            using (pixels)
            using (var piece = pixels.PeekPixels())
                piece.ReadPixels(piece.Info, sheet.GetAddress(x, y), sheet.RowBytes);
        }

        sheet.SetImmutable(); // or Skia would copy it first
        using var half = sheet.Resize(sheet.Info.WithSize(width / 2, height / 2), new SKSamplingOptions(SKFilterMode.Linear));
        return new Atlas(width, height, ToPng(sheet), ToPng(half));
    }

    /// <summary>So that each piece begins on a whole pixel of the smaller copies, too, from which small pictures are drawn.</summary>
    private static int InEights(int size) => (size + 7) / 8 * 8;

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

/// <summary>A sheet with pieces of pictures, whole and at half its size.</summary>
public sealed record Atlas(int Width, int Height, byte[] Png, byte[] HalfPng);
