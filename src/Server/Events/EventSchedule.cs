using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>
/// When the events of settings.json run. Each is announced, runs, and is announced again at once, the same for all players.
/// A round that players have found running keeps its dates when the settings change: the next ones follow it. Without any, they
/// are counted from a fixed day.
/// </summary>
internal sealed class EventSchedule
{
    private static readonly DateTime FirstAnnouncement = DateTime.UnixEpoch.AddHours(9);

    /// <summary>The rounds are kept among the players' records, under an id that no player has.</summary>
    private const int Nobody = 0;
    private const string Kind = "eventRound";

    private readonly ContentLibrary content;

    /// <summary>By content. A failure isn't kept, for perhaps only the disk was busy.</summary>
    private readonly Lazy<OrderedDictionary<string, Plan>> plans;

    /// <summary>The rounds that players have found running, by their dates.</summary>
    private EventRound[] begun;

    public EventSchedule(FeatureRegistry server)
    {
        content = server.Content;
        plans = new(() => ReadPlans(content), LazyThreadSafetyMode.PublicationOnly);
        begun =
        [
            .. server
                .Database.Read(database =>
                    database.Select(
                        row => row.GetString(0),
                        "SELECT value FROM records WHERE uid = $1 AND kind = $2",
                        Nobody,
                        Kind
                    )
                )
                .Select(round => JsonSerializer.Deserialize<EventRound>(round)!)
                .OrderBy(round => round.Start),
        ];
    }

    public IEnumerable<string> ContentIds => plans.Value.Keys;

    public bool Has(string? contentId) => plans.Value.ContainsKey(contentId ?? "");

    public string DescriptionOf(string contentId) => plans.Value[contentId].Description;

    /// <summary>The round that is announced or running at this time.</summary>
    public EventRound RoundAt(string contentId, DateTime time)
    {
        var known = Array.FindAll(begun, round => round.ContentId == contentId);
        if (Array.Find(known, round => round.Announced <= time && time < round.End) is { } round)
            return round;

        var (plan, first) = (plans.Value[contentId], Array.FindLast(known, round => round.End <= time)?.End ?? FirstAnnouncement);
        var period = plan.ShownBefore + plan.Length;
        var announced = first.AddTicks((time - first).Ticks / period.Ticks * period.Ticks);
        return new(contentId, announced, announced + plan.ShownBefore, announced + period, DataOf(contentId).requiredEpisodeId);
    }

    /// <summary>Keeps the dates of a running round, with the changes of the player who has found it.</summary>
    public void Keep(EventRound round, Player player)
    {
        if (begun.Contains(round))
            return;

        begun = [.. begun.Append(round).OrderBy(known => known.Start)]; // two at once may lose one, which the next call adds again
        player.Write(database =>
            database.Execute(
                "INSERT OR REPLACE INTO records VALUES ($1, $2, $3, $4)",
                Nobody,
                Kind,
                $"{round.ContentId}@{round.Id}",
                JsonSerializer.Serialize(round)
            )
        );
    }

    /// <summary>Of an event that is gone only what players have won there is left, all as main prizes.</summary>
    public VantorEventData DataOf(string contentId)
    {
        if (!content.Has(contentId))
            return new() { mainMilestoneAmount = int.MaxValue };

        var records = content.GetRecords(contentId);
        return records.GetData<VantorEventData>(records.GetData<VantorContentData>(contentId).vantorEventId);
    }

    private static OrderedDictionary<string, Plan> ReadPlans(ContentLibrary content) =>
        new(
            (content.ReadSettings()["events"]?.AsArray() ?? []).Select(plan =>
                KeyValuePair.Create((string)plan!["contentId"]!, Read(plan))
            )
        );

    private static Plan Read(JsonNode plan) =>
        new(Days(plan["days"]!), Days(plan["daysShownBefore"]!), (string?)plan["description"] ?? "");

    /// <summary>In whole seconds, as the game is told its dates.</summary>
    private static TimeSpan Days(JsonNode days) => TimeSpan.FromSeconds(Math.Ceiling((double)days * TimeSpan.SecondsPerDay));

    private sealed record Plan(TimeSpan Length, TimeSpan ShownBefore, string Description);
}

/// <summary>One run of an event, from its announcement to its end.</summary>
internal sealed record EventRound(string ContentId, DateTime Announced, DateTime Start, DateTime End, string RequiredEpisodeId)
{
    /// <summary>Tells the rounds of an event apart: the start in seconds since 1970.</summary>
    public long Id => Start.ToUnixSeconds();

    public bool RunsAt(DateTime time) => Start <= time && time < End;
}
