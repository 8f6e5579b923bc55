namespace Vantor;

public sealed partial class VantorCollectEventRewardsDialog
{
    private void AddLeaderboardPrizes(LeaderboardConfig leaderboardConfig)
    {
        var (tier, rank) = (
            services.userData.UserRewardedLeaderboardCurrentTier,
            services.userData.UserRewardedLeaderboardCurrentRank
        );
        if (!leaderboardConfig.TryGetRewardBracketConfigForTierIdAndRank(tier, rank, out var bracket))
            return;

        AddSpacer(45);
        rewardedLeaderboardRewards = bracket.GetBracketPrizesAsCachedEventRewards();
        var section = AddSection<RewardedLeaderboardRewardsSection>();
        section.Init(services, rewardedLeaderboardRewards, RewardViewType.Collection, look);
        section.SetTier(tier);
        section.SetBracket(
            bracket.rewardBracketId,
            bracket.isNoReward ? $"> {bracket.rankStart}" : bracket.bracketIntervalString
        );
    }
}
