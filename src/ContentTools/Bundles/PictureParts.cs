using System.Numerics;
using Tessaro.Engine;

namespace Vantor.ContentTools;

/// <summary>A picture in the parts that views show, each with its pixels.</summary>
public sealed class PictureParts
{
    /// <summary>In pixels. What is larger gets an atlas of its own, so that only what is on the screen takes up memory.</summary>
    private const int LargePicture = 600 * 600;

    private readonly List<(PartEntry Part, DrawnPiece Drawn)> pieces = [];
    private readonly AssetEntry entry;
    private readonly Drawing drawing;

    /// <param name="entry">Its lists of parts and pieces are filled anew.</param>
    public PictureParts(AssetEntry entry, Drawing drawing, PictureUses uses)
    {
        (this.entry, this.drawing) = (entry, drawing);
        var (parts, cuts) = (uses.PartsOf(entry.name), uses.CutsOf(entry.name));
        entry.drawing!.part = [];
        entry.drawing.piece = [];

        // Code may ask for a picture by its path; only one that views take apart isn't needed whole.
        if (parts.Contains("") || parts.Count + cuts.Count == 0)
            Add(entry.drawing.part, "", drawing.Draw());
        foreach (var part in parts.Where(part => part.Length > 0))
            Add(entry.drawing.part, part, drawing.DrawPart(part));
        if (cuts.Count > 0)
            AddCut(entry.drawing.piece, drawing.Cut(cuts, uses.LeftOutOf(entry.name)));
    }

    /// <summary>Those that have pixels.</summary>
    public IReadOnlyList<(PartEntry Part, DrawnPiece Drawn)> Pieces => pieces;

    /// <summary>Pictures with the same answer stand on the same atlases.</summary>
    public string Atlas => pieces.Sum(piece => piece.Drawn.Area) > LargePicture ? entry.name : Path.GetDirectoryName(entry.name)!;

    private void AddCut(List<PartEntry> to, IEnumerable<(string Group, DrawnPiece Drawn)> cut)
    {
        foreach (var (group, drawn) in cut)
            Add(to, group, drawn);

        // Groups without pixels of their own are listed too: a skeleton follows them outwards to find a piece's bone.
        var listed = to.Select(piece => piece.name).ToHashSet();
        to.AddRange(drawing.Groups.Where(group => !listed.Contains(group.Id)).Select(group => group.ToEntry()));
    }

    private void Add(List<PartEntry> to, string name, DrawnPiece drawn)
    {
        var group = drawing.Groups.FirstOrDefault(group => group.Id == name);
        var part = group?.ToEntry() ?? new PartEntry { name = name };
        to.Add(part);
        if (drawn.IsEmpty)
            return;

        part.at = new Vector2(drawn.X, drawn.Y) / BundleIndex.PixelsPerUnit;
        pieces.Add((part, drawn));
    }
}
