using System.Globalization;
using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>Lists the events, and tells the game what the player has won in them.</summary>
internal sealed class EventCalls : IServerFeature
{
    private const string Path = EventManager.GET_EVENT_DATA_SERVICE_CALL;
    private const int LongestEpisodeId = 40;

    private FeatureRegistry server = null!;

    private EventDesk Desk => server.Events;

    public void Register(FeatureRegistry server)
    {
        this.server = server;
        server.Calls.Add(Path, GetEvents);
        server.Calls.AddToReply(SignInCalls.Path, CompleteSignIn);
    }

    private JsonObject GetEvents(Player player, CallFields fields, DateTime now)
    {
        if (server.Settings.Debug && fields.Get("mockEvent") == "true" && Desk.Schedule.ContentIds.FirstOrDefault() is { } mocked)
            Desk.Mock(player, ReadMock(mocked, fields));

        Desk.SettleEnded(player, now);
        JsonArray events = [.. Desk.Schedule.ContentIds.Select(contentId => Describe(ListedRound(player, contentId, now)))];
        var reply = new JsonObject { [EventManager.KEY_EVENT_DATA] = events };
        AddWinnings(reply, player, now);
        return reply;
    }

    /// <summary>A game that is still inside a round must hear of that round's end, not of the next one.</summary>
    private EventRound ListedRound(Player player, string contentId, DateTime now) =>
        player.ContentId == contentId && Desk.VisitOf(player, contentId) is { } visit && visit.Round.Start <= now
            ? visit.Round
            : Desk.RoundOf(player, contentId, now);

    private void CompleteSignIn(JsonObject reply, Player player, DateTime now)
    {
        Desk.SettleEnded(player, now, mayStillSend: false);
        Desk.SetRight(player, now);
        AddWinnings(reply, player, now);
        if (!MustStartInAlley(player, now))
            return;

        reply["user"]!["contentId"] = VantorLoadUtility.MAIN_GAME_CONTENT_ID;
        reply["user"]!["contentIdUpdated"] = true;
    }

    /// <summary>
    /// After a round that is over, or an event that was withdrawn. Also while prizes wait: a game that was closed on its way to the fair
    /// arrives there at its next start, and if another round runs by then, the prizes could be collected only after that one.
    /// </summary>
    private bool MustStartInAlley(Player player, DateTime now) =>
        player.ContentId is null or VantorLoadUtility.MAIN_GAME_CONTENT_ID
            ? Desk.UnpaidOf(player).Any(visit => visit.Round.End <= now)
            : !Desk.Schedule.Has(player.ContentId) || Desk.VisitOf(player, player.ContentId)?.Round.RunsAt(now) is not true;

    private JsonObject Describe(EventRound round)
    {
        var data = Desk.Schedule.DataOf(round.ContentId);
        var element = new JsonObject
        {
            ["contentId"] = round.ContentId,
            ["name"] = data.name,
            ["description"] = Desk.Schedule.DescriptionOf(round.ContentId),
            ["preShowDate"] = round.Announced.ToUnixSeconds(),
            ["startDate"] = round.Start.ToUnixSeconds(),
            ["endDate"] = round.End.ToUnixSeconds(),
            ["status"] = 1,
            ["requiredEpisodeId"] = round.RequiredEpisodeId,
            ["mainMilestoneAmount"] = data.mainMilestoneAmount,
            ["rewards"] = ToJson(EventPrizes.OfMilestones(server, round.ContentId)),
        };
        Desk.RaiseListing(element, round);
        return element;
    }

    /// <summary>Running rounds are told too: the game offers their prizes by itself when they end.</summary>
    private void AddWinnings(JsonObject reply, Player player, DateTime now)
    {
        var running = Desk.Schedule.ContentIds.Select(contentId => Desk.VisitOf(player, contentId)).OfType<EventVisit>();
        List<CachedMilestoneRewards> won =
        [
            .. Desk.UnpaidOf(player)
                .Where(visit => visit.Round.End <= now)
                .Select(visit => EventPrizes.Of(server, visit, hasEnded: true)),
            .. running.Select(visit => EventPrizes.Of(server, visit, hasEnded: false)),
        ];
        if (won.Count > 0)
            reply["eventMilestoneData"] = ToJson(won);
    }

    private static JsonNode ToJson<T>(T records) => JsonNode.Parse(RecordJson.Write(records, indented: false))!;

    private static EventRound ReadMock(string contentId, CallFields fields)
    {
        var episodeId = fields["requiredEpisodeId"];
        return episodeId.Length <= LongestEpisodeId
            ? new(contentId, Time("preShowDate"), Time("startDate"), Time("endDate"), episodeId)
            : throw RefusedException.MalformedData("The mock event has no usable season");

        DateTime Time(string field) =>
            uint.TryParse(fields[field], CultureInfo.InvariantCulture, out var seconds)
                ? DateTime.UnixEpoch.AddSeconds(seconds)
                : throw RefusedException.MalformedData($"'{field}' is no number of seconds since 1970");
    }
}
