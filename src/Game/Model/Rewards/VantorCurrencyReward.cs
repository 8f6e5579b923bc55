namespace Vantor;

/// <summary>Pays an amount between two bounds; the action that claims it credits it.</summary>
public sealed class VantorCurrencyReward(CurrencyRewardData data, ICurrencyManager currencyManager)
    : CurrencyReward(data, currencyManager),
        IVantorReward,
        IUnlockable
{
    private readonly CurrencyRewardData data = data;
    private readonly VantorCurrencyManager currencyManager = (VantorCurrencyManager)currencyManager;

    /// <summary>Does nothing: the payout needs a handler that credits it.</summary>
    public override void Claim() { }

    public void Claim(RewardPayoutHandler? onRewardsPayout) => Pay(onRewardsPayout, data.min);

    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp) =>
        Pay(onRewardsPayout, VantorRandomizer.Randomize(data.min, data.max, timestamp));

    public bool IsLocked() => !currencyManager.IsUnlocked(data.currencyId);

    private void Pay(RewardPayoutHandler? onRewardsPayout, double amount)
    {
        RewardBounds.Check(data, amount);
        onRewardsPayout?.Invoke([new(data.currencyId, amount)]);
    }
}

public class CurrencyReward(CurrencyRewardData data, ICurrencyManager currencyManager) : IReward
{
    public IRewardData rewardData => data;

    public virtual void Claim() => currencyManager.AddCurrencyAmount(data.currencyId, data.min);
}
