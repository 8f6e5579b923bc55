using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// In a row of quick clicks in one place, only what the first one hit answers, and not what that has brought up or uncovered. And a
/// double click pays once.
/// </summary>
public sealed class QuickClicks
{
    /// <summary>In seconds, between two clicks of a row, and between the halves of a double click.</summary>
    private const double LongestPause = 0.3;

    /// <summary>In seconds. A player who clicks on though nothing has answered for so long means what is there now.</summary>
    private const double LongestSilence = 1;

    /// <summary>In pixels, between two clicks of a row.</summary>
    private const float LongestWay = 24;

    private readonly Stage stage = Stage.Current;
    private (Vector2 Place, double Time) last;

    /// <summary>What the row's first click hit, and when that last answered.</summary>
    private (IPressHandler? Target, double Time) answer;

    public QuickClicks() => stage.Get<Input>().Pressing += Counts;

    private bool Counts(Vector2 place)
    {
        var (target, now) = (stage.Get<Input>().Hit(place)?.Object.GetAbove<IPressHandler>(), stage.Clock.UnscaledNow);
        var isInRow = now - last.Time < LongestPause && Vector2.Distance(place, last.Place) <= LongestWay;
        var silence = now - answer.Time;
        last = (place, now);
        if (isInRow && answer.Target is not null && silence < LongestSilence)
        {
            var paysAgain = silence < LongestPause && target is TzoButton { isPaidOnce: true };
            if (target != answer.Target || paysAgain)
                return false;
        }

        answer = (target, now);
        return true;
    }
}
