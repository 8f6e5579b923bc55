namespace Tessaro.Engine;

/// <summary>
/// How often a window steps and draws its game. An idle game stays open for hours, so one that nobody touches calms down. While
/// the player also works in another window, it rests: it goes on in longer steps, and draws as seldom as it must to cost a small
/// part of what it does otherwise. Times are in seconds.
/// </summary>
public sealed class FramePace
{
    /// <summary>Short enough for the game's fixed steps to keep up, and for the sounds to be fed in time.</summary>
    public const double RestingStep = 0.1;

    /// <summary>Machines and bars that somebody only looks at are smooth enough with every second frame.</summary>
    private const double CalmStep = 1 / 30.0;

    /// <summary>Whatever a click sets off is over by then, the longest lines of a scene included.</summary>
    private const double Attention = 8;

    /// <summary>A player who reads or waits for so long hardly notices a dropped frame.</summary>
    private const double Pause = 2;

    /// <summary>A commercial is watched without a touch.</summary>
    private const double AttentionForCover = 60;

    /// <summary>A resting window draws at most one in so many of the frames that it could.</summary>
    private const double Thinning = 8;

    /// <summary>Clocks on the screen count seconds.</summary>
    private const double LongestWithoutDrawing = 1;

    private double untouched;
    private double undrawn;
    private double drawnFrame;
    private bool showedCover;

    /// <summary>Whether nobody has touched the window for a while, so that ornaments can come to rest.</summary>
    public bool IsCalm { get; private set; }

    public bool IsResting { get; private set; }

    /// <summary>How long the next step waits for the player at least.</summary>
    public double LeastStep =>
        IsResting ? RestingStep
        : IsCalm ? CalmStep
        : 0;

    /// <summary>Whether the player is doing nothing at the moment.</summary>
    public bool IsPause => untouched > Pause;

    /// <summary>The player has moved the pointer over the window, or done something else with it.</summary>
    public void Touch() => (untouched, IsCalm, IsResting) = (0, false, false);

    /// <summary>For a window that has lost its picture, and shouldn't stay empty until it draws again by itself.</summary>
    public void DrawNext() => undrawn = LongestWithoutDrawing;

    /// <param name="passed">Since the last frame began.</param>
    /// <returns>Whether this frame is drawn.</returns>
    public bool BeginFrame(double passed, bool hasFocus, bool showsCover)
    {
        if (showedCover && !showsCover)
            Touch(); // the player has watched a commercial and looks at what it has brought
        showedCover = showsCover;
        untouched += passed;
        undrawn += passed;
        IsCalm = untouched > (showsCover ? AttentionForCover : Attention);
        IsResting = IsCalm && !hasFocus;
        if (IsResting && undrawn < Math.Min(Thinning * drawnFrame, LongestWithoutDrawing))
            return false;

        undrawn = 0;
        return true;
    }

    /// <summary>How long a drawn frame has taken. It is averaged, so that a single slow one doesn't freeze the picture.</summary>
    public void NoteDrawn(double took) => drawnFrame += (took - drawnFrame) / 8;
}
