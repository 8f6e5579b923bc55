/*
 * Adds the waiting messages to replies, and replays a claim in two steps: first the offer that the
 * message delivers, then its currencies.
 */
namespace Vantor.Server;

/// <summary>Messages come with every reply, and pay when they are claimed.</summary>
internal sealed class InboxRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.Calls.AddToEveryReply((reply, player, now) => player.Inbox.AddTo(reply));
        server.Rules.Add<ClaimMessageQueueAction>(Claim);
    }

    private static void Claim(BatchReplay replay, SentAction action)
    {
        // Must be read before Inbox.Claim, which empties the message.
        if (replay.Player.Inbox.OfferOf(action.Int("messageId")) is { } offerId)
        {
            var content = replay.Game.Content;
            // Leaves the message unclaimed, so it keeps coming with the replies.
            if (!content.vantorContentData.TakesGoodsOf(offerId))
                return;
            if (content.vantorContentSavedData.GetOfferSavedData(offerId) is { markForDeletion: false } running)
                running.Purchase();
        }

        var goods = replay.Player.Inbox.Claim(action.Int("messageId"));
        // Checked after the claim, so the message is used up even without a reward.
        if (action.Flag("skipRewards"))
            return;

        var currencies = replay.Game.Currencies;
        // Amounts in a currency that the game doesn't have are dropped.
        foreach (var (currencyId, amount) in goods.Where(item => currencies.HasCurrency(item.Key)))
            currencies.AddCurrencyAmount(currencyId, amount);
    }
}
