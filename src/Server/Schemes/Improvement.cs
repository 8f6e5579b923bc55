using Tessaro.Core;

namespace Vantor.Server;

/// <summary>
/// What an action does to the schemes on autopilot. Each has collected what it could before the player improved it, so whatever
/// is still uncollected then must not gain by it.
/// </summary>
internal sealed class Improvement(BatchReplay replay)
{
    private readonly SeasonReplay game = replay.Game;

    private readonly (IBusiness Scheme, double Income, TimeSpan Cycle)[] before =
    [
        .. from scheme in replay.Game.Content.currentSeason?.businesses ?? []
        where scheme.businessSavedData.isAutomated
        select (scheme, scheme.payoutCurrencyPerSecond, TimeSpan.FromSeconds(scheme.speed)),
    ];

    /// <summary>To be called before each action: the income also changes when a commercial ends.</summary>
    /// <param name="last">when the last action was done</param>
    public static void PassCommercial(BatchReplay replay, DateTime last)
    {
        var (clock, end) = (replay.Game.Clock, replay.Game.Content.vantorContentSavedData.adMultiplierEndTime);
        var (now, over) = (clock.now, UnixTime.ToDateTime(end));
        if ((last < over) == (now < over))
            return;

        clock.now = last;
        var commercial = new Improvement(replay);
        clock.now = now < over ? over.AddMilliseconds(-1) : over; // a changed game goes back and forth, and must gain nothing
        commercial.KeepWorth();
        clock.now = now;
    }

    /// <summary>Called after the action.</summary>
    public void KeepWorth()
    {
        if (!replay.IsOpen(game))
            return; // the season is over, and its schemes with it

        foreach (var (scheme, income, cycle) in before)
            if (scheme.payoutCurrencyPerSecond > income)
                new ProductionTime(replay, scheme).KeepWorth(income / scheme.payoutCurrencyPerSecond, cycle);
            else if (scheme.payoutCurrencyPerSecond < income)
                new ProductionTime(replay, scheme).KeepWorthOfBonus(income / scheme.payoutCurrencyPerSecond);
    }
}
