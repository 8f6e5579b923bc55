using System.Diagnostics;
using Tessaro.Engine;
using Vantor.Play;

namespace Vantor.Bench;

/// <summary>A real window for a play. On a machine without a screen it draws into memory.</summary>
internal sealed class BenchWindow : IPlayWindow
{
    private readonly Window window = new("Alley");
    private int frame;
    private bool wasPaused;

    /// <summary>Raised after each drawn frame, with the time that it took.</summary>
    public event Action<TimeSpan>? Drawn;

    /// <summary>So many frames pass at once and undrawn before each drawn one, to get through a long play.</summary>
    public int Skips { get; init; }

    public void RunFrame(Stage stage)
    {
        var app = stage.Get<AppState>();
        if (app.IsPaused && !wasPaused)
            Window.GiveBackMemory(); // the player had it minimised, and a play does that without the system's window
        if (frame++ % (Skips + 1) > 0)
        {
            app.SetPaused(stage.Front != stage);
            stage.Front.Step(1 / 60.0, isShown: false);
        }
        else
        {
            RunShownFrame(stage);
        }

        wasPaused = app.IsPaused;
    }

    public void Dispose() => window.Dispose();

    private void RunShownFrame(Stage stage)
    {
        var start = Stopwatch.GetTimestamp();
        if (!window.RunFrame(stage))
            throw new OperationCanceledException("The window was closed.");
        Drawn?.Invoke(Stopwatch.GetElapsedTime(start));
    }
}
