using Vantor.Server;

namespace Vantor.Play;

/// <summary>What the plays and saves know of the fair.</summary>
internal static class Fair
{
    public const string Tickets = "Currency5";

    private static readonly ContentLibrary Content = new(Path.Combine(AppContext.BaseDirectory, "content"));

    /// <summary>The first one in the settings, to which the alley's bubble leads.</summary>
    public static string ContentId { get; } = (string)Content.ReadSettings()["events"]![0]!["contentId"]!;

    /// <summary>Its row in VantorEventData.csv.</summary>
    public static string EventNumber => Record.vantorEventId["VantorEvent".Length..];

    public static string SeasonId => Record.playthroughDatas[0].playthroughSeasonPairs[0].seasonDataId;

    private static VantorContentData Record => Content.GetRecords(ContentId).GetData<VantorContentData>(ContentId);

    /// <summary>The round that is announced or running at this time.</summary>
    public static EventRound RoundAt(PlayServer server, DateTime time) =>
        server.Game.Features.Events.Schedule.RoundAt(ContentId, time);

    public static DateTime NextStart(PlayServer server, DateTime now) =>
        RoundAt(server, now) is var round && round.Start > now ? round.Start : RoundAt(server, round.End).Start;

    /// <summary>Changes to the fair in a game without screens.</summary>
    public static void Enter(LongGame game)
    {
        VantorLoadUtility.SetContentOverride(ContentId);
        game.LeaveFor(TimeSpan.Zero);
    }

    /// <summary>An hour after it opened.</summary>
    public static void EnterNextRound(LongGame game)
    {
        var now = Player.StartTime + game.Time;
        game.LeaveFor(NextStart(game.Server, now) + TimeSpan.FromHours(1) - now);
        Enter(game);
    }
}
