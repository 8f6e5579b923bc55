using System.Globalization;
using System.IO.Compression;
using System.Numerics;
using System.Text;
using System.Xml;
using SkiaSharp;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Draws the pictures of one bundle into atlases and writes the archive.</summary>
public sealed class BundleWriter(PictureUses uses, IReadOnlyDictionary<string, Drawing> drawings)
{
    private const int AtlasSize = 2048;

    /// <summary>In pixels. What is larger gets an atlas of its own, so that only what is on the screen takes up memory.</summary>
    private const int LargePicture = 600 * 600;

    /// <summary>Never today: the same content must give the same bytes.</summary>
    private static readonly DateTimeOffset FileTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    private readonly BundleIndex index = new();
    private readonly List<(string Name, byte[] Bytes)> files = [];

    public void Write(string path, IEnumerable<(SourceAsset Source, IReadOnlyList<AssetEntry> Entries)> assets)
    {
        var all = assets.ToList();
        foreach (var (source, entries) in all)
        {
            index.asset.AddRange(entries);
            if (!source.IsPicture) files.Add((source.Name, File.ReadAllBytes(source.FullPath)));
        }

        DrawPictures([.. index.asset.Where(entry => entry.kind is AssetKind.Picture)]);
        index.file = [.. files.Select(file => new FileEntry { name = file.Name, hash = BundleHash.Of(file.Bytes) })];
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, Archive(Encoding.UTF8.GetBytes(TextOf(index)), files));
    }

    /// <summary>A bundle with one record.</summary>
    public static void WriteSingle(string path, string assetName, string xml)
    {
        var bytes = Encoding.UTF8.GetBytes(xml);
        var index = new BundleIndex
        {
            file = [new FileEntry { name = assetName, hash = BundleHash.Of(bytes) }],
            asset = [new AssetEntry { name = assetName, kind = AssetKind.Record, file = assetName }],
        };
        File.WriteAllBytes(path, Archive(Encoding.UTF8.GetBytes(TextOf(index)), [(assetName, bytes)]));
    }

    private static byte[] Archive(byte[] index, IEnumerable<(string Name, byte[] Bytes)> files)
    {
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, bytes) in files.Prepend((BundleIndex.FileName, index)))
            {
                var isText = name.EndsWith(".xml", StringComparison.Ordinal);
                var entry = archive.CreateEntry(name, isText ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
                entry.LastWriteTime = FileTime;
                using var content = entry.Open();
                content.Write(bytes);
            }
        }

        return stream.ToArray();
    }

    private void DrawPictures(IReadOnlyList<AssetEntry> pictures)
    {
        var drawn = pictures.AsParallel().AsOrdered().Select(Draw).ToList();
        var groups = drawn.GroupBy(picture => picture.Pieces.Sum(piece => piece.Pixels.Pixels.Width * piece.Pixels.Pixels.Height) > LargePicture
            ? picture.Entry.name
            : Path.GetDirectoryName(picture.Entry.name)!);

        var atlases = groups.AsParallel().AsOrdered().SelectMany(group => DrawAtlases([.. group.SelectMany(picture => picture.Pieces)])).ToList();
        foreach (var (png, width, height, places) in atlases)
        {
            var name = $"atlas{index.texture.Count}.png";
            foreach (var (part, region) in places)
            {
                part.texture = index.texture.Count;
                part.region = region;
            }

            index.texture.Add(new TextureEntry { file = name, width = width, height = height });
            files.Add((name, png));
        }
    }

    private (AssetEntry Entry, List<(PartEntry Part, DrawnPiece Pixels)> Pieces) Draw(AssetEntry entry)
    {
        var drawing = drawings[entry.name];
        var (parts, cuts) = (uses.PartsOf(entry.name), uses.CutsOf(entry.name));
        var pieces = new List<(PartEntry Part, DrawnPiece Pixels)>();
        var groups = drawing.Groups.ToDictionary(group => group.Id, ViewCheck.EntryOf);
        entry.drawing!.part.Clear();
        entry.drawing.piece.Clear();

        // Code may ask for a picture by its path; only one that views take apart isn't needed whole.
        if (parts.Contains("") || parts.Count + cuts.Count == 0) Add(entry.drawing.part, new PartEntry(), drawing.Draw());
        foreach (var part in parts.Where(part => part.Length > 0)) Add(entry.drawing.part, groups[part], drawing.DrawPart(part));
        if (cuts.Count > 0)
        {
            foreach (var (group, pixels) in drawing.Cut(cuts)) Add(entry.drawing.piece, group.Length == 0 ? new PartEntry() : ViewCheck.EntryOf(drawing.Groups.First(one => one.Id == group)), pixels);
            entry.drawing.piece.AddRange(cuts.Where(cut => groups.ContainsKey(cut) && !entry.drawing.piece.Exists(one => one.name == cut)).Select(cut => groups[cut]));
        }

        return (entry, pieces);

        void Add(List<PartEntry> to, PartEntry part, DrawnPiece pixels)
        {
            to.Add(part);
            if (pixels.IsEmpty) return;

            part.at = new Vector2(pixels.X, pixels.Y) / BundleIndex.PixelsPerUnit;
            pieces.Add((part, pixels));
        }
    }

    private static IEnumerable<(byte[] Png, int Width, int Height, List<(PartEntry Part, List<int> Region)> Places)> DrawAtlases(
        IReadOnlyList<(PartEntry Part, DrawnPiece Pixels)> pieces)
    {
        if (pieces.Count == 0) yield break;

        var packer = new AtlasPacker(AtlasSize);
        var places = packer.Pack([.. pieces.Select(piece => (piece.Pixels.Pixels.Width, piece.Pixels.Pixels.Height))]);
        for (var page = 0; page < packer.Pages.Count; page++)
        {
            var (width, height) = packer.Pages[page];
            using var atlas = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
            using var canvas = new SKCanvas(atlas);
            canvas.Clear();
            var regions = new List<(PartEntry, List<int>)>();
            for (var i = 0; i < pieces.Count; i++)
            {
                if (places[i].Page != page) continue;

                var bitmap = pieces[i].Pixels.Pixels;
                canvas.DrawBitmap(bitmap, places[i].X, places[i].Y, SKSamplingOptions.Default);
                regions.Add((pieces[i].Part, [places[i].X, places[i].Y, bitmap.Width, bitmap.Height]));
                bitmap.Dispose();
            }

            using var pixels = atlas.PeekPixels();
            using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub | SKPngEncoderFilterFlags.Up, 6));
            yield return (png!.ToArray(), width, height, regions);
        }
    }

    private static string TextOf(BundleIndex index)
    {
        var text = new StringBuilder();
        using (var xml = XmlWriter.Create(text, new XmlWriterSettings { Indent = true, OmitXmlDeclaration = true, NewLineChars = "\n" }))
        {
            xml.WriteStartElement(nameof(BundleIndex));
            foreach (var file in index.file) Write(xml, "file", ("name", file.name), ("hash", file.hash));
            foreach (var texture in index.texture) Write(xml, "texture", ("file", texture.file), ("width", texture.width), ("height", texture.height));
            foreach (var asset in index.asset)
            {
                xml.WriteStartElement("asset");
                WriteAttributes(xml, ("name", asset.name), ("kind", asset.kind), ("file", asset.file));
                if (asset.drawing is { } drawing) WriteDrawing(xml, drawing);
                xml.WriteEndElement();
            }
        }

        return text.ToString();
    }

    private static void WriteDrawing(XmlWriter xml, DrawingEntry drawing)
    {
        xml.WriteStartElement("drawing");
        WriteAttributes(xml, ("size", drawing.size), ("insets", drawing.insets));
        foreach (var part in drawing.part) WritePart(xml, "part", part);
        foreach (var piece in drawing.piece) WritePart(xml, "piece", piece);
        xml.WriteEndElement();
    }

    private static void WritePart(XmlWriter xml, string element, PartEntry part) => Write(
        xml, element, ("name", part.name), ("inside", part.inside), ("pivot", part.pivot), ("hidden", part.hidden ? "true" : null), ("texture", part.texture),
        ("region", part.region), ("at", part.at));

    private static void Write(XmlWriter xml, string element, params (string Name, object? Value)[] attributes)
    {
        xml.WriteStartElement(element);
        WriteAttributes(xml, attributes);
        xml.WriteEndElement();
    }

    private static void WriteAttributes(XmlWriter xml, params (string Name, object? Value)[] attributes)
    {
        foreach (var (name, value) in attributes)
        {
            var text = value switch
            {
                null => "",
                Vector2 vector => string.Create(CultureInfo.InvariantCulture, $"{vector.X} {vector.Y}"),
                System.Collections.IEnumerable and not string => string.Join(", ", ((System.Collections.IEnumerable)value).Cast<IFormattable>().Select(one => one.ToString(null, CultureInfo.InvariantCulture))),
                _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
            };
            if (text.Length > 0) xml.WriteAttributeString(name, text);
        }
    }
}
