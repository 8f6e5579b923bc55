using System.Diagnostics;

namespace Vantor.Bench;

/// <summary>Measures both ways in turn, so that whatever else the machine does hits both.</summary>
internal static class Stopwatches
{
    private const double SecondsEach = 0.6;

    /// <summary>Until the compiler has taken its last look at what is called often.</summary>
    private const double WarmUpSeconds = 1;

    /// <returns>How many times as long our way takes, in the middle of all rounds.</returns>
    public static double Ratio(IComparison comparison)
    {
        RunFor(WarmUpSeconds, comparison);
        return Median(RunFor(SecondsEach, comparison));
    }

    /// <summary>For work that has to fit into a time: its ratio is in milliseconds.</summary>
    public static void PassMillisecond()
    {
        for (var start = Environment.CpuUsage.TotalTime; (Environment.CpuUsage.TotalTime - start).TotalMilliseconds < 1; ) { }
    }

    private static List<double> RunFor(double seconds, IComparison comparison)
    {
        var ratios = new List<double>();
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds || ratios.Count == 0; )
            ratios.Add(Time(comparison.Ours) / Time(comparison.Plain));

        return ratios;
    }

    private static double Time(Action work)
    {
        var start = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    private static double Median(List<double> values)
    {
        values.Sort();
        return values[values.Count / 2];
    }
}
