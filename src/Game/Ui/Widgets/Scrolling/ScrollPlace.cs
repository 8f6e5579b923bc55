namespace Vantor;

/// <summary>Where content rests that is smaller than the scroll area.</summary>
public enum SmallContentHandling
{
    SlideAcrossScrollArea = 0,
    CenterInScrollArea = 1,
    ClampToMaxOfScrollArea = 2,
    ClampToMinOfScrollArea = 3,
}

public enum ScrollAxis
{
    X = 0,
    Y = 1,
}

/// <summary>Where something lies relative to the visible area.</summary>
public enum RelativePosition
{
    Inside = 0,
    LargerThanScrollArea = 1,
    Top = 2,
    Bottom = 3,
    Left = 4,
    Right = 5,
}

/// <summary>Where a scroller's content is, and the limits in which it may rest.</summary>
internal readonly record struct ScrollPlace(Extent Content, Extent Limits, bool IsSmall)
{
    /// <summary>Too small to see, but larger than the rounding error between the content's space and the scroller's.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>
    /// The distance to the nearest resting position, or 0 if the content is at one. Small content rests within the limits,
    /// larger content as long as it covers them.
    /// </summary>
    public float WayBack
    {
        get
        {
            var (toMax, toMin) = (Limits.Max - Content.Max, Limits.Min - Content.Min);
            if (IsSmall ? toMax < -Tolerance : toMax > Tolerance)
                return toMax;

            return (IsSmall ? toMin > Tolerance : toMin < -Tolerance) ? toMin : 0;
        }
    }

    /// <summary>Shortens a scroll distance so that it ends at a resting position.</summary>
    public float Shorten(float way) => way + (this with { Content = Content.Move(way) }).WayBack;
}

/// <summary>A range along a scroller's axis.</summary>
internal readonly record struct Extent(float Min, float Max)
{
    public float Length => Max - Min;

    public float Centre => (Min + Max) / 2;

    public Extent Move(float way) => new(Min + way, Max + way);
}
