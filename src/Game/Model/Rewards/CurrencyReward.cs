namespace Vantor;

public class CurrencyReward(CurrencyRewardData data, ICurrencyManager currencyManager) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim() => currencyManager.AddCurrencyAmount(data.currencyId, data.min);
}
