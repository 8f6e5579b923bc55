using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>
/// Keeps each player's way through the rounds: entered, scored, settled, paid. A round is settled for a player at their
/// first call after its end, so it doesn't matter whether a server ran at that moment.
/// </summary>
internal sealed class EventDesk(ContentLibrary content)
{
    /// <summary>A player has entered a round for the first time.</summary>
    public event Action<Player, EventVisit>? Entered;

    /// <summary>A player collects prizes in the alley. Those of the milestones have just been paid, if any were due.</summary>
    public event Action<BatchReplay, SentAction>? Claimed;

    /// <summary>A round is being listed for the game. Subscribers add their keys.</summary>
    public event Action<JsonObject, EventRound>? Listing;

    public EventSchedule Schedule { get; } = new(content);

    /// <summary>The round that is announced or running for this player.</summary>
    public EventRound RoundOf(Player player, string contentId, DateTime now) =>
        Read<EventRound>(Mocks(player)[contentId]) is { } mock && now < mock.End ? mock : Schedule.RoundAt(contentId, now);

    /// <summary>The visit that isn't settled yet, or null.</summary>
    public EventVisit? VisitOf(Player player, string contentId) => Read<EventVisit>(Visits(player)[contentId]);

    /// <summary>Settled visits whose milestones aren't paid yet, oldest first.</summary>
    public IEnumerable<EventVisit> UnpaidOf(Player player) =>
        Unpaid(player).Texts.Values.Select(text => Read<EventVisit>(text)!).OrderBy(visit => visit.Round.Start);

    /// <summary>Whether the round was settled for the player. It comes again when the server's clock is set back.</summary>
    public bool HasFinished(Player player, EventRound round) => Finished(player)[KeyOf(round)] is not null;

    /// <summary>Puts a round in place of the schedule's for one player, until it ends.</summary>
    public void Mock(Player player, EventRound round) => Mocks(player)[round.ContentId] = JsonSerializer.Serialize(round);

    /// <summary>Goes on with the player's visit of this round, or begins one with nothing of the last.</summary>
    public void Enter(Player player, EventRound round)
    {
        var earlier = VisitOf(player, round.ContentId);
        if (earlier?.Round.Id == round.Id)
            return;

        if (earlier is not null)
            Settle(player, earlier);
        player.StartOver(round.ContentId);
        var visit = new EventVisit(round, 0, 0);
        Store(player, visit);
        Entered?.Invoke(player, visit);
    }

    public void Store(Player player, EventVisit visit) => Visits(player)[visit.Round.ContentId] = JsonSerializer.Serialize(visit);

    /// <summary>Settles the visits whose rounds have ended.</summary>
    /// <param name="mayStillSend">The player's game runs on, and may have a last batch from inside its event.</param>
    public void SettleEnded(Player player, DateTime now, bool mayStillSend = true)
    {
        foreach (var visit in Visits(player).Texts.Values.Select(text => Read<EventVisit>(text)!).ToArray())
        {
            if (now >= visit.Round.End && !(mayStillSend && player.ContentId == visit.Round.ContentId))
                Settle(player, visit);
        }
    }

    /// <returns>The oldest unpaid visit of this event, which counts as paid from now on; null if there is none.</returns>
    public EventVisit? TakeUnpaid(Player player, string contentId)
    {
        var visit = UnpaidOf(player).FirstOrDefault(visit => visit.Round.ContentId == contentId);
        if (visit is not null)
            Unpaid(player)[KeyOf(visit.Round)] = null;
        return visit;
    }

    public void RaiseClaimed(BatchReplay replay, SentAction action) => Claimed?.Invoke(replay, action);

    public void RaiseListing(JsonObject element, EventRound round) => Listing?.Invoke(element, round);

    private void Settle(Player player, EventVisit visit)
    {
        Visits(player)[visit.Round.ContentId] = null;
        Finished(player)[KeyOf(visit.Round)] = "true";
        if (visit.Milestones > 0)
            Unpaid(player)[KeyOf(visit.Round)] = JsonSerializer.Serialize(visit);
    }

    /// <summary>Without a dot after the content's id, so that it outlives the content's fresh start.</summary>
    private static string KeyOf(EventRound round) => $"{round.ContentId}@{round.Id}";

    private static T? Read<T>(string? text)
        where T : class => text is null ? null : JsonSerializer.Deserialize<T>(text);

    private static Notes Visits(Player player) => player.Notes("eventVisit");

    private static Notes Unpaid(Player player) => player.Notes("eventUnpaid");

    private static Notes Finished(Player player) => player.Notes("eventFinished");

    private static Notes Mocks(Player player) => player.Notes("eventMock");
}

/// <summary>A player's part in one round.</summary>
/// <param name="Score">All of the event's currency that the player gained before the end.</param>
/// <param name="Milestones">How many of them the player completed before the end.</param>
internal sealed record EventVisit(EventRound Round, double Score, int Milestones);
