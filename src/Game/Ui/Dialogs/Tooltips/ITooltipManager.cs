namespace Vantor;

/// <summary>Shows tooltips beside what they are about. The next tap, wherever it goes, takes them all down.</summary>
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

    /// <param name="onViewAdded">Fills the tooltip, which stands on this side of its target; called before this returns.</param>
    void Add<T>(
        ITooltipViewData tooltipViewData,
        TooltipAddParameters parameters,
        Action<T, Positioning> onViewAdded,
        Action? onTransitionInComplete = null
    )
        where T : class, ITooltip;

    void Remove(ITooltip tooltip, TooltipRemoveParameters parameters, Action? onViewManagerRemove);

    /// <summary>At once.</summary>
    void RemoveAllTooltips(bool warnOnRemoval);

    void GetTooltip<T>(Action<T> onSuccess, Action? onFail = null)
        where T : class, ITooltip;

    TooltipManagerInfo GetStateInfo();

    string LogStateSummary();
}
