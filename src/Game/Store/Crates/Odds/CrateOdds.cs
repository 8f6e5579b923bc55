namespace Vantor;

/// <summary>The two lists of a crate's odds.</summary>
public enum VantorGachaSortingOption
{
    /// <summary>Cards, by their rarity.</summary>
    VantorCurrency = 0,
    Currency = 1,
}

/// <summary>
/// How a crate's cards divide among the rarities, and its other results among the currencies. This is what the odds dialog says;
/// the server's CrateRoller rolls by the same weights.
/// </summary>
public sealed class CrateOdds
{
    private readonly ScreenServices services;
    private readonly CrateCandidates candidates;
    private readonly GachaWeight[] weights;
    private readonly Dictionary<string, double> mostOfCurrency;

    public CrateOdds(VantorGachaRewardData crate, ScreenServices services)
    {
        this.services = services;
        candidates = new(services.dataManager, card => services.currencyManager.IsUnlocked(card.id));
        weights = CombineResults(crate.gachaSlots.SelectMany(SortData));
        mostOfCurrency = new CrateContents(crate, services).GetMaxCurrencyValues();
    }

    /// <summary>
    /// Rarities are sorted by their ids. Currencies keep the crate's order, and have the same amounts as on the crate's tile.
    /// </summary>
    public OddsRow[] CalculateAndSortOdds(VantorGachaSortingOption list)
    {
        var entries = weights.Where(weight => weight.List == list);
        if (list == VantorGachaSortingOption.VantorCurrency)
            entries = entries.OrderBy(weight => weight.Id, StringComparer.Ordinal);

        var total = entries.Sum(weight => weight.Weight);
        return
        [
            .. entries.Select(weight => new OddsRow(
                weight.Id,
                weight.AlwaysAwarded ? 100 : weight.Weight / total * 100,
                list == VantorGachaSortingOption.Currency ? mostOfCurrency[weight.Id] : weight.Max
            )),
        ];
    }

    /// <summary>Every slot pays, so their amounts add up.</summary>
    private static GachaWeight[] CombineResults(IEnumerable<GachaWeight> ofAllSlots) =>
        Combine(ofAllSlots, amounts => amounts.Sum());

    /// <summary>A slot pays one of its items, so the largest amount counts.</summary>
    private static GachaWeight[] AddOrCombineWeights(IEnumerable<GachaWeight> ofOneSlot) =>
        Combine(ofOneSlot, amounts => amounts.Max());

    private static GachaWeight[] Combine(IEnumerable<GachaWeight> weights, Func<IEnumerable<double>, double> mostOf) =>
        [
            .. weights
                .GroupBy(weight => (weight.List, weight.Id))
                .Select(same =>
                    same.First() with
                    {
                        Weight = same.Sum(one => one.Weight),
                        Max = mostOf(same.Select(one => one.Max)),
                    }
                ),
        ];

    private IEnumerable<GachaWeight> SortData(GachaSlot slot)
    {
        var items = candidates.ItemsOf(slot);
        var share = (double)slot.gachaItems.Sum(item => item.weight) / items.Sum(item => item.weight);
        var isCertain = AddOrCombineWeights(slot.gachaItems.Select(WeighItem)).Length == 1;
        return AddOrCombineWeights(items.Select(WeighItem))
            .Select(kind => kind with { Weight = kind.Weight * share, AlwaysAwarded = isCertain });
    }

    private GachaWeight WeighItem(GachaItem item)
    {
        return services.dataManager.GetData<IRewardData>(item.rewardId) switch
        {
            CurrencyRewardData reward when services.currencyManager.IsVantorCurrency(reward.currencyId) => Cards(
                services.currencyManager.GetVantorCurrency(reward.currencyId).currencyData.rarityId ?? "",
                reward.max
            ),
            CurrencyRewardData reward => Currency(reward.currencyId),
            DynamicCurrencyRewardData reward => Currency(reward.currencyId),
            RarityCurrencyRewardData reward => Cards(reward.rarityId, reward.max),
            _ => throw new InvalidOperationException("Tried to sort a reward for which we could not determine the type of!"),
        };

        GachaWeight Cards(string rarityId, double max) =>
            new(VantorGachaSortingOption.VantorCurrency, rarityId, item.weight, max);

        GachaWeight Currency(string id) => new(VantorGachaSortingOption.Currency, id, item.weight, Max: 0);
    }
}

/// <summary>What a crate's items add up to for one rarity or currency.</summary>
/// <param name="Id">The id of the rarity or currency.</param>
/// <param name="Max">The most cards that one opening pays. A currency's amount is worked out with the crate's tile.</param>
public sealed record GachaWeight(VantorGachaSortingOption List, string Id, double Weight, double Max, bool AlwaysAwarded = false);

/// <summary>One line of a crate's odds.</summary>
/// <param name="Id">The id of the rarity or currency.</param>
/// <param name="Max">The most that one opening pays.</param>
public readonly record struct OddsRow(string Id, double Percent, double Max);
