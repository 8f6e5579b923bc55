using Tessaro.Engine;

namespace Vantor;

/// <summary>What the views that show crates share.</summary>
public static class CrateShortcuts
{
    /// <exception cref="KeyNotFoundException">Crates.xml has no such crate.</exception>
    public static VantorGachaRewardViewData OfCrate(this ViewDataManager views, string rewardId) =>
        views.Get<VantorGachaRewardViewData>(crate => crate.id == rewardId)
        ?? throw new KeyNotFoundException($"The crate {rewardId} has no {nameof(VantorGachaRewardViewData)}.");

    /// <summary>A closed crate that stands on the parent's place, above what the layer holds so far.</summary>
    public static VantorGachaRewardView AddCrate(
        this Lifetime lifetime,
        ScreenServices services,
        string rewardId,
        Transform parent,
        int layer
    )
    {
        var crate = lifetime.AddView<VantorGachaRewardView>(
            services.viewManager,
            services.viewDataManager.OfCrate(rewardId),
            parent
        );
        lifetime.Layer(services.layerManager, crate.layerableElements, layer);
        return crate;
    }
}
