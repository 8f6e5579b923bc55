namespace Vantor;

public sealed partial class VantorCollectEventRewardsDialog
{
    /// <summary>Also shows a place that wins nothing.</summary>
    /// <returns>Whether the player's place wins something.</returns>
    private bool AddLeaderboardPrizes(LeaderboardConfig? leaderboardConfig)
    {
        if (leaderboardConfig is null)
            return false;

        var (tier, rank) = (
            services.userData.UserRewardedLeaderboardCurrentTier,
            services.userData.UserRewardedLeaderboardCurrentRank
        );
        if (!leaderboardConfig.TryGetRewardBracketConfigForTierIdAndRank(tier, rank, out var bracket))
            return false;

        AddSpacer(45);
        rewardedLeaderboardRewards = bracket.GetBracketPrizesAsCachedEventRewards();
        var section = AddSection<RewardedLeaderboardRewardsSection>();
        section.Init(services, rewardedLeaderboardRewards, RewardViewType.Collection, look);
        section.SetTier(tier);
        section.SetBracket(bracket.rewardBracketId, bracket.PlacesText);
        AddSpacer(95);
        return rewardedLeaderboardRewards.Count > 0;
    }
}
