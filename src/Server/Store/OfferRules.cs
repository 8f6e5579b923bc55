using System.Globalization;
using System.Text.Json;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>The game says when an offer begins and ends; the server checks that it may, and counts how often it has begun.</summary>
internal sealed class OfferRules : IServerFeature
{
    /// <summary>The times of two actions may each have been moved a little, to where the server believes them.</summary>
    private const long GraceMilliseconds = 60_000;

    private const string PurchaseCount = "purchaseCount";
    private const string Expiry = "expiry";

    /// <exception cref="RefusedException">It isn't running, or is sold out.</exception>
    public static void RequireOnSale(SeasonReplay game, BaseOfferData offer)
    {
        if (
            game.Content.vantorContentSavedData.GetOfferSavedData(offer.id) is not { markForDeletion: false } running
            || running.IsSoldOut(offer)
            || HasRunOut(game, offer, running)
        )
            throw RefusedException.InvalidActions($"{offer.id} is not on offer");
    }

    public void Register(FeatureRegistry server)
    {
        server.KeptFields.Add(PurchaseCount, "activationCount", Expiry);
        server.Rules.Add<ActivateOfferAction>(Activate);
        server.Rules.Add<DeactivateOfferAction>(Deactivate);
        server.BeforeContentBegins += (player, contentId, now) =>
        {
            BegunIn(player).Clear($"{contentId}.");
            BringBack(player, contentId, now);
        };
    }

    private static void Activate(BatchReplay replay, SentAction action)
    {
        var (game, offer) = (replay.Game, OfferOf(replay, action));
        var saved = game.Content.vantorContentSavedData;
        if (saved.GetOfferSavedData(offer.id)?.HasNoActivationLeft(offer) == true || !MayBegin(game, offer))
            return;

        var (begun, key, progress) = (BegunIn(replay.Player), $"{game.ContentId}.{offer.id}", ProgressIn(game.Content));
        if (begun[key] == progress)
            return; // one that is over waits for its trigger, or it could be bought again and again

        begun[key] = progress;
        new ActivateOfferAction(game.Clock, saved, offer).Do();
    }

    /// <summary>How far the player was when each offer began. The game considers all offers anew when it loads the content.</summary>
    private static Notes BegunIn(Player player) => player.Notes("offer");

    /// <summary>Differs after each trigger: a claimed goal, a breakpoint, another season.</summary>
    private static string ProgressIn(VantorContent content)
    {
        var season = content.currentSeason;
        return string.Join(
            '.',
            content.vantorContentSavedData.totalSeasonsCompleted,
            season?.seasonSavedData.GetNumberOfCompletedGoals(),
            season?.businesses.Sum(scheme => scheme.businessSavedData.breakpointLevel)
        );
    }

    private static bool MayBegin(SeasonReplay game, BaseOfferData offer)
    {
        if (game.Clock.GetUnixTimeStampInMilliseconds() + GraceMilliseconds < offer.startTime * 1000)
            return false;
        if (offer.triggers.Contains(OfferTrigger.EpisodeComplete))
            return true; // the game has measured a season that is gone when the action's turn comes here

        _ = game.Season; // the conditions count its goals
        return offer.conditionIds.All(id =>
            game.Records.GetData<IOfferConditionData>(id).CreateOfferCondition(game.Content).Evaluate()
        );
    }

    /// <summary>While an offer could begin again, each of its triggers makes it last longer, and the game doesn't tell.</summary>
    private static bool HasRunOut(SeasonReplay game, BaseOfferData offer, OfferSavedData running) =>
        (offer.endTime > 0 || running.HasNoActivationLeft(offer))
        && game.Clock.GetUnixTimeStampInMilliseconds() > running.expiry + GraceMilliseconds;

    private static void Deactivate(BatchReplay replay, SentAction action)
    {
        var (game, offer) = (replay.Game, OfferOf(replay, action));
        var saved = game.Content.vantorContentSavedData;
        if (saved.GetOfferSavedData(offer.id) is { markForDeletion: false } running && !running.IsSoldOut(offer))
            EndedIn(replay.Player)[$"{game.ContentId}.{offer.id}"] = JsonSerializer.Serialize(
                new Ended(running.purchaseCount, running.expiry)
            );
        new DeactivateOfferAction(game.Clock, saved, offer).Do();
    }

    /// <summary>Offers that have run out but end in the future: the clock was wrong, and they go on.</summary>
    private static void BringBack(Player player, string contentId, DateTime now)
    {
        foreach (var (key, text) in EndedIn(player).StartingWith($"{contentId}.").ToArray())
        {
            var ended = JsonSerializer.Deserialize<Ended>(text)!;
            if (ended.Expiry <= UnixTime.ToMilliseconds(now))
                continue;

            EndedIn(player)[key] = null;
            player.State[$"{key}.{PurchaseCount}"] = ended.Purchases.ToString(CultureInfo.InvariantCulture);
            player.State[$"{key}.{Expiry}"] = ended.Expiry.ToString(CultureInfo.InvariantCulture);
        }
    }

    private static Notes EndedIn(Player player) => player.Notes("offerEnded");

    private static BaseOfferData OfferOf(BatchReplay replay, SentAction action)
    {
        var id = action.Text("offerId");
        return replay.Game.Content.vantorContentData.offerIds.Contains(id)
            ? replay.Game.Records.GetData<BaseOfferData>(id)
            : throw RefusedException.InvalidActions($"{action.Name}: this content has no such offer");
    }

    /// <param name="Expiry">in Unix milliseconds</param>
    private sealed record Ended(int Purchases, long Expiry);
}
