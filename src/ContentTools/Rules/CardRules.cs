namespace Vantor.ContentTools;

internal static class CardRules
{
    private static readonly string[] Categories =
    [
        Economy.CATEGORY_BUSINESS_PAYOUT,
        Economy.CATEGORY_BUSINESS_SPEED,
        Economy.CATEGORY_BUSINESS_PROGRESSION_COST,
        Economy.CATEGORY_ASCENSION_POWER,
        VantorEconomy.CATEGORY_BEER_POWER,
        VantorEconomy.CATEGORY_CRYSTAL_POWER,
    ];

    public static IEnumerable<ContentFault> Modifiers(ContentWorld world)
    {
        foreach (var card in world.All<VantorCurrencyData>())
        {
            if (card.modifierDatas.Length == 0)
            {
                yield return world.Fault(card, "a card needs a modifier");
                continue;
            }

            foreach (var problem in card.modifierDatas.SelectMany(m => Problems(m, card.upgradeLevelDatas.Length + 1)))
                yield return world.Fault(card, problem);

            // The card shows its first modifier as a power, the others as what it does for its favourite schemes.
            if (
                card.modifierDatas[0].modifierCategory == Economy.CATEGORY_BUSINESS_PROGRESSION_COST
                || card.modifierDatas.Skip(1).Any(modifier => modifier.affectAll)
            )
                yield return world.Fault(card, "only the first modifier may work everywhere, and it is no discount");
        }
    }

    /// <summary>What is wrong with one modifier that has an amount for each level of its owner.</summary>
    public static IEnumerable<string> Problems(ModifierData modifier, int amounts)
    {
        if (!Categories.Contains(modifier.modifierCategory))
            yield return $"unknown modifier category {modifier.modifierCategory}";
        if (modifier.amounts.Length != amounts)
            yield return $"a modifier has {modifier.amounts.Length} amounts, not {amounts}";
        if (modifier.modifierType == ModifierType.Multiplicative && modifier.amounts.Any(amount => amount <= 0))
            yield return "a factor must be above 0";
        if (modifier.amounts.Zip(modifier.amounts.Skip(1)).Any(pair => pair.First > pair.Second))
            yield return "a modifier's amounts fall, so the player would lose by a new level";
    }

    public static IEnumerable<ContentFault> Upgrades(ContentWorld world) =>
        from card in world.All<VantorCurrencyData>()
        from id in card
            .upgradeLevelDatas.SelectMany(level => level.upgradeRequirements)
            .Select(price => price.requirementId)
            .Distinct()
        where id != card.id && world.Has<VantorCurrencyData>(id)
        select world.Fault(card, $"an upgrade costs copies of the card itself, not of {id}");

    public static IEnumerable<ContentFault> SchemeCards(ContentWorld world)
    {
        foreach (var card in world.All<VantorCurrencyData>().Where(card => card.modifierDatas.Length > 0))
        {
            var first = card.modifierDatas[0];
            var schemes = world
                .All<VantorSchemeData>()
                .Where(scheme => scheme.associatedUpgradeableCurrencyIds.FirstOrDefault() == card.id)
                .ToList();
            if (card.currencyType != VantorCurrencyType.Scheme)
            {
                if (schemes.Count > 0 || !first.affectAll)
                    yield return world.Fault(card, "the first modifier of a gang or support card works everywhere");
            }
            else if (schemes.Count != 1 || first.affectAll || first.modifiableId != schemes[0].id)
            {
                yield return world.Fault(card, "the first modifier of a scheme card names the one scheme whose first card it is");
            }
        }
    }

    public static IEnumerable<ContentFault> Characters(ContentWorld world)
    {
        foreach (var card in world.All<VantorCurrencyData>())
        {
            var figure =
                card.associatedCharacterId.Length > 0 ? world.Get<VantorCharacterData>(card.associatedCharacterId) : null;
            var problem = card.currencyType switch
            {
                VantorCurrencyType.Gang => figure?.assetName?.StartsWith(card.character.ToString(), StringComparison.Ordinal)
                    is true
                    ? null
                    : "the figure of a gang card is named after its animal",
                _ when card.character != VantorCharacter.None => "only gang cards show one of the gang",
                VantorCurrencyType.Support => figure is null ? "a support card has a figure to show" : null,
                _ => figure is null ? null : "a scheme card has no figure",
            };
            if (problem is not null)
                yield return world.Fault(card, problem);
        }
    }

    /// <summary>The game finds a card through its character, so two cards can't share one.</summary>
    public static IEnumerable<ContentFault> OwnCharacters(ContentWorld world) =>
        world
            .All<VantorCurrencyData>()
            .Where(card => card.associatedCharacterId.Length > 0)
            .GroupBy(card => card.associatedCharacterId)
            .SelectMany(sharing => sharing.Skip(1))
            .Select(card => world.Fault(card, $"{card.associatedCharacterId} belongs to another card"));

    /// <summary>The gang's screen shows a card under its favourite scheme, or under the first scheme that lists its character.</summary>
    public static IEnumerable<ContentFault> Collection(ContentWorld world)
    {
        foreach (var content in world.All<VantorContentData>())
        {
            var characters = world
                .Seasons(content)
                .SelectMany(season => season.businessSeasonDatas)
                .SelectMany(scheme => world.Get<VantorSchemeData>(scheme.businessId).associatedCharacterIds)
                .ToHashSet();
            foreach (var card in world.Cards(content).Where(card => card.currencyType != VantorCurrencyType.Scheme))
                if (!characters.Contains(card.associatedCharacterId))
                    yield return world.Fault(
                        card,
                        $"has no place in {content.dataName}: add {card.associatedCharacterId} to one of its schemes in VantorSchemeData.csv"
                    );
        }
    }
}
