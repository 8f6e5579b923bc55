using System.Buffers.Binary;
using System.IO.Compression;
using System.Text;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>Writes the archives that the game loads.</summary>
public sealed class BundleWriter(PicturePacker packer)
{
    /// <summary>Never today: the same content must give the same bytes.</summary>
    private static readonly DateTimeOffset FileTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);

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
                    inputs.Append(packer.InputsOf(entry)).AppendJoin(',', drawing.insets);
            }
        }

        return BundleHash.Of(Encoding.UTF8.GetBytes(inputs.ToString()));
    }

    /// <param name="pictureCache">The file that keeps this bundle's drawn pictures for the next build.</param>
    public async Task Write(string path, IReadOnlyList<BundleContent> contents, string pictureCache)
    {
        var index = new BundleIndex { asset = [.. contents.SelectMany(content => content.Entries)] };
        var files = contents
            .Select(content => content.Source)
            .Where(source => !source.IsPicture)
            .Select(source => (source.Name, File.ReadAllBytes(source.FullPath)))
            .ToList();
        var pictureInputs = BundlePacker.Version + InputsOf(contents.Where(content => content.Source.IsPicture));
        var pictures = DrawnPictures.Load(pictureCache, pictureInputs);
        if (pictures is null)
        {
            pictures = await packer.Pack(index.asset.Where(entry => entry.kind is AssetKind.Picture), pictureInputs);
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
            [(assetName, Encoding.UTF8.GetBytes(xml.ReplaceLineEndings("\n")))]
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
                entry.ExternalAttributes = 0;
                using var content = entry.Open();
                content.Write(bytes);
            }
        }

        var bundle = stream.ToArray();
        HideSystem(bundle);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bundle);
    }

    /// <summary>An archive says of each file on which system it was packed. Friends on others would download it all again.</summary>
    private static void HideSystem(Span<byte> archive)
    {
        var end = archive[^22..];
        var entry = archive[BinaryPrimitives.ReadInt32LittleEndian(end[16..])..^22];
        while (!entry.IsEmpty)
        {
            entry[5] = 0;
            entry = entry[(46 + BinaryPrimitives.ReadUInt16LittleEndian(entry[28..]))..]; // only the name is of any length
        }
    }
}

/// <summary>A file on its way into a bundle, with the assets that it holds.</summary>
public sealed record BundleContent(SourceAsset Source, IReadOnlyList<AssetEntry> Entries);
