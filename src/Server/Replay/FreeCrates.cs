using System.Globalization;

namespace Vantor.Server;

/// <summary>
/// Knows when each of a player's free crates may open again. The game's own state says so too, but whoever changes that would
/// never have to wait.
/// </summary>
/// <param name="openings">when each crate is due, in Unix milliseconds</param>
/// <param name="earliest">no action that comes only now was done before</param>
internal sealed class FreeCrates(Records openings, DateTime earliest)
{
    /// <summary>Clocks differ a little. What a crate opens too early is added to the next wait, so that nobody wins by it.</summary>
    private static readonly TimeSpan Tolerance = TimeSpan.FromMinutes(1);

    /// <returns>False while the player has to wait.</returns>
    public bool TryOpen(string contentId, TimerGachaRewardData crate, DateTime time)
    {
        var key = SavedDataUtilities.GetKey(contentId, crate.id);
        var opened = UnixTime.ToMilliseconds(time > earliest ? time : earliest);
        var due = long.Parse(openings[key] ?? "0", CultureInfo.InvariantCulture);
        if (opened + Tolerance.TotalMilliseconds < due)
            return false;

        openings[key] = (Math.Max(opened, due) + crate.durationInMilliseconds).ToString(CultureInfo.InvariantCulture);
        return true;
    }
}
