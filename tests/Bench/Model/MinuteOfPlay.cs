using System.Diagnostics;

namespace Vantor.Bench;

public sealed class MinuteOfPlay : IComparison
{
    private readonly FullSeason season = new();

    public string What => "a minute of a full season without a screen against a millisecond of the clock";

    public void Ours() => season.PlayMinute();

    public void Plain()
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalMilliseconds < 1;)
        {
        }
    }
}
