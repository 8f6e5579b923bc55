namespace Vantor;

public sealed class TimerGachaReward(
    TimerGachaRewardData data,
    IActionManager actionManager,
    VantorCurrencyManager currencyManager,
    ITimerService timerService,
    VantorEconomy economy,
    VantorRewardManager rewardManager,
    IBackendManager backendManager
) : VantorGachaReward(data, actionManager, currencyManager, timerService, economy, rewardManager, backendManager)
{
    public TimerGachaRewardData timerGachaRewardData => (TimerGachaRewardData)rewardData;

    /// <summary>The crate looks ready until it has opened, so on a slow connection it may be claimed again. That pays nothing.</summary>
    public override void Claim(RewardPayoutHandler? onRewardsPayout)
    {
        if (IsWaitingToOpen)
            onRewardsPayout?.Invoke([]);
        else
            base.Claim(onRewardsPayout);
    }
}
