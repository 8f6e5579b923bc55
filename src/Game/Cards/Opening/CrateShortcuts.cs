using Tessaro.Engine;

namespace Vantor;

/// <summary>What the views that show crates and their rewards share.</summary>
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

    /// <summary>The tile of a card or of a plain currency, above what the layer holds so far.</summary>
    /// <param name="isNew">A card wears the tag of a new one.</param>
    public static CardView AddRewardCard(
        this Lifetime lifetime,
        ScreenServices services,
        string currencyId,
        Transform parent,
        int layer,
        bool isNew
    )
    {
        var tile = lifetime.AddRewardCard(services, currencyId, parent, isNew);
        lifetime.Layer(services.layerManager, tile.layerables, layer);
        return tile;
    }

    /// <summary>The same for a view that takes the tile into its own layer set.</summary>
    public static CardView AddRewardCard(
        this Lifetime lifetime,
        ScreenServices services,
        string currencyId,
        Transform parent,
        bool isNew = false
    )
    {
        if (!services.currencyManager.IsVantorCurrency(currencyId))
        {
            var currency = services.viewDataManager.OfCurrency(currencyId);
            var plain = lifetime.AddView<CardView>(services.viewManager, currency, parent);
            plain.InitAsCurrencyReward(currency);
            return plain;
        }

        var card = services.currencyManager.GetVantorCurrency(currencyId);
        var tile = lifetime.AddView<CardView>(services.viewManager, services.GetCardViewData(currencyId), parent);
        if (isNew)
            tile.InitForCardUnlock(card, services);
        else
            tile.InitAsCardReward(card, services);
        return tile;
    }

    /// <summary>Swallows taps on everything below the layer.</summary>
    public static void BlockInput(this Lifetime lifetime, ScreenServices services, string layer)
    {
        var blocker = lifetime.AddView<InputBlockerView>(
            services.viewManager,
            services.viewDataManager.Get<InputBlockerViewData>()
        );
        lifetime.Layer(services.layerManager, blocker.layerableElements, Stage.Current.Get<SortingLayers>().Find(layer));
    }
}
