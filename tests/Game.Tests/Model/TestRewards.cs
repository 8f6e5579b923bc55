/*
 * Pays rewards straight from their id, so a test states the payout in the name it asks for.
 * GetReward accepts any id unread; the id is taken apart only when the reward is claimed through a
 * handler.
 */
namespace Vantor.Tests;

/// <summary>Rewards named "Currency:amount", which pay exactly that.</summary>
internal sealed class TestRewards : IRewardManager
{
    public void Load(
        IDataManager dataManager, ICurrencyManager currencyManager, IEconomy economy, IActionManager actionManager,
        ITimerService timerService, IUserData userData, IBackendManager backendManager, Action<IRewardManager>? callback)
    {
    }

    public void Cleanup()
    {
    }

    public IReward GetReward(string id) => new Reward(id);

    public void ClaimReward(string id) => GetReward(id).Claim();

    private sealed class Reward(string id) : IReward, IVantorReward
    {
        public IRewardData rewardData { get; } = new BundleRewardData();

        public void Claim()
        {
        }

        public void Claim(RewardPayoutHandler? onRewardsPayout) => Claim(onRewardsPayout, 0);

        public void Claim(RewardPayoutHandler? onRewardsPayout, long timestamp)
        {
            // "Cash:5" hands the handler one result of 5 Cash. Without a handler the amount is not
            // parsed.
            var parts = id.Split(':');
            onRewardsPayout?.Invoke([new RewardResult(parts[0], double.Parse(parts[1]))]);
        }
    }
}
