namespace Vantor;

/// <summary>How a crate's cards divide among the rarities, and its other results among the currencies.</summary>
public sealed class CrateOdds
{
    private readonly ScreenServices services;
    private readonly GachaWeight[] weights;

    public CrateOdds(VantorGachaRewardData crate, ScreenServices services)
    {
        this.services = services;
        weights =
        [
            .. crate
                .gachaSlots.SelectMany(WeighSlot)
                .GroupBy(weight => (weight.List, weight.Id))
                .Select(same => same.First() with { Weight = same.Sum(one => one.Weight), Max = same.Sum(one => one.Max) }),
        ];
    }

    /// <summary>Rarities by their ids, currencies as the crate names them.</summary>
    public (string Id, double Percent, double Max)[] GetRows(VantorGachaSortingOption list)
    {
        var entries = weights.Where(weight => weight.List == list);
        if (list == VantorGachaSortingOption.VantorCurrency)
            entries = entries.OrderBy(weight => weight.Id, StringComparer.Ordinal);

        var total = entries.Sum(weight => weight.Weight);
        return [.. entries.Select(weight => (weight.Id, weight.AlwaysAwarded ? 100 : weight.Weight / total * 100, weight.Max))];
    }

    /// <summary>The server never rolls an item that has no card for this player, so the slot's other items share its weight.</summary>
    private IEnumerable<GachaWeight> WeighSlot(GachaSlot slot)
    {
        var items = Array.FindAll(slot.gachaItems, item => item.weight > 0 && CanBeRolled(item));
        var share = (double)slot.gachaItems.Sum(item => item.weight) / items.Sum(item => item.weight);
        var kinds = items.Select(WeighItem).GroupBy(weight => (weight.List, weight.Id)).ToArray();
        return kinds.Select(same =>
            same.First() with
            {
                Weight = same.Sum(one => one.Weight) * share,
                Max = same.Max(one => one.Max),
                AlwaysAwarded = kinds.Length == 1 && items.Length == slot.gachaItems.Length,
            }
        );
    }

    private bool CanBeRolled(GachaItem item) =>
        services.dataManager.GetData<IRewardData>(item.rewardId) is not TypeRarityCurrencyRewardData reward
        || services
            .dataManager.GetAllData<VantorCurrencyData>()
            .Any(card => card.isActive && item.CanPay(reward, card, found => services.currencyManager.IsUnlocked(found.id)));

    private GachaWeight WeighItem(GachaItem item)
    {
        return services.dataManager.GetData<IRewardData>(item.rewardId) switch
        {
            CurrencyRewardData reward when services.currencyManager.IsVantorCurrency(reward.currencyId) => Cards(
                services.currencyManager.GetVantorCurrency(reward.currencyId).currencyData.rarityId ?? "",
                reward.max
            ),
            CurrencyRewardData reward => Currency(reward.currencyId, reward.max),
            DynamicCurrencyRewardData reward => Currency(
                reward.currencyId,
                reward.GetAmount(services.userData, services.dataManager, services.economy)
            ),
            RarityCurrencyRewardData reward => Cards(reward.rarityId, reward.max),
            _ => throw new InvalidOperationException("Tried to sort a reward for which we could not determine the type of!"),
        };

        GachaWeight Cards(string rarityId, double max) =>
            new(VantorGachaSortingOption.VantorCurrency, rarityId, item.weight, max);

        GachaWeight Currency(string id, double max) => new(VantorGachaSortingOption.Currency, id, item.weight, max);
    }
}
