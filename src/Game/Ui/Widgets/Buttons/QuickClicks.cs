using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>A double click pays once, also where its first half has only brought up the price. Customers are bought by each click.</summary>
public sealed class QuickClicks
{
    /// <summary>In seconds, between the halves of a double click.</summary>
    private const double LongestPause = 0.3;

    /// <summary>In pixels, between them.</summary>
    private const float LongestWay = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time) first;

    public QuickClicks() => stage.Get<Input>().Pressing += Counts;

    /// <summary>What the player clicked last. Who clicks on in the same place wants that, and no other price.</summary>
    public IPressHandler? Latest { get; private set; }

    private bool Counts(Vector2 place)
    {
        var (target, now) = (stage.Get<Input>().Hit(place)?.Object.GetAbove<IPressHandler>(), stage.Clock.UnscaledNow);
        var isSecond = now - first.Time < LongestPause && Vector2.Distance(place, first.Place) <= LongestWay;
        if (target is InputBlockerView)
            return true; // a window is opening or closing, and this click does nothing

        Latest = target;
        if (isSecond && target is TzoButton { isPaidOnce: true })
            return false;

        first = (place, now);
        return true;
    }
}
