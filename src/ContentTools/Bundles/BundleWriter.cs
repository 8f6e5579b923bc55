using System.IO.Compression;
using System.Numerics;
using System.Text;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Draws the pictures of bundles into atlases and writes the archives.</summary>
public sealed class BundleWriter(PictureUses uses, IReadOnlyDictionary<string, Drawing> drawings)
{
    /// <summary>In pixels. What is larger gets an atlas of its own, so that only what is on the screen takes up memory.</summary>
    private const int LargePicture = 600 * 600;

    private const int OwnSheet = 2048;

    /// <summary>Smaller, because a screen shows only some of a folder's pictures, and loads each sheet that holds one.</summary>
    private const int SharedSheet = 1024;

    /// <summary>Never today: the same content must give the same bytes.</summary>
    private static readonly DateTimeOffset FileTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public IReadOnlyDictionary<string, Drawing> Drawings => drawings;

    /// <summary>Another text for each other bundle that would be written.</summary>
    public string InputsOf(IEnumerable<BundleContent> contents)
    {
        var inputs = new StringBuilder();
        foreach (var (source, entries) in contents)
        {
            inputs.Append(source.Name);
            if (!source.IsPicture)
                inputs.Append(BundleHash.Of(File.ReadAllBytes(source.FullPath)));
            foreach (var entry in entries)
            {
                inputs.Append(entry.name);
                if (entry.drawing is { } drawing)
                    inputs.Append(InputsOf(entry)).AppendJoin(',', drawing.insets);
            }
        }

        return BundleHash.Of(Encoding.UTF8.GetBytes(inputs.ToString()));
    }

    /// <param name="pictureCache">The file that keeps this bundle's drawn pictures for the next build.</param>
    public void Write(string path, IReadOnlyList<BundleContent> contents, string pictureCache)
    {
        var index = new BundleIndex { asset = [.. contents.SelectMany(content => content.Entries)] };
        var files = contents
            .Select(content => content.Source)
            .Where(source => !source.IsPicture)
            .Select(source => (source.Name, File.ReadAllBytes(source.FullPath)))
            .ToList();
        var pictureInputs = AssetBundles.Version + InputsOf(contents.Where(content => content.Source.IsPicture));
        var pictures = DrawnPictures.Load(pictureCache, pictureInputs);
        if (pictures is null)
        {
            pictures = DrawPictures(index, pictureInputs);
            pictures.Save(pictureCache);
        }

        pictures.AddTo(index, files);
        Write(path, index, files);
    }

    /// <summary>A bundle with one record.</summary>
    public static void WriteSingle(string path, string assetName, string xml) =>
        Write(
            path,
            new BundleIndex
            {
                asset =
                [
                    new AssetEntry
                    {
                        name = assetName,
                        kind = AssetKind.Record,
                        file = assetName,
                    },
                ],
            },
            [(assetName, Encoding.UTF8.GetBytes(xml))]
        );

    private static void Write(string path, BundleIndex index, IReadOnlyList<(string Name, byte[] Bytes)> files)
    {
        index.file = [.. files.Select(file => new FileEntry { name = file.Name, hash = BundleHash.Of(file.Bytes) })];
        using var stream = new MemoryStream();
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach (var (name, bytes) in files.Prepend((BundleIndex.FileName, Encoding.UTF8.GetBytes(IndexText.Of(index)))))
            {
                var isText = name.EndsWith(".xml", StringComparison.Ordinal);
                var entry = archive.CreateEntry(name, isText ? CompressionLevel.Optimal : CompressionLevel.NoCompression);
                entry.LastWriteTime = FileTime;
                using var content = entry.Open();
                content.Write(bytes);
            }
        }

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, stream.ToArray());
    }

    private DrawnPictures DrawPictures(BundleIndex index, string inputs)
    {
        // Many names stand for one picture; it is drawn once.
        var distinct = index.asset.Where(entry => entry.kind is AssetKind.Picture).GroupBy(InputsOf).ToList();
        var drawn = distinct.AsParallel().AsOrdered().Select(twins => Draw(twins.First())).ToList();
        foreach (var twins in distinct)
        {
            var first = twins.First().drawing!;
            foreach (var twin in twins.Skip(1))
                (twin.drawing!.part, twin.drawing.piece) = (first.part, first.piece);
        }

        var atlases = drawn
            .GroupBy(picture =>
                picture.Pieces.Sum(piece => piece.Pixels.Area) > LargePicture
                    ? picture.Name
                    : Path.GetDirectoryName(picture.Name)!
            )
            .AsParallel()
            .AsOrdered()
            .SelectMany(together =>
                Atlas.DrawAll([.. together.SelectMany(picture => picture.Pieces)], together.Count() == 1 ? OwnSheet : SharedSheet)
            )
            .ToList();
        foreach (var (number, atlas) in atlases.Index())
        {
            foreach (var (part, region) in atlas.Places)
                (part.texture, part.region) = (number, region);
        }

        return new DrawnPictures(
            inputs,
            distinct.SelectMany(twins => twins).ToDictionary(picture => picture.name, picture => picture.drawing!),
            [.. atlases.Select(atlas => new DrawnPictures.AtlasFile(atlas.Width, atlas.Height, atlas.Png, atlas.HalfPng))]
        );
    }

    private string InputsOf(AssetEntry picture)
    {
        var shown = new[] { uses.PartsOf(picture.name), uses.CutsOf(picture.name), uses.LeftOutOf(picture.name) };
        return $"{drawings[picture.name].Hash} {string.Join(' ', shown.Select(ids => string.Join(',', ids.Order())))}";
    }

    private (string Name, List<(PartEntry Part, DrawnPiece Pixels)> Pieces) Draw(AssetEntry entry)
    {
        var drawing = drawings[entry.name];
        var (parts, cuts) = (uses.PartsOf(entry.name), uses.CutsOf(entry.name));
        var pieces = new List<(PartEntry Part, DrawnPiece Pixels)>();
        entry.drawing!.part.Clear();
        entry.drawing.piece.Clear();

        // Code may ask for a picture by its path; only one that views take apart isn't needed whole.
        if (parts.Contains("") || parts.Count + cuts.Count == 0)
            Add(entry.drawing.part, "", drawing.Draw());
        foreach (var part in parts.Where(part => part.Length > 0))
            Add(entry.drawing.part, part, drawing.DrawPart(part));
        if (cuts.Count == 0)
            return (entry.name, pieces);

        foreach (var (group, pixels) in drawing.Cut(cuts, uses.LeftOutOf(entry.name)))
            Add(entry.drawing.piece, group, pixels);

        // Groups without pixels of their own are listed too: a skeleton follows them outwards to find a piece's bone.
        var listed = entry.drawing.piece.Select(piece => piece.name).ToHashSet();
        entry.drawing.piece.AddRange(drawing.Groups.Where(group => !listed.Contains(group.Id)).Select(group => group.ToEntry()));
        return (entry.name, pieces);

        void Add(List<PartEntry> to, string name, DrawnPiece pixels)
        {
            var part = EntryOf(name);
            to.Add(part);
            if (pixels.IsEmpty)
                return;

            part.at = new Vector2(pixels.X, pixels.Y) / BundleIndex.PixelsPerUnit;
            pieces.Add((part, pixels));
        }

        PartEntry EntryOf(string name) =>
            drawing.Groups.FirstOrDefault(group => group.Id == name)?.ToEntry() ?? new PartEntry { name = name };
    }
}
