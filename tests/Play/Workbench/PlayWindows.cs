using System.Diagnostics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Runs the frames of a play, in a window or without one.</summary>
public interface IPlayWindow : IDisposable
{
    void RunFrame(Stage stage);
}

/// <summary>Steps a play at sixty frames a second of game time, without drawing or waiting.</summary>
internal sealed class NoWindow : IPlayWindow
{
    public void RunFrame(Stage stage)
    {
        stage.Get<AppState>().SetPaused(stage.Front != stage);
        stage.Front.Step(1 / 60.0);
    }

    public void Dispose() { }
}

/// <summary>Shows a play in a window, in real time.</summary>
internal sealed class RealWindow(string title) : IPlayWindow
{
    private readonly Window window = new(title);

    public void RunFrame(Stage stage)
    {
        var start = Stopwatch.GetTimestamp();
        if (!window.RunFrame(stage))
            throw new WindowClosedException();

        if (stage.Front == stage && stage.Get<AppState>().IsPaused)
            stage.Clock.Skip(Stopwatch.GetElapsedTime(start)); // minimised: a play's clock knows only the frames that it has shown
    }

    public void Dispose() => window.Dispose();
}

/// <summary>The window in which a play or a view was shown has been closed.</summary>
internal sealed class WindowClosedException() : Exception("The window was closed.");
