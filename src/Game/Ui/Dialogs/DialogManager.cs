using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <inheritdoc cref="IDialogManager"/>
public sealed partial class DialogManager : IDialogManager
{
    /// <summary>Older stacked dialogs are hidden until those above them are gone.</summary>
    public const int MAX_VISIBLE_STACK = 3;

    private readonly List<IDialog> stacked = [];
    private readonly List<IDialog> freeFloating = [];

    /// <summary>Both, in the order in which they were opened.</summary>
    private readonly List<(IDialog Dialog, int Layer)> open = [];
    private readonly ViewTransitions transitions = new();
    private readonly HashSet<IDialog> blocking = [];
    private readonly HashSet<IDialog> closing = [];
    private int dialogLayer;
    private InputBlockerView inputBlocker = null!;
    private IViewManager viewManager = null!;
    private ILayerManager layerManager = null!;

    /// <summary>A dialog is about to open.</summary>
    public event Action? onDialogAdded;

    public int activeDialogCount => stacked.Count + freeFloating.Count;

    public int stackedCount => stacked.Count;

    public int activeFreeFloatingDialogCount => freeFloating.Count;

    public IDialog? topDialog => stacked.LastOrDefault();

    public IDialog? topFreeFloating => freeFloating.LastOrDefault();

    /// <summary>The one that lies above all others, whether it is stacked or floats free. The keys are for it.</summary>
    public IDialog? frontDialog => open.OrderBy(one => one.Layer).LastOrDefault().Dialog;

    public void Load(
        int dialogLayer,
        int topLayer,
        IViewData dialogUnderlayViewData,
        IViewData inputBlockerViewData,
        IViewManager viewManager,
        ILayerManager layerManager,
        Action<IDialogManager>? callback
    )
    {
        this.dialogLayer = dialogLayer;
        this.viewManager = viewManager;
        this.layerManager = layerManager;
        viewManager.Add<DialogUnderlayView>(dialogUnderlayViewData, view =>
        {
            underlay = view;
            underlay.Init();
            underlay.onPress += HandleUnderlayPress;
            layerManager.Add(underlay.layerableElements, dialogLayer);
        });
        viewManager.Add<InputBlockerView>(inputBlockerViewData, view =>
        {
            inputBlocker = view;
            layerManager.Add(inputBlocker.layerableElements, topLayer);
            inputBlocker.Disable();
        });
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        if (activeDialogCount > 0)
        {
            throw new InvalidOperationException(
                "DialogManager.Cleanup() was called while dialogs were still being managed. They should have all been removed, first."
            );
        }

        underlay.onPress -= HandleUnderlayPress;
        underlayHistory.Clear();
        foreach (var view in new ViewTemplate[] { underlay, inputBlocker })
        {
            layerManager.Remove(view.layerableElements);
            viewManager.Remove(view);
        }
    }

    public void Add<T>(
        IDialogViewData dialogViewData,
        DialogAddParameters parameters,
        Action<T> onViewAdded,
        Action? onTransitionInComplete = null
    )
        where T : class, IDialog => viewManager.Add<T>(dialogViewData, dialog =>
        {
            List(dialog, parameters.addToStack);
            open.Add((dialog, parameters.overrideLayer ?? dialogLayer));
            onDialogAdded?.Invoke();
            Fill(dialog, onViewAdded);
            if (!viewManager.IsManaging(dialog) || IsClosing(dialog))
                return; // it was closed while it was being filled, and would never give the underlay back

            if (parameters.showUnderlay)
                GiveUnderlayTo(dialog);
            layerManager.Add(dialog.layerables, parameters.overrideLayer ?? dialogLayer);
            RunTransition(dialog, dialog.TransitionIn(), parameters.blockInputDuringTransition, onTransitionInComplete);
        });

    public void Remove(IDialog dialog, DialogRemoveParameters parameters, Action? onViewManagerRemove)
    {
        var wasInFront = dialog == FindFront();
        closing.Add(dialog);
        if (wasInFront)
            (FindFront() as PopupView)?.ComeToFront();
        ReleaseUnderlay(dialog);
        StopTransition(dialog);

        if (parameters.skipTransition)
            CompleteRemoval(dialog, onViewManagerRemove);
        else
            RunTransition(dialog, dialog.TransitionOut(), parameters.blockInputDuringTransition, () =>
                CompleteRemoval(dialog, onViewManagerRemove)
            );
    }

    public void RemoveAllDialogs(bool warnOnRemoval)
    {
        while (topDialog is { } newest)
            Remove(newest, DialogRemoveParameters.AtOnce, null);
        while (freeFloating.FirstOrDefault() is { } oldest)
            Remove(oldest, DialogRemoveParameters.AtOnce, null);
    }

    public void GetDialog<T>(DialogStackType stackType, Action<T> onSuccess, Action? onFail = null)
        where T : class, IDialog
    {
        if (Find<T>(stackType) is { } dialog)
            onSuccess(dialog);
        else
            onFail?.Invoke();
    }

    public void WaitForDialog<T>(
        DialogStackType stackType,
        long timeoutDurationInMS,
        Action<T> onSuccess,
        Action? onTimeout = null
    )
        where T : class, IDialog => _ = new Task(LookFor(stackType, timeoutDurationInMS / 1000f, onSuccess, onTimeout));

    public bool IsClosing(IDialog dialog) => closing.Contains(dialog);

    public int GetVisibleStackLimit() => MAX_VISIBLE_STACK;

    public DialogManagerInfo GetStateInfo() =>
        new(stacked, freeFloating, underlayHistory, !underlay.isHidden, inputBlocker.isEnabled);

    public string LogStateSummary() =>
        $"DialogManager State Summary:\n   Underlay is {(underlay.isHidden ? "hidden" : "visible")}, Input is {(inputBlocker.isEnabled ? "blocked" : "allowed")}"
        + $"\n   Stacked Dialogs{Summarise(stacked)}\n   Free Floating Dialogs{Summarise(freeFloating)}\n   Underlay History{Summarise(underlayHistory)}";

    /// <summary>A line for each view: its name, and whether it is hidden or disabled.</summary>
    internal static string Summarise(IEnumerable<IView> views) =>
        string.Concat(
            views.Select(view =>
                $"\n      {view.gameObject.Name} ({(view is IHideable { isHidden: true } ? "Hidden" : "Visible")}) ({(view is IToggleable { isEnabled: false } ? "Disabled" : "Enabled")})"
            )
        );

    /// <summary>What is half filled has no working buttons and would lie over the game for good, so it goes at once.</summary>
    private void Fill<T>(T dialog, Action<T> fill)
        where T : class, IDialog
    {
        try
        {
            fill(dialog);
        }
        catch
        {
            if (viewManager.IsManaging(dialog) && !IsClosing(dialog))
                Remove(dialog, DialogRemoveParameters.AtOnce, null);
            throw;
        }
    }

    private void List(IDialog dialog, bool addToStack)
    {
        (addToStack ? stacked : freeFloating).Add(dialog);
        if (!addToStack || stacked.Count <= MAX_VISIBLE_STACK)
            return;

        var covered = stacked[^(MAX_VISIBLE_STACK + 1)];
        if (covered is IHideable { isHidden: false } visible)
            visible.Hide();
        if (covered is IToggleable { isEnabled: true } enabled)
            enabled.Disable();
    }

    private void Unlist(IDialog dialog)
    {
        open.RemoveAll(one => one.Dialog == dialog);
        if (freeFloating.Remove(dialog))
            return;

        if (!stacked.Remove(dialog))
        {
            throw new KeyNotFoundException(
                $"DialogManager.Remove() was called on dialog '{dialog}' that does not appear to be managed."
            );
        }

        if (stacked.Count < MAX_VISIBLE_STACK)
            return;

        var uncovered = stacked[^MAX_VISIBLE_STACK];
        if (uncovered is IHideable { isHidden: true } hidden)
            hidden.Show();
        if (uncovered is IToggleable { isEnabled: false } disabled)
            disabled.Enable();
    }

    /// <summary>The one that a click reaches as soon as those above it have closed.</summary>
    private IDialog? FindFront() => open.Where(one => !IsClosing(one.Dialog)).OrderBy(one => one.Layer).LastOrDefault().Dialog;

    private void CompleteRemoval(IDialog dialog, Action? onViewManagerRemove)
    {
        closing.Remove(dialog);
        Unlist(dialog);
        if (dialog.layerables is { } layerables) // it has none if filling it failed
            layerManager.Remove(layerables);
        viewManager.Remove(dialog);
        onViewManagerRemove?.Invoke();
    }

    private void RunTransition(IDialog dialog, IEnumerator steps, bool blockInput, Action? onComplete)
    {
        if (blockInput)
        {
            blocking.Add(dialog);
            inputBlocker.Enable();
        }

        transitions.Run(dialog, steps, () =>
        {
            LiftBlock(dialog);
            onComplete?.Invoke();
        });
    }

    /// <summary>A stopped transition never reaches its end, so its input block must be lifted here.</summary>
    private void StopTransition(IDialog dialog)
    {
        if (transitions.Stop(dialog))
            LiftBlock(dialog);
    }

    /// <summary>Clicks work again after the last transition, or the button of a dialog that still closes could be pressed twice.</summary>
    private void LiftBlock(IDialog dialog)
    {
        if (!blocking.Remove(dialog) || blocking.Count > 0)
            return;

        inputBlocker.Disable();
        (FindFront() as PopupView)?.ComeToFront(); // the mouse may have moved meanwhile
    }

    private T? Find<T>(DialogStackType stackType)
        where T : class, IDialog
    {
        IEnumerable<IDialog> dialogs = stackType switch
        {
            DialogStackType.Any => stacked.Concat(freeFloating),
            DialogStackType.Stacked => stacked,
            DialogStackType.FreeFloating => freeFloating,
            _ => [],
        };
        return dialogs.OfType<T>().FirstOrDefault();
    }

    private IEnumerator LookFor<T>(DialogStackType stackType, float seconds, Action<T> onSuccess, Action? onTimeout)
        where T : class, IDialog
    {
        var clock = Stage.Current.Clock;
        for (var end = clock.UnscaledNow + seconds; clock.UnscaledNow < end; )
        {
            if (Find<T>(stackType) is { } dialog)
            {
                onSuccess(dialog);
                yield break;
            }

            yield return null;
        }

        onTimeout?.Invoke();
    }
}
