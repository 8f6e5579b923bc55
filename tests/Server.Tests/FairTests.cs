using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

/// <summary>The rounds of the real fair, over restarts of the server, wrong clocks and changed settings.</summary>
public sealed class FairTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("fair-").FullName;
    private readonly EventRound round;
    private Database database = null!;
    private GameServer server = null!;

    public FairTests()
    {
        var content = Path.Combine(AppContext.BaseDirectory, "content");
        foreach (var part in new[] { "", "contents", "episodes" })
        {
            Directory.CreateDirectory(Path.Combine(folder, part));
            foreach (var file in Directory.GetFiles(Path.Combine(content, part)))
                File.Copy(file, Path.Combine(folder, part, Path.GetFileName(file)));
        }

        Start();
        round = Desk.Schedule.RoundAt(Fair, ChangedGame.Start);
    }

    private EventDesk Desk => server.Features.Events;

    private string Fair => Desk.Schedule.ContentIds.First();

    private string Amount => $"{Fair}.Currency1.amount";

    private Leaderboards Boards => server.Features.Leaderboards!;

    private DateTime During => round.Start.AddDays(1);

    private DateTime Settled => round.End.AddDays(1);

    public void Dispose()
    {
        database.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData(8)]
    [InlineData(3)]
    public void A_round_that_runs_keeps_its_dates_and_scores_when_the_settings_change(int days)
    {
        Enter(During);
        Win(score: 2000, milestones: 3);
        var before = List(During);

        database.Dispose();
        Start(days);
        Assert.Equal(before, List(During));
        Enter(During);
        Assert.Equal((2000, 3), Visit);

        var next = Desk.Schedule.RoundAt(Fair, round.End);
        Assert.Equal((round.End, TimeSpan.FromDays(days)), (next.Announced, next.End - next.Start));
    }

    /// <param name="error">in days</param>
    [Theory]
    [InlineData(7, false)]
    [InlineData(365, false)]
    [InlineData(365, true)]
    [InlineData(-20_000, true)]
    public void A_clock_that_was_wrong_for_a_while_ends_the_fair_for_nobody(int error, bool entersAnotherRound)
    {
        var before = List(During);
        Enter(During);
        Win(score: 2000, milestones: 3);
        Change(player => player.State[Amount] = "77");

        var wrong = During.AddDays(error);
        List(wrong);
        var early = Collect(wrong);
        if (entersAnotherRound)
        {
            Enter(Desk.Schedule.RoundAt(Fair, wrong).Start);
            Change(player => Assert.Null(player.State[Amount]));
        }

        Assert.Equal(before, List(During));
        if (entersAnotherRound)
            Enter(During);
        Assert.Equal((2000, 3), Visit);
        Change(player => Assert.Equal(("77", 2000), (player.State[Amount], Standing.Of(player)!.Score)));

        Win(score: 2500, milestones: 5);
        Assert.Equal(5, early + Collect(round.End));
        Assert.Equal(0, Collect(round.End));
    }

    [Fact]
    public void Prizes_that_a_wrong_clock_has_paid_too_early_are_made_up_to_those_of_the_final_place()
    {
        var (paid, totals) = (new Dictionary<string, int>(), new List<int>());
        foreach (var score in new[] { 15_000, 99_000, 99_000 })
        {
            List(During);
            Enter(During);
            Win(score, milestones: 0);
            List(Settled);
            Change(player =>
            {
                foreach (var (prize, amount) in Boards.CollectPrizes(player, Settled))
                    paid[prize] = paid.GetValueOrDefault(prize) + amount;
            });
            Change(player => Assert.Empty(Boards.CollectPrizes(player, Settled)));
            totals.Add(paid.Values.Sum());
        }

        Assert.True(totals[0] > 0 && totals[0] < totals[1] && totals[1] == totals[2], string.Join(' ', totals));
        Assert.Equal(Boards.Content.Tiers[0].PrizesAt(0).ToDictionary(), paid);
        Change(player => Assert.Equal("Bronze_I", Standing.Of(player)!.Tier));
    }

    [Fact]
    public void Each_fair_draws_the_amounts_of_its_prizes_anew()
    {
        List(During);
        Change(player =>
        {
            player.Begin(VantorLoadUtility.MAIN_GAME_CONTENT_ID);
            using var alley = new SeasonReplay(server.Features, player, new ActionClock { now = Settled }, new Rounding());
            var first = Draw(alley, round);
            Assert.Equal(first, Draw(alley, round));
            Assert.NotEqual(first, Draw(alley, Desk.Schedule.RoundAt(Fair, round.End)));
        });
    }

    private (double Score, int Milestones) Visit
    {
        get
        {
            EventVisit? visit = null;
            Change(player => visit = Desk.VisitOf(player, Fair));
            return (visit!.Score, visit.Milestones);
        }
    }

    private void Start(int days = 7)
    {
        var settings = Path.Combine(folder, "settings.json");
        var changed = JsonNode.Parse(File.ReadAllText(settings))!;
        changed["events"]![0]!["days"] = days;
        File.WriteAllText(settings, changed.ToJsonString());
        database = new Database(Path.Combine(folder, "players.db"));
        server = new GameServer(new ServerSettings { Content = folder }, new Random(1), database);
    }

    private void Change(Action<Player> change) => server.WithPlayerOf("me", change);

    private void Enter(DateTime time) =>
        Change(player =>
        {
            Desk.Enter(player, Desk.RoundOf(player, Fair, time));
            player.Begin(Fair);
        });

    private void Win(long score, int milestones) =>
        Change(player =>
        {
            var visit = Desk.VisitOf(player, Fair)! with { Score = score, Milestones = milestones };
            Desk.Store(player, visit);
            Boards.Score(player, visit);
        });

    /// <summary>What the game is told of the fair when it asks.</summary>
    private string List(DateTime time)
    {
        var fields = new Dictionary<string, string> { ["platformId"] = "me" };
        fields["sessionKey"] = (string)server.Answer(SignInCalls.Path, fields, time)["user"]!["sessionKey"]!;
        return server.Answer(EventManager.GET_EVENT_DATA_SERVICE_CALL, fields, time)[EventManager.KEY_EVENT_DATA]!.ToJsonString();
    }

    private double[] Draw(SeasonReplay alley, EventRound won)
    {
        double[] drawn = [];
        var prizes = EventPrizes.Of(server.Features, new EventVisit(won, Score: 0, Milestones: 10), hasEnded: true);
        var claim = new VantorEventClaimRewardAction(prizes, null, alley.Currencies, alley.Clock, alley.UserData);
        claim.ConnectExposer(payload => drawn = [.. payload.rewards.Select(prize => prize.amount)]);
        claim.Do();
        return drawn;
    }

    /// <returns>How many milestones are paid.</returns>
    private int Collect(DateTime time)
    {
        var paid = 0;
        Change(player =>
        {
            Desk.SettleEnded(player, time, mayStillSend: false);
            if (Desk.TakeUnpaid(player, Fair) is { } visit)
                paid = EventPrizes.Of(server.Features, visit, hasEnded: true).milestone;
        });
        return paid;
    }
}
