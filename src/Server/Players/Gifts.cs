namespace Vantor.Server;

/// <summary>
/// Keeps gifts that come every few hours from being collected for a whole absence at once. An honest batch that was on its way
/// while the device slept tells of one gift before the sleep, and perhaps of another from a short moment in between.
/// </summary>
internal sealed class Gifts(Times times, Timeline timeline)
{
    private const string Last = "last";
    private const string BeforeLast = "beforeLast";

    /// <param name="gift">names what comes again and again</param>
    /// <param name="time">when the game says that it was taken, from <see cref="Timeline.Limit(DateTime)"/></param>
    /// <returns>False if the game tells of too many gifts from a time of which the server knows nothing.</returns>
    public bool TryTake(string gift, DateTime time)
    {
        var (last, beforeLast) = (SavedDataUtilities.GetKey(gift, Last), SavedDataUtilities.GetKey(gift, BeforeLast));
        var taken = timeline.OwnTimeOf(time); // the clock may be set back until the next one
        if (timeline.IsHearsay(taken) && times[beforeLast] is { } earlier && timeline.IsHearsay(earlier))
            return false;

        (times[beforeLast], times[last]) = (times[last], taken);
        return true;
    }
}
