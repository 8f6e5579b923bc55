namespace Vantor;

/// <summary>Pays the video's gift at once, without the video and without a flight.</summary>
public sealed class VantorCollectCurrencyFromVideoAdCheatAction(
    VantorContent content,
    IVideoAdCurrencyData data,
    VantorRewardManager rewardManager,
    ICurrencyManager currencyManager,
    ITimerService timerService
) : VantorCollectCurrencyFromVideoAdActionBase(content, data, timerService)
{
    public int reason = (int)AdMultiplierAwardReason.AdViewed;
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    private readonly string rewardId = data.rewardId;

    public override void Do()
    {
        rewardManager.ClaimReward(rewardId, payout => Payouts.Credit(currencyManager, payout, []), Seed);
        base.Do();
    }
}
