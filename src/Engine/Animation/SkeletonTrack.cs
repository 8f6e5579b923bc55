namespace Tessaro.Engine;

/// <summary>One playing of a clip on a skeleton.</summary>
public sealed class SkeletonTrack
{
    internal SkeletonTrack(Clip clip, bool loop)
    {
        Clip = clip;
        Loop = loop;
    }

    /// <summary>It reached the clip's end; each round of a looping one counts.</summary>
    public event Action? Completed;

    public Clip Clip { get; }

    public bool Loop { get; set; }

    /// <summary>Seconds since it began.</summary>
    public float Time { get; set; }

    /// <summary>0 freezes it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>The place in the clip, in seconds.</summary>
    public float ClipTime => Loop && Clip.Length > 0 ? Time % Clip.Length : Math.Min(Time, Clip.Length);

    /// <summary>Whether it has reached the clip's end at least once.</summary>
    public bool IsComplete => Time >= Clip.Length;

    internal SkeletonTrack? Next { get; set; }

    /// <summary>Whether it got to the end of a round.</summary>
    internal bool Advance(float seconds)
    {
        var before = Time;
        Time += seconds * TimeScale;
        if (Time <= before)
            return false;
        if (!Loop || Clip.Length <= 0)
            return (before < Clip.Length || before == 0) && Time >= Clip.Length;

        return MathF.Floor(Time / Clip.Length) > MathF.Floor(before / Clip.Length);
    }

    internal void Complete() => Completed?.Invoke();
}
