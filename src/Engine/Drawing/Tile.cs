using SkiaSharp;

namespace Tessaro.Engine;

/// <summary>
/// A part of the canvas that is always drawn by itself and all of it. Cut in another place, a turned edge would be smoothed a
/// little differently, and the picture would depend on what has moved before.
/// </summary>
internal sealed class Tile(SKRectI area)
{
    public const int None = int.MaxValue;

    /// <summary>How many drawing commands the background holds. 0 while there is none.</summary>
    private int keptSteps;
    private bool hasChangedLately;

    public SKRectI Area { get; } = area;

    /// <summary>The first of the frame's commands that draws something else here than in the last frame.</summary>
    public int FirstChange { get; set; } = None;

    /// <summary>The numbers of the frame's commands that touch the tile.</summary>
    public List<int> Commands { get; } = [];

    /// <summary>
    /// Its pixels without what has changed lately and what lies above that. Most things move before a background that stands
    /// still, and this way it needn't be drawn again.
    /// </summary>
    public uint[]? Background { get; set; }

    /// <summary>So many of its <see cref="Commands"/> are in the background already. With none, it takes several times as long.</summary>
    public int Start { get; private set; }

    /// <summary>Those before this one belong into the background, too.</summary>
    public int Moving { get; private set; }

    /// <summary>Finds out which of its <see cref="Commands"/> have to be drawn.</summary>
    public void Plan(ReadOnlySpan<DrawCommand> frame)
    {
        int steps = 0,
            start = 0,
            moving = 0;
        for (; moving < Commands.Count && !Reaches(frame, Commands[moving]); moving++)
        {
            if (frame[Commands[moving]].Draws)
                steps++;
            if (steps > 0 && steps == keptSteps)
                start = moving + 1;
        }

        (keptSteps, hasChangedLately) = (steps, true);
        (Start, Moving) = steps > 0 ? (start, moving) : (0, 0);
    }

    /// <summary>Called now and then: where nothing has moved in the meantime, the background gives its memory back.</summary>
    public void Tidy()
    {
        if (!hasChangedLately)
            (Background, keptSteps) = (null, 0);
        hasChangedLately = false;
    }

    /// <summary>Whether this is the first change, or a layer that contains it: nobody can go on in the middle of a layer.</summary>
    private bool Reaches(ReadOnlySpan<DrawCommand> frame, int command) =>
        command + (frame[command].Step is DrawStep.Layer ? frame[command].Length : 0) >= FirstChange;
}
