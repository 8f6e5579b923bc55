namespace Vantor;

public delegate void OnClaimEventRewardsBackendResponseHandler(EventRewardPayload payload);

/// <summary>Pays what an event has earned: the prizes of its milestones and those of its leaderboard.</summary>
public sealed class VantorEventClaimRewardAction : IAction
{
    public string contentId = "";

    /// <summary>The claim is for the leaderboard only.</summary>
    public bool byPassEventReward;
    public string dataVersion = "";
    public long timestamp;
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    private readonly CachedMilestoneRewards? milestoneRewards;
    private readonly List<CachedEventReward>? rewardedLeaderboardRewards;
    private readonly ICurrencyManager currencyManager;
    private readonly VantorUserData userData;
    private OnClaimEventRewardsBackendResponseHandler? onClaimEventRewardsResponse;

    public VantorEventClaimRewardAction(
        CachedMilestoneRewards? milestoneRewards,
        List<CachedEventReward>? rewardedLeaderboardRewards,
        ICurrencyManager currencyManager,
        ITimerService timerService,
        VantorUserData userData
    )
    {
        (this.milestoneRewards, this.rewardedLeaderboardRewards) = (milestoneRewards, rewardedLeaderboardRewards);
        (this.currencyManager, this.userData) = (currencyManager, userData);
        timestamp = timerService.GetUnixTimeStampInMilliseconds();
        byPassEventReward = milestoneRewards is null;
        contentId = milestoneRewards?.contentId ?? ContentOfLeaderboard(userData) ?? "";
        if (byPassEventReward)
            dataVersion = userData.UserLeaderboardDataVersion is { Length: > 0 } current
                ? current
                : userData.UserLeaderboardMissedDataVersion ?? "";
    }

    /// <summary>The event whose leaderboard has prizes for the player; null if there is none.</summary>
    public static string? ContentOfLeaderboard(VantorUserData player) =>
        player.UserLeaderboardRewardConfigID >= 1 ? $"VantorContent{player.UserLeaderboardRewardConfigID}"
        : player.UserLeaderboardMissedRewardConfigID >= 1 ? $"VantorContent{player.UserLeaderboardMissedRewardConfigID}"
        : null;

    /// <summary>The handler is told once what is paid, just before it is credited.</summary>
    public void ConnectExposer(OnClaimEventRewardsBackendResponseHandler handler) => onClaimEventRewardsResponse += handler;

    public void Do()
    {
        if (milestoneRewards is null && rewardedLeaderboardRewards is null)
        {
            userData.RewardedLeaderboardCollected();
            return;
        }

        var ofMilestones = WithoutUnknown(milestoneRewards?.rewards.Take(milestoneRewards.milestone).Select(Draw) ?? []);
        var ofLeaderboard = WithoutUnknown(
            rewardedLeaderboardRewards?.Select(prize => new RewardResult(prize.currencyId, prize.min)) ?? []
        );
        onClaimEventRewardsResponse?.Invoke(new EventRewardPayload([.. ofMilestones, .. ofLeaderboard], isGacha: false));
        onClaimEventRewardsResponse = null;

        Payouts.Credit(currencyManager, ofMilestones, rewards);
        foreach (var prize in ofLeaderboard)
            currencyManager.AddCurrencyAmount(prize.currencyId, prize.amount);
    }

    /// <summary>A card that this content doesn't have must not hold back the other prizes.</summary>
    private RewardResult[] WithoutUnknown(IEnumerable<RewardResult> prizes) =>
        [.. prizes.Where(prize => currencyManager.HasCurrency(prize.currencyId))];

    /// <summary>The server draws the same amount from the same seed.</summary>
    private RewardResult Draw(CachedEventReward reward, int index)
    {
        var round = milestoneRewards!.dataVersion.Split('-')[^1]; // before it stands the content's version, which an update changes
        var seed = VantorRandomizer.SeedOf(userData.seedToken, $"{milestoneRewards.contentId} {round}", timestamp);
        return new(
            reward.currencyId,
            VantorRandomizer.Randomize(reward.min, reward.max, seed * (index + VantorRandomizer.SEED_MODIFIER))
        );
    }
}

public readonly record struct EventRewardPayload(RewardResult[] rewards, bool isGacha);
