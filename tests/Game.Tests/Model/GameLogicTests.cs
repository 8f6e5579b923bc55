using System.Text.Json.Nodes;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Tests;

public sealed class GameLogicTests : IDisposable
{
    private readonly Stage stage = new(new TestClock().now);
    private readonly TestSeason game = new(SeasonPlaythroughStyle.Sequential, isPlaying: false);
    private readonly TestScreens screens = new();
    private readonly GameLogic logic;

    public GameLogicTests() => logic = new GameLogic(game.Services, screens, 60);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Nothing_happens_before_the_server_has_told_what_it_keeps_of_the_player()
    {
        logic.LoadContent(TestSeason.ContentId);
        game.Queue.QueueAction(new NewUserAction(game.Player, game.Timer));
        game.Player.isNew = true;
        game.Queue.QueueAction(new NewUserAction(game.Player, game.Timer));
        Assert.Equal((true, null), (game.Player.isNew, logic.content));

        TellState(
            new()
            {
                ["VantorContent1.hasStarted"] = true,
                ["VantorContent1.currentSeasonIndex"] = 1,
                ["Currency2.amount"] = 7,
            }
        );

        Assert.Equal(("Episode2", 7), (logic.content!.currentSeason!.seasonData.id, game.Amount(TestSeason.Beer)));
    }

    [Theory]
    [InlineData(2, "ConnectionLoss ConnectionLoss", true)]
    [InlineData(9, "ConnectionLoss ConnectionLoss ConnectionLoss NetworkError", false)]
    public void An_episode_that_does_not_load_is_asked_for_three_more_times(int failures, string shown, bool plays)
    {
        var restarts = 0;
        logic.onHardReset += () => restarts++;
        game.Files.FailingLoads = failures;

        logic.LoadContent(TestSeason.ContentId);
        TellState([]);

        Assert.Equal((shown, plays, plays ? 0 : 1), (string.Join(" ", screens.Errors), logic.isDataLoaded, restarts));
    }

    [Theory]
    [InlineData(4, 17 * 4)]
    [InlineData(1e308, double.MaxValue)]
    public void A_returning_player_hears_what_the_automated_schemes_have_earned(double payout, double earned)
    {
        game.Records.GetData<VantorBusinessBalanceData>("VantorScheme1Balance").basePayout = payout;
        var began = game.Clock.now.AddSeconds(-35);
        VantorPlayerPrefs.SetApplicationLastViewedTime(game.Clock.now.AddSeconds(-100), false);

        LoadAutomatedScheme(began);

        Assert.Equal((earned, 100), (screens.Gains, (int)screens.Away.TotalSeconds));
        Assert.Equal(earned, game.Amount(TestSeason.Cash));
    }

    [Fact]
    public void A_player_who_quits_while_the_game_loads_is_paid_for_the_absence_next_time()
    {
        var left = game.Clock.now.AddSeconds(-100);
        VantorPlayerPrefs.SetApplicationLastViewedTime(left, false);

        logic.LoadContent(TestSeason.ContentId);
        logic.OnApplicationQuit();

        Assert.Equal(left, VantorPlayerPrefs.ApplicationLastViewedTime(false));
    }

    [Theory]
    [InlineData(59, false)]
    [InlineData(119, false)]
    [InlineData(120, true)]
    [InlineData(-500, true)]
    public void A_clock_that_was_changed_while_the_game_runs_is_noticed(int seconds, bool isNoticed)
    {
        var found = new List<bool>();
        var check = new ServerClockCheck(game.Server);
        foreach (var drift in new[] { 7200, 7200 + seconds })
        {
            check.Run(found.Add);
            var time = DeviceTime.UtcNow.AddSeconds(drift).ToUnixMilliseconds();
            game.Server.Answer(
                $$"""{"success":1,"serverTime":{{time}},"requestTime":"{{DeviceTime.UtcNow.ToUnixMilliseconds()}}"}"""
            );
        }

        Assert.Equal([false, isNoticed], found);
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(1000, 1)]
    public void After_a_sleep_the_server_is_asked_for_the_time_until_an_answer_comes_soon(int seconds, int openCalls)
    {
        var watch = new DeviceClockWatch(game.Server);
        watch.Start();
        stage.Clock.MoveDeviceTime(TimeSpan.FromHours(1));
        stage.Step(1, isShown: false);

        stage.Clock.Skip(TimeSpan.FromSeconds(seconds));
        game.Server.Answer("{}");
        stage.Step(1, isShown: false);

        Assert.Equal(openCalls, game.Server.OpenCalls);
    }

    [Fact]
    public void After_a_sleep_the_absence_is_measured_with_the_servers_time()
    {
        LoadAutomatedScheme(game.Clock.now);
        Leave(seconds: 0);
        game.Clock.now += TimeSpan.FromHours(8); // as the server's answer does
        stage.Step(1, isShown: false);

        Assert.Equal(8, screens.Away.TotalHours, 0.01);
    }

    [Fact]
    public void What_came_in_during_an_absence_too_short_for_a_welcome_is_told_and_doubled_at_the_next_one()
    {
        game.Records.GetData<VantorBusinessBalanceData>("VantorScheme1Balance").basePayout = 4;
        LoadAutomatedScheme(game.Clock.now);

        Leave(seconds: 10); // no absence, but a commercial
        Leave(seconds: 31);
        Assert.Equal(0, screens.Gains);
        Leave(seconds: 101);

        var cycles = (31 + 101) / 2;
        Assert.Equal((cycles * 4, 101), (screens.Gains, (int)screens.Away.TotalSeconds));
        Assert.Equal(cycles, screens.Schemes.Single().count);
    }

    [Fact]
    public void A_clock_that_was_set_back_takes_nothing_from_the_next_welcome()
    {
        game.Records.GetData<VantorBusinessBalanceData>("VantorScheme1Balance").basePayout = 4;
        LoadAutomatedScheme(game.Clock.now);

        Leave(seconds: 31);
        Leave(seconds: -20);
        game.Timer.Tick(1); // the cycle begins anew
        Leave(seconds: 101);

        Assert.Equal((15 + 50) * 4, screens.Gains);
        Assert.Equal(screens.Gains, game.Currencies.GetCurrencyAmount(TestSeason.Cash));
    }

    private void Leave(int seconds)
    {
        logic.OnApplicationPause(true);
        AnswerAll();

        game.Clock.now += TimeSpan.FromSeconds(seconds);
        logic.OnApplicationPause(false);
        AnswerAll();
    }

    private void AnswerAll()
    {
        while (game.Server.OpenCalls > 0)
            game.Server.Answer("""{"results":{}}""");
    }

    /// <param name="began">When its cycle began.</param>
    private void LoadAutomatedScheme(DateTime began)
    {
        logic.LoadContent(TestSeason.ContentId);
        TellState(
            new()
            {
                ["VantorContent1.Episode1.hasStarted"] = true,
                ["VantorContent1.VantorScheme1.progression"] = 1,
                ["VantorContent1.VantorScheme1.isAutomated"] = true,
                ["VantorContent1.VantorScheme1.startProductionTime"] = began.ToUnixMilliseconds(),
                ["VantorContent1.VantorScheme2.progression"] = 1,
            }
        );
    }

    private void TellState(JsonObject state) =>
        game.Server.Answer(
            new JsonObject { ["results"] = new JsonObject { ["actionData"] = new JsonArray(state) } }.ToJsonString()
        );

    private sealed class TestScreens : IGameScreens
    {
        public List<BackendResponseError> Errors { get; } = [];

        public double Gains { get; private set; }

        public TimeSpan Away { get; private set; }

        public List<OfflineAdInformation> Schemes { get; private set; } = [];

        public void SetupVideoAdMultiplier(VantorContent content) { }

        public void LoadContent(VantorContent content, Action onLoaded) => onLoaded();

        public void Cleanup() { }

        public void ShowErrorDialog(bool isFatal, BackendResponseError error, Action onConfirmed)
        {
            Errors.Add(error);
            onConfirmed();
        }

        public void ShowWelcomeBack(
            TimeSpan offlineDuration,
            double offlineCurrencyGains,
            List<OfflineAdInformation> schemes,
            Action onClosed
        ) => (Away, Gains, Schemes) = (offlineDuration, offlineCurrencyGains, schemes);

        public void ShowSocialReward(Action onClosed) => onClosed();

        public void ShowTitleNews(int newsAmount, Action onClosed) => onClosed();

        public void ShowTerms() { }
    }
}
