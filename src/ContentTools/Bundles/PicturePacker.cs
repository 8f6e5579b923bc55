using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>
/// Draws a bundle's pictures, in the parts that views show, and packs them into atlases. Each picture and each atlas is a
/// task of its own, and no thread waits for another: so all processors have work until the end.
/// </summary>
public sealed class PicturePacker(PictureUses uses, PictureSet pictures)
{
    private const int OwnSheet = 2048;

    /// <summary>Smaller, because a screen shows only some of a folder's pictures, and loads each sheet that holds one.</summary>
    private const int SharedSheet = 1024;

    /// <summary>Another text for each other picture, or for other parts of it.</summary>
    public string InputsOf(AssetEntry picture)
    {
        var shown = new[] { uses.PartsOf(picture.name), uses.CutsOf(picture.name), uses.LeftOutOf(picture.name) };
        return $"{pictures[picture.name].Hash} {string.Join(' ', shown.Select(ids => string.Join(',', ids.Order())))}";
    }

    /// <summary>Tells each picture where its parts stand.</summary>
    /// <param name="inputs">A hash of everything that the pictures are drawn from.</param>
    internal async Task<DrawnPictures> Pack(IEnumerable<AssetEntry> entries, string inputs)
    {
        // Many names stand for one picture; it is drawn once.
        var distinct = entries.GroupBy(InputsOf).ToList();
        var drawn = await Task.WhenAll(distinct.Select(twins => Task.Run(() => Draw(twins.First()))));
        foreach (var twins in distinct)
        {
            var first = twins.First().drawing!;
            foreach (var twin in twins.Skip(1))
                (twin.drawing!.part, twin.drawing.piece) = (first.part, first.piece);
        }

        var pages = drawn.GroupBy(picture => picture.Atlas).SelectMany(Arrange).ToList();
        foreach (var (number, page) in pages.Index())
            page.Number(number);
        return new DrawnPictures(
            inputs,
            distinct.SelectMany(twins => twins).ToDictionary(picture => picture.name, picture => picture.drawing!),
            await Task.WhenAll(pages.Select(page => Task.Run(page.Draw)))
        );
    }

    private PictureParts Draw(AssetEntry entry) => new(entry, pictures[entry.name], uses);

    private static IEnumerable<AtlasPage> Arrange(IEnumerable<PictureParts> together)
    {
        var drawn = together.ToList();
        return AtlasPage.Arrange([.. drawn.SelectMany(picture => picture.Pieces)], drawn.Count == 1 ? OwnSheet : SharedSheet);
    }
}
