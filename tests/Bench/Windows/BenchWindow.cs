using System.Diagnostics;
using Tessaro.Engine;
using Vantor.Play;

namespace Vantor.Bench;

/// <summary>A real window for a play. On a machine without a screen it draws into memory.</summary>
internal sealed class BenchWindow : IPlayWindow
{
    private readonly Window window = new("Alley");
    private int frame;
    private bool isCovered;

    /// <summary>Raised after each drawn frame, with the time that it took.</summary>
    public event Action<TimeSpan>? Drawn;

    /// <summary>So many frames pass at once and undrawn before each drawn one, to get through a long play.</summary>
    public int Skips { get; init; }

    public void RunFrame(Stage stage)
    {
        if (stage.Get<AppState>().IsPaused && !isCovered)
            Window.GiveBackMemory(); // the player had it minimised, and a play does that without the system's window
        isCovered = stage.Front != stage;
        if (frame++ % (Skips + 1) > 0)
        {
            stage.Get<AppState>().SetPaused(stage.Front != stage);
            stage.Front.Step(1 / 60.0, isShown: false);
            return;
        }

        var start = Stopwatch.GetTimestamp();
        if (!window.RunFrame(stage))
            throw new OperationCanceledException("The window was closed.");
        Drawn?.Invoke(Stopwatch.GetElapsedTime(start));
    }

    public void Dispose() => window.Dispose();
}
