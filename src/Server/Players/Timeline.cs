using System.Globalization;

namespace Vantor.Server;

/// <summary>
/// The player's own time, in which production is counted. It follows the server's clock, but never back: when that clock is set
/// back, another one, which nobody can set, tells how much time has passed. So the game's schemes are paid for that time, too.
/// </summary>
internal sealed class Timeline(Times times, Silences silences)
{
    private const string LastCall = "lastCall";
    private const string LastBatch = "lastBatch";
    private const string BatchBefore = "batchBefore";
    private const string LastAction = "lastAction";
    private const string SteadyTime = "steadyTime";

    /// <summary>The game's clock follows the server's, with some delay.</summary>
    private static readonly TimeSpan LargestDrift = TimeSpan.FromMinutes(2);

    /// <summary>A batch that has been on its way for longer comes from a device that slept, or pretends to.</summary>
    private static readonly TimeSpan LongestJourney = TimeSpan.FromMinutes(10);

    /// <summary>Who plays calls far more often, even where the line is bad and the device sleeps again and again.</summary>
    private static readonly TimeSpan LongestPlayWithoutCall = TimeSpan.FromHours(4);

    /// <summary>Calls that arrive together may be answered in another order, which is no change of the clock.</summary>
    private static readonly TimeSpan SmallestSetback = TimeSpan.FromSeconds(1);

    public DateTime Now => Last.Own;

    private Moment Last => this[LastCall] ?? throw new InvalidOperationException("The player hasn't called yet.");

    /// <summary>
    /// No action of the coming batch is older. They all happened after the last batch was sent, and that was after the batch before
    /// it had been answered. When the last one arrived says nothing: it may have been on its way for hours while the device slept.
    /// </summary>
    private Moment Earliest => this[BatchBefore] ?? Last;

    /// <summary>In older saves the own time is missing. There it was the clock's.</summary>
    private Moment? this[string key]
    {
        get => times[key] is { } clock ? new(clock, times[$"{key}.own"] ?? clock) : null;
        set => (times[key], times[$"{key}.own"]) = (value?.Clock, value?.Own);
    }

    /// <param name="steadyTime">the time since some fixed moment, by a clock that nobody can set</param>
    public void NoteCall(DateTime now, TimeSpan steadyTime)
    {
        var steady = DateTime.UnixEpoch + steadyTime;
        if (this[LastCall] is { } last)
        {
            var passed = now - last.Clock;
            var atLeast = steady > times[SteadyTime] ? steady - times[SteadyTime]!.Value : TimeSpan.Zero;
            this[LastCall] = new(now, last.Own + (atLeast - passed > SmallestSetback ? atLeast : passed));
            if (Now - last.Own > LongestPlayWithoutCall)
                silences.Add(last.Own, Now);
        }
        else
            this[LastCall] = new(now, now);

        times[SteadyTime] = steady;
    }

    /// <param name="beginsContent">the game does nothing before it has the answer to such a batch</param>
    public void NoteBatch(bool beginsContent)
    {
        this[BatchBefore] = beginsContent ? Last : this[LastBatch];
        this[LastBatch] = Last;
        silences.ForgetBefore(Earliest.Own);
    }

    /// <summary>
    /// The nearest time to the one that the game states at which an action of the coming batch can have happened. The game may not
    /// have heard yet that the server's clock was set back.
    /// </summary>
    public DateTime Limit(DateTime stated) =>
        Limit(stated, Earliest.Own - Last.Lead - LargestDrift, Last.Own - Earliest.Lead + LargestDrift);

    /// <summary>
    /// The same for the next action that the game tells of. They arrive in the order in which they were done, or a player could invest
    /// the income of ten days on the first of them, or win the fair with what was earned after its end.
    /// </summary>
    /// <param name="mayBeEarlier">The game has merged several actions, and others were done between them.</param>
    public DateTime LimitNext(DateTime stated, bool mayBeEarlier)
    {
        var (time, last) = (Limit(stated), times[LastAction] ?? DateTime.MinValue);
        var hasOneClock = Earliest.Lead == Last.Lead; // else it may have been set back between two actions
        if (hasOneClock && !mayBeEarlier && last > time + Last.Lead + LargestDrift)
            time = last - LargestDrift - Last.Lead;

        if (OwnTimeOf(time) > last)
            times[LastAction] = OwnTimeOf(time);
        return time;
    }

    /// <summary>Whether the server has only the game's word for what the player did at this own time.</summary>
    public bool IsHearsay(DateTime time) => time >= Earliest.Own && time < Now - LongestJourney;

    /// <summary>
    /// When an action happened in the player's own time. If the server's clock was set back since the last batches, this may be
    /// too early, which is in the player's favour.
    /// </summary>
    /// <param name="action">the action's time, from <see cref="Limit(DateTime)"/></param>
    public DateTime OwnTimeOf(DateTime action) => Limit(action + Earliest.Lead, Earliest.Own, Last.Own);

    /// <summary>
    /// The same for what the player has waited for. If the server's clock was set back since the last batches, this may be too late,
    /// which is in the player's favour, too.
    /// </summary>
    public DateTime LatestOwnTimeOf(DateTime action) => Limit(action + Last.Lead, Earliest.Own, Last.Own);

    /// <summary>
    /// When the player did something by hand, in the player's own time. Without a reply of the server, the game's clock doesn't
    /// cross a sleep, and play soon stops. So nobody has played in the middle of a long silence: it was at its end.
    /// </summary>
    /// <param name="action">the action's time, from <see cref="Limit(DateTime)"/></param>
    public DateTime PlayTimeOf(DateTime action) => silences.EndOf(OwnTimeOf(action), LongestJourney) ?? OwnTimeOf(action);

    private static DateTime Limit(DateTime time, DateTime earliest, DateTime latest) =>
        time > latest ? latest
        : time < earliest ? earliest
        : time;

    /// <param name="Clock">what the server's clock showed</param>
    private readonly record struct Moment(DateTime Clock, DateTime Own)
    {
        public TimeSpan Lead => Own - Clock;
    }
}

/// <summary>The stretches of the player's own time in which the server heard nothing, as far as a batch may still tell of them.</summary>
internal sealed class Silences(Notes notes)
{
    /// <summary>Their ends by their starts.</summary>
    private readonly Times ends = new(notes);

    public void Add(DateTime start, DateTime end) => ends[start.Ticks.ToString(CultureInfo.InvariantCulture)] = end;

    /// <summary>When the silence around this time ended; null if the server heard of the player shortly before or after it.</summary>
    public DateTime? EndOf(DateTime time, TimeSpan shortly) =>
        notes
            .Texts.Keys.Where(key => StartOf(key) + shortly < time && time < ends[key] - shortly)
            .Select(key => ends[key])
            .FirstOrDefault();

    public void ForgetBefore(DateTime time)
    {
        foreach (var key in notes.Texts.Keys.Where(key => ends[key] <= time).ToArray())
            notes[key] = null;
    }

    private static DateTime StartOf(string key) => new(long.Parse(key, CultureInfo.InvariantCulture), DateTimeKind.Utc);
}
