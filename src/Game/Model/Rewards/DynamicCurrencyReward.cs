namespace Vantor;

/// <summary>Pays what the automated schemes earn in some time.</summary>
public class DynamicCurrencyReward(
    DynamicCurrencyRewardData data,
    IDataManager dataManager,
    ICurrencyManager currencyManager,
    IEconomy economy,
    IUserData userData
) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim() =>
        currencyManager.AddCurrencyAmount(data.currencyId, data.GetAmount(userData, dataManager, economy));
}
