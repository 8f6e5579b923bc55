namespace Vantor.Play;

/// <summary>When the sensible player plays: the whole first hour, and after that five minutes four times a day.</summary>
internal static class PlaySchedule
{
    private static readonly TimeSpan FiveMinutes = TimeSpan.FromMinutes(5);

    private static readonly TimeSpan[] VisitsOfDay =
    [
        TimeSpan.Zero,
        TimeSpan.FromHours(4),
        TimeSpan.FromHours(14),
        TimeSpan.FromHours(19),
    ];

    /// <summary>Whether the player is playing at this time after the first start, and when that changes.</summary>
    public static (bool IsThere, TimeSpan Until) At(TimeSpan time)
    {
        var day = TimeSpan.FromDays(Math.Floor(time.TotalDays));
        foreach (var start in VisitsOfDay.Select(visit => day + visit))
        {
            var end = start + (start == TimeSpan.Zero ? TimeSpan.FromHours(1) : FiveMinutes);
            if (time < start)
                return (false, start);
            if (time < end)
                return (true, end);
        }

        return (false, day + TimeSpan.FromDays(1));
    }
}
