using Tessaro.Engine;
using Vantor.Play;

namespace Vantor.Bench;

/// <summary>Plays the whole game in a window, in a hurry, and tells how much memory the process holds on the way.</summary>
internal static class MemoryReport
{
    private const int Skips = 119;
    private const int DrawnInTwoMinutes = 2 * 60 * 60 / (Skips + 1);

    public static void Print(int lastSeason)
    {
        var window = new BenchWindow { Skips = Skips };
        var samples = new List<long>();
        var minutes = 0;
        using var player = new Player(nameof(MemoryReport), window) { Times = lastSeason };
        window.Drawn += _ =>
        {
            samples.Add(Environment.WorkingSet >> 20);
            if (samples.Count < DrawnInTwoMinutes)
                return;

            GarbageWatch.CloseGaps(); // as when the player looks away; in this hurry the garbage of hours would pile up
            Console.WriteLine(
                $"minute {minutes += 2, 4}: {samples.Average():0} MB, at most {samples.Max()}, {Environment.WorkingSet >> 20} after a rest"
            );
            samples.Clear();
        };
        player.Launching += _ => GC.Collect(); // a real start begins in a new process, without what the last game has left
        player.Run(WholeGamePlay.WholeGame);
    }
}
