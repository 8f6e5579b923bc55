namespace Vantor.ContentTools;

internal static class ContentSheetRules
{
    public static IEnumerable<ContentFault> Rarities(ContentWorld world)
    {
        var rarities = RaritiesOfCards(world);
        return world
            .All<VantorSimpleCurrencyData>()
            .Where(money => rarities.Contains(money.rarityId ?? ""))
            .Select(money => world.Fault(money, "money needs a rarity of its own, or it counts for card goals"));
    }

    /// <summary>A card with points for beer or crystals promises the bonus that they bring, and can't be shown without one.</summary>
    public static IEnumerable<ContentFault> Bonuses(ContentWorld world) =>
        from content in world.All<VantorContentData>()
        from power in new[]
        {
            (Category: VantorEconomy.CATEGORY_BEER_POWER, Currency: CurrencyIds.Beer),
            (Category: VantorEconomy.CATEGORY_CRYSTAL_POWER, Currency: CurrencyIds.Crystals),
        }
        where world.Cards(content).Any(card => card.modifierDatas.Any(effect => effect.modifierCategory == power.Category))
        where content.currencyBonusIds.All(id => world.Get<CurrencyBonusData>(id).currencyId != power.Currency)
        select world.Fault(content, $"currencyBonusIds: needs a bonus for {power.Currency}, because cards have points for it");

    /// <summary>Prices, and what burnt cards bring, are divided by the worth of their money and multiplied by these rates.</summary>
    public static IEnumerable<ContentFault> Worths(ContentWorld world)
    {
        foreach (var content in world.All<VantorContentData>())
        {
            foreach (var id in new[] { CurrencyIds.Eggs, CurrencyIds.Crystals, content.buyCardsInputCurrencyId })
                if (world.Get<ICurrencyData>(id) is { lootValue: 0 } money)
                    yield return world.Fault(money, "lootValue: must be above 0");

            var rates = content.contentExchangeRates;
            string[] factors =
            [
                rates.cardScalingValueId,
                rates.currencyScalingValueId,
                rates.burnCardsExchangeRateId,
                rates.tradesExchangeRateId,
                rates.buyCardsExchangeRateId,
                rates.notEnoughCurrencyExchangeRateId,
            ];
            foreach (var rate in factors.Where(id => id.Length > 0).Select(world.Get<IExchangeRateData>))
                if (rate.modifier == 0)
                    yield return world.Fault(rate, "modifier: must be above 0, or things cost or bring nothing");
        }
    }

    public static IEnumerable<ContentFault> Contents(ContentWorld world)
    {
        var rarities = RaritiesOfCards(world);
        return world
            .All<VantorContentData>()
            .Where(content =>
                !rarities.SetEquals(content.contentExchangeRates.purchaseCardsScalingValueData.Select(step => step.rarityId))
            )
            .Select(content => world.Fault(content, "the card store needs a price step for each rarity"));
    }

    /// <summary>Without one the game can't show the content.</summary>
    public static IEnumerable<ContentFault> FreeCrates(ContentWorld world) =>
        from content in world.All<VantorContentData>()
        where !world.Has<TimerGachaRewardData>(content.timerGachaId)
        select world.Fault(content, "timerGachaId: needs a crate of TimerGachaRewardData.csv");

    public static IEnumerable<ContentFault> Cards(ContentWorld world)
    {
        foreach (var content in world.All<VantorContentData>())
        {
            var cards = world.Cards(content).ToDictionary(card => card.id);
            var crates = new[] { content.timerGachaId, content.FTUEGachaId }
                .Where(id => id.Length > 0)
                .Select(world.Get<VantorGachaRewardData>)
                .Concat(world.CratesOnSale(content));
            foreach (var crate in crates)
            {
                foreach (var card in crate.highlightedCards.Where(card => !cards.ContainsKey(card)))
                    yield return world.Fault(crate, $"shows {card}, which {content.dataName} does not have");
                foreach (var reward in Items(world, crate).OfType<RarityCurrencyRewardData>())
                    if (!cards.Values.Any(reward.CanPay))
                        yield return world.Fault(crate, $"{content.dataName} has no card for {reward.id}");
            }

            foreach (var season in world.Seasons(content))
            foreach (var card in CardsNamedBy(world, season).Distinct().Where(card => !cards.ContainsKey(card)))
                yield return world.Fault(season, $"{card} is not a card of {content.id}");
        }
    }

    public static IEnumerable<ContentFault> Events(ContentWorld world)
    {
        foreach (var running in world.All<VantorEventData>())
        {
            if (string.IsNullOrWhiteSpace(running.name))
                yield return world.Fault(running, "name: is missing, and stands on the event's signs");
            if (running.milestoneDatas.Length == 0)
                yield return world.Fault(running, "an event needs a milestone");
            if (running.milestoneDatas.Any(prize => world.Get<IRewardData>(prize.rewardId) is not VantorCurrencyRewardData))
                yield return world.Fault(running, "a milestone pays one currency or one card, never a crate");
        }
    }

    private static HashSet<string> RaritiesOfCards(ContentWorld world) =>
        [.. world.All<VantorCurrencyData>().Select(card => card.rarityId ?? "")];

    private static IEnumerable<IRewardData> Items(ContentWorld world, VantorGachaRewardData crate) =>
        crate.gachaSlots.SelectMany(slot => slot.gachaItems).Select(item => world.Get<IRewardData>(item.rewardId));

    private static IEnumerable<string> CardsNamedBy(ContentWorld world, EpisodeData season)
    {
        var balances = season.businessSeasonDatas.Select(scheme =>
            world.Get<VantorBusinessBalanceData>(scheme.businessBalanceId)
        );
        return season
            .purchasableCards.Select(card => card.currencyId)
            .Concat(world.Get<VantorAscensionRewardData>(season.ascensionRewardId).availableCurrencyIds)
            .Concat(
                season.businessSeasonDatas.SelectMany(s =>
                    world.Get<VantorSchemeData>(s.businessId).associatedUpgradeableCurrencyIds
                )
            )
            .Concat(
                balances
                    .SelectMany(b => b.upgradeableCurrencyBuyRequirements.Concat(b.upgradeableCurrencyAutomationRequirements))
                    .Select(need => need.upgradeableCurrencyId)
            );
    }
}
