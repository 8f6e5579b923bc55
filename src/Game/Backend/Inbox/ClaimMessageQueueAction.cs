/*
 * Captures the message's id and the time when it is built; Do then books each gift in the rewards
 * data and adds it to the player's currency.
 */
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
        // Nothing is paid and rewards stays empty, but id and time are set all the same.
        if (skipRewards)
            return;

        foreach (var item in messageQueuePayload.GetGifts(currencyManager))
        {
            // Runs before the amount is added, while the balance is still without this gift.
            TrackwellActionUtil.UpdateRewardDataForTrackwellBackEnd(currencyManager, item.amount, item.currencyId, rewards);
            currencyManager.AddCurrencyAmount(item.currencyId, item.amount);
        }
    }
}
