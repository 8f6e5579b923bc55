namespace Vantor;

/// <summary>
/// Shows and removes dialogs. Most dialogs don't remove themselves: they raise an event, and their owner does it.
/// </summary>
public interface IDialogManager
{
    /// <summary>Includes dialogs that are playing their exit transition.</summary>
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

    /// <param name="onViewAdded">Fills the dialog. It is called before this method returns.</param>
    void Add<T>(
        IDialogViewData dialogViewData,
        DialogAddParameters parameters,
        Action<T> onViewAdded,
        Action? onTransitionInComplete = null
    )
        where T : class, IDialog;

    /// <param name="onViewManagerRemove">Called when the dialog is gone.</param>
    void Remove(IDialog dialog, DialogRemoveParameters parameters, Action? onViewManagerRemove);

    /// <summary>Removes all dialogs at once, without transitions or callbacks.</summary>
    void RemoveAllDialogs(bool warnOnRemoval);

    /// <summary>Finds the oldest open dialog of this type.</summary>
    void GetDialog<T>(DialogStackType stackType, Action<T> onSuccess, Action? onFail = null)
        where T : class, IDialog;

    void WaitForDialog<T>(DialogStackType stackType, long timeoutDurationInMS, Action<T> onSuccess, Action? onTimeout = null)
        where T : class, IDialog;

    bool CurrentlyHasUnderlay(IDialog dialog);

    /// <summary>Hides the underlay until the next dialog asks for it.</summary>
    void HideUnderLay();

    /// <summary>How many stacked dialogs are visible at once.</summary>
    int GetVisibleStackLimit();

    DialogManagerInfo GetStateInfo();

    string LogStateSummary();
}
