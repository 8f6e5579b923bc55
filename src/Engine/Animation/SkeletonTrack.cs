namespace Tessaro.Engine;

/// <summary>One playing of a clip on a skeleton.</summary>
public sealed class SkeletonTrack
{
    internal SkeletonTrack(Clip clip) => Clip = clip;

    public event Action? Completed
    {
        add => throw new NotImplementedException();
        remove => throw new NotImplementedException();
    }

    public Clip Clip { get; }

    public bool Loop { get; set; }

    /// <summary>Seconds since it began.</summary>
    public float Time { get; set; }

    /// <summary>The place in the clip, in seconds.</summary>
    public float ClipTime => throw new NotImplementedException();

    /// <summary>0 freezes it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>It has reached the clip's end, once at least.</summary>
    public bool IsComplete => throw new NotImplementedException();
}
