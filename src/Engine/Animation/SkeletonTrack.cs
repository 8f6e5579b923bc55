namespace Tessaro.Engine;

/// <summary>One playing of a clip on a skeleton.</summary>
public sealed class SkeletonTrack
{
    /// <summary>A game may stay open for days, and by then a float is too coarse for the length of a frame.</summary>
    private double time;

    /// <summary>A round has ended and the next one hasn't begun, because nobody touches the window.</summary>
    private bool isAtRest;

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
    public float Time
    {
        get => (float)time;
        set => time = value;
    }

    /// <summary>0 freezes it.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>The place in the clip, in seconds.</summary>
    public float ClipTime => (float)(Loop && Clip.Length > 0 ? time % Clip.Length : Math.Min(time, Clip.Length));

    /// <summary>Whether it has reached the clip's end at least once.</summary>
    public bool IsComplete => time >= Clip.Length;

    internal SkeletonTrack? Next { get; set; }

    /// <summary>The <see cref="ClipTime"/> that the figure shows.</summary>
    internal float PosedTime { get; set; }

    /// <param name="isCalm">Whether a looping clip stands still after this round.</param>
    /// <returns>Whether it got to the end of a round.</returns>
    internal bool Advance(float seconds, bool isCalm)
    {
        isCalm = isCalm && !Clip.IsRestless && Next is null;
        if (isAtRest && isCalm)
            return false;

        isAtRest = false;
        var before = time;
        time += seconds * TimeScale;
        if (time <= before)
            return false;
        if (!Loop || Clip.Length <= 0)
            return (before < Clip.Length || before == 0) && time >= Clip.Length;

        var isRoundOver = Math.Floor(time / Clip.Length) > Math.Floor(before / Clip.Length);
        isAtRest = isCalm && isRoundOver;
        return isRoundOver;
    }

    internal void Complete() => Completed?.Invoke();
}
