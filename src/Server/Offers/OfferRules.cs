/*
 * Replays the beginning and ending of offers that the game reports in a batch. Both rules look up
 * the offer through OfferOf, then run the game's own action on the replayed saved data with the
 * replay's clock.
 */
namespace Vantor.Server;

/// <summary>The game says when an offer begins and ends; the server counts how often it has begun.</summary>
internal sealed class OfferRules : IServerFeature
{
    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add("purchaseCount", "activationCount", "expiry");
        server.Rules.Add<ActivateOfferAction>(Activate);
        server.Rules.Add<DeactivateOfferAction>(Deactivate);
    }

    private static void Activate(BatchReplay replay, SentAction action)
    {
        var (game, offer) = (replay.Game, OfferOf(replay, action));
        var saved = game.Content.vantorContentSavedData;
        // A negative maximum means no limit. With a maximum of 2, a count of 2 is used up; a
        // used-up offer is passed over without refusing the batch.
        var isUsedUp = offer.maxActivations >= 0 && saved.GetOfferSavedData(offer.id)?.activationCount >= offer.maxActivations;
        if (!isUsedUp)
            new ActivateOfferAction(game.Clock, saved, offer).Do();
    }

    private static void Deactivate(BatchReplay replay, SentAction action) =>
        new DeactivateOfferAction(replay.Game.Clock, replay.Game.Content.vantorContentSavedData, OfferOf(replay, action)).Do();

    private static BaseOfferData OfferOf(BatchReplay replay, SentAction action)
    {
        // The id comes from the game, so it must be among the content's offers before its record
        // is fetched.
        var id = action.Text("offerId");
        return replay.Game.Content.vantorContentData.offerIds.Contains(id)
            ? replay.Game.Records.GetData<BaseOfferData>(id)
            : throw RefusedException.InvalidActions($"{action.Name}: this content has no such offer");
    }
}
