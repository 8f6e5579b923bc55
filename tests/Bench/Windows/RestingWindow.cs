/*
 * Compares the processor time that the game takes with and without the focus, in one play, one
 * after the other. CoresWith sets the focus, lets the game settle, and only then starts to count.
 */
using System.Diagnostics;
using Tessaro.Engine;
using Vantor.Play;

namespace Vantor.Bench;

public sealed class RestingWindow : IWindowMeasurement
{
    /// <summary>Long enough for the compiler to finish, and for the window to notice that it is alone.</summary>
    private const float Settling = 10;

    private const float Watching = 8;

    public (double Ratio, string What)[] Measure()
    {
        using var player = new Player(nameof(RestingWindow), new BenchWindow());
        player.Start(Saves.Season3);
        var (focused, alone) = (CoresWith(player, focus: true), CoresWith(player, focus: false));
        return
        [
            (
                alone / focused,
                $"a window left alone ({alone:0.00} cores) against one with the focus ({focused:0.00}); at most 0.25"
            ),
        ];
    }

    private static double CoresWith(Player player, bool focus)
    {
        player.Stage.Get<AppState>().SetFocus(focus);
        player.Wait(Settling);
        var (start, used) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        player.Wait(Watching);
        // Processor time over time on the clock gives the cores in use: 2 seconds of work within 8
        // are 0.25 cores.
        return (Environment.CpuUsage.TotalTime - used) / Stopwatch.GetElapsedTime(start);
    }
}
