namespace Vantor.Server;

/// <summary>
/// The time that a scheme has had to produce. Each cycle that is paid moves the scheme's "paid until" on, and that never gets
/// far ahead of the moment at which the game says that it has collected. The bonus for time away has a second such mark, so it
/// too pays each second once.
/// </summary>
internal sealed class ProductionTime(BatchReplay replay, IBusiness scheme)
{
    /// <summary>The game's timer rounds each cycle to a millisecond, which may add up in the player's favour.</summary>
    private const double Leniency = 0.998;

    /// <summary>How far a mark may get ahead of the action's time: once, not for each action.</summary>
    private static readonly TimeSpan Grace = TimeSpan.FromSeconds(10);

    /// <summary>A scheme without automation stands still until it is clicked, and one action holds the clicks of this long at most.</summary>
    private static readonly TimeSpan LongestTapping = TimeSpan.FromMinutes(10);

    /// <summary>Only a changed game has more than this uncollected when it improves a scheme.</summary>
    private static readonly TimeSpan ShortestRest = TimeSpan.FromMinutes(10);

    /// <summary>A game that collects less than this at once is being played, so that time earns no bonus.</summary>
    private static readonly TimeSpan ShortestAbsence = TimeSpan.FromSeconds(15);

    private readonly string key = SavedDataUtilities.GetKey(replay.Game.ContentId, scheme.businessData.id);

    private DateTime PaidUntil
    {
        get => replay.Player.PaidUntil[key] ?? ActionTime;
        set => replay.Player.PaidUntil[key] = value;
    }

    private DateTime BonusPaidUntil
    {
        get => replay.Player.PaidUntil[$"{key}.bonus"] ?? PaidUntil;
        set => replay.Player.PaidUntil[$"{key}.bonus"] = value;
    }

    /// <summary>When the action happened, in the player's own time.</summary>
    private DateTime ActionTime => replay.Player.Timeline.OwnTimeOf(replay.Game.Clock.now);

    /// <summary>However late a batch arrives, nothing was produced after the moment that it tells of.</summary>
    private DateTime Latest => replay.Player.Timeline.LatestOwnTimeOf(replay.Game.Clock.now) + Grace;

    private TimeSpan HearsayTaps
    {
        get => replay.HearsayTaps.GetValueOrDefault(key);
        set => replay.HearsayTaps[key] = value;
    }

    private TimeSpan Cycle => TimeSpan.FromSeconds(scheme.speed);

    private bool IsHearsay => replay.Player.Timeline.IsHearsay(replay.Game.Clock.now);

    /// <summary>
    /// A batch can be on its way for days, but never tells of days of clicking: without answers the game soon stops, and begins anew.
    /// </summary>
    private DateTime LatestTap => IsHearsay ? Earlier(Latest, PaidUntil + LongestTapping + Cycle - HearsayTaps) : Latest;

    public void Begin() => PaidUntil = ActionTime;

    public void Automate()
    {
        DropIdleTime();
        BonusPaidUntil = Later(PaidUntil, ActionTime - Cycle); // for an absence, the cycle that is under way counts as a whole
    }

    /// <param name="hasBonus">some of the cycles are the bonus for time away; the game merges them with ordinary ones</param>
    /// <returns>How many of the cycles there was time for. That time is used up.</returns>
    public int Take(int count, bool hasBonus)
    {
        var isAutomated = scheme.businessSavedData.isAutomated;
        if (!isAutomated)
            DropIdleTime();

        var bonus = hasBonus && isAutomated ? TakeBonus(count) : default;
        var (produced, time) = Fit(count - bonus.Cycles, PaidUntil, scheme.speed, isAutomated ? Latest : LatestTap);
        if (isAutomated && !hasBonus)
            PassBonusTime(time < ShortestAbsence ? time : TimeSpan.Zero);
        PaidUntil += time;
        if (isAutomated)
            PassRest(bonus);
        if (!isAutomated && IsHearsay)
            HearsayTaps += time;
        return bonus.Cycles + produced;
    }

    /// <summary>
    /// The scheme has been improved. What it has produced before is worth no more than it was then, so the time that it hasn't
    /// been paid for gets shorter. The cycle that is under way pays what the scheme earns at its end, as in the game.
    /// </summary>
    /// <param name="worth">the scheme's income before, as a part of what it is now</param>
    /// <param name="cycle">how long a cycle took before</param>
    public void KeepWorth(double worth, TimeSpan cycle)
    {
        var improved = replay.Player.Timeline.PlayTimeOf(replay.Game.Clock.now);
        if (improved - PaidUntil > 2 * cycle + ShortestRest)
            PaidUntil = Shorten(PaidUntil);
        if (BonusPaidUntil < PaidUntil)
            BonusPaidUntil = Earlier(Shorten(BonusPaidUntil), PaidUntil);

        DateTime Shorten(DateTime mark) => Later(mark, mark + (improved + Grace - mark) * (1 - worth));
    }

    /// <summary>
    /// The scheme earns less, since a commercial has ended. The bonus for time away is still worth as much as before, so there is
    /// more time for it. Else a player who improved the scheme during the commercial would get less than the game pays.
    /// </summary>
    /// <param name="worth">the scheme's income before, as a multiple of what it is now</param>
    public void KeepWorthOfBonus(double worth)
    {
        if (BonusPaidUntil < PaidUntil)
            BonusPaidUntil -= (ActionTime + Grace - BonusPaidUntil) * (worth - 1);
    }

    private (int Cycles, TimeSpan Time) TakeBonus(int count)
    {
        var (factor, longest) = TimeAwayBonus.Read(replay.Server.Content, replay.Game.Content.vantorContentData.isEvent);
        var start = Later(BonusPaidUntil, ActionTime - longest);
        var taken = Fit(count, start, scheme.speed / factor, Latest);
        BonusPaidUntil = start + taken.Time;
        return taken;
    }

    /// <summary>
    /// An autopilot leaves nothing but the cycle that is under way. If there is time left, the game has merged ordinary cycles with
    /// those of the bonus, and the bonus has paid for them: it gets that time back.
    /// </summary>
    private void PassRest((int Cycles, TimeSpan Time) bonus)
    {
        var rest = ActionTime - replay.Lag - Cycle - Grace - PaidUntil;
        if (rest <= TimeSpan.Zero)
            return;

        PaidUntil += rest;
        if (bonus.Cycles > 0)
            BonusPaidUntil -= bonus.Time * Math.Min(1, rest / (bonus.Cycles * Cycle));
    }

    private void PassBonusTime(TimeSpan played) =>
        BonusPaidUntil = Earlier(BonusPaidUntil + played, Later(BonusPaidUntil, ActionTime));

    /// <summary>As many of the cycles as fit between the mark and the latest time, and the time that they take.</summary>
    private static (int Cycles, TimeSpan Time) Fit(int count, DateTime mark, double secondsOfCycle, DateTime latest)
    {
        var seconds = secondsOfCycle * Leniency;
        var cycles = (int)Math.Max(0, Math.Min(count, (latest - mark).TotalSeconds / seconds));
        return (cycles, TimeSpan.FromSeconds(cycles * seconds));
    }

    private void DropIdleTime()
    {
        var idle = (ActionTime - PaidUntil - LongestTapping).TotalSeconds - scheme.speed;
        if (idle > 0)
            PaidUntil += TimeSpan.FromSeconds(idle);
    }

    private static DateTime Earlier(DateTime first, DateTime second) => first < second ? first : second;

    private static DateTime Later(DateTime first, DateTime second) => first > second ? first : second;
}

/// <summary>What the video after a time away adds, by the settings that the game was told.</summary>
/// <param name="Factor">bonus cycles for each cycle of the absence</param>
/// <param name="Longest">a longer absence counts only so long</param>
internal readonly record struct TimeAwayBonus(double Factor, TimeSpan Longest)
{
    /// <summary>The game uses this too when the server names no limit.</summary>
    private static readonly TimeSpan LongestByDefault = TimeSpan.FromDays(12);

    public static TimeAwayBonus Read(ContentLibrary content, bool isEvent)
    {
        var (settings, mode) = (content.ReadSettings()["gameSettings"], isEvent ? "event" : "main");
        var multiplier = (double?)settings?[$"{mode}OfflineAdMultiplier"] ?? 0;
        var seconds = (double?)settings?[$"{mode}MaxIdleTime"] ?? 0;
        return new(Math.Max(1, multiplier - 1), seconds > 1 ? TimeSpan.FromSeconds(seconds) : LongestByDefault);
    }
}
