namespace Tessaro.Engine;

/// <summary>
/// Whether the player has the game before him. The window says so; a test may. A minimised window pauses the
/// game like a phone that shows another app, and so does a <see cref="Stage.OpenCover">cover</see>.
/// </summary>
public sealed class AppState
{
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
        Stage.RaiseGuarded(PauseChanged, listener => listener(paused), this);
    }

    public void SetFocus(bool focus)
    {
        if (HasFocus == focus)
            return;

        HasFocus = focus;
        Stage.RaiseGuarded(FocusChanged, listener => listener(focus), this);
    }

    public void Quit()
    {
        if (HasQuit)
            return;

        HasQuit = true;
        Stage.RaiseGuarded(Quitting, static listener => listener(), this);
    }
}
