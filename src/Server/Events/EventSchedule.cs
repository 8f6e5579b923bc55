using System.Text.Json.Nodes;
using System.Threading;
using Tessaro.Core;

namespace Vantor.Server;

/// <summary>
/// When the events of settings.json run. Each is announced, runs, and is announced again at once, the same for all players.
/// The rounds are counted from a fixed day, so nothing has to run or be stored to keep them going.
/// </summary>
internal sealed class EventSchedule(ContentLibrary content)
{
    private static readonly DateTime FirstAnnouncement = DateTime.UnixEpoch.AddHours(9);

    /// <summary>By content. A failure isn't kept, for perhaps only the disk was busy.</summary>
    private readonly Lazy<OrderedDictionary<string, Plan>> plans = new(
        () => ReadPlans(content),
        LazyThreadSafetyMode.PublicationOnly
    );

    public IEnumerable<string> ContentIds => plans.Value.Keys;

    public bool Has(string? contentId) => plans.Value.ContainsKey(contentId ?? "");

    public string DescriptionOf(string contentId) => plans.Value[contentId].Description;

    /// <summary>The round that is announced or running at this time.</summary>
    public EventRound RoundAt(string contentId, DateTime time)
    {
        var plan = plans.Value[contentId];
        var period = plan.ShownBefore + plan.Length;
        var announced = FirstAnnouncement.AddTicks((time - FirstAnnouncement).Ticks / period.Ticks * period.Ticks);
        return new(contentId, announced, announced + plan.ShownBefore, announced + period, DataOf(contentId).requiredEpisodeId);
    }

    public VantorEventData DataOf(string contentId)
    {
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
