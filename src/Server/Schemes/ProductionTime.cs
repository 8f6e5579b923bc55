namespace Vantor.Server;

/// <summary>
/// The time that a scheme has had to produce. Each cycle that is paid moves the scheme's "paid until" on, and that never gets
/// far ahead of the moment at which the game says that it has collected.
/// </summary>
internal sealed class ProductionTime(BatchReplay replay, IBusiness scheme)
{
    /// <summary>The game's timer rounds each cycle to a millisecond, which may add up in the player's favour.</summary>
    private const double Leniency = 0.998;

    /// <summary>How far the mark may get ahead of the action's time: once, not for each action.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(10);

    /// <summary>
    /// No scheme has more than this uncollected, and the cycle that is under way: an autopilot collects by itself, and without one a
    /// scheme stands still until it is clicked.
    /// </summary>
    private static readonly TimeSpan LongestRest = TimeSpan.FromMinutes(10);

    private readonly string key = SavedDataUtilities.GetKey(replay.Game.ContentId, scheme.businessData.id);

    private DateTime PaidUntil
    {
        get => replay.Player.PaidUntil[key] ?? ActionTime;
        set => replay.Player.PaidUntil[key] = value;
    }

    /// <summary>
    /// What the player's absences have brought and no video has multiplied yet. It is an amount of cash, so it doesn't grow when the
    /// scheme is improved.
    /// </summary>
    private double EarnedAway
    {
        get => PlayerState.ToNumber(replay.Player.EarnedAway[key]);
        set => replay.Player.EarnedAway[key] = VantorGameSave.FormatVantorDoubleSave(Amounts.Finite(value));
    }

    /// <summary>When the action happened, in the player's own time.</summary>
    private DateTime ActionTime => Timeline.OwnTimeOf(replay.Game.Clock.now);

    /// <summary>However late a batch arrives, nothing was produced after the moment that it tells of.</summary>
    private DateTime Latest => Timeline.LatestOwnTimeOf(replay.Game.Clock.now);

    /// <summary>When it happened if it was done by hand.</summary>
    private DateTime PlayTime => Timeline.PlayTimeOf(replay.Game.Clock.now);

    private Timeline Timeline => replay.Player.Timeline;

    private TimeSpan Cycle => TimeSpan.FromSeconds(scheme.speed);

    private double Payout => replay.Game.Economy.GetPayout(scheme, true);

    /// <summary>Whether the game has left more uncollected than an autopilot does.</summary>
    public bool HasRest => RestAt(PlayTime - Cycle) > TimeSpan.Zero;

    public void Begin() => PaidUntil = ActionTime;

    /// <summary>To be called before a click counts, and before the scheme gets its autopilot.</summary>
    public void DropIdleTime() => PaidUntil += RestAt(PlayTime);

    /// <param name="hasBonus">some of the cycles are the bonus for time away; the game merges them with ordinary ones</param>
    /// <returns>How many of the cycles there was time for. That time is used up.</returns>
    public int Take(int count, bool hasBonus)
    {
        if (!scheme.businessSavedData.isAutomated)
        {
            DropIdleTime();
            return Pay(count, Later(PlayTime, Latest + Grace));
        }

        var cycles = hasBonus ? PayWithBonus(count) : Pay(count, Latest + Grace);
        if (!hasBonus && cycles * Cycle >= OfflineEarnings.ShortestAbsence) // else the game is being played
            EarnedAway += cycles * Payout;
        PaidUntil += RestAt(ActionTime);
        return cycles;
    }

    /// <summary>
    /// The scheme has been improved. What it has produced before is worth no more than it was then, so the time that it hasn't
    /// been paid for gets shorter. The cycle that is under way pays what the scheme earns at its end, as in the game.
    /// </summary>
    /// <param name="worth">the scheme's income before, as a part of what it is now</param>
    public void KeepWorth(double worth) => PaidUntil += (PlayTime + Grace - PaidUntil) * (1 - worth);

    /// <summary>
    /// How many of the cycles are ordinary ones isn't told: as many as an autopilot must have collected by now, or more if there would
    /// be too few for such a bonus.
    /// </summary>
    private int PayWithBonus(int count)
    {
        var (factor, longest) = ReadBonusSettings();
        var ordinary = Math.Max(Math.Ceiling(RestAt(ActionTime) / Cycle), Math.Ceiling((count - LargestBonus()) / (1 + factor)));
        var cycles = Pay((int)Math.Min(count, ordinary), Latest);
        EarnedAway += cycles * Payout;

        var bonus = (int)Math.Min(count - cycles, LargestBonus());
        EarnedAway -= Math.Min(EarnedAway, bonus * Payout / factor);
        return cycles + bonus;

        double LargestBonus() => factor * Math.Min(EarnedAway / Payout, longest / Cycle) + 0.01; // whole cycles in spite of rounding
    }

    /// <summary>As many of the cycles as there was time for between the mark and then. The mark moves on by as much.</summary>
    private int Pay(int count, DateTime latest)
    {
        var seconds = scheme.speed * Leniency;
        var cycles = (int)Math.Max(0, Math.Min(count, (latest - PaidUntil).TotalSeconds / seconds));
        PaidUntil += TimeSpan.FromSeconds(cycles * seconds);
        return cycles;
    }

    /// <summary>What a video adds to each cycle of an absence, and how long an absence counts at most, as the game was told.</summary>
    private (double Factor, TimeSpan Longest) ReadBonusSettings()
    {
        var settings = replay.Server.Content.ReadSettings()["gameSettings"];
        var mode = replay.Game.Content.vantorContentData.isEvent ? "event" : "main";
        var (longest, multiplier) = (settings?[$"{mode}MaxIdleTime"], settings?[$"{mode}OfflineAdMultiplier"]);
        var limits = WelcomeBackPresentation.LimitBonus((float?)longest ?? 0, (float?)multiplier ?? 0);
        return (limits.Multiplier - 1, TimeSpan.FromSeconds(limits.MaxIdleTime));
    }

    /// <summary>How much more is uncollected then than there can be.</summary>
    private TimeSpan RestAt(DateTime time) =>
        time - PaidUntil - Cycle - LongestRest is var rest && rest > TimeSpan.Zero ? rest : TimeSpan.Zero;

    private static DateTime Later(DateTime first, DateTime second) => first > second ? first : second;
}

/// <summary>
/// What an action does to schemes on autopilot that still have something to collect. An honest game collects before the player
/// improves a scheme, so whatever is left then must not gain by it.
/// </summary>
internal sealed class Improvement(BatchReplay replay)
{
    private readonly SeasonReplay game = replay.Game;

    private readonly (ProductionTime Time, IBusiness Scheme, double Income)[] before =
    [
        .. from scheme in replay.Game.Content.currentSeason?.businesses ?? []
        let time = new ProductionTime(replay, scheme)
        where scheme.businessSavedData.isAutomated && time.HasRest
        select (time, scheme, scheme.payoutCurrencyPerSecond),
    ];

    /// <summary>Called after the action.</summary>
    public void KeepWorth()
    {
        if (!replay.IsOpen(game))
            return; // the season is over, and its schemes with it

        foreach (var (time, scheme, income) in before)
            if (scheme.payoutCurrencyPerSecond > income)
                time.KeepWorth(income / scheme.payoutCurrencyPerSecond);
    }
}
