namespace Vantor;

/// <summary>Pays what a message brings, and tells the server that it needn't send the message again.</summary>
public sealed class ClaimMessageQueueAction(
    MessageQueuePayload messageQueuePayload,
    ICurrencyManager currencyManager,
    ITimerService timerService,
    bool skipRewards
) : IAction
{
    public int messageId = messageQueuePayload.id;
    public bool skipRewards = skipRewards;
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public Dictionary<string, CurrencyAnalyticsData> rewards = [];

    public void Do()
    {
        if (skipRewards)
            return;

        var gifts = messageQueuePayload.GetGifts(currencyManager);
        Payouts.Credit(currencyManager, gifts.Select(gift => new RewardResult(gift.currencyId, gift.amount)), rewards);
    }
}
