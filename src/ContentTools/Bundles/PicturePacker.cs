using System.Numerics;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Draws a bundle's pictures, in the parts that views show, and packs them into atlases. Each picture and each atlas is a
/// task of its own, and no thread waits for another: so all processors have work until the end.
/// </summary>
public sealed class PicturePacker(PictureUses uses, IReadOnlyDictionary<string, Drawing> drawings)
{
    /// <summary>In pixels. What is larger gets an atlas of its own, so that only what is on the screen takes up memory.</summary>
    private const int LargePicture = 600 * 600;

    private const int OwnSheet = 2048;

    /// <summary>Smaller, because a screen shows only some of a folder's pictures, and loads each sheet that holds one.</summary>
    private const int SharedSheet = 1024;

    /// <summary>Another text for each other picture, or for other parts of it.</summary>
    public string InputsOf(AssetEntry picture)
    {
        var shown = new[] { uses.PartsOf(picture.name), uses.CutsOf(picture.name), uses.LeftOutOf(picture.name) };
        return $"{drawings[picture.name].Hash} {string.Join(' ', shown.Select(ids => string.Join(',', ids.Order())))}";
    }

    /// <summary>Tells each picture where its parts stand.</summary>
    /// <param name="inputs">A hash of everything that the pictures are drawn from.</param>
    internal async Task<DrawnPictures> Pack(IEnumerable<AssetEntry> pictures, string inputs)
    {
        // Many names stand for one picture; it is drawn once.
        var distinct = pictures.GroupBy(InputsOf).ToList();
        var drawn = await Task.WhenAll(distinct.Select(twins => Task.Run(() => Draw(twins.First()))));
        foreach (var twins in distinct)
        {
            var first = twins.First().drawing!;
            foreach (var twin in twins.Skip(1))
                (twin.drawing!.part, twin.drawing.piece) = (first.part, first.piece);
        }

        var pages = drawn.GroupBy(SheetOf).SelectMany(Arrange);
        var atlases = await Task.WhenAll(pages.Select(page => Task.Run(page.Draw)));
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

    /// <summary>Pictures with the same answer stand on the same sheets.</summary>
    private static string SheetOf((string Name, List<(PartEntry Part, DrawnPiece Pixels)> Pieces) picture) =>
        picture.Pieces.Sum(piece => piece.Pixels.Area) > LargePicture ? picture.Name : Path.GetDirectoryName(picture.Name)!;

    private static IEnumerable<AtlasPage> Arrange(
        IEnumerable<(string Name, List<(PartEntry Part, DrawnPiece Pixels)> Pieces)> together
    )
    {
        var pictures = together.ToList();
        return AtlasPage.Arrange(
            [.. pictures.SelectMany(picture => picture.Pieces)],
            pictures.Count == 1 ? OwnSheet : SharedSheet
        );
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
