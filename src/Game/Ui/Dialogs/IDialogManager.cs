namespace Vantor;

/// <summary>Shows dialogs and takes them down. A dialog never removes itself: it tells its owner, who does.</summary>
public interface IDialogManager
{
    /// <summary>Also counts those that are on their way out.</summary>
    int activeDialogCount { get; }

    void Load(
        int dialogLayer,
        int topLayer,
        IViewData dialogUnderlayViewData,
        IViewData inputBlockerViewData,
        IViewManager viewManager,
        ILayerManager layerManager,
        Action<IDialogManager>? callback
    );

    void Cleanup();

    /// <param name="onViewAdded">Fills the dialog; called before this returns.</param>
    void Add<T>(
        IDialogViewData dialogViewData,
        DialogAddParameters parameters,
        Action<T> onViewAdded,
        Action? onTransitionInComplete = null
    )
        where T : class, IDialog;

    /// <param name="onViewManagerRemove">Called when the dialog is gone.</param>
    void Remove(IDialog dialog, DialogRemoveParameters parameters, Action? onViewManagerRemove);

    /// <summary>At once and without telling their owners.</summary>
    void RemoveAllDialogs(bool warnOnRemoval);

    /// <summary>Looks for the oldest dialog of this kind.</summary>
    void GetDialog<T>(DialogStackType stackType, Action<T> onSuccess, Action? onFail = null)
        where T : class, IDialog;

    void WaitForDialog<T>(DialogStackType stackType, long timeoutDurationInMS, Action<T> onSuccess, Action? onTimeout = null)
        where T : class, IDialog;

    bool CurrentlyHasUnderlay(IDialog dialog);

    /// <summary>Until the next dialog that asks for it.</summary>
    void HideUnderLay();

    /// <summary>How many stacked dialogs are visible at once.</summary>
    int GetVisibleStackLimit();

    DialogManagerInfo GetStateInfo();

    string LogStateSummary();
}
