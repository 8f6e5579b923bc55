namespace Vantor.Server;

/// <summary>Knows when a player's free crate may open again.</summary>
internal static class FreeCrates
{
    /// <summary>Clocks differ a little. What a crate opens too early is added to the next wait, so that nobody wins by it.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(1);

    /// <returns>False while the player has to wait.</returns>
    public static bool TryOpen(SeasonReplay game, TimerGachaRewardData crate)
    {
        var key = SavedDataUtilities.GetKey(game.ContentId, crate.id);
        var opened = game.Clock.now;
        var due = game.Player.Openings[key] ?? opened;
        if (opened + Tolerance < due)
            return false;

        game.Player.Openings[key] = (opened > due ? opened : due).AddMilliseconds(crate.durationInMilliseconds);
        return true;
    }
}
