namespace Vantor;

/// <summary>Pays the offer's reward.</summary>
/// <param name="onPaying">Called before the payout is credited, so that the bar can hold it back.</param>
public sealed class VantorCollectCurrencyFromVideoAdAction(
    VantorContent content,
    IVideoAdCurrencyData data,
    AdMultiplierAwardReason reason,
    VantorRewardManager rewardManager,
    ICurrencyManager currencyManager,
    ITimerService timerService,
    Action<RewardResult[]>? onPaying
) : VantorCollectCurrencyFromVideoAdActionBase(content, data, timerService)
{
    public int reason = (int)reason;
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    private readonly string rewardId = data.rewardId;

    public override void Do()
    {
        rewardManager.ClaimReward(rewardId, ExposePayout, timestamp);
        base.Do();
    }

    public void ExposePayout(RewardResult[] rewardResults)
    {
        onPaying?.Invoke(rewardResults);
        TrackwellActionUtil.Credit(currencyManager, rewardResults, rewards);
    }
}
