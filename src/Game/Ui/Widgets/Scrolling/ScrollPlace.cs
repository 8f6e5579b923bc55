namespace Vantor;

/// <summary>Where a scroller's content is, and where it may be.</summary>
internal readonly record struct ScrollPlace(Extent Content, Extent Limits, bool IsSmall)
{
    /// <summary>Less than anybody sees, but more than what gets lost between the content's space and the scroller's.</summary>
    private const float Tolerance = 0.01f;

    /// <summary>
    /// How far the content is from a place where it may rest; 0 on such a place. Small content rests within the limits,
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

    /// <summary>As much of the way as leads to a place where the content may rest.</summary>
    public float Shorten(float way) => way + (this with { Content = Content.Move(way) }).WayBack;
}
