using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

/// <summary>The leaderboards with the game's real tiers.</summary>
public sealed class LeaderboardTests
{
    private readonly GameServer server = new(new ServerSettings(), new Random(1));
    private readonly EventRound round;

    public LeaderboardTests() => round = Schedule.RoundAt(Schedule.ContentIds.First(), ChangedGame.Start);

    private EventSchedule Schedule => server.Features.Events.Schedule;

    private Leaderboards Boards => server.Features.Leaderboards!;

    private DateTime Settled => round.End.AddSeconds(Boards.Content.SecondsToSettle);

    [Fact]
    public void A_brackets_prizes_go_down_to_its_last_place_and_no_further()
    {
        var tier = new TierContent("Bronze", 9, 0, 0, [], [], [Bracket(lastPlace: 1, eggs: 50), Bracket(lastPlace: 3, eggs: 20)]);

        var eggs = Enumerable.Range(0, 4).Select(position => tier.PrizesAt(position).Sum(prize => prize.Value));

        Assert.Equal([50, 20, 20, 0], eggs);

        static TierContent.Bracket Bracket(int lastPlace, int eggs) => new(lastPlace, new() { [CurrencyIds.Eggs] = eggs });
    }

    [Theory]
    [InlineData("Rookie", 99_000, 0, "Bronze_I", true)]
    [InlineData("Rookie", 0, 99, "Rookie", false)]
    [InlineData("Silver_I", 0, 99, "Silver_II", false)]
    [InlineData("Platinum_I", 99_000, 0, "Platinum_I", true)]
    [InlineData("Platinum_I", 0, 99, "Gold_I", false)]
    public void A_place_is_settled_after_the_end_and_collected_once(
        string tier,
        long score,
        int rank,
        string nextTier,
        bool winsPrizes
    )
    {
        server.WithPlayerOf("me", player => new Standing(tier).StoreFor(player));
        Play("me", score);
        Assert.Empty(Collect(Settled.AddSeconds(-1)));

        var settled = SignIn("me", Settled.AddDays(100))["leaderboardData"]!;
        Assert.Equal(
            (tier, rank, nextTier),
            ((string?)settled["currentTier"], (int)(long)settled["currentRank"]!, (string?)settled["nextTier"])
        );
        Assert.Equal(winsPrizes, Collect(Settled).Count > 0);
        Assert.Empty(Collect(Settled));

        var collected = SignIn("me", Settled)["leaderboardData"]!;
        Assert.Equal(
            (nextTier, "", 0),
            ((string?)collected["currentTier"], (string?)collected["nextTier"], (long)collected["eventEndDate"]!)
        );
        Assert.Equal(tier, (string?)collected["tierHistory"]![0]!["tier"]);
    }

    [Fact]
    public void Players_share_a_board_with_the_rivals_until_they_are_deleted()
    {
        Play("me", 9_000);
        Play("other", 5);
        Assert.Equal(100, Page("me", Settled).Count);
        Play("other", 50_000, joins: false);

        var rows = Page("me", Settled);
        var other = (int)SignIn("other", Settled)["uid"]!;
        Assert.Equal($"player{other}", rows.First().Key);
        Assert.Equal(Enumerable.Range(0, 100), rows.Select(row => (int)row.Value!["rank"]!));
        Assert.Equal(rows.Select(ScoreOf).OrderDescending(), rows.Select(ScoreOf));
        Assert.Equal(100, rows.Select(row => (string?)row.Value!["userName"]).Distinct().Count());

        server.Features.Database.Erase(other);
        Assert.False(Page("me", Settled).ContainsKey($"player{other}"));
    }

    [Fact]
    public void Who_has_no_ticket_sees_themselves_last_and_moves_nobody()
    {
        Play("me", 5000);
        var alone = Page("me", round.End);
        foreach (var idle in Enumerable.Range(0, 120))
            Play($"idle{idle}", 0);
        Assert.Equal(alone.ToJsonString(), Page("me", round.End).ToJsonString());

        var seen = Page("idle7", round.End);
        Assert.Equal(alone.SkipLast(1).Select(row => row.Key), seen.SkipLast(1).Select(row => row.Key));
        Assert.Equal($"player{SignIn("idle7", round.End)["uid"]}", seen.Last().Key);
    }

    [Fact]
    public void Rivals_only_gain_and_stop_at_the_end()
    {
        Play("me", 1);
        var days = Enumerable
            .Range(0, 10)
            .Select(day => Page("me", round.Start.AddDays(day)).ToDictionary(row => row.Key, ScoreOf))
            .ToArray();

        Assert.DoesNotContain(0, days[0].Values); // nobody shall rise without a ticket
        Assert.All(days.Zip(days.Skip(1)), pair => Assert.All(pair.First, row => Assert.True(pair.Second[row.Key] >= row.Value)));
        Assert.True(days[3].Values.Sum() < days[7].Values.Sum());
        Assert.Equal(days[7], days[9]);
    }

    [Fact]
    public void On_the_first_day_rivals_gain_while_a_player_looks()
    {
        Play("me", 1);
        var before = Page("me", round.Start.AddHours(2)).ToDictionary(row => row.Key, ScoreOf);
        var best = Page("me", round.Start.AddHours(2).AddMinutes(10)).Take(10).ToArray();

        Assert.True(best.Count(row => ScoreOf(row) > before[row.Key]) >= 3);
        Assert.All(best, row => Assert.InRange(ScoreOf(row) - before[row.Key], 0, 1000)); // goal by goal
    }

    [Fact]
    public void Prizes_that_were_left_behind_follow_by_mail()
    {
        Play("me", 99_000);
        server.WithPlayerOf("me", player =>
            Boards.Join(player, server.Features.Events.Schedule.RoundAt(round.ContentId, round.End))
        );

        server.WithPlayerOf("me", player => Assert.Contains("Currency412", Assert.Single(player.Notes("message").Texts).Value));
        Assert.Equal("Bronze_I", (string?)SignIn("me", Settled)["leaderboardData"]!["currentTier"]);
    }

    private static long ScoreOf(KeyValuePair<string, JsonNode?> row) =>
        long.Parse((string)row.Value!["score"]!, System.Globalization.CultureInfo.InvariantCulture);

    private void Play(string device, long score, bool joins = true) => server.WithPlayerOf(device, player =>
        {
            if (joins)
                Boards.Join(player, round);
            Boards.Score(player, new EventVisit(round, score, 0));
        });

    private List<KeyValuePair<string, int>> Collect(DateTime now)
    {
        List<KeyValuePair<string, int>> prizes = [];
        server.WithPlayerOf("me", player => prizes.AddRange(Boards.CollectPrizes(player, now)));
        return prizes;
    }

    private JsonNode SignIn(string device, DateTime now) =>
        server.Answer(SignInCalls.Path, new Dictionary<string, string> { ["platformId"] = device }, now)["user"]!;

    private JsonObject Page(string device, DateTime now)
    {
        var fields = new Dictionary<string, string>
        {
            ["platformId"] = device,
            ["sessionKey"] = (string)SignIn(device, now)["sessionKey"]!,
            ["tier"] = "Rookie",
            ["nearNum"] = "250",
        };
        return server.Answer(LeaderboardCalls.GET_LEADERBOARD_CALL, fields, now)["leaderboard"]!["near"]!.AsObject();
    }
}
