namespace Vantor;

public sealed partial class VantorEventEntryDialog
{
    private void AddLeaderboardPrizes(LeaderboardConfig leaderboardConfig)
    {
        var tier = services.userData.UserRewardedLeaderboardCurrentTier;
        if (!leaderboardConfig.TryGetRewardBracketConfigForTierIdAndRank(tier, rank: 0, out var best))
            return;

        AddSpacer(45);
        AddSection<RewardedLeaderboardRewardsSection>()
            .Init(services, best.GetBracketPrizesAsCachedEventRewards(), RewardViewType.PreEvent, look);
    }
}
