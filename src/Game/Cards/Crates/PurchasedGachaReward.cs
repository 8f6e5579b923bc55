namespace Vantor;

public sealed class PurchasedGachaReward(
    PurchasedGachaRewardData data,
    IActionManager actionManager,
    VantorCurrencyManager currencyManager,
    ITimerService timerService,
    VantorEconomy economy,
    VantorRewardManager rewardManager,
    IBackendManager backendManager
) : VantorGachaReward(data, actionManager, currencyManager, timerService, economy, rewardManager, backendManager);
