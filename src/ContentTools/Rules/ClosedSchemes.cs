namespace Vantor.ContentTools;

/// <summary>
/// A scheme stays closed until the player has its card, and the goals behind it never come up. So everybody must get each card by
/// playing the seasons. What luck, the fair or the store may bring isn't enough, and the card store sells nobody a first copy.
/// </summary>
internal sealed class ClosedSchemes(ContentWorld world)
{
    /// <summary>What everybody has got so far.</summary>
    private readonly HashSet<string> owned = [];

    public static IEnumerable<ContentFault> Faults(ContentWorld world) =>
        world.All<VantorContentData>().SelectMany(content => new ClosedSchemes(world).Faults(content));

    private List<ContentFault> Faults(VantorContentData content)
    {
        if (content.isEvent) // its guests bring the cards of the alley's seasons that it asks for
            Play(
                world.Get<VantorContentData>(VantorLoadUtility.MAIN_GAME_CONTENT_ID),
                world.Get<VantorEventData>(content.vantorEventId).requiredEpisodeId
            );

        return Play(content);
    }

    /// <param name="last">The season to end with. Without one, all are played.</param>
    private List<ContentFault> Play(VantorContentData content, string? last = null)
    {
        var faults = new List<ContentFault>();
        owned.UnionWith(content.startingCurrencyAmounts.Select(start => start.currencyId));
        owned.UnionWith(PaidBy(new[] { content.FTUEGachaId, content.timerGachaId }.Where(id => id.Length > 0)));
        foreach (var season in world.Seasons(content))
        {
            Play(season);
            foreach (var scheme in season.businessSeasonDatas.Where(scheme => !IsOpen(scheme)))
            {
                var card = CardOf(scheme)!;
                faults.Add(
                    world.Fault(
                        season,
                        $"{scheme.businessId} never opens: its card {card} must come from a goal that can be done without it, or from startingCurrencyAmounts"
                    )
                );
                owned.Add(card); // others may wait only for this one
                Play(season);
            }

            var fire = world.Get<VantorAscensionRewardData>(season.ascensionRewardId);
            owned.UnionWith(InEach(fire.ascensionRewardGroups.Select(group => PaidBy(group.rewardIds))));
            if (season.id == last)
                break;
        }

        return faults;
    }

    /// <summary>Does all goals that come up, again and again, since their cards open schemes for others.</summary>
    private void Play(EpisodeData season)
    {
        int before;
        do
        {
            before = owned.Count;
            var open = Array.FindAll(season.businessSeasonDatas, IsOpen);
            var goals = season.goalDataSequences.SelectMany(slot =>
                slot.goalIds.Select(world.Get<IGoalData>)
                    .Cast<GoalData>()
                    .TakeWhile(goal => SeasonRules.CanBeDone(world, season, goal, open) && HasCardFor(goal))
            );
            var bonuses = open.SelectMany(world.Breakpoints);
            owned.UnionWith(PaidBy([.. goals.Select(goal => goal.rewardId), .. bonuses.Select(bonus => bonus.rewardId)]));
        } while (owned.Count > before);
    }

    private bool IsOpen(BusinessSeasonData scheme) => CardOf(scheme) is not { } card || owned.Contains(card);

    private string? CardOf(BusinessSeasonData scheme) =>
        world.Get<VantorSchemeData>(scheme.businessId).associatedUpgradeableCurrencyIds.FirstOrDefault();

    /// <summary>Only a scheme's card can be missing for good: crates bring all others in time.</summary>
    private bool HasCardFor(GoalData goal) =>
        goal is not GetUpgradesForSpecificCurrencyGoalData { currencyId: var card }
        || world.Get<VantorCurrencyData>(card).currencyType != VantorCurrencyType.Scheme
        || owned.Contains(card);

    private IEnumerable<string> PaidBy(IEnumerable<string> rewardIds) =>
        rewardIds
            .Select(world.Get<IRewardData>)
            .SelectMany(reward =>
                reward switch
                {
                    CurrencyRewardData { min: > 0 } amount => [amount.currencyId],
                    BundleRewardData bundle => bundle.rewards.Select(item => item.rewardId),
                    GachaRewardData crate => crate.gachaSlots.SelectMany(slot =>
                        InEach(slot.gachaItems.Where(IsPaid).Select(item => PaidBy([item.rewardId])))
                    ),
                    _ => [],
                }
            );

    /// <summary>No crate holds another one. The check of crates names it, but it must not lead this one in a circle.</summary>
    private bool IsPaid(GachaItem item) => item.weight > 0 && !world.Has<IGachaData>(item.rewardId);

    /// <summary>What is paid whichever of these it is.</summary>
    private static IEnumerable<string> InEach(IEnumerable<IEnumerable<string>> choices) =>
        choices.DefaultIfEmpty([]).Aggregate(Enumerable.Intersect);
}
