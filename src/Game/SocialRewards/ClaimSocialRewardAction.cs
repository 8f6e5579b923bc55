namespace Vantor;

/// <summary>Pays the reward for following one of the game's pages, once.</summary>
/// <param name="onPaid">shows the payout on its way to the player, all lines together</param>
public sealed class ClaimSocialRewardAction(
    ITimerService timerService,
    VantorRewardManager rewardManager,
    ICurrencyManager currencyManager,
    VantorUserData userData,
    SocialRewardData socialRewardData,
    Action<RewardResult[]>? onPaid
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public string socialRewardId = socialRewardData.id;
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    public void Do()
    {
        if (userData.GetSocialRewardClaimed(socialRewardId))
            return; // a second click

        rewardManager.ClaimReward(socialRewardData.rewardId, Pay, rewardManager.SeedOf(socialRewardId, timestamp));
        userData.SetSocialRewardClaimed(socialRewardId);
        FreeEggsUtils.ForgetOwed(socialRewardId);
    }

    private void Pay(RewardResult[] payout)
    {
        onPaid?.Invoke(payout);
        Payouts.Credit(currencyManager, rewardManager.GetReward(socialRewardData.rewardId), payout, rewards);
    }
}
