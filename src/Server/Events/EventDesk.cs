using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>
/// Keeps each player's way through the rounds: entered, scored, settled, paid. A round is settled for a player at their
/// first call after its end, so it doesn't matter whether a server ran at that moment. When the server's clock was wrong and is set
/// back, the round goes on for everybody who was settled too early.
/// </summary>
internal sealed class EventDesk(EventSchedule schedule)
{
    /// <summary>A player has entered a round for the first time, or goes on with one that was settled too early.</summary>
    public event Action<Player, EventVisit>? Entered;

    /// <summary>A player collects prizes in the alley. Those of the milestones have just been paid, if any were due.</summary>
    public event Action<BatchReplay, SentAction>? Claimed;

    /// <summary>A round is being listed for the game. Subscribers add their keys.</summary>
    public event Action<JsonObject, EventRound>? Listing;

    public EventSchedule Schedule => schedule;

    /// <summary>The round that is announced or running for this player.</summary>
    public EventRound RoundOf(Player player, string contentId, DateTime now)
    {
        if (Read<EventRound>(Mocks(player)[contentId]) is { } mock && now < mock.End)
            return mock;

        var round = schedule.RoundAt(contentId, now);
        if (round.RunsAt(now))
            schedule.Keep(round, player);
        return round;
    }

    /// <summary>The visit that isn't settled yet, or null.</summary>
    public EventVisit? VisitOf(Player player, string contentId) => Read<EventVisit>(Visits(player)[contentId]);

    /// <summary>Settled visits whose milestones aren't paid yet, oldest first.</summary>
    public IEnumerable<EventVisit> UnpaidOf(Player player) => ReadAll(Unpaid(player)).OrderBy(visit => visit.Round.Start);

    /// <summary>Puts a round in place of the schedule's for one player, until it ends.</summary>
    public void Mock(Player player, EventRound round) => Mocks(player)[round.ContentId] = JsonSerializer.Serialize(round);

    /// <summary>Goes on with the player's visit of this round, or begins one with nothing of the last.</summary>
    public void Enter(Player player, EventRound round)
    {
        var contentId = round.ContentId;
        var earlier = VisitOf(player, contentId);
        if (earlier?.Round.Id == round.Id)
            return;

        if (earlier is not null)
            Settle(player, earlier);
        var last = LastSettled(player, contentId)?.Round;
        if (last?.Id != round.Id)
            player.SwapRecords(contentId, played: $"{last?.Id}", next: $"{round.Id}");

        var visit = Reopen(player, round);
        Store(player, visit);
        Entered?.Invoke(player, visit);
    }

    public void Store(Player player, EventVisit visit) => Visits(player)[visit.Round.ContentId] = JsonSerializer.Serialize(visit);

    /// <summary>Settles the visits whose rounds have ended.</summary>
    /// <param name="mayStillSend">The player's game runs on, and may have a last batch from inside its event.</param>
    public void SettleEnded(Player player, DateTime now, bool mayStillSend = true)
    {
        foreach (var visit in ReadAll(Visits(player)))
        {
            if (now >= visit.Round.End && !(mayStillSend && player.ContentId == visit.Round.ContentId))
                Settle(player, visit);
        }
    }

    /// <summary>After the server's clock was wrong: leaves a round that hasn't begun, and goes on with one that was settled too early.</summary>
    public void SetRight(Player player, DateTime now)
    {
        foreach (var visit in ReadAll(Visits(player)).Where(visit => visit.Round.Start > now))
            Settle(player, visit);
        foreach (var visit in ReadAll(Settled(player)).Where(visit => visit.Round.RunsAt(now)))
            Enter(player, visit.Round);
    }

    /// <returns>The oldest unpaid visit of this event, which counts as paid from now on; null if there is none.</returns>
    public EventVisit? TakeUnpaid(Player player, string contentId)
    {
        var visit = UnpaidOf(player).FirstOrDefault(visit => visit.Round.ContentId == contentId);
        if (visit is not null)
        {
            Unpaid(player)[KeyOf(visit.Round)] = null;
            Paid(player)[KeyOf(visit.Round)] = visit.Milestones.ToString(CultureInfo.InvariantCulture);
        }

        return visit;
    }

    public void RaiseClaimed(BatchReplay replay, SentAction action) => Claimed?.Invoke(replay, action);

    public void RaiseListing(JsonObject element, EventRound round) => Listing?.Invoke(element, round);

    private void Settle(Player player, EventVisit visit)
    {
        Visits(player)[visit.Round.ContentId] = null;
        Settled(player)[SettledKey(visit.Round.ContentId)] = JsonSerializer.Serialize(visit);
        if (visit.Milestones > visit.Paid)
            Unpaid(player)[KeyOf(visit.Round)] = JsonSerializer.Serialize(visit);
    }

    /// <returns>The visit of this round that was settled too early, or a new one.</returns>
    private static EventVisit Reopen(Player player, EventRound round)
    {
        var visit = LastSettled(player, round.ContentId) ?? new EventVisit(round, 0, 0);
        Settled(player)[SettledKey(round.ContentId)] = null;
        Unpaid(player)[KeyOf(round)] = null; // it will have won more in the end
        return visit with { Paid = int.Parse(Paid(player)[KeyOf(round)] ?? "0", CultureInfo.InvariantCulture) };
    }

    /// <summary>The visit whose records the player has in the content.</summary>
    private static EventVisit? LastSettled(Player player, string contentId) =>
        Read<EventVisit>(Settled(player)[SettledKey(contentId)]);

    /// <summary>Without a dot after the content's id, so that it outlives the content's fresh start.</summary>
    private static string KeyOf(EventRound round) => $"{round.ContentId}@{round.Id}";

    /// <summary>With a dot, so that it stays with what the player has in the content.</summary>
    private static string SettledKey(string contentId) => SavedDataUtilities.GetKey(contentId, "visit");

    private static EventVisit[] ReadAll(Notes visits) => [.. visits.Texts.Values.Select(text => Read<EventVisit>(text)!)];

    private static T? Read<T>(string? text)
        where T : class => text is null ? null : JsonSerializer.Deserialize<T>(text);

    private static Notes Visits(Player player) => player.Notes("eventVisit");

    private static Notes Unpaid(Player player) => player.Notes("eventUnpaid");

    private static Notes Paid(Player player) => player.Notes("eventPaid");

    private static Notes Settled(Player player) => player.Notes("eventSettled");

    private static Notes Mocks(Player player) => player.Notes("eventMock");
}

/// <summary>A player's part in one round.</summary>
/// <param name="Score">All of the event's currency that the player gained before the end.</param>
/// <param name="Milestones">How many of them the player completed before the end.</param>
/// <param name="Paid">How many of those are paid already, because the server's clock was wrong for a while.</param>
/// <param name="Won">The prizes of the completed milestones: an update may change the track. Null in older saves.</param>
internal sealed record EventVisit(EventRound Round, double Score, int Milestones, int Paid = 0, EventPrize[]? Won = null);

internal sealed record EventPrize(string CurrencyId, double Min, double Max, bool IsNew);
