namespace Vantor;

/// <summary>Claims a goal of the game and credits what it pays; a crate's results were drawn before.</summary>
public sealed class VantorClaimGoalAction(
    ISeason season, IGoal goal, ICurrencyManager currencyManager, VantorRewardManager rewardManager, ITimerService timerService,
    RewardResult[] gachaRewardResults) : IAction
{
    public int slotIndex = goal.goalSequenceSavedData.slotIndex;
    public string goalId = goal.goalData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    /// <summary>Told of the payout before it is credited.</summary>
    public event OnClaimGoalBackendResponseHandler? onClaimGoalResponse;

    public void ConnectExposer(OnClaimGoalBackendResponseHandler handler) => onClaimGoalResponse += handler;

    public void Do()
    {
        var rewardId = goal.goalData.rewardId;
        if (string.IsNullOrEmpty(rewardId)) Pay([], false);
        else if (rewardManager.GetReward(rewardId) is VantorGachaReward) Pay(gachaRewardResults, true);
        else rewardManager.ClaimReward(rewardId, results => Pay(results, false), timestamp);

        goal.goalSequenceSavedData.Claim();
        goal.Claim();
        season.FireClaimGoal(goal);
    }

    private void Pay(RewardResult[] results, bool isGacha)
    {
        var told = onClaimGoalResponse;
        onClaimGoalResponse = null;
        told?.Invoke(new(results, isGacha));
        TrackwellActionUtil.Credit(currencyManager, results, rewards);
    }
}
