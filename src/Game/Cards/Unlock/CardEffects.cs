namespace Vantor;

/// <summary>The one modifier that stands for a card when it is new or upgraded.</summary>
public static class CardEffects
{
    /// <summary>The first that affects everything, or else the very first.</summary>
    public static ModifierData MainModifier(this VantorCurrency card) => card.MainModifierAt(level: 0);

    /// <summary>The same among those that this level can have changed: some have fewer amounts than the card has levels.</summary>
    public static ModifierData MainModifierAt(this VantorCurrency card, int level)
    {
        var growing = Array.FindAll(card.modifierData.modifierDatas, modifier => level < modifier.amounts.Length);
        return Array.Find(growing, modifier => modifier.affectAll) ?? growing[0];
    }

    public static bool IsSchemeEffect(this ModifierData modifier) =>
        modifier.modifierCategory is Economy.CATEGORY_BUSINESS_PAYOUT or Economy.CATEGORY_BUSINESS_SPEED;

    /// <summary>What all cards give together of this card's kind, now and before the card reached its level.</summary>
    public static (double Before, double Now) GetTotals(this VantorCurrency card, VantorCurrencyManager currencies)
    {
        var modifier = card.MainModifierAt(card.currentLevel);
        var total = GetTotalModifierMultiplier(modifier, currencies);
        return (GetOldModifierMultiplier(modifier, card.currentLevel, total), total);
    }

    /// <summary>What all the player's cards give together of the modifier's kind.</summary>
    public static double GetTotalModifierMultiplier(ModifierData modifier, VantorCurrencyManager currencies)
    {
        var amounts =
            from card in currencies.GetAllVantorCurrencies()
            where card.isUnlocked && card.cardData.isActive
            from other in card.modifierData.modifierDatas
            where other.modifierCategory == modifier.modifierCategory
            where !other.IsSchemeEffect() || other.affectAll || other.modifiableId == modifier.modifiableId
            select (Type: other.modifierType, Value: other.GetAmount(card.currentLevel));

        return amounts.Aggregate(Neutral(modifier), (total, amount) => amount.Type switch
            {
                ModifierType.Additive => total + amount.Value,
                ModifierType.Multiplicative => total * amount.Value,
                _ => total,
            });
    }

    /// <summary>The total before the card reached its level, or before it was found.</summary>
    public static double GetOldModifierMultiplier(ModifierData modifier, int level, double total)
    {
        var (now, before) = (modifier.GetAmount(level), level == 0 ? Neutral(modifier) : modifier.GetAmount(level - 1));
        return modifier.modifierType switch
        {
            ModifierType.Additive => total - (now - before),
            ModifierType.Multiplicative => total / (now / before),
            _ => 0,
        };
    }

    /// <summary>The pictures of the card of the scheme that the modifier helps.</summary>
    public static CardViewData GetSchemeCardViewData(this ScreenServices services, ModifierData modifier) =>
        services.viewDataManager.OfCard(
            services.dataManager.GetData<IBusinessData>(modifier.modifiableId).associatedUpgradeableCurrencyIds[0]
        );

    private static double Neutral(ModifierData modifier) => modifier.modifierType is ModifierType.Multiplicative ? 1 : 0;
}
