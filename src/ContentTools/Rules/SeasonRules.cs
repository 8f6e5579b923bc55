namespace Vantor.ContentTools;

internal static class SeasonRules
{
    public static IEnumerable<ContentFault> Breakpoints(ContentWorld world)
    {
        foreach (var (season, scheme) in SchemesOfSeasons(world))
        {
            var points = world.Breakpoints(scheme);
            if (!IsRising(points.Select(point => (double)point.progressAmount)) || points[0].progressAmount < 2)
                yield return world.Fault(season, $"the breakpoints of {scheme.businessId} must rise");
            if (scheme.modifierDatas.Length == 0)
                yield return world.Fault(season, $"{scheme.businessId} needs a breakpoint modifier");
            if (scheme.modifierDatas.Any(modifier => modifier.modifiableId != scheme.businessId))
                yield return world.Fault(season, $"the breakpoint modifier of {scheme.businessId} names another scheme");
            foreach (var problem in scheme.modifierDatas.SelectMany(m => CardRules.Problems(m, points.Length + 1)))
                yield return world.Fault(season, $"{scheme.businessId}: {problem}");
        }
    }

    public static IEnumerable<ContentFault> Requirements(ContentWorld world)
    {
        foreach (var (_, scheme) in SchemesOfSeasons(world))
        {
            var balance = world.Get<VantorBusinessBalanceData>(scheme.businessBalanceId);
            var people = world.Get<VantorSchemeData>(scheme.businessId).associatedCharacterIds;
            foreach (
                var needs in new[]
                {
                    balance.upgradeableCurrencyBuyRequirements,
                    balance.upgradeableCurrencyAutomationRequirements,
                }
            )
            {
                if (needs.Length != 1 || needs[0].upgradeableCurrencyLevelOverride != -1)
                {
                    yield return world.Fault(balance, "buying and automating need one gang card each, level override -1");
                    continue;
                }

                var card = world.Get<VantorCurrencyData>(needs[0].upgradeableCurrencyId);
                if (!people.Contains(card.associatedCharacterId))
                    yield return world.Fault(balance, $"{card.id} belongs to nobody who works at {scheme.businessId}");
                if (needs[0].upgradeableCurrencyLevel > card.upgradeLevelDatas.Length)
                    yield return world.Fault(balance, $"{card.id} has no level {needs[0].upgradeableCurrencyLevel}");
            }
        }
    }

    public static IEnumerable<ContentFault> GoalSlots(ContentWorld world)
    {
        foreach (var season in world.All<EpisodeData>())
        {
            if (season.goalDataSequences.Length != 3)
                yield return world.Fault(season, "needs exactly three goal slots, one for each tile of the goal bar");
            var goals = season.goalDataSequences.Sum(slot => slot.goalIds.Length);
            if (season.numberOfGoalsRequired > goals)
                yield return world.Fault(season, "more goals are needed than exist");
        }
    }

    /// <summary>Each season asks for its own way to play from its first minute on.</summary>
    public static IEnumerable<ContentFault> Openings(ContentWorld world) =>
        world
            .All<EpisodeData>()
            .GroupBy(season =>
                string.Join(", ", season.goalDataSequences.Select(slot => world.Get<IGoalData>(slot.goalIds[0]).GetType().Name))
            )
            .SelectMany(alike => alike.Skip(1))
            .Select(season => world.Fault(season, "opens with the same kinds of goal as an earlier season"));

    public static IEnumerable<ContentFault> Goals(ContentWorld world)
    {
        foreach (var season in world.All<EpisodeData>())
        foreach (
            var goal in season.goalDataSequences.SelectMany(slot => slot.goalIds).Select(world.Get<IGoalData>).Cast<GoalData>()
        )
        foreach (var problem in Problems(world, season, goal))
            yield return world.Fault(goal, problem);
    }

    public static IEnumerable<ContentFault> GoalPlaces(ContentWorld world)
    {
        var places = world
            .All<EpisodeData>()
            .SelectMany(season => season.goalDataSequences)
            .SelectMany(slot => slot.goalIds.Distinct()) // a slot may ask for the same again
            .CountBy(id => id)
            .ToDictionary();
        return world
            .All<IGoalData>()
            .Where(goal => places.GetValueOrDefault(goal.id) != 1)
            .Select(goal =>
                world.Fault(
                    goal,
                    places.ContainsKey(goal.id)
                        ? "stands in several goal slots: each needs a goal of its own"
                        : "stands in no goal slot: add its id to the end of one, beside goalDataSequences/… in EpisodeData.csv"
                )
            );
    }

    public static IEnumerable<ContentFault> Fires(ContentWorld world)
    {
        foreach (var fire in world.All<VantorAscensionRewardData>())
        {
            var powers = fire.ascensionRewardGroups.Select(group => group.ascendPowerRequired).ToList();
            if (!IsRising(powers) || powers[0] != 0)
                yield return world.Fault(fire, "the rewards begin at power 0 and rise");

            foreach (var group in fire.ascensionRewardGroups)
            {
                var paid = group.rewardIds.Select(world.Get<IRewardData>).ToList();
                if (paid[0] is not CurrencyRewardData { currencyId: CurrencyIds.Eggs } || !paid.Skip(1).All(IsCardOfTheFire))
                    yield return world.Fault(fire, "the fire pays eggs first and then cards that it may pay");
            }

            bool IsCardOfTheFire(IRewardData reward) =>
                reward is TypeRarityCurrencyRewardData
                || reward is CurrencyRewardData card && fire.availableCurrencyIds.Contains(card.currencyId);
        }
    }

    public static IEnumerable<ContentFault> CardStores(ContentWorld world) =>
        world
            .All<EpisodeData>()
            .Where(season => season.purchasableCards.Length == 0)
            .Select(season => world.Fault(season, "the card store needs cards"));

    private static IEnumerable<string> Problems(ContentWorld world, EpisodeData season, GoalData goal)
    {
        var schemes = season.businessSeasonDatas;
        var target = TargetOf(goal);
        if (target is not null)
            schemes = Array.FindAll(schemes, scheme => scheme.businessId == target);
        if (schemes.Length == 0)
            return [$"{target} is not played in {season.id}"];
        if (goal.amount + goal.difficultyIncrement.DefaultIfEmpty().Min() < 1)
            return ["asks for nothing in a later round"];

        var amount = goal.amount + goal.difficultyIncrement.DefaultIfEmpty().Max();
        var customers = Array.ConvertAll(schemes, scheme => world.Breakpoints(scheme)[^1].progressAmount);
        return goal switch
        {
            AutomateBusinessesGoalData => TooMany("schemes", amount, schemes.Length),
            GetCustomersForBusinessesGoalData many =>
            [
                .. TooMany("schemes", many.businessAmount, schemes.Length),
                .. TooMany("customers", amount, customers.Min()),
            ],
            GetCustomersForSpecificBusinessGoalData => TooMany("customers", amount, customers.Min()),
            GetCustomersForAllBusinessesGoalData => TooMany("customers", amount, customers.Min()),
            GetTotalCustomersGoalData => TooMany("customers", amount, customers.Sum()),
            GetUpgradesForSpecificCurrencyGoalData card => TooMany("upgrades", goal.amount, LevelsOf(card.currencyId)),
            _ when target is not null => [],
            // There is always more of it, or the goal is done when none is left.
            CollectCurrencyGoalData or DynamicCollectCurrencyGoalData or SpendCurrencyGoalData => [],
            CollectCurrenciesOfRarityGoalData or VantorCollectCurrencyOfTypeGoalData => [],
            HitBreakpointsGoalData or UpgradeAnyCurrencyGoalData or VantorUpgradeCurrencyOfTypeGoalData => [],
            _ => [$"{nameof(SeasonRules)} doesn't say how much a {goal.GetType().Name} may ask for"],
        };

        int LevelsOf(string card) => world.Get<VantorCurrencyData>(card).upgradeLevelDatas.Length;

        static string[] TooMany(string things, double asked, int possible) =>
            asked > possible ? [$"asks for more than the {possible} {things} that there can be"] : [];
    }

    private static string? TargetOf(GoalData goal) =>
        goal switch
        {
            AutomateSpecificBusinessGoalData automate => automate.businessId,
            BuySpecificBusinessGoalData buy => buy.businessId,
            CollectFromSpecificBusinessGoalData collect => collect.businessId,
            GetCustomersForSpecificBusinessGoalData customers => customers.businessId,
            _ => null,
        };

    private static IEnumerable<(EpisodeData Season, BusinessSeasonData Scheme)> SchemesOfSeasons(ContentWorld world) =>
        world.All<EpisodeData>().SelectMany(season => season.businessSeasonDatas.Select(scheme => (season, scheme)));

    private static bool IsRising(IEnumerable<double> amounts) =>
        amounts.Any() && amounts.Zip(amounts.Skip(1)).All(pair => pair.First < pair.Second);
}
