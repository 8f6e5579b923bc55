namespace Tessaro.Engine;

/// <summary>
/// A figure whose parts are moved by clips. Higher tracks are laid over lower ones; what a clip doesn't name stays
/// as the tracks below leave it.
/// </summary>
public sealed class Skeleton : Component
{
    /// <summary>A track reached its clip's end; each round of a looping one counts.</summary>
    public event Action<SkeletonTrack>? Completed
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    /// <summary>A track was replaced, cleared, or ended with its clip.</summary>
    public event Action<SkeletonTrack>? Ended
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    /// <summary>The size of one unit of the drawing, in units of the object's parent.</summary>
    public float DataScale => throw new NotImplementedException();

    /// <summary>For all tracks; 0 freezes the figure.</summary>
    public float TimeScale { get; set; } = 1;

    public IReadOnlyList<Clip> Clips => throw new NotImplementedException();

    public bool HasClip(string name) => throw new NotImplementedException();

    public SkeletonTrack Play(int track, string clip, bool loop) => throw new NotImplementedException();

    /// <summary>Plays a clip on a track once its running one has ended.</summary>
    public SkeletonTrack Queue(int track, string clip, bool loop) => throw new NotImplementedException();

    /// <summary>What is on the track, also when it has completed.</summary>
    public SkeletonTrack? GetTrack(int track) => throw new NotImplementedException();

    public void ClearTrack(int track) => throw new NotImplementedException();

    /// <summary>The names of the pictures that a slot can show; none where the figure has no such slot.</summary>
    public IReadOnlyList<string> GetSlotPictures(string slot) => throw new NotImplementedException();

    /// <summary>Null empties the slot.</summary>
    public void SetSlotPicture(string slot, string? picture) => throw new NotImplementedException();

    /// <summary>Takes the pose of this moment at once.</summary>
    public void Advance(float seconds) => throw new NotImplementedException();

}
