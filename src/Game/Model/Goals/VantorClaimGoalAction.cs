namespace Vantor;

public delegate void OnClaimGoalBackendResponseHandler(GoalRewardPayload payload);

/// <summary>Claims a goal of the game and credits what it pays; a crate's results were drawn before.</summary>
public struct VantorClaimGoalAction(
    ISeason season,
    IGoal goal,
    ICurrencyManager currencyManager,
    VantorRewardManager rewardManager,
    ITimerService timerService,
    RewardResult[] gachaRewardResults
) : IAction
{
    public int slotIndex = goal.goalSequenceSavedData.slotIndex;
    public string goalId = goal.goalData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    /// <summary>Told of the payout before it is credited.</summary>
    public event OnClaimGoalBackendResponseHandler? onClaimGoalResponse;

    public readonly bool requiresResponse => false;

    public void ConnectExposer(OnClaimGoalBackendResponseHandler handler) => onClaimGoalResponse += handler;

    public void Do()
    {
        PayReward();
        goal.goalSequenceSavedData.Claim();
        goal.Claim();
        season.FireClaimGoal(goal);
    }

    private void PayReward()
    {
        if (string.IsNullOrEmpty(goal.goalData.rewardId))
        {
            Tell([], false);
            return;
        }

        var reward = rewardManager.GetReward(goal.goalData.rewardId);
        if (reward is VantorGachaReward)
        {
            Tell(gachaRewardResults, true);
            Payouts.Credit(currencyManager, gachaRewardResults, rewards);
            return;
        }

        var payer = this;
        var seed = rewardManager.SeedOf($"goal {slotIndex} {goal.goalSequenceSavedData.goalIndex}", timestamp);
        rewardManager.ClaimReward(goal.goalData.rewardId, results => payer.HandleRewardsPayout(results, reward), seed);
    }

    private void HandleRewardsPayout(RewardResult[] results, IReward reward)
    {
        Tell(results, false);
        Payouts.Credit(currencyManager, reward, results, rewards);
    }

    private void Tell(RewardResult[] results, bool isGacha)
    {
        var told = onClaimGoalResponse;
        onClaimGoalResponse = null;
        told?.Invoke(new(results, isGacha));
    }
}

public struct ClaimGoalAction(ISeason season, IGoal goal, IRewardManager rewardManager, ITimerService timerService) : IAction
{
    public int slotIndex = goal.goalSequenceSavedData.slotIndex;
    public string goalId = goal.goalData.id;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public readonly void Do()
    {
        if (!string.IsNullOrEmpty(goal.goalData.rewardId))
            rewardManager.ClaimReward(goal.goalData.rewardId);
        goal.goalSequenceSavedData.Claim();
        goal.Claim();
        season.FireClaimGoal(goal);
    }
}

/// <summary>What a goal paid.</summary>
public struct GoalRewardPayload(RewardResult[] rewards, bool isGacha)
{
    public RewardResult[] rewards = rewards;

    /// <summary>It came out of a crate.</summary>
    public bool isGacha = isGacha;
}
