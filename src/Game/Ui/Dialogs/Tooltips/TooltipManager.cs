using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Shows tooltips next to their targets. The next click anywhere removes them all, and does what it was aimed at.
/// </summary>
public interface ITooltipManager
{
    bool isTooltipActive { get; }

    /// <param name="topLayer">Not needed, like the blocker's data: tooltips keep no clicks away.</param>
    void Load(
        int tooltipLayer,
        int topLayer,
        IViewData inputBlockerViewData,
        IViewManager viewManager,
        ILayerManager layerManager,
        Action<ITooltipManager>? callback
    );

    void Cleanup();

    /// <param name="onViewAdded">
    /// Fills the tooltip, and is told which side of the target it is on. Called before this returns.
    /// </param>
    void Add<T>(
        ITooltipViewData tooltipViewData,
        TooltipAddParameters parameters,
        Action<T, Positioning> onViewAdded,
        Action? onTransitionInComplete = null
    )
        where T : class, ITooltip;

    void Remove(ITooltip tooltip, TooltipRemoveParameters parameters, Action? onViewManagerRemove);

    /// <summary>Removes all tooltips at once, without transitions.</summary>
    void RemoveAllTooltips(bool warnOnRemoval);

    void GetTooltip<T>(Action<T> onSuccess, Action? onFail = null)
        where T : class, ITooltip;

    TooltipManagerInfo GetStateInfo();

    string LogStateSummary();
}

/// <inheritdoc cref="ITooltipManager"/>
public sealed class TooltipManager : ITooltipManager
{
    /// <summary>In world units. A target that shakes or is pressed stays closer.</summary>
    private const float FarFromTarget = 0.3f;

    /// <summary>
    /// A tooltip that comes back sooner, because the player clicks on, skips its opening. Otherwise each click would begin that
    /// anew, and the text could never be read.
    /// </summary>
    private const double SecondsToComeBack = 0.5;

    private readonly List<ITooltip> tooltips = [];
    private readonly ViewTransitions transitions = new();
    private SceneObject target = null!;
    private Vector2 targetPlace;

    /// <summary>What the player has clicked to see the newest tooltip, if another click would only ask for it again.</summary>
    private IPressHandler? opener;

    private double lastRemoval = double.NegativeInfinity;
    private int tooltipLayer;
    private Lifetime? shown;
    private IViewManager viewManager = null!;
    private ILayerManager layerManager = null!;

    public bool isTooltipActive => tooltips.Count > 0;

    private static Input Input => Stage.Current.Get<Input>();

    private static double Now => Stage.Current.Clock.UnscaledNow;

    public void Load(
        int tooltipLayer,
        int topLayer,
        IViewData inputBlockerViewData,
        IViewManager viewManager,
        ILayerManager layerManager,
        Action<ITooltipManager>? callback
    )
    {
        this.tooltipLayer = tooltipLayer;
        this.viewManager = viewManager;
        this.layerManager = layerManager;
        ScreenChangeListener.onWindowResize += HandleWindowResize;
        callback?.Invoke(this);
    }

    public void Cleanup()
    {
        foreach (var tooltip in tooltips)
            tooltip.Cleanup();
        shown?.End();
        ScreenChangeListener.onWindowResize -= HandleWindowResize;
    }

    public void Add<T>(
        ITooltipViewData tooltipViewData,
        TooltipAddParameters parameters,
        Action<T, Positioning> onViewAdded,
        Action? onTransitionInComplete = null
    )
        where T : class, ITooltip => viewManager.Add<T>(tooltipViewData, tooltip =>
        {
            var comesBack = parameters.target == target && (isTooltipActive || Now - lastRemoval < SecondsToComeBack);
            if (comesBack)
                RemoveAllTooltips(warnOnRemoval: false);
            tooltips.Add(tooltip);
            FollowTaps();
            opener = Input.PointerWentUp ? FindAsked(Input.PointerPosition) : null;
            target = parameters.target;
            var bounds = target.Transform.WorldBounds;
            targetPlace = bounds.Centre;
            var side = TooltipPlace.Choose(bounds, parameters.positionAlignment);
            tooltip.gameObject.Transform.Position = new Vector3(
                TooltipPlace.Beside(bounds, side, tooltip.gameObject.Transform.WorldBounds.Size),
                target.Transform.Position.Z
            );
            onViewAdded(tooltip, side);
            layerManager.Add(tooltip.layerables, tooltipLayer);
            if (comesBack)
                onTransitionInComplete?.Invoke();
            else
                transitions.Run(tooltip, tooltip.TransitionIn(), () => onTransitionInComplete?.Invoke());
        });

    public void Remove(ITooltip tooltip, TooltipRemoveParameters parameters, Action? onViewManagerRemove)
    {
        transitions.Stop(tooltip);
        if (parameters.skipTransition)
            CompleteRemoval(tooltip, onViewManagerRemove);
        else
            transitions.Run(tooltip, tooltip.TransitionOut(), () => CompleteRemoval(tooltip, onViewManagerRemove));
    }

    public void RemoveAllTooltips(bool warnOnRemoval)
    {
        while (tooltips.Count > 0)
            Remove(tooltips[0], new TooltipRemoveParameters(blockInputDuringTransition: false, skipTransition: true), null);
    }

    public void GetTooltip<T>(Action<T> onSuccess, Action? onFail = null)
        where T : class, ITooltip
    {
        if (tooltips.OfType<T>().FirstOrDefault() is { } tooltip)
            onSuccess(tooltip);
        else
            onFail?.Invoke();
    }

    public TooltipManagerInfo GetStateInfo() => new(tooltips, isTooltipActive);

    public string LogStateSummary() =>
        $"TooltipManager State Summary:\n   Input is {(isTooltipActive ? "blocked" : "allowed")}\n   Tooltips{DialogManager.Summarise(tooltips)}";

    /// <summary>What the tooltips point at has moved away from them.</summary>
    private void HandleWindowResize() => RemoveAllTooltips(warnOnRemoval: false);

    private void CompleteRemoval(ITooltip tooltip, Action? onViewManagerRemove)
    {
        if (!tooltips.Remove(tooltip))
        {
            throw new KeyNotFoundException(
                $"TooltipManager.Remove() was called on tooltip '{tooltip}' that does not appear to be managed."
            );
        }

        lastRemoval = Now;
        FollowTaps();
        layerManager.Remove(tooltip.layerables);
        viewManager.Remove(tooltip);
        onViewManagerRemove?.Invoke();
    }

    private void FollowTaps()
    {
        if (!isTooltipActive)
            shown?.End();
        else if (shown is not { HasEnded: false })
        {
            (shown = new Lifetime()).OnEachPress(HandleTap);
            shown.Run(GoWithTarget());
        }
    }

    /// <summary>The wheel and the game itself move lists without a click.</summary>
    private IEnumerator GoWithTarget()
    {
        yield return new Until(() =>
            !target.IsAlive || Vector2.Distance(target.Transform.WorldBounds.Centre, targetPlace) > FarFromTarget
        );
        RemoveAllTooltips(warnOnRemoval: false);
    }

    /// <summary>
    /// A tooltip that is opening stays, because the player can't have read it yet, and so does that of a price which refuses each click
    /// of a row. A click on the tooltip itself, or on what has opened it and would open it again, only closes it.
    /// </summary>
    private bool HandleTap(Vector2 place)
    {
        var button = Input.Hit(place)?.Object.GetAbove<TzoButton>();
        var isRefusedAnew = button is { spends: true, isEnabled: false } && button.Object == target;
        if (transitions.Count > 0 || isRefusedAnew)
            return true;

        var isOnTooltip = Input.Hit(place) is { } hit && tooltips.Exists(tooltip => hit.Object.IsBelow(tooltip.gameObject));
        RemoveAllTooltips(warnOnRemoval: false);
        if (isOnTooltip)
            Input.Hit(place)?.Object.GetAbove<PopupView>()?.ComeToFront();
        return !isOnTooltip && (opener is null || FindAsked(place) != opener);
    }

    /// <summary>What a click here would ask to explain itself. A price answers each click.</summary>
    private static IPressHandler? FindAsked(Vector2 place) =>
        Input.Hit(place)?.Object.GetAbove<IPressHandler>() is { } pressed and not TzoButton { spends: true } ? pressed : null;
}

/// <summary>A popup that says something about an object beside it; see <see cref="ITooltipManager"/>.</summary>
public interface ITooltip : IPopup;

/// <summary>The view data of a tooltip.</summary>
public interface ITooltipViewData : IViewData;

/// <param name="target">The object that the tooltip points at.</param>
/// <param name="blockInputDuringTransition">Has no effect: tooltips keep no clicks away.</param>
public readonly record struct TooltipAddParameters(
    SceneObject target,
    bool blockInputDuringTransition,
    PositionAlignment positionAlignment
);

/// <param name="blockInputDuringTransition">Has no effect; see <see cref="TooltipAddParameters"/>.</param>
/// <param name="skipTransition">The tooltip is gone when the call returns.</param>
public readonly record struct TooltipRemoveParameters(bool blockInputDuringTransition, bool skipTransition);

/// <param name="inputIsBlocked">Whether any tooltip is open, so that a click on it only closes it.</param>
public readonly record struct TooltipManagerInfo(IReadOnlyList<ITooltip> tooltips, bool inputIsBlocked);
