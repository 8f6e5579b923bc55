namespace Vantor;

/// <summary>A change of the screen that waits for its turn.</summary>
public sealed class ScreenSwitchPresentation(Action onBeginPresentation) : IPresentable
{
    private Action? _onBeginPresentation = onBeginPresentation;
    private Action<IPresentable>? onPresentationCancel;

    public PresentationType presentationType => PresentationType.SwitchScreen;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        onPresentationCancel = onCancel;
        _onBeginPresentation?.Invoke();
        onComplete(this);
    }

    public void Cancel()
    {
        var onCancel = onPresentationCancel;
        (onPresentationCancel, _onBeginPresentation) = (null, null);
        onCancel?.Invoke(this);
    }
}
