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

            foreach (var problem in card.modifierDatas.SelectMany(Problems))
                yield return world.Fault(card, problem);
            foreach (var amounts in card.modifierDatas.Select(modifier => modifier.amounts.Length))
                if (amounts > card.upgradeLevelDatas.Length + 1)
                    yield return world.Fault(card, $"a modifier has {amounts} amounts, more than the card has levels");
            for (var level = 1; level <= card.upgradeLevelDatas.Length; level++)
                if (!card.modifierDatas.Any(modifier => ChangesAt(modifier, level)))
                    yield return world.Fault(card, $"nothing changes from level {level} to {level + 1}");
            if (
                card.modifierDatas.Any(modifier =>
                    modifier is { affectAll: true, modifierCategory: Economy.CATEGORY_BUSINESS_PROGRESSION_COST }
                )
            )
                yield return world.Fault(card, "a discount is for one scheme: there is no sign for one that works everywhere");
        }
    }

    /// <summary>A modifier keeps its last amount at the levels behind it.</summary>
    private static bool ChangesAt(ModifierData modifier, int level) =>
        level < modifier.amounts.Length && modifier.amounts[level] != modifier.amounts[level - 1];

    public static IEnumerable<string> Problems(ModifierData modifier)
    {
        if (!Categories.Contains(modifier.modifierCategory))
            yield return $"unknown modifier category {modifier.modifierCategory}";
        if (modifier.amounts.Length == 0)
            yield return "a modifier needs an amount";
        if (modifier.modifierType == ModifierType.Multiplicative && modifier.amounts.Any(amount => amount <= 0))
            yield return "a factor must be above 0";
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
        var owners = world.All<VantorSchemeData>().ToLookup(scheme => scheme.associatedUpgradeableCurrencyIds.FirstOrDefault());
        foreach (var card in world.All<VantorCurrencyData>().Where(card => card.modifierDatas.Length > 0))
        {
            var (first, schemes) = (Array.Find(card.modifierDatas, modifier => !modifier.affectAll), owners[card.id].ToList());
            if (card.currencyType != VantorCurrencyType.Scheme)
            {
                if (schemes.Count > 0)
                    yield return world.Fault(card, $"{schemes[0].id} needs a scheme card as its first one");
            }
            else if (schemes.Count != 1 || first?.modifiableId != schemes[0].id)
            {
                yield return world.Fault(
                    card,
                    "the first modifier of a scheme card that isn't for all names the one scheme whose first card it is"
                );
            }
        }
    }

    public static IEnumerable<ContentFault> Characters(ContentWorld world)
    {
        var cards = world.All<VantorCurrencyData>();
        foreach (var card in cards)
            if (card.currencyType != VantorCurrencyType.Scheme && card.associatedCharacterId.Length == 0)
                yield return world.Fault(card, "a gang or support card has a figure to show");

        var shown = cards.Where(card => card.isActive).Select(card => card.associatedCharacterId).Append("").ToHashSet();
        foreach (var scheme in world.All<VantorSchemeData>())
        foreach (var character in scheme.associatedCharacterIds.Except(shown))
            yield return world.Fault(scheme, $"{character} has no card that is active");
    }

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
