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
}
