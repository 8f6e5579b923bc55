using System.Collections;
using System.Numerics;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Shows tooltips next to their targets. The next tap anywhere removes them all, and does what it was aimed at unless that
/// costs something.
/// </summary>
public interface ITooltipManager
{
    bool isTooltipActive { get; }

    /// <param name="topLayer">Not needed, like the blocker's data: tooltips keep no taps away.</param>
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

    private readonly List<ITooltip> tooltips = [];
    private readonly ViewTransitions transitions = new();
    private TooltipAddParameters last;
    private Vector2 targetPlace;
    private int tooltipLayer;
    private Lifetime? shown;
    private IViewManager viewManager = null!;
    private ILayerManager layerManager = null!;

    public bool isTooltipActive => tooltips.Count > 0;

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
            tooltips.Add(tooltip);
            FollowTaps();
            last = parameters;
            var target = parameters.target.Transform.WorldBounds;
            targetPlace = target.Centre;
            var side = TooltipPlace.Choose(target, parameters.positionAlignment);
            tooltip.gameObject.Transform.Position = new Vector3(
                TooltipPlace.Beside(target, side, tooltip.gameObject.Transform.WorldBounds.Size),
                parameters.target.Transform.Position.Z
            );
            onViewAdded(tooltip, side);
            layerManager.Add(tooltip.layerables, tooltipLayer);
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
            (shown = new Lifetime()).OnEachPress(HandleTap, IsAnswer);
            shown.Run(GoWithTarget());
        }
    }

    /// <summary>The wheel and the game itself move lists without a tap.</summary>
    private IEnumerator GoWithTarget()
    {
        yield return new Until(() =>
            !last.target.IsAlive || Vector2.Distance(last.target.Transform.WorldBounds.Centre, targetPlace) > FarFromTarget
        );
        RemoveAllTooltips(warnOnRemoval: false);
    }

    /// <summary>
    /// A tooltip that is opening stays, because the player can't have read it yet. A tap on what it explains only closes it, or
    /// it would open again.
    /// </summary>
    private bool HandleTap(Vector2 place)
    {
        if (transitions.Count > 0)
            return true;

        RemoveAllTooltips(warnOnRemoval: false);
        return !last.target.IsAlive || IsAnswer(place) || !Hits(last.target, place);
    }

    /// <summary>The player has read what the button is good for, and presses it, or the same button of something else.</summary>
    private bool IsAnswer(Vector2 place) =>
        last.offer is { } offer
        && Stage.Current.Get<Input>().Hit(place)?.Object.GetAbove<TzoButton>() is { isEnabled: true } pressed
        && pressed.Object.Name == offer.Object.Name;

    /// <summary>The button that explains a thing may reach beyond it.</summary>
    private static bool Hits(SceneObject target, Vector2 place)
    {
        var point = Stage.Current.Get<Screen>().Camera.ToWorld(place);
        return target.Transform.Contains(point) || Stage.Current.Get<Input>().Hit(place)?.Object.IsBelow(target) == true;
    }
}

/// <summary>A popup that says something about an object beside it; see <see cref="ITooltipManager"/>.</summary>
public interface ITooltip : IPopup;

/// <summary>The view data of a tooltip.</summary>
public interface ITooltipViewData : IViewData;

/// <param name="target">The object that the tooltip points at.</param>
/// <param name="blockInputDuringTransition">Has no effect: tooltips keep no taps away.</param>
/// <param name="offer">
/// The button that the tooltip helps to decide about. A tap on it, or on one of the same name, counts at once, though it costs something.
/// </param>
public readonly record struct TooltipAddParameters(
    SceneObject target,
    bool blockInputDuringTransition,
    PositionAlignment positionAlignment,
    TzoButton? offer = null
);

/// <param name="blockInputDuringTransition">Has no effect; see <see cref="TooltipAddParameters"/>.</param>
/// <param name="skipTransition">The tooltip is gone when the call returns.</param>
public readonly record struct TooltipRemoveParameters(bool blockInputDuringTransition, bool skipTransition);

/// <param name="inputIsBlocked">While any tooltip is open, a tap that would cost something only closes it.</param>
public readonly record struct TooltipManagerInfo(IReadOnlyList<ITooltip> tooltips, bool inputIsBlocked);
