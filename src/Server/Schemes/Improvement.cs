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

    /// <summary>Called after the action.</summary>
    public void KeepWorth()
    {
        if (!replay.IsOpen(game))
            return; // the season is over, and its schemes with it

        foreach (var (scheme, income, cycle) in before)
            if (scheme.payoutCurrencyPerSecond > income)
                new ProductionTime(replay, scheme).KeepWorth(income / scheme.payoutCurrencyPerSecond, cycle);
    }
}
