using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A double click pays once, also where its first half has only brought up the price. Customers are bought by each click.</summary>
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

    public QuickClicks() => stage.Get<Input>().Pressing += Counts;

    /// <summary>What the latest row of clicks began with, all in one place: the player wants that, and no other price.</summary>
    public Component? Aim { get; private set; }

    private bool Counts(Vector2 place)
    {
        var (target, now) = (stage.Get<Input>().Hit(place)?.Object.GetAbove<IPressHandler>(), stage.Clock.UnscaledNow);
        var pause = Vector2.Distance(place, first.Place) <= LongestWay ? now - first.Time : double.MaxValue;
        if (target is InputBlockerView)
            return true; // a window is opening or closing, and this click does nothing

        if (pause > LongestPauseInRow)
            Aim = target as Component;
        if (pause < LongestPause && target is TzoButton { isPaidOnce: true })
            return false;

        first = (place, now);
        return true;
    }
}
