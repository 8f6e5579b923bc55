namespace Vantor;

/// <summary>Which of the dialog lists to search.</summary>
public enum DialogStackType
{
    Any = 0,
    Stacked = 1,
    FreeFloating = 2,
}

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

/// <summary>The view data of a dialog.</summary>
public interface IDialogViewData : IViewData;

/// <summary>How a dialog is shown. Start from a named value: <c>DialogAddParameters.Stacked with { showUnderlay = false }</c>.</summary>
/// <param name="addToStack">If false, the dialog floats free: later dialogs never hide it.</param>
/// <param name="showUnderlay">Darkens the screen behind the dialog, and tells the dialog about clicks there.</param>
/// <param name="overrideLayer">A sorting layer to use instead of the dialog layer.</param>
public readonly record struct DialogAddParameters(
    bool addToStack,
    bool blockInputDuringTransition,
    bool showUnderlay,
    int? overrideLayer = null
)
{
    /// <summary>The usual way: on the stack, above the underlay, with clicks blocked while the dialog opens.</summary>
    public static DialogAddParameters Stacked => new(addToStack: true, blockInputDuringTransition: true, showUnderlay: true);

    /// <summary>Like <see cref="Stacked"/>, but outside the stack.</summary>
    public static DialogAddParameters FreeFloating => Stacked with { addToStack = false };
}

/// <summary>A popup that waits for the player; see <see cref="IDialogManager"/>.</summary>
public interface IDialog : IPopup;

/// <summary>How a dialog is removed.</summary>
/// <param name="skipTransition">The dialog is gone when the call returns.</param>
public readonly record struct DialogRemoveParameters(bool blockInputDuringTransition, bool skipTransition)
{
    /// <summary>The usual way: the dialog plays its exit transition, and clicks are blocked meanwhile.</summary>
    public static DialogRemoveParameters Animated => new(blockInputDuringTransition: true, skipTransition: false);

    public static DialogRemoveParameters AtOnce => new(blockInputDuringTransition: false, skipTransition: true);
}

/// <summary>The lists are the manager's own, not copies. The oldest dialog comes first.</summary>
public readonly record struct DialogManagerInfo(
    IReadOnlyList<IDialog> stackedDialogs,
    IReadOnlyList<IDialog> freeFloatingDialogs,
    IReadOnlyList<IDialog> underlayHistory,
    bool underlayIsVisible,
    bool inputIsBlocked
);
