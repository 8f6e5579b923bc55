namespace Vantor;

/// <summary>A presentation that ties what it shows to a lifetime, and reports its end to the queue exactly once.</summary>
public abstract class LivingPresentation(ScreenServices services) : IPresentable
{
    private Action<IPresentable>? onPresentationComplete;
    private Action<IPresentable>? onPresentationCancel;

    public abstract PresentationType presentationType { get; }

    protected ScreenServices services { get; } = services;

    protected Lifetime lifetime { get; } = new();

    public void BeginPresentation(Action<IPresentable> onComplete, Action<IPresentable> onCancel)
    {
        (onPresentationComplete, onPresentationCancel) = (onComplete, onCancel);
        Begin();
    }

    public void Cancel() => End(onPresentationCancel);

    protected abstract void Begin();

    protected void Complete() => End(onPresentationComplete);

    /// <summary>A dialog that goes at once if the presentation is cancelled.</summary>
    /// <param name="init">Gets the dialog, and what closes it.</param>
    /// <param name="onGone">Called when the closed dialog has gone.</param>
    /// <param name="data">Null means the record that is named after the dialog.</param>
    protected void ShowDialog<TDialog>(Action<TDialog, Action> init, Action onGone, IDialogViewData? data = null)
        where TDialog : PopupView, IDialog =>
        services.ShowDialog<TDialog>(
            dialog =>
            {
                init(dialog, () => services.CloseDialog(dialog, onGone));
                lifetime.OnEnd(() =>
                {
                    if (services.viewManager.IsManaging(dialog))
                        services.dialogManager.Remove(dialog, DialogRemoveParameters.AtOnce, null);
                });
            },
            DialogAddParameters.FreeFloating,
            data: data
        );

    private void End(Action<IPresentable>? report)
    {
        (onPresentationComplete, onPresentationCancel) = (null, null);
        lifetime.End();
        report?.Invoke(this);
    }
}
