using System.Globalization;
using System.Numerics;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// A picture of the content folder: an SVG, whole or in the parts that its groups with an id make, or a PNG, which is
/// whole and as large as it will be drawn.
/// </summary>
public sealed class Drawing
{
    /// <summary>What moves may stick out of the drawing: a clip can bring it into view.</summary>
    private const int Overhang = 48;

    private readonly byte[] file;
    private readonly SvgTree? svg;
    private readonly IReadOnlyList<DrawingLayer> layers = [];

    /// <summary>A picture that is made of others, one above the other.</summary>
    public Drawing(Vector2 size, IReadOnlyList<DrawingLayer> layers)
    {
        this.layers = layers;
        file = [];
        Size = size;
        Groups = [];
        Hash = BundleHash.Of(Encoding.UTF8.GetBytes($"{size} {string.Join(' ', layers.Select(layer => layer.Hash))}"));
    }

    private Drawing(byte[] file, SvgTree? svg, Vector2 size)
    {
        this.file = file;
        this.svg = svg;
        Size = size;
        Hash = BundleHash.Of(file);
        Groups = svg?.Groups ?? [];
    }

    /// <summary>In layout units.</summary>
    public Vector2 Size { get; }

    /// <summary>Another one for each other picture.</summary>
    public string Hash { get; }

    /// <summary>All groups with an id, in drawing order.</summary>
    public IReadOnlyList<DrawingGroup> Groups { get; }

    /// <exception cref="InvalidDataException">That is no picture; the message says why.</exception>
    public static Drawing Read(string path)
    {
        var file = File.ReadAllBytes(path);
        if (!path.EndsWith(".svg", StringComparison.OrdinalIgnoreCase))
        {
            using var codec = SKCodec.Create(new MemoryStream(file))
                ?? throw new InvalidDataException("This is no PNG, or it is damaged. Export it again.");
            return new Drawing(file, null, new Vector2(codec.Info.Width, codec.Info.Height) / BundleIndex.PixelsPerUnit);
        }

        try
        {
            var root = XDocument.Load(new MemoryStream(file)).Root!;
            if (root.Name != SvgTree.RootName)
                throw new InvalidDataException(
                    "This is no SVG: it doesn't begin with <svg xmlns=\"http://www.w3.org/2000/svg\">."
                );

            var size = new Vector2(Number(root, "width"), Number(root, "height"));
            return size is { X: > 0, Y: > 0 }
                ? new Drawing(file, new SvgTree(root), size)
                : throw new InvalidDataException("The drawing needs a width and a height.");
        }
        catch (System.Xml.XmlException exception)
        {
            throw new InvalidDataException($"This isn't well-formed SVG: {exception.Message}", exception);
        }
    }

    /// <summary>The whole picture.</summary>
    public DrawnPiece Draw() => svg is null && layers.Count == 0 ? DrawnPiece.Decode(file) : Draw(Size, 0, DrawOn);

    /// <summary>One group with all that is in it, or several with a space between their ids.</summary>
    public DrawnPiece DrawPart(string ids) => Draw(Size, 0, On(svg!.Only(ids.Split(' '))));

    /// <summary>
    /// The whole drawing, cut at these groups: what lies inside one and isn't cut further moves with it. Where a group
    /// is interrupted by another one, it gives several pieces.
    /// </summary>
    /// <param name="leftOut">Those among them that aren't wanted.</param>
    public IEnumerable<(string Group, DrawnPiece Piece)> Cut(IReadOnlySet<string> ids, IReadOnlySet<string> leftOut) =>
        svg!
            .Cut(ids)
            .Where(piece => !leftOut.Contains(piece.Group))
            .Select(piece => (piece.Group, Draw(Size, piece.Group.Length > 0 ? Overhang : 0, On(piece.Svg))));

    private static Action<SKCanvas> On(XElement svg) =>
        canvas =>
        {
            using var picture = SKSvg.CreateFromSvg(svg.ToString(SaveOptions.DisableFormatting));
            picture.Picture!.Playback(canvas);
        };

    /// <param name="overhang">How far beyond the picture's frame it may draw, in layout units.</param>
    private static DrawnPiece Draw(Vector2 size, int overhang, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(new SKRect(-overhang, -overhang, size.X + overhang, size.Y + overhang), useRTree: true));
        using var picture = recorder.EndRecording();

        // Most parts cover little of their picture. The rest needs no pixels.
        var scale = SKMatrix.CreateScale(BundleIndex.PixelsPerUnit, BundleIndex.PixelsPerUnit);
        var area = SKRectI.Ceiling(scale.MapRect(picture.CullRect), outwards: true);
        if (area.IsEmpty)
            return DrawnPiece.None;

        var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(-area.Left, -area.Top);
            canvas.Concat(scale);
            picture.Playback(canvas);
        }

        return DrawnPiece.Trim(bitmap, area.Left, area.Top);
    }

    /// <summary>Draws it with its upper left corner at the canvas's origin, in layout units.</summary>
    private void DrawOn(SKCanvas canvas)
    {
        foreach (var layer in layers)
            layer.Draw(canvas, Size, layer.Drawing.DrawLayer);
        if (svg is not null)
            On(svg.Root)(canvas);
    }

    private void DrawLayer(SKCanvas canvas, DrawingLayer layer)
    {
        canvas.ClipRect(new SKRect(0, 0, Size.X, Size.Y), antialias: true); // lines outside the frame are drawn otherwise
        if (svg is null)
            DrawOn(canvas);
        else
            On(svg.Changed(layer))(canvas);
    }

    private static float Number(XElement element, string attribute) =>
        float.TryParse((string?)element.Attribute(attribute), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : 0;
}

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
