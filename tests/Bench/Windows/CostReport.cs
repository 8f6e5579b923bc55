using System.Diagnostics;
using Tessaro.Engine;
using Vantor.Play;

namespace Vantor.Bench;

/// <summary>
/// What a game that stays open all day costs the computer: the processor time of the whole program in what players leave on the
/// screen, beside what is wanted.
/// </summary>
internal sealed class CostReport : IDisposable
{
    /// <summary>Until the window has noticed that nobody touches it, and the compiler has finished.</summary>
    private const double Settling = 10;

    private const double Watching = 7;

    private readonly BenchWindow window = new();
    private readonly Player player;
    private readonly List<double> frames = [];

    private CostReport()
    {
        player = new Player(nameof(CostReport), window) { Patience = 20 };
        window.Drawn += took => frames.Add(took.TotalMilliseconds);
    }

    public static void Print()
    {
        using var report = new CostReport();
        Console.WriteLine($"{"506x900, season 3", -28}{"% of a core", 12}{"wanted", 9}{"frames/s", 10}{"ms a frame", 12}");
        report.MeasureStates();
        report.MeasureMemory();
        report.MeasureWideWindow();
    }

    public void Dispose() => player.Dispose();

    private void MeasureStates()
    {
        player.Start(Saves.Season3);
        VirtualScreen.Do("windowsize 506 900");
        Measure("alley, untouched", 12);

        player.Tap("gangCardsButton");
        Measure("gang's cards", 3);
        player.ReturnToSchemes();

        player.Tap("offerBubble");
        Measure("an offer's page", 25);
        player.ReturnToSchemes();

        player.Minimise(TimeSpan.FromHours(5));
        player.See<WelcomeBackDialog>();
        Measure("welcome back", 20);
        player.ReturnToSchemes();

        using (VirtualScreen.Begin("mousemove --window %1 253 450 click --repeat 18 --delay 1000 1"))
            Measure("clicked once a second", 30);

        player.Stage.Get<AppState>().SetFocus(false);
        Measure("another window focused", 4);

        VirtualScreen.Do("windowunmap");
        Measure("minimised", 0.2);
        VirtualScreen.Do("windowmap");
    }

    private void MeasureMemory()
    {
        player.LetPass(TimeSpan.FromMinutes(26));
        Run(Settling);
        Console.WriteLine($"\nmemory after 26 minutes more: {Environment.WorkingSet >> 20} MB, wanted 240");
    }

    private void MeasureWideWindow()
    {
        player.Start(Saves.EightSchemes);
        VirtualScreen.Do("windowsize 1920 1080");
        Run(Settling); // its many new pictures take longer
        Measure("\n1920x1080, eight schemes", 10);

        VirtualScreen.Do("windowsize 3840 2160");
        Run(2);
        frames.Clear();
        Run(5);
        frames.Sort();
        Console.WriteLine($"a frame of a 4K window with eight schemes: {frames[frames.Count / 2]:0.0} ms, wanted 16");
    }

    /// <param name="wanted">In percent of a core, at most.</param>
    private void Measure(string state, double wanted)
    {
        Run(Settling);
        frames.Clear();
        var (start, used) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        Run(Watching);
        var (seconds, work) = (Stopwatch.GetElapsedTime(start).TotalSeconds, Environment.CpuUsage.TotalTime - used);
        Console.Write($"{state, -28}{100 * work.TotalSeconds / seconds, 12:0.0}{wanted, 9}{frames.Count / seconds, 10:0}");
        Console.WriteLine(frames.Count > 0 ? $"{work.TotalMilliseconds / frames.Count, 12:0.0}" : "");
    }

    /// <summary>Only the program's own frames: what else a play does would count as well.</summary>
    private void Run(double seconds)
    {
        for (var start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < seconds; )
            window.RunFrame(player.Stage);
    }
}
