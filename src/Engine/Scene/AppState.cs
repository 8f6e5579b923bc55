namespace Tessaro.Engine;

/// <summary>
/// Whether the player can see the game. The window says so; a test may. A minimised window pauses the game like a phone that
/// shows another app, and so does a <see cref="Stage.OpenCover">cover</see>.
/// </summary>
public sealed class AppState
{
    private readonly Stage? stage = Stage.CurrentOrNone;

    /// <summary>True when the game is paused, false when it goes on.</summary>
    public event Action<bool>? PauseChanged;

    public event Action<bool>? FocusChanged;

    /// <summary>The last moment to save something.</summary>
    public event Action? Quitting;

    public bool IsPaused { get; private set; }

    public bool HasFocus { get; private set; } = true;

    /// <summary>The host ends its loop when it sees this.</summary>
    public bool HasQuit { get; private set; }

    public void SetPaused(bool paused)
    {
        if (IsPaused == paused)
            return;

        IsPaused = paused;
        Raise(PauseChanged, listener => listener(paused));
    }

    public void SetFocus(bool focus)
    {
        if (HasFocus == focus)
            return;

        HasFocus = focus;
        Raise(FocusChanged, listener => listener(focus));
    }

    public void Quit()
    {
        if (HasQuit)
            return;

        HasQuit = true;
        Raise(Quitting, static listener => listener());
    }

    private void Raise<T>(T? listeners, Action<T> call)
        where T : Delegate
    {
        stage?.MakeCurrent(); // the last frame may have been a cover's
        Stage.RaiseGuarded(listeners, call, this);
    }
}
