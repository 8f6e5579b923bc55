using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>What a changed game can't gain. The player begins with 100 cash and 20 beer.</summary>
public sealed class RuleTests : IDisposable
{
    private const string Cash = "VantorContent1.Currency1.amount";
    private const string Beer = "Currency2.amount";

    private readonly ChangedGame game = new();

    public RuleTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    /// <summary>The server refuses a batch with an action that it has no rule for, and the player's game has to start again.</summary>
    [Fact]
    public void Every_class_of_action_has_a_rule()
    {
        var actions = typeof(IAction).Assembly.GetTypes().Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(IAction)));
        Assert.Empty(actions.Select(type => type.Name).Except(game.Server.Features.Rules.Names));
    }

    [Theory]
    [InlineData("VantorContent1.Currency101.upgradeLevel", "9")]
    [InlineData("VantorContent1.Currency301.isUnlocked", "true")]
    [InlineData("VantorContent1.VantorScheme1.progression", "500")]
    [InlineData("VantorContent1.VantorScheme1.isAutomated", "true")]
    [InlineData("VantorContent1.Episode1.goalIndex.0", "-1")]
    [InlineData("VantorContent1.Episode2.goalIndex.0", "7")]
    [InlineData("VantorContent1.totalSeasonsCompleted", "9")]
    [InlineData("VantorContent2.Currency101.amount", "999")]
    [InlineData("Currency999.amount", "999")]
    [InlineData("Page.claimed", "true")]
    public void What_the_model_writes_is_not_taken_from_the_game(string key, string value)
    {
        game.Do("Buy");
        var before = game[key];
        game.Do([], $$"""{"{{key}}":"{{value}}"}""");
        Assert.Equal(before, game[key]);
    }

    [Theory]
    [InlineData("1", false)]
    [InlineData("500", true)]
    public void A_game_with_other_customers_hears_that_it_is_out_of_sync(string customers, bool isOutOfSync) =>
        Assert.Equal(
            isOutOfSync,
            (bool)game.Do("Buy", $$"""{"VantorContent1.VantorScheme1.progression":"{{customers}}"}""")["isOutOfSync"]!
        );

    [Theory]
    [InlineData("20.99", null)]
    [InlineData("19.01", null)]
    [InlineData("21", -1.0)]
    [InlineData("19", 1.0)]
    public void Less_than_one_is_not_corrected_and_not_kept(string sent, double? correction)
    {
        var told = game.Do("Buy", $$"""{"{{Beer}}":"{{sent}}"}""")["overflow"]![Beer];
        Assert.Equal((correction, "20"), ((double?)told?["delta"], game[Beer]));
    }

    [Fact]
    public void The_rounding_of_a_fortune_is_no_correction_and_ends_with_its_season()
    {
        game.Do("Buy, Customers 2, Goal 1");
        game.WithPlayer(player => player.State[Cash] = "1E+30");
        Assert.Empty(game.Do("Customers 1", $$"""{"{{Cash}}":"1.00000000000001E+30"}""")["overflow"]!.AsObject());

        game.Do("Burn, BeginSeasonAction", $$"""{"{{Cash}}":"1E+15"}""");
        Assert.Equal("100", game[Cash]);
    }

    [Theory]
    [InlineData("Follow", 27)]
    [InlineData("Buy, Customers 2, Goal 1", 27)]
    [InlineData("Buy, Goal 1", 20)]
    public void A_reward_pays_once_whatever_the_state_says(string deeds, int beer)
    {
        game.Do(deeds);
        for (var i = 0; i < 3; i++)
            game.Do(
                deeds.Split(", ")[^1],
                """{"VantorContent1.Episode1.goalIndex.0":"0","VantorContent1.Episode1.progression.0":"3"}"""
            );
        Assert.Equal(beer, game.Number(Beer));
    }

    [Fact]
    public void A_batch_that_begins_a_content_keeps_its_other_actions()
    {
        var actions = JsonNode.Parse(game.Actions("Buy, BeginContent, Customers 1"))!.AsArray();
        actions[1]!["requiresResponse"] = true;
        var told = game.Do(actions)["actionData"]![0]!;
        Assert.Equal((88, 2), ((int)told[Cash]!, (int)told["VantorContent1.VantorScheme1.progression"]!));
    }

    [Fact]
    public void A_crate_pays_only_as_often_as_it_is_owed()
    {
        var rolled = Roll("Chest");
        Open("Chest", rolled[0]);
        Assert.Equal(20, game.Number(Beer));

        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest")));
        Open("Chest", rolled[1]);
        Open("Chest", rolled[2]);
        Assert.Equal(20 + rolled[1], game.Number(Beer));
    }

    /// <summary>The free crate comes every four hours. A sleeping device sends late what was done before and between its sleeps.</summary>
    [Theory]
    [InlineData(10, "0, 5", 2)]
    [InlineData(10, "0, 5, 10", 3)]
    [InlineData(168, "4, 8, 12, 16, 20, 24, 28, 32, 168", 3)]
    public void A_week_away_brings_no_week_of_free_crates(double arrival, string hours, int paid)
    {
        var rolled = Roll("Lunch");
        double[] opened = [.. hours.Split(", ").Select(double.Parse)];
        game.Time = ChangedGame.Start.AddHours(arrival);
        for (var batch = 0; batch < 2; batch++)
            game.Do([.. opened.Select((hour, i) => FreeCrateAt(hour, rolled[i]))]);

        game.WithPlayer(player => Assert.EndsWith($" {paid + 1}", player.Notes("crateRow")["Lunch"]));
    }

    [Fact]
    public void Whoever_chooses_the_time_does_not_choose_the_luck()
    {
        var luck = Enumerable.Range(0, 20).Select(milliseconds => LuckAt(ChangedGame.Start.AddMilliseconds(milliseconds)));
        var (visit, goal, ashes, wait, nextWait) = Assert.Single(luck.Distinct());
        Assert.Distinct([visit, goal, ashes]);
        Assert.NotEqual(wait, nextWait);

        static (double Visit, double Goal, double Ashes, double Wait, double NextWait) LuckAt(DateTime time)
        {
            using var game = new ChangedGame { Time = time };
            game.Begin("VantorContent1");
            var (visit, goal) = (GainBy("Follow 1"), GainBy("Buy, Customers 10, Goal 1, Goal 2, Goal 3"));
            game.Do("Burn");
            game.Begin("VantorContent2");
            return (visit, goal, game.Number("VantorContent1.Currency301.amount"), WaitAfterGift(), WaitAfterGift());

            double GainBy(string deeds)
            {
                var before = game.Number(Beer);
                game.Do(deeds);
                return game.Number(Beer) - before;
            }

            double WaitAfterGift()
            {
                game.Time = game.Time.AddDays(1);
                game.Do("VantorTrashVideoAdForCurrencyAction");
                return game.Number("VantorContent2.nextCurrencyAdTime") - UnixTime.ToMilliseconds(game.Time);
            }
        }
    }

    /// <summary>A gift for a video comes every two hours, and pays five cards here.</summary>
    [Fact]
    public void A_week_away_brings_no_week_of_gifts_for_videos()
    {
        game.Time = ChangedGame.Start.AddDays(7);
        var collected = Enumerable
            .Range(1, 84)
            .Select(gift => new { timestamp = UnixTime.ToMilliseconds(ChangedGame.Start.AddHours(2 * gift)) });
        game.Do([.. collected.Select(data => ChangedGame.Action("VantorCollectCurrencyFromVideoAdAction", data))]);
        Assert.Equal(3 * 5, game.Number("VantorContent1.Currency301.amount"));
    }

    [Fact]
    public void A_gift_that_is_told_late_is_paid_also_after_the_clock_was_set_back()
    {
        const string Gift = "VantorCollectCurrencyFromVideoAdAction";
        foreach (var hour in new[] { 4, 6 })
        {
            game.Time = ChangedGame.Start.AddHours(hour);
            game.Do(Gift);
        }

        game.Time = ChangedGame.Start.AddHours(1);
        game.Begin("VantorContent1");
        game.Time = ChangedGame.Start.AddHours(11);
        game.Do($"Wait {-7 * 3600}, {Gift}"); // the device slept since
        Assert.Equal(3 * 5, game.Number("VantorContent1.Currency301.amount"));
    }

    [Fact]
    public void A_commercial_from_a_time_that_has_not_come_does_not_last_until_then()
    {
        game.Time = ChangedGame.Start.AddDays(365);
        game.Do("ActivateVideoAdMultiplierAction");
        game.Time = ChangedGame.Start;
        game.Begin("VantorContent1");
        var end = UnixTime.ToDateTime((long)game.Number("VantorContent1.adMultiplierEndTime"));
        Assert.InRange(end, ChangedGame.Start, ChangedGame.Start.AddDays(1));
    }

    [Fact]
    public void A_free_crate_that_was_ready_opens_after_the_clock_was_set_back()
    {
        var rolled = Roll("Lunch");
        game.Time = ChangedGame.Start.AddHours(24);
        game.Do([FreeCrateAt(24, rolled[0])]);
        game.Time = ChangedGame.Start.AddHours(30);
        game.Do("Wait 1");
        var beer = game.Number(Beer);

        game.Time = ChangedGame.Start.AddHours(22);
        game.Do([FreeCrateAt(22, rolled[1])]);
        Assert.Equal(beer + rolled[1], game.Number(Beer));
    }

    /// <summary>By the clock as it is then, the crates before lie in the future.</summary>
    [Fact]
    public void A_free_crate_from_before_a_sleep_counts_though_the_clock_was_set_back()
    {
        var rolled = Roll("Lunch");
        OpenOn(day: 10, rolled[0]);
        OpenOn(day: 11, rolled[1]);
        game.SteadyTime = TimeSpan.FromHours(1);
        game.Time = ChangedGame.Start.AddDays(5);
        game.Begin("VantorContent1");
        game.Time = ChangedGame.Start.AddDays(5.3);
        game.Do("Wait 1");
        var beer = game.Number(Beer);

        game.Time = ChangedGame.Start.AddDays(6);
        game.Do([FreeCrateAt(hour: 5.5 * 24, rolled[2])]);
        Assert.Equal(beer + rolled[2], game.Number(Beer));

        void OpenOn(double day, double beer)
        {
            game.Time = ChangedGame.Start.AddDays(day);
            game.Do([FreeCrateAt(day * 24, beer)]);
        }
    }

    /// <summary>A tutorial that was closed before its crate was opened begins again, and hands it out again.</summary>
    [Fact]
    public void The_tutorial_s_crate_pays_once_however_often_the_game_starts()
    {
        var has = new List<double>();
        for (var start = 0; start < 4; start++)
        {
            var told = game.Begin("VantorContent1");
            has.Add(
                told.Where(entry => entry.Key.EndsWith(".amount", StringComparison.Ordinal)).Sum(entry => (double)entry.Value!)
            );
            Roll("Crate");
            Open("Crate", 3);
        }

        Assert.True(has[1] > has[0]);
        Assert.Equal([has[1], has[1]], has[2..]);
    }

    [Fact]
    public void A_result_that_was_drawn_ahead_outlasts_the_next_bags()
    {
        var drawn = Roll("Chest")[0];
        for (var refill = 0; refill < 5; refill++)
            Roll("Chest");

        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest")));
        Open("Chest", drawn);
        Assert.Equal(20 + drawn, game.Number(Beer));
    }

    /// <summary>It asks for bag after bag, starts anew in between, always claims the best that it has seen. Each life has a luck of its own.</summary>
    [Fact]
    public void A_changed_game_that_chooses_its_crates_gets_no_more_than_others()
    {
        const int Lives = 50,
            Crates = 5;
        var beer = 0.0;
        for (var life = 0; life < Lives; life++)
        {
            game.WithPlayer(player =>
            {
                player.Notes("fact")["crateSeed"] = $"{life}";
                player.Owed.Add(Owed.Crate("Chest"), Crates);
            });
            for (var crate = 0; crate < Crates; crate++)
            {
                Open("Chest", Enumerable.Range(0, 8).Max(_ => Roll("Chest")[..2].Max()));
                if (crate % 3 == 2)
                    game.SignIn();
            }

            beer += game.Number(Beer);
            game.Call("service/resetUser", []);
            game.SignIn();
            game.Begin("VantorContent1");
        }

        Assert.InRange(beer / Lives / Crates, 400_000, 650_000); // a chest holds up to a million
    }

    [Fact]
    public void A_game_that_ends_before_it_claims_gets_the_same_results_again()
    {
        var rolled = Roll("Chest");
        game.WithPlayer(player => player.Owed.Add(Owed.Crate("Chest")));
        Open("Chest", rolled[0]);
        game.SignIn();
        Assert.Equal(rolled[1..], Roll("Chest")[..9]);
        Assert.Equal(rolled[1..], Roll("Chest", "VantorContent2")[..9]); // also where the player can get other cards
    }

    [Fact]
    public void A_card_that_raises_the_bonus_counts_for_its_own_crate()
    {
        game.Begin("VantorContent2");
        game.Do("BeginSeasonAction");
        var beer = Roll("Picnic", "VantorContent2")[0] + 15;
        var rewards = new { Currency2 = new { delta = beer }, Currency302 = new { delta = 1 } };
        game.Do([ChangedGame.Action("OpenVantorGachaAction", new { gachaId = "Picnic", rewards })]);
        Assert.Equal(40 + beer, game.Number(Beer));
    }

    [Theory]
    [InlineData("OpenVantorGachaAction", "gachaId")]
    [InlineData("VantorBeginContentAction", "contentId")]
    public void An_id_that_is_null_is_malformed(string name, string field)
    {
        JsonArray actions = [ChangedGame.Action(name, new Dictionary<string, string?> { [field] = null })];
        Assert.Equal("MALFORMED_DATA", (string?)game.Send("a", actions.ToJsonString(), "{}")["error"]);
    }

    [Fact]
    public void A_state_far_larger_than_any_game_s_is_refused() =>
        Assert.Equal("MALFORMED_DATA", (string?)game.Save("a", $$"""{"x":"{{new string('x', 200_000)}}"}""")["error"]);

    [Fact]
    public void A_batch_that_comes_again_after_later_ones_changes_nothing()
    {
        game.Send("first", game.Actions("Buy, Customers 1"), "{}");
        game.Do("Customers 1");
        game.Send("first", game.Actions("Buy, Customers 1"), "{}");
        Assert.Equal("3", game["VantorContent1.VantorScheme1.progression"]);
    }

    /// <summary>The customers are too dear without the cheat, and their reward is only paid if the server knows of them.</summary>
    [Theory]
    [InlineData(true, "970", "5")]
    [InlineData(false, "100", "0")]
    public void On_a_debug_server_what_a_cheat_gives_is_spent_like_anything_else(bool isDebug, string cash, string cards)
    {
        using var tester = new ChangedGame(isDebug);
        tester.Begin("VantorContent1");
        var actions = JsonNode.Parse(tester.Actions("Buy, Customers 60"))!.AsArray();
        actions.Insert(1, ChangedGame.Action("GetCurrencyCheatAction", new { currencyId = "Currency1", amount = 1000 }));
        tester.Send("a", actions.ToJsonString(), "{}");
        tester.Send("b", tester.Actions("Breakpoint 1"), "{}");
        Assert.Equal((cash, cards), (tester[Cash], tester["VantorContent1.Currency301.amount"]));
    }

    /// <summary>The amounts of beer in the first slot of the crate's next bag, in the order in which the game draws them.</summary>
    private double[] Roll(string crateId, string contentId = "VantorContent1")
    {
        var fields = new Dictionary<string, string>
        {
            ["rewardId"] = crateId,
            ["episodeId"] = "Episode1",
            ["contentId"] = contentId,
        };
        var results = game.Call("gacha/getDiceBag", fields)["dicebag"]!["0"]!["indexItemMap"]!.AsArray().Reverse();
        return
        [
            .. results
                .Where(result => (string)result!["currencyId"]! == "Currency2")
                .Select(result => (double)result!["amount"]!),
        ];
    }

    private void Open(string gachaId, double beer) =>
        game.Do([
            ChangedGame.Action("OpenVantorGachaAction", new { gachaId, rewards = new { Currency2 = new { delta = beer } } }),
        ]);

    private static JsonNode FreeCrateAt(double hour, double beer) =>
        ChangedGame.Action(
            "OpenVantorGachaAction",
            new
            {
                gachaId = "Lunch",
                timestamp = UnixTime.ToMilliseconds(ChangedGame.Start.AddHours(hour)),
                rewards = new { Currency2 = new { delta = beer } },
            }
        );
}
