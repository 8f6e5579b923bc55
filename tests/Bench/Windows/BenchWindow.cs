using Tessaro.Engine;
using Vantor.Play;
using static SDL.SDL3;

namespace Vantor.Bench;

/// <summary>A real window for a play. On a machine without a screen it draws into memory.</summary>
internal sealed class BenchWindow : IPlayWindow
{
    private readonly Window window = new("Alley");
    private int frame;
    private bool wasPaused;

    static BenchWindow()
    {
        if (OperatingSystem.IsLinux() && !HasScreen())
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
    }

    /// <inheritdoc cref="Window.Drawn"/>
    public event Action<TimeSpan>? Drawn
    {
        add => window.Drawn += value;
        remove => window.Drawn -= value;
    }

    /// <summary>So many frames pass at once and undrawn before each drawn one, to get through a long play.</summary>
    public int Skips { get; init; }

    public void RunFrame(Stage stage)
    {
        var app = stage.Get<AppState>();
        if (app.IsPaused && !wasPaused)
            GarbageWatch.CloseGaps(); // the player had it minimised, and a play does that without the system's window
        if (frame++ % (Skips + 1) > 0)
        {
            app.SetPaused(stage.Front != stage);
            stage.Front.Step(1 / 60.0, isShown: false);
        }
        else if (!window.RunFrame(stage))
        {
            throw new OperationCanceledException("The window was closed.");
        }

        wasPaused = app.IsPaused;
    }

    public void Dispose() => window.Dispose();

    private static bool HasScreen() =>
        Array.Exists(["DISPLAY", "WAYLAND_DISPLAY"], name => Environment.GetEnvironmentVariable(name) is { Length: > 0 });
}
