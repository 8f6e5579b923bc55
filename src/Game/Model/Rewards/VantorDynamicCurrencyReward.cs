namespace Vantor;

/// <summary>Pays a whole amount that follows the player's income; the action that claims it credits it.</summary>
public sealed class VantorDynamicCurrencyReward(
    DynamicCurrencyRewardData data,
    IDataManager dataManager,
    ICurrencyManager currencyManager,
    IEconomy economy,
    IUserData userData
) : DynamicCurrencyReward(data, dataManager, currencyManager, economy, userData), IVantorReward
{
    private readonly Func<double> income = () => AutomatedIncome.PerSecond(userData, dataManager, economy);
    private readonly DynamicCurrencyRewardData data = data;

    /// <summary>Does nothing: the payout needs a handler that credits it.</summary>
    public override void Claim() { }

    /// <param name="onRewardsPayout">receives the payout</param>
    /// <param name="timestamp">not needed: nothing is left to chance</param>
    public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp) => Claim(onRewardsPayout);

    public void Claim(RewardPayoutHandler? onRewardsPayout)
    {
        var earned = Math.Round(income() * data.secondsOfPayout, MidpointRounding.AwayFromZero);
        onRewardsPayout?.Invoke([new(data.currencyId, Math.Max(earned, data.fallbackAmount))]);
    }
}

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
