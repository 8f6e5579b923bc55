namespace Vantor;

/// <summary>What burning cards brings. The screens promise it and the server pays it by this one rule.</summary>
public readonly record struct CrystalValue(double FromCards, double FromBonus, int PowerLevel)
{
    public double Total => FromCards + FromBonus;

    public static CrystalValue Of(
        IEnumerable<SerializableCurrencyAmount> cards,
        VantorContent content,
        VantorEconomy economy,
        IDataManager records
    )
    {
        var level = GetPowerInfo(content, economy).level;
        var (fromCards, fromBonus) = (0d, 0d);
        foreach (var entry in cards)
        {
            var card = records.GetData<VantorCurrencyData>(entry.currencyId);
            fromCards += entry.amount * OfCopy(card, content, records);
            fromBonus += entry.amount * GetBonus(economy, card.rarityId, level);
        }

        return new(fromCards, fromBonus, level);
    }

    /// <summary>What a copy brings without the bonus.</summary>
    private static double OfCopy(VantorCurrencyData card, VantorContent content, IDataManager records) =>
        ((ContentExchangeRate)content.exchangeRateCollection!).burnCardsExchangeRate?.Exchange(
            card,
            records.GetData<CurrencyData>(CurrencyIds.Crystals)
        )
        ?? 0;

    /// <summary>All zero without a season, or in a content without this power.</summary>
    public static PowerInfo GetPowerInfo(VantorContent content, VantorEconomy economy) =>
        content.currentSeason is { } season && economy.HasCurrencyBonus(CurrencyIds.Crystals, null)
            ? economy.GetCurrencyPowerInfo(
                season,
                VantorEconomy.CATEGORY_CRYSTAL_POWER,
                CurrencyIds.Crystals,
                null,
                applyModifiers: true
            )
            : default;

    /// <summary>The bonus for each copy. A rarity without a bonus table gets none.</summary>
    public static double GetBonus(VantorEconomy economy, string? rarityId, int level) =>
        economy.HasCurrencyBonus(CurrencyIds.Crystals, rarityId)
            ? economy.GetPowerBonus(CurrencyIds.Crystals, rarityId, level)
            : 0;
}
