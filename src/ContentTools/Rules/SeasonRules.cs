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

    public static IEnumerable<ContentFault> Requirements(ContentWorld world)
    {
        foreach (var balance in world.All<VantorBusinessBalanceData>())
        {
            var (buy, automate) = (balance.upgradeableCurrencyBuyRequirements, balance.upgradeableCurrencyAutomationRequirements);
            if (buy.Length > 1 || automate.Length > 1)
                yield return world.Fault(balance, "the windows before buying and automating tell of one card only");
            if (automate.Select(CardOf).Any(card => card.currencyType == VantorCurrencyType.Scheme))
                yield return world.Fault(balance, "a scheme card can't be upgraded from the autopilot's window");

            // A usual level is cut to the card's highest. A fixed one isn't, and would keep the scheme closed for ever.
            foreach (var need in buy.Concat(automate))
                if (need.upgradeableCurrencyLevelOverride > CardOf(need).upgradeLevelDatas.Length)
                    yield return world.Fault(
                        balance,
                        $"{need.upgradeableCurrencyId} has no level {need.upgradeableCurrencyLevelOverride}"
                    );
        }

        VantorCurrencyData CardOf(UpgradeableCurrencyRequirement need) =>
            world.Get<VantorCurrencyData>(need.upgradeableCurrencyId);
    }

    public static IEnumerable<ContentFault> GoalSlots(ContentWorld world)
    {
        foreach (var season in world.All<EpisodeData>())
        {
            if (season.goalDataSequences.Length > 3)
                yield return world.Fault(season, "the goal bar has room for three goal slots");
            var goals = season.goalDataSequences.Sum(slot => slot.goalIds.Length);
            if (season.numberOfGoalsRequired > goals)
                yield return world.Fault(season, "more goals are needed than exist");

            // Corral.xml reveals a slot by its goal's id, so two slots can't show the same goal.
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

    /// <summary>Whether the goal can be done with nothing but these schemes, in the round that asks for the least.</summary>
    public static bool CanBeDone(ContentWorld world, EpisodeData season, GoalData goal, BusinessSeasonData[] schemes) =>
        !Lacks(world, season, goal, schemes, LeastAmount(goal)).Any();

    private static IEnumerable<string> Problems(ContentWorld world, EpisodeData season, GoalData goal) =>
        LeastAmount(goal) < 1
            ? ["asks for nothing in a later round"]
            : Lacks(
                world,
                season,
                goal,
                season.businessSeasonDatas,
                goal.amount + goal.difficultyIncrement.DefaultIfEmpty().Max()
            );

    private static double LeastAmount(GoalData goal) => goal.amount + goal.difficultyIncrement.DefaultIfEmpty().Min();

    private static IEnumerable<string> Lacks(
        ContentWorld world,
        EpisodeData season,
        GoalData goal,
        BusinessSeasonData[] schemes,
        double amount
    )
    {
        var target = TargetOf(goal);
        if (target is not null)
            schemes = Array.FindAll(schemes, scheme => scheme.businessId == target);
        if (schemes.Length == 0)
            return [$"{target} is not played in {season.id}"];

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
            GetCustomersForAllBusinessesGoalData =>
            [
                .. TooMany("schemes", season.businessSeasonDatas.Length, schemes.Length),
                .. TooMany("customers", amount, customers.Min()),
            ],
            GetTotalCustomersGoalData => TooMany("customers", amount, customers.Sum()),
            GetUpgradesForSpecificCurrencyGoalData card when !world.Has<VantorCurrencyData>(card.currencyId) =>
            [
                "currencyId: only cards have upgrades",
            ],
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
