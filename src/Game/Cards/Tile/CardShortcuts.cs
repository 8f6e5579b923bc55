using Tessaro.Engine;

namespace Vantor;

/// <summary>What every view of a card asks for.</summary>
public static class CardShortcuts
{
    public static CardViewData GetCardViewData(this ScreenServices services, string cardId) =>
        services.viewDataManager.OfCard(cardId);

    public static RarityViewData GetRarityViewData(this ScreenServices services, string rarityId) =>
        services.viewDataManager.OfRarity(rarityId);

    public static RarityViewData GetRarityViewData(this ScreenServices services, VantorCurrency card) =>
        services.GetRarityViewData(card.currencyData.rarityId ?? "");

    public static BonusSlotViewData GetBonusSlotViewData(this ScreenServices services, string category) =>
        services.viewDataManager.GetOrCreate<BonusSlotViewData>(category, "", overrideInEvent: true);

    /// <summary>The pictures of the scheme that a gang or support card belongs to; null for any other card.</summary>
    public static CardViewData? GetAssociatedSchemeViewData(this ScreenServices services, VantorCurrency card) =>
        card.currencyType is not VantorCurrencyType.Scheme
        && ((VantorCurrencyData)card.currencyData).GetAssociatedSchemeCurrencyId(services.dataManager) is { Length: > 0 } id
            ? services.GetCardViewData(id)
            : null;

    /// <summary>A filled mini card that takes no taps. The caller layers its <c>layerableElements</c>.</summary>
    public static MiniCardView AddMiniCard(this Lifetime lifetime, ScreenServices services, string cardId, Transform parent)
    {
        var view = lifetime.AddView<MiniCardView>(services.viewManager, services.viewDataManager.Get<MiniCardViewData>(), parent);
        view.Init(services.currencyManager.GetVantorCurrency(cardId), services);
        view.DisableInput();
        return view;
    }

    /// <summary>Calls the handler once, when the first copy of a locked card shows.</summary>
    public static void WhenUnlocked(this Lifetime lifetime, VantorCurrencyManager currencies, VantorCurrency card, Action handler)
    {
        var waiting = lifetime.Nested();
        var copies = currencies.GetCurrencyConnector(card.upgradeableId);
        waiting.Follow(copies, nameof(copies.onViewCurrencyChanged), () =>
        {
            if (!card.isUnlocked)
                return;

            waiting.End();
            handler();
        });
    }

    /// <summary>Calls the handler whenever the card's level, its copies or anything that an upgrade costs has changed.</summary>
    public static void FollowCard(this Lifetime lifetime, VantorCurrencyManager currencies, VantorCurrency card, Action handler)
    {
        var costs = card
            .upgradeableCurrencyData.upgradeLevelDatas.SelectMany(level => level.upgradeRequirements)
            .Select(requirement => requirement.requirementId);
        foreach (var id in costs.Prepend(card.upgradeableId).Distinct())
            lifetime.Follow(currencies.GetCurrencyConnector(id), nameof(CurrencyConnector.onViewCurrencyChanged), handler);
        lifetime.Follow(card, nameof(card.onUpgrade), handler);
    }
}
