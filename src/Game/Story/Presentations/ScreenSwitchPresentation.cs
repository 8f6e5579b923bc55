/*
 * Runs a given action as a presentation that is over as soon as the action returns, so it
 * completes within BeginPresentation.
 */
namespace Vantor;

/// <summary>A change of the screen that waits for its turn.</summary>
public sealed class ScreenSwitchPresentation(Action onBeginPresentation) : IPresentable
{
    private Action? onBeginPresentation = onBeginPresentation;
    private Action<IPresentable>? onPresentationCancel;

    public PresentationType presentationType => PresentationType.SwitchScreen;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        onPresentationCancel = onCancel;
        onBeginPresentation?.Invoke();
        onComplete(this);
    }

    public void Cancel()
    {
        // Taken before both fields are emptied, so a second Cancel reports nothing, and a start
        // after Cancel no longer runs the action.
        var onCancel = onPresentationCancel;
        (onPresentationCancel, onBeginPresentation) = (null, null);
        onCancel?.Invoke(this);
    }
}
