namespace Vantor.ContentTools;

internal static class SeasonRules
{
    public static IEnumerable<ContentFault> Breakpoints(ContentWorld world)
    {
        foreach (var (season, scheme) in SchemesOfSeasons(world))
        {
            if (!IsRising(world.Breakpoints(scheme).Select(point => (double)point.progressAmount)))
                yield return world.Fault(season, $"the breakpoints of {scheme.businessId} must rise");
            foreach (var problem in scheme.modifierDatas.SelectMany(CardRules.Problems))
                yield return world.Fault(season, $"{scheme.businessId}: {problem}");
        }
    }

    /// <summary>A usual level is cut to the card's highest; a fixed one isn't, and would keep the scheme closed for ever.</summary>
    public static IEnumerable<ContentFault> Requirements(ContentWorld world) =>
        from balance in world.All<VantorBusinessBalanceData>()
        from needs in balance.upgradeableCurrencyBuyRequirements.Concat(balance.upgradeableCurrencyAutomationRequirements)
        where
            needs.upgradeableCurrencyLevelOverride
            > world.Get<VantorCurrencyData>(needs.upgradeableCurrencyId).upgradeLevelDatas.Length
        select world.Fault(balance, $"{needs.upgradeableCurrencyId} has no level {needs.upgradeableCurrencyLevelOverride}");

    public static IEnumerable<ContentFault> GoalSlots(ContentWorld world)
    {
        foreach (var season in world.All<EpisodeData>())
        {
            if (season.goalDataSequences.Length > 3)
                yield return world.Fault(season, "the goal bar has room for three goal slots");
            var goals = season.goalDataSequences.Sum(slot => slot.goalIds.Length);
            if (season.numberOfGoalsRequired > goals)
                yield return world.Fault(season, "more goals are needed than exist");

            var shared = season.goalDataSequences.SelectMany(slot => slot.goalIds.Distinct()).GroupBy(id => id);
            foreach (var id in shared.Where(slots => slots.Count() > 1).Select(slots => slots.Key))
                yield return world.Fault(world.Get<IGoalData>(id), $"stands in several goal slots of {season.id}");
        }
    }

    public static IEnumerable<ContentFault> Goals(ContentWorld world)
    {
        foreach (var season in world.All<EpisodeData>())
        foreach (
            var goal in season.goalDataSequences.SelectMany(slot => slot.goalIds).Select(world.Get<IGoalData>).Cast<GoalData>()
        )
        foreach (var problem in Problems(world, season, goal))
            yield return world.Fault(goal, problem);
    }

    public static IEnumerable<ContentFault> Fires(ContentWorld world)
    {
        foreach (var fire in world.All<VantorAscensionRewardData>())
        {
            var powers = fire.ascensionRewardGroups.Select(group => group.ascendPowerRequired).ToList();
            if (!IsRising(powers) || powers.FirstOrDefault(-1) != 0)
                yield return world.Fault(fire, "the rewards begin at power 0 and rise");

            foreach (var group in fire.ascensionRewardGroups)
            {
                var paid = group.rewardIds.Select(world.Get<IRewardData>).ToList();
                if (
                    paid.Any(reward => reward is not IRangeRewardData)
                    || paid is [not CurrencyRewardData { currencyId: CurrencyIds.Eggs }, ..]
                )
                    yield return world.Fault(fire, "the fire pays eggs first, and then other currencies or cards");
            }
        }
    }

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
        // The first customer comes with the scheme, and none after the last breakpoint.
        var customers = Array.ConvertAll(schemes, scheme => world.Breakpoints(scheme).LastOrDefault()?.progressAmount ?? 1);
        return goal switch
        {
            AutomateBusinessesGoalData => TooMany("schemes", amount, schemes.Length),
            GetCustomersForBusinessesGoalData many =>
            [
                .. TooMany("schemes", many.businessAmount, schemes.Length),
                .. TooMany("customers", amount, customers.OrderDescending().Take((int)many.businessAmount).Min()),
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
        amounts.Zip(amounts.Skip(1)).All(pair => pair.First < pair.Second);
}
