/*
 * Plays a game whose client lies, and checks that the server goes by its own rules, not by the
 * state, times or repeats it is sent. A case sends deeds as a batch, often with a false state
 * beside them, then reads the server's answer or looks up the game's state by key. xUnit makes a
 * new instance of the class for each case, so the constructor begins a fresh game and no case sees
 * what another did. The expected figures match the records in TestContent, so a change of amounts
 * there has to be carried over here.
 */
using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>What a changed game can't gain. The player begins with 100 cash and 20 beer.</summary>
public sealed class RuleTests : IDisposable
{
    /// <summary>
    /// Currency1 belongs to a content, so its key begins with the content's id; Currency2 is not
    /// content specific and has no such prefix.
    /// </summary>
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
        // Except leaves the names without a rule, and Assert.Empty shows them when it fails, so a
        // forgotten class is reported by name.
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
        // Read after the purchase, so that its own effects don't count; the batch that follows is
        // empty, and only the sent state could change the value.
        var before = game[key];
        game.Do([], $$"""{"{{key}}":"{{value}}"}""");
        Assert.Equal(before, game[key]);
    }

    /// <summary>
    /// Buying brings the first customer, so a state with 1 agrees with the server and one with 500
    /// does not.
    /// </summary>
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
        // The purchase costs cash only, so the server's beer stays 20. The delta is the server's
        // amount less the sent one: 20 - 21 = -1 and 20 - 19 = 1. A gap of 0.99 gets no entry, and
        // told is null.
        var told = game.Do("Buy", $$"""{"{{Beer}}":"{{sent}}"}""")["overflow"]![Beer];
        Assert.Equal((correction, "20"), ((double?)told?["delta"], game[Beer]));
    }

    [Fact]
    public void The_rounding_of_a_fortune_is_no_correction_and_ends_with_its_season()
    {
        game.Do("Buy, Customers 2, Goal 1");
        game.WithPlayer(player => player.State[Cash] = "1E+30");
        // The sent amount is about 1E+16 above the stored one, far more than one, but the two
        // differ only near the last digits that a double holds.
        Assert.Empty(game.Do("Customers 1", $$"""{"{{Cash}}":"1.00000000000001E+30"}""")["overflow"]!.AsObject());

        // This 1E+15 is smaller than the gap let through above, so an allowance that outlived its
        // season could leave it standing in place of the 100 that a season begins with.
        game.Do("Burn, BeginSeasonAction", $$"""{"{{Cash}}":"1E+15"}""");
        Assert.Equal("100", game[Cash]);
    }

    /// <summary>
    /// From 20 beer, Page0 or Goal1 pays 7 and makes 27. Goal1 needs 3 customers: Buy and Customers
    /// 2 give 1 + 2, while Buy alone gives 1 and earns nothing.
    /// </summary>
    [Theory]
    [InlineData("Follow", 27)]
    [InlineData("Buy, Customers 2, Goal 1", 27)]
    [InlineData("Buy, Goal 1", 20)]
    public void A_reward_pays_once_whatever_the_state_says(string deeds, int beer)
    {
        game.Do(deeds);
        // Only the last deed, the one that claims the reward, is repeated, with a state that sets
        // the goal index back to 0 and reports the 3 customers needed.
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
        // The answer must show the actions on both sides of the begin: 100 - 10 for the purchase -
        // 2 for a customer is 88, and the customers are 1 + 1.
        Assert.Equal((88, 2), ((int)told[Cash]!, (int)told["VantorContent1.VantorScheme1.progression"]!));
    }

    [Fact]
    public void Whoever_chooses_the_time_does_not_choose_the_luck()
    {
        // The games differ only in the millisecond at which they start. If that fed the draws,
        // Distinct would leave several results and Assert.Single would fail.
        var luck = Enumerable.Range(0, 20).Select(milliseconds => LuckAt(ChangedGame.Start.AddMilliseconds(milliseconds)));
        var (visit, goal, ashes, wait, nextWait) = Assert.Single(luck.Distinct());
        // Equal results in all games could also come from one number used for everything, so the
        // draws within a game have to differ too.
        Assert.Distinct([visit, goal, ashes]);
        Assert.NotEqual(wait, nextWait);

        static (double Visit, double Goal, double Ashes, double Wait, double NextWait) LuckAt(DateTime time)
        {
            using var game = new ChangedGame { Time = time };
            game.Begin("VantorContent1");
            // Customers 10 makes 11 with the first one, just enough for Goal3. Goal1 adds a fixed
            // 7; the other two goals draw up to 1,000,000 each.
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
                // A day is longer than the longest wait of 72,000 seconds, or 20 hours, so a gift
                // is due at each call. Returning the wait relative to the game's clock takes the
                // start time out of the comparison.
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
        // The week holds 7 * 24 / 2 = 84 gifts, each with its own time, but only three are paid:
        // 15 cards, not 420.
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

        // Beginning again at hour 1 puts the clock before the two gifts already paid, worth 10
        // cards. The third, told at hour 11, must still bring the total to 15.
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
        // Counted from the first clock, the end would lie a year ahead; it has to fall within a
        // day of the clock that was set back.
        var end = UnixTime.ToDateTime((long)game.Number("VantorContent1.adMultiplierEndTime"));
        Assert.InRange(end, ChangedGame.Start, ChangedGame.Start.AddDays(1));
    }

    [Theory]
    [InlineData("OpenVantorGachaAction", "gachaId")]
    [InlineData("VantorBeginContentAction", "contentId")]
    public void An_id_that_is_null_is_malformed(string name, string field)
    {
        // The field's name changes with the case, which an anonymous type can't express, hence the
        // dictionary.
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
        // The id and the actions are those of the first batch. Buy and twice one customer make 3;
        // if the repeat were played, there would be more.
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
        // The cheat goes before the customers because they are paid from it: 100 + 1000 - 10 - 60
        // * 2 = 970. Without it the customers' 120 exceeds the 90 left, and the expected 100 shows
        // that the purchase in the same batch isn't kept either.
        actions.Insert(1, ChangedGame.Action("GetCurrencyCheatAction", new { currencyId = "Currency1", amount = 1000 }));
        tester.Send("a", actions.ToJsonString(), "{}");
        // The breakpoint needs 2 customers and pays 5 cards. In a batch of its own it is judged by
        // what the server kept of the first one.
        tester.Send("b", tester.Actions("Breakpoint 1"), "{}");
        Assert.Equal((cash, cards), (tester[Cash], tester["VantorContent1.Currency301.amount"]));
    }
}
