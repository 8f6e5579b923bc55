using System.Text.Json;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// The pictures of one bundle, drawn into atlases. Drawing takes most of a build's time, so they are kept between builds,
/// and a bundle in which only a view or a text has changed uses them again.
/// </summary>
/// <param name="Inputs">A hash of everything that the pictures were drawn from.</param>
/// <param name="Drawings">Where the parts of each picture are in the atlases, by the picture's asset name.</param>
internal sealed record DrawnPictures(string Inputs, Dictionary<string, DrawingEntry> Drawings, IReadOnlyList<Atlas> Atlases)
{
    private static readonly JsonSerializerOptions Json = new() { IncludeFields = true };

    /// <returns>Null if the file is missing or damaged, or holds other pictures.</returns>
    public static DrawnPictures? Load(string file, string inputs)
    {
        if (!File.Exists(file))
            return null;

        try
        {
            var kept = JsonSerializer.Deserialize<DrawnPictures>(File.ReadAllBytes(file), Json);
            return kept?.Inputs == inputs ? kept : null;
        }
        catch (JsonException)
        {
            return null; // a build was interrupted while it wrote the file
        }
    }

    public void Save(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, JsonSerializer.SerializeToUtf8Bytes(this, Json));
    }

    public void AddTo(BundleIndex index, List<(string Name, byte[] Bytes)> files)
    {
        foreach (var picture in index.asset.Where(entry => entry.kind is AssetKind.Picture))
            picture.drawing = Drawings[picture.name];

        foreach (var atlas in Atlases)
        {
            var (name, half) = ($"atlas{index.texture.Count}.png", $"atlas{index.texture.Count}-half.png");
            index.texture.Add(
                new TextureEntry
                {
                    file = name,
                    half = half,
                    width = atlas.Width,
                    height = atlas.Height,
                }
            );
            files.Add((half, atlas.HalfPng));
            files.Add((name, atlas.Png));
        }
    }
}
