namespace Vantor;

/// <summary>Shows tooltips next to their targets. The next tap anywhere removes them all.</summary>
public interface ITooltipManager
{
    bool isTooltipActive { get; }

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
