using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// In a row of quick clicks in one place, only what the first one hit answers, and not what that has brought up or uncovered. And a
/// double click pays once. In a list, which may have moved by itself, a row buys only where it began.
/// </summary>
public sealed class QuickClicks
{
    /// <summary>In seconds. Who pauses for so long has seen what is there now.</summary>
    private const double CalmPause = 0.7;

    /// <summary>In seconds, between two quick clicks, and between the halves of a double click.</summary>
    private const double LongestPause = 0.3;

    /// <summary>In seconds. A player who clicks on though nothing has answered for so long means what is there now.</summary>
    private const double LongestSilence = 1;

    /// <summary>In pixels, between two clicks of a row.</summary>
    private const float LongestWay = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time) last;

    /// <summary>What the row's first click hit, and when that last answered.</summary>
    private (IPressHandler? Target, double Time) answer;

    /// <summary>The entry of a list that the row's first click hit, if any.</summary>
    private HideableView? entry;

    public QuickClicks() => stage.Get<Input>().Pressing += Counts;

    /// <summary>The player has scrolled, and so means what is there now.</summary>
    public void EndRow() => last = default;

    private bool Counts(Vector2 place)
    {
        var (target, now) = (stage.Get<Input>().Hit(place)?.Object.GetAbove<IPressHandler>(), stage.Clock.UnscaledNow);
        var pause = Vector2.Distance(place, last.Place) <= LongestWay ? now - last.Time : double.PositiveInfinity;
        var silence = now - answer.Time;
        last = (place, now);
        if (pause >= CalmPause)
            entry = EntryOf(target);
        var sold = target is TzoButton { spends: true } ? EntryOf(target) : null;
        if (sold is not null && HasMovedHere(sold))
            return false;

        // A scheme that has just opened has customers for sale under the second half of a slow double click, too.
        if (pause < (sold is null ? LongestPause : CalmPause) && answer.Target is not null && silence < LongestSilence)
        {
            var paysAgain = silence < LongestPause && target is TzoButton { isPaidOnce: true };
            if (target != answer.Target || paysAgain)
                return false;
        }

        answer = (target, now);
        return true;
    }

    private static HideableView? EntryOf(IPressHandler? target) => (target as Component)?.Object.GetAbove<HideableView>();

    /// <summary>The list is just moving by itself, or has done so since the row began.</summary>
    private bool HasMovedHere(HideableView sold) =>
        (entry is not null && entry != sold) || sold.Object.GetAbove<CustomScroller>() is { isAutoScrolling: true };
}
