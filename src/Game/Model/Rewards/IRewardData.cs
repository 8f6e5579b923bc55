namespace Vantor;

public interface IRewardData : IStaticData
{
    IReward CreateReward(
        IDataManager dataManager,
        IActionManager actionManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        ITimerService timerService,
        IUserData userData
    );
}
