using System.Numerics;

namespace Tessaro.Engine;

/// <summary>
/// A figure whose parts are moved by clips. Higher tracks are laid over lower ones; what a clip doesn't name stays
/// as the tracks below leave it.
/// </summary>
public sealed class Skeleton : Graphic
{
    private readonly List<SkeletonTrack?> tracks = [];
    private SkeletonPiece[] pieces = [];
    private BonePose[] bones = [];
    private SlotPose[] slots = [];
    private object[] targets = [];
    private string skin = "";
    private bool isPosed;

    /// <summary>A track reached its clip's end; each round of a looping one counts.</summary>
    public event Action<SkeletonTrack>? Completed;

    /// <summary>A track was replaced or cleared.</summary>
    public event Action<SkeletonTrack>? Ended;

    /// <summary>One unit of the drawing in layout units. The object's own scale comes on top.</summary>
    public float DataScale => 1;

    /// <summary>For all tracks; 0 freezes the figure.</summary>
    public float TimeScale { get; set; } = 1;

    public IReadOnlyList<Clip> Clips => Data.Clips;

    public IEnumerable<string> Skins => Data.Skins.Keys;

    /// <summary>Another set of pictures for the same bones.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            if (!Data.Skins.TryGetValue(value, out var found))
            {
                Log.Error($"There is no skin \"{value}\".{Problems.Suggest(value, Skins)} It stays \"{skin}\".", this);
                return;
            }

            skin = value;
            pieces = found;
        }
    }

    /// <summary>The upright rectangle around the figure as it stands now, in own units.</summary>
    public Rect PoseBounds
    {
        get
        {
            Pose();
            var (low, high) = (new Vector2(float.PositiveInfinity), new Vector2(float.NegativeInfinity));
            foreach (var piece in pieces)
            {
                if (!IsSeen(piece))
                    continue;

                for (var corner = 0; corner < 4; corner++)
                {
                    var point = new Vector2(
                        (corner & 1) == 0 ? piece.Area.Left : piece.Area.Right,
                        (corner & 2) == 0 ? piece.Area.Bottom : piece.Area.Top
                    );
                    point = Vector2.Transform(point, bones[piece.Bone].Place);
                    low = Vector2.Min(low, point);
                    high = Vector2.Max(high, point);
                }
            }

            return low.X > high.X ? default : new Rect(low, high - low);
        }
    }

    [Authored("skeleton")]
    internal SkeletonData Data { get; private set; } = null!;

    public bool HasClip(string name) => Clips.Any(clip => clip.Name == name);

    /// <summary>Replaces what is on the track.</summary>
    public SkeletonTrack Play(int track, string clip, bool loop)
    {
        var playing = new SkeletonTrack(Find(clip), loop);
        Set(track, playing);
        return playing;
    }

    /// <summary>Plays a clip on a track once all before it have ended; a looping one ends with its round.</summary>
    public SkeletonTrack Queue(int track, string clip, bool loop)
    {
        var queued = new SkeletonTrack(Find(clip), loop);
        var last = GetTrack(track);
        while (last?.Next is not null)
            last = last.Next;

        if (last is null)
            Set(track, queued);
        else
            last.Next = queued;
        return queued;
    }

    /// <summary>The track's clip, even if it has reached its end.</summary>
    public SkeletonTrack? GetTrack(int track) => track < tracks.Count ? tracks[track] : null;

    public void ClearTrack(int track)
    {
        if (GetTrack(track) is not null)
            Set(track, null);
    }

    /// <summary>The names of the pictures that a slot can show; none where the figure has no such slot.</summary>
    public IReadOnlyList<string> GetSlotPictures(string slot) => Array.Find(Data.Slots, one => one.Name == slot)?.Pictures ?? [];

    internal IEnumerable<Picture> GetPictures() => Data.Skins.First().Value.Select(piece => piece.Picture);

    /// <summary>What a slot shows now; null when it is empty.</summary>
    public string? GetSlotPicture(string slot)
    {
        Pose();
        return FindSlot(slot)?.Picture;
    }

    /// <summary>Null empties the slot.</summary>
    public void SetSlotPicture(string slot, string? picture)
    {
        if (FindSlot(slot) is not { } found)
        {
            Log.Error($"The figure has no slot \"{slot}\".{Problems.Suggest(slot, Data.Slots.Select(one => one.Name))}", this);
            return;
        }

        if (picture is not null && !GetSlotPictures(slot).Contains(picture))
        {
            Log.Error(
                $"The slot \"{slot}\" has no picture \"{picture}\".{Problems.Suggest(picture, GetSlotPictures(slot))}",
                this
            );
            return;
        }

        found.Chosen = picture;
        isPosed = false;
    }

    /// <summary>Lets time pass for the figure and takes the new pose at once; 0 seconds show what was just changed.</summary>
    public void Advance(float seconds)
    {
        seconds *= TimeScale;
        for (var i = 0; i < tracks.Count; i++)
        {
            if (tracks[i] is { } track && track.Advance(seconds, Stage.IsCalm))
                Complete(i, track);
        }

        isPosed = isPosed && tracks.TrueForAll(static track => track is null || track.PosedTime == track.ClipTime);
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        bones = [.. Data.Bones.Select(_ => new BonePose())];
        slots = [.. Data.Slots.Select(slot => new SlotPose { Chosen = slot.Pictures.FirstOrDefault() })];
        targets = [.. bones, .. slots];
        (skin, pieces) = Data.Skins.First();
        if (Data.Plays is { } clip)
            Play(0, clip.Name, clip.Loops);
    }

    protected internal override void OnUpdate() => Advance(Clock.Delta);

    protected internal override void OnDraw(Painter painter)
    {
        Pose();
        using var together = painter.Fades ? painter.FadeTogether(PoseBounds) : default;
        foreach (var piece in pieces)
        {
            if (IsSeen(piece))
            {
                painter.Draw(
                    piece.Picture,
                    piece.Area,
                    bones[piece.Bone].Place,
                    new Colour(1, 1, 1, bones[piece.Bone].SeenAlpha)
                );
            }
        }
    }

    private void Complete(int number, SkeletonTrack track)
    {
        Stage.Guard(track.Complete, this);
        Stage.Guard(() => Completed?.Invoke(track), this);
        if (track.Next is { } next && GetTrack(number) == track)
            Set(number, next);
    }

    private void Set(int number, SkeletonTrack? track)
    {
        while (tracks.Count <= number)
            tracks.Add(null);
        var before = tracks[number];
        tracks[number] = track;
        isPosed = false;
        if (before is not null)
            Ended?.Invoke(before);
    }

    private void Pose()
    {
        if (isPosed)
            return;

        isPosed = true;
        for (var i = 0; i < bones.Length; i++)
            bones[i].Reset(Data.Bones[i]);
        foreach (var slot in slots)
            slot.Picture = slot.Chosen;
        foreach (var track in tracks)
        {
            if (track is null)
                continue;

            track.PosedTime = track.ClipTime;
            foreach (var change in track.Clip.Tracks)
                change.Apply(targets[change.Target], track.PosedTime);
        }

        foreach (var (slot, picture, bone) in Data.HiddenBones)
        {
            if (slots[slot].Picture == picture)
                bones[bone].IsShown = false;
        }

        for (var i = 0; i < bones.Length; i++)
        {
            bones[i].Set(Data.Bones[i], Data.Bones[i].Parent < 0 ? null : bones[Data.Bones[i].Parent]);
        }
    }

    private bool IsSeen(SkeletonPiece piece) =>
        bones[piece.Bone].SeenAlpha > 0 && (piece.Slot < 0 || Array.IndexOf(piece.SlotPictures, slots[piece.Slot].Picture) >= 0);

    private SlotPose? FindSlot(string name)
    {
        var number = Array.FindIndex(Data.Slots, slot => slot.Name == name);
        return number < 0 ? null : slots[number];
    }

    private Clip Find(string name) =>
        Clips.FirstOrDefault(clip => clip.Name == name)
        ?? throw new ArgumentException(
            $"{this} has no clip \"{name}\".{Problems.Suggest(name, Clips.Select(clip => clip.Name))}",
            nameof(name)
        );
}

/// <summary>What all figures made from one element share.</summary>
internal sealed class SkeletonData
{
    /// <summary>Parents stand before their children.</summary>
    public required Bone[] Bones { get; init; }

    public required Slot[] Slots { get; init; }

    /// <summary>Bones that aren't seen while a slot shows a certain picture.</summary>
    public required (int Slot, string Picture, int Bone)[] HiddenBones { get; init; }

    /// <summary>In drawing order, for each skin; the first is the usual one.</summary>
    public required IReadOnlyDictionary<string, SkeletonPiece[]> Skins { get; init; }

    public required IReadOnlyList<Clip> Clips { get; init; }

    public required Clip? Plays { get; init; }
}

/// <summary>A picture that moves with a bone.</summary>
/// <param name="Area">Where it stands in the drawing, measured from the figure's place.</param>
/// <param name="Slot">The slot that shows it, while that has one of these pictures; -1 without.</param>
internal sealed record SkeletonPiece(Picture Picture, Rect Area, int Bone, int Slot, string[] SlotPictures);
