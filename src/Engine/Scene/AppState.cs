namespace Tessaro.Engine;

/// <summary>
/// Whether the player has the game before him. The window says so; a test may. A minimised window pauses the
/// game like a phone that shows another app.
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
        if (IsPaused == paused) return;

        IsPaused = paused;
        Tell(PauseChanged, listener => listener(paused));
    }

    public void SetFocus(bool focus)
    {
        if (HasFocus == focus) return;

        HasFocus = focus;
        Tell(FocusChanged, listener => listener(focus));
    }

    public void Quit()
    {
        if (HasQuit) return;

        HasQuit = true;
        Tell(Quitting, listener => listener());
    }

    /// <summary>One listener that fails must not keep the next one from saving.</summary>
    private void Tell<T>(T? listeners, Action<T> call) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Stage.Guard(() => call(listener), this);
    }
}
