/*
 * Turns a figure's element and its drawing into the SkeletonData that Skeleton plays. Read sets
 * the origin first, since bone and piece positions are measured from it, then walks the child
 * elements to number bones and slots. Only with those lists complete can it assign the drawn
 * pieces of each skin to bones and slots, and the clip tracks to their targets. What the element
 * names but the drawing lacks is remembered in one set, so that clips written for a richer drawing
 * still load. The lists fill up during Read, so an instance serves for one reading.
 */
using System.Numerics;

namespace Tessaro.Engine;

/// <summary>Fits the bones, slots and clips of a figure's element to the parts of its drawing.</summary>
/// <param name="art">The drawing, named here or around.</param>
internal sealed class SkeletonReader(ValueReader values, Element element, ElementAttribute? art)
{
    private const string UsualSkin = "default";

    /// <summary>
    /// The index here is the bone's number, used for parents, hidden bones, pieces and clip
    /// targets, so entries must not be moved or removed.
    /// </summary>
    private readonly List<Bone> bones = [];
    private readonly List<Slot> slots = [];
    /// <summary>
    /// Runs parallel to the slots: entry n is the bone that slot n hangs on.
    /// </summary>
    private readonly List<int> slotBones = [];
    private readonly List<(int Slot, string Picture, int Bone)> hiddenBones = [];
    /// <summary>
    /// From the name of a drawing's part to the number of its bone. The empty name leads to the
    /// root, bone 0.
    /// </summary>
    private readonly Dictionary<string, int> partBones = [];

    /// <summary>The slot pictures that show a part: "faceHappy" is "Happy" of slot 0.</summary>
    private readonly Dictionary<string, (int Slot, List<string> Names)> slotParts = [];

    /// <summary>Bones and slots of the look that this drawing has no parts for.</summary>
    private readonly HashSet<string> lacking = [];

    /// <summary>
    /// In the drawing's own coordinates, where y grows downwards.
    /// </summary>
    private Vector2 origin;

    /// <summary>The share of the drawing where the figure's place is.</summary>
    public Vector2 Pivot { get; private set; } = new(0.5f, 0);

    public Vector2 Size { get; private set; }

    /// <summary>
    /// Split at single spaces; an empty array means that the whole picture belongs to the figure.
    /// </summary>
    private string[] ChosenParts { get; } = element["part"]?.Split(' ') ?? [];

    /// <summary>
    /// Gives null without a picture to work on. Pivot and Size hold real values only once the
    /// drawing has been found.
    /// </summary>
    public SkeletonData? Read()
    {
        if (art is null)
        {
            values.Problems.Add(element.Place, "A skeleton needs a picture: write art.");
            return null;
        }

        if (Find(art) is not var (bundle, entry))
            return null;

        ReadOrigin(entry);
        // The root has no parent and an empty name, so a clip attribute without a dot, such as
        // "alpha", moves the whole figure.
        bones.Add(new Bone("", -1, Vector2.Zero, true));
        partBones[""] = 0;
        foreach (var child in element.Children)
            ReadBone(child, 0, entry);

        // Pieces look up their owners in the bones and slots read above, so this can't come before
        // the loop.
        var skins = ReadSkins(bundle, entry, art);
        var clips = ClipReader.ReadAll(element, values, AddTrack, (_, calls) =>
            values.Problems.Add(calls.Place, "The clips of a skeleton call nobody: listen to Completed.")
        );
        return new SkeletonData
        {
            Bones = [.. bones],
            Slots = [.. slots],
            HiddenBones = [.. hiddenBones],
            Skins = skins,
            Clips = clips,
            Plays = ClipReader.FindPlayed(element, clips, values),
        };
    }

    private Dictionary<string, SkeletonPiece[]> ReadSkins(AssetBundle bundle, AssetEntry entry, ElementAttribute usual)
    {
        // The usual skin goes in first because Skeleton starts with the first entry. Other skins
        // add pieces only; bones and slots come from the main drawing, and their parts are matched
        // by name.
        var skins = new Dictionary<string, SkeletonPiece[]> { [UsualSkin] = ReadPieces(bundle, entry, usual) };
        foreach (var skin in element.Children.Where(child => child.Name is "skin"))
        {
            if (skin["name"] is not { } name || skin.Get("art") is not { } other)
                values.Problems.Add(skin.Place, "A skin needs a name and art.");
            else if (Find(other) is var (otherBundle, otherEntry))
                skins[name] = ReadPieces(otherBundle, otherEntry, other);
        }

        return skins;
    }

    /// <summary>
    /// An empty result becomes null, so that callers can check and take apart what was found in one
    /// pattern.
    /// </summary>
    private FoundAsset? Find(ElementAttribute art)
    {
        var found = values.Try(art, name => values.Library.FindLoadedWith(typeof(Picture), name, values.File));
        return found.Entry is null ? null : found;
    }

    private void ReadOrigin(AssetEntry entry)
    {
        Size = entry.drawing!.size;
        // Without an origin the figure stands on the middle of the drawing's lower edge: for 200
        // by 400 that is (100, 400).
        origin = element.Get("origin") is { } place ? values.Try(place, LayoutReader.Vector) : new Vector2(Size.X / 2, Size.Y);
        // The share counts from below, hence the flip: in a drawing of 200 by 400, the origin (50,
        // 100) gives (0.25, 0.75).
        Pivot = new Vector2(origin.X / Size.X, 1 - origin.Y / Size.Y);
    }

    /// <summary>
    /// Adds a bone before it descends, which keeps parents ahead of their children; Skeleton needs
    /// that order to place them in one pass.
    /// </summary>
    private void ReadBone(Element child, int parent, AssetEntry entry)
    {
        if (child.Name is "slot")
            ReadSlot(child, parent, entry);
        // Skins and other children of the element come through here too and are passed over
        // without a problem.
        if (child.Name is not "bone")
            return;

        var part = child["part"] ?? "";
        var name = child["name"] ?? part;
        // A part gets one bone only. Naming it again adds nothing but hangs the children on the
        // bone it already has, wherever that stands.
        if (partBones.TryGetValue(part, out var known))
        {
            foreach (var below in child.Children)
                ReadBone(below, known, entry); // hung on a bone that the look has
            return;
        }

        if (entry.drawing!.piece.Find(one => one.name == part) is not { } drawn)
        {
            // The bone is left out, its children move up to the nearest bone that exists, and
            // clips that name it are skipped.
            lacking.Add(name);
            foreach (var below in child.Children)
                ReadBone(below, parent, entry);
            return;
        }

        // Measured from the figure's place, not from the parent bone. A part without a pivot of
        // its own turns around its middle.
        bones.Add(new Bone(name, parent, FromDrawing(drawn.pivot ?? MiddleOf(drawn)), !drawn.hidden));
        var number = bones.Count - 1;
        partBones.TryAdd(part, number);
        foreach (var below in child.Children)
            ReadBone(below, number, entry);
    }

    /// <summary>
    /// Keeps the pictures whose part is in the drawing. A slot that would have none isn't added, so
    /// each slot in the list has at least one.
    /// </summary>
    private void ReadSlot(Element child, int bone, AssetEntry entry)
    {
        var all = child
            .Children.Where(one => one.Name is "picture")
            .Select(one => (Name: one["name"] ?? one["part"] ?? "", Part: one["part"] ?? "", Hides: one["hides"]))
            .ToList();
        var pictures = all.FindAll(picture => entry.drawing!.piece.Exists(one => one.name == picture.Part));
        lacking.UnionWith(all.Except(pictures).Select(picture => picture.Name));
        var name = child["name"] ?? "";
        if (pictures.Count == 0)
        {
            lacking.Add(name);
            return;
        }

        foreach (var picture in pictures)
        {
            // The count is the number this slot is about to get, so the slot must be added after
            // this loop.
            if (!slotParts.TryGetValue(picture.Part, out var known))
                slotParts[picture.Part] = known = (slots.Count, []);
            known.Names.Add(picture.Name);
            // A bone that the drawing lacks needs no hiding and is no mistake.
            if (picture.Hides is { } hidden && !lacking.Contains(hidden))
                AddHiddenBone(child, picture.Name, hidden);
        }

        slots.Add(new Slot(name, [.. pictures.Select(picture => picture.Name)]));
        slotBones.Add(bone);
    }

    /// <summary>
    /// Finds only bones read so far, so the hidden bone must stand before the slot. Relies on the
    /// slot not being in the list yet, like its caller.
    /// </summary>
    private void AddHiddenBone(Element slot, string picture, string name)
    {
        if (bones.FindIndex(one => one.Name == name) is >= 0 and var bone)
            hiddenBones.Add((slots.Count, picture, bone));
        else
            values.Problems.Add(
                slot.Place,
                $"The picture \"{picture}\" hides \"{name}\", but no such bone stands before its slot."
            );
    }

    /// <summary>The drawing gives the order; what has no bone of its own moves with the group around it.</summary>
    private SkeletonPiece[] ReadPieces(AssetBundle bundle, AssetEntry entry, ElementAttribute art)
    {
        var drawn = entry.drawing!.piece;
        values.Library.Uses?.AddFigure(entry.name, partBones.Keys.Concat(slotParts.Keys).Concat(ChosenParts), LeftOut(entry));
        var pieces = new List<SkeletonPiece>();
        foreach (var piece in drawn.Where(piece => piece.IsDrawn))
        {
            var groups = GroupsAround(piece, drawn).ToList();
            // Parts that weren't chosen are dropped before the search for an owner, so they need
            // no bone.
            if (!IsChosen(groups))
                continue;

            if (FindOwner(groups) is { } owner)
                pieces.Add(MakePiece(piece, bundle.GetPiece(entry, piece), owner, groups));
            else
                values.Problems.Add(
                    art.Place,
                    $"The part \"{piece.name}\" of {art.Value} has no bone. Add <bone part=\"{piece.name}\"/> to the skeleton."
                );
        }

        return [.. pieces];
    }

    /// <summary>
    /// A group that no slot shows yields slot 0 with null names, so the names decide whether there
    /// is a slot, not the number.
    /// </summary>
    private SkeletonPiece MakePiece(PartEntry piece, Picture picture, string owner, List<string> groups)
    {
        var corner = FromDrawing(piece.at);
        // The drawing gives the upper left corner, the area starts at the lower left. With the
        // origin (100, 400), a piece of 40 by 50 at (80, 300) has its corner at (-20, 100) and its
        // area from (-20, 50).
        var area = new Rect(new Vector2(corner.X, corner.Y - piece.Size.Y), piece.Size);

        // A bone inside a slot's picture, such as the mouth of a face, is seen with that picture only.
        var (slot, names) = groups
            .Select(group => slotParts.GetValueOrDefault(group))
            .FirstOrDefault(shown => shown.Names is not null, (-1, []));
        // An owner without a bone is a slot's part, and then the slot found above is its own: the
        // piece moves with the bone which that slot hangs on.
        return new SkeletonPiece(
            picture,
            area,
            partBones.TryGetValue(owner, out var bone) ? bone : slotBones[slot],
            slot,
            [.. names]
        );
    }

    /// <summary>A figure may consist of some parts of a picture only.</summary>
    private string[] LeftOut(AssetEntry entry) =>
        ChosenParts.Length == 0
            ? []
            :
            [
                .. entry
                    .drawing!.piece.Where(piece => piece.inside.Length == 0)
                    .Select(piece => piece.name)
                    .Except(ChosenParts)
                    .Distinct(),
            ];

    /// <summary>The piece's own group, then the groups around it, from the inside out.</summary>
    private static IEnumerable<string> GroupsAround(PartEntry piece, List<PartEntry> drawn)
    {
        for (
            var group = piece;
            group is not null;
            group = group.inside.Length == 0 ? null : drawn.Find(one => one.name == group.inside)
        )
            yield return group.name;
    }

    /// <summary>Lines outside of any group always belong to the figure.</summary>
    private bool IsChosen(List<string> groups) =>
        ChosenParts.Length == 0 || groups is [""] || groups.Exists(ChosenParts.Contains);

    /// <summary>The nearest group with a bone or slot. A chosen part without one stands still.</summary>
    private string? FindOwner(List<string> groups) =>
        groups.Find(group => partBones.ContainsKey(group) || slotParts.ContainsKey(group))
        ?? (ChosenParts.Length > 0 ? "" : null);

    private void AddTrack(Clip clip, ElementAttribute attribute)
    {
        // "arm.turn" is the turn of "arm"; "turn" alone is that of the root.
        var names = attribute.Name.Split('.');
        var (part, property) = names.Length == 1 ? ("", names[0]) : (names[0], names[1]);
        if (lacking.Contains(part))
            return;

        if (values.Try(attribute, text => ReadTrack(part, property, text)) is { } track)
            clip.Add(track);
    }

    private ClipTrack ReadTrack(string part, string property, string text)
    {
        // Where a bone and a slot share a name, the bone wins.
        var bone = bones.FindIndex(one => one.Name == part);
        var slot = slots.FindIndex(one => one.Name == part);
        if (bone < 0 && slot < 0)
        {
            throw Problems.Unknown(
                $"The figure has no bone or slot \"{part}\".",
                part,
                bones.Select(one => one.Name).Concat(slots.Select(one => one.Name))
            );
        }

        // Slots are numbered after all bones, as in Skeleton's targets: with 5 bones, slot 1 is
        // target 6.
        if (bone < 0)
            return ReadSlotTrack(slots[slot], bones.Count + slot, property, text);

        // A flag has no values in between, so "active" comes without a function to blend them.
        return property switch
        {
            "move" => KeyReader.Read(bone, BonePose.MoveProperty, text, LayoutReader.Vector, Vector2.Lerp),
            "scale" => KeyReader.Read(bone, BonePose.ScaleProperty, text, LayoutReader.Scale, Vector2.Lerp),
            "turn" => KeyReader.Read(bone, BonePose.TurnProperty, text, KeyReader.Number, float.Lerp),
            "alpha" => KeyReader.Read(bone, BonePose.AlphaProperty, text, KeyReader.Number, float.Lerp),
            "active" => KeyReader.Read(bone, BonePose.ActiveProperty, text, KeyReader.Flag, null),
            _ => throw Problems.Unknown($"A bone has no \"{property}\".", property, ["move", "scale", "turn", "alpha", "active"]),
        };
    }

    private ClipTrack ReadSlotTrack(Slot slot, int target, string property, string text)
    {
        if (property is not "picture")
        {
            throw new FormatException($"Of a slot, clips change the picture: write {slot.Name}.picture.");
        }

        return KeyReader.Read(target, SlotPose.PictureProperty, text, word => FindPicture(slot, word), null);
    }

    /// <summary>
    /// "none" is tested first and gives null, the empty slot. A picture that only the drawing lacks
    /// falls back to the slot's first one; an unknown word throws.
    /// </summary>
    private string? FindPicture(Slot slot, string word)
    {
        if (word is "none")
            return null;
        if (slot.Pictures.Contains(word))
            return word;

        // The look has it and this drawing doesn't.
        return lacking.Contains(word)
            ? slot.Pictures[0]
            : throw Problems.Unknown($"The slot has no picture \"{word}\".", word, slot.Pictures);
    }

    /// <summary>
    /// A group that isn't drawn itself has only its position.
    /// </summary>
    private static Vector2 MiddleOf(PartEntry part) => part.IsDrawn ? part.at + part.Size / 2 : part.at;

    /// <summary>
    /// Moves the zero point to the figure's place and turns y upwards: with the origin (100, 400),
    /// (130, 340) becomes (30, 60).
    /// </summary>
    private Vector2 FromDrawing(Vector2 point) => new(point.X - origin.X, origin.Y - point.Y);
}
