namespace Vantor;

/// <summary>A change of the screen that waits for its turn.</summary>
public sealed class ScreenSwitchPresentation(Action onBeginPresentation) : IPresentable
{
    private Action? _onBeginPresentation = onBeginPresentation;
    private Action<IPresentable>? _onPresentationCancel;

    public PresentationType presentationType => PresentationType.SwitchScreen;

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        _onPresentationCancel = onCancel;
        _onBeginPresentation?.Invoke();
        onComplete(this);
    }

    public void Cancel()
    {
        var onCancel = _onPresentationCancel;
        (_onPresentationCancel, _onBeginPresentation) = (null, null);
        onCancel?.Invoke(this);
    }
}
