using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// A double click pays once, also where its first half has only brought up the price. Customers are bought by each click. In a list,
/// which may move under the mouse, a row of clicks pays only at the scheme or card where it began.
/// </summary>
public sealed class QuickClicks
{
    /// <summary>In seconds, between the halves of a double click.</summary>
    private const double LongestPause = 0.3;

    /// <summary>In seconds, between the clicks of a row: nobody looks at what has changed, and clicks there again, in less.</summary>
    private const double LongestPauseInRow = 1;

    /// <summary>In pixels, between them.</summary>
    private const float LongestWay = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time) first;
    private (Vector2 Place, double Time) last = (default, double.NegativeInfinity);

    /// <summary>The scheme or card where the row may pay; null if it has begun beside the lists.</summary>
    private HideableView? aimedPlace;

    public QuickClicks()
    {
        var input = stage.Get<Input>();
        input.Pressing += Counts;
        input.WheelTurned += EndRow;
    }

    /// <summary>What the latest row of clicks began with, all in one place: the player wants that, and no other price.</summary>
    public Component? Aim { get; private set; }

    private bool Counts(Vector2 place)
    {
        var (target, now) = (stage.Get<Input>().Hit(place)?.Object.GetAbove<IPressHandler>(), stage.Clock.UnscaledNow);
        var isInRow = IsNear(last.Place) && now - last.Time <= LongestPauseInRow;
        if (isInRow)
            last = (place, now);
        if (target is InputBlockerView)
            return true; // a window is opening or closing, and this click does nothing

        var listed = (target as Component)?.Object.GetAbove<HideableView>();
        if (!isInRow)
            (Aim, aimedPlace) = (target as Component, listed);
        else if (Aim is not TzoButton { spends: true })
            aimedPlace ??= listed; // who closes a window, and means what lay beneath it, needn't pause
        if (!isInRow && target is TzoButton or DialogUnderlayView) // a click on anything else came too early, and begins no row
            last = (place, now);
        if (target is TzoButton { spends: true } && listed is not null && listed != aimedPlace)
            return false;
        if (target is TzoButton { isPaidOnce: true } && IsNear(first.Place) && now - first.Time < LongestPause)
            return false;

        first = (place, now);
        return true;

        bool IsNear(Vector2 other) => Vector2.Distance(place, other) <= LongestWay;
    }

    /// <summary>The player has moved the list, and means what is there now.</summary>
    private void EndRow() => last.Time = double.NegativeInfinity;
}
