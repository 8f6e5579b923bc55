namespace Vantor;

public interface IRewardManager
{
    void Load(
        IDataManager dataManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IActionManager actionManager,
        ITimerService timerService,
        IUserData userData,
        IBackendManager backendManager,
        Action<IRewardManager>? callback
    );

    void Cleanup();

    IReward GetReward(string id);

    void ClaimReward(string id);
}
