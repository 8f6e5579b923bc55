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
        rewardManager.ClaimReward(rewardId, ExposePayout, Seed);
        base.Do();
    }

    public void ExposePayout(RewardResult[] rewardResults)
    {
        onPaying?.Invoke(rewardResults);
        Payouts.Credit(currencyManager, rewardResults, rewards);
    }
}

/// <summary>Ends an offer of currency for a video. The wait for the next one follows from a seed, so game and server agree on it.</summary>
public abstract class VantorCollectCurrencyFromVideoAdActionBase(
    VantorContent content,
    IVideoAdCurrencyData data,
    ITimerService timerService
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    protected long Seed =>
        VantorRandomizer.SeedOf(content.seedToken, $"video {content.vantorContentSavedData.currencyAdsEnded}", timestamp);

    public virtual void Do()
    {
        var seconds = (long)VantorRandomizer.Randomize((double)data.minDuration, data.maxDuration, Seed);
        content.vantorContentSavedData.EndCurrencyAd(timestamp + seconds * 1000);
    }
}
