namespace Vantor.Tests;

public class GoalTests
{
    private const string BagOfBeer =
        """{"dicebag":{"rewardId":"Crate","itemsInBag":[0,0],"indexItemMap":[{"currencyId":"Currency2","amount":40}]}}""";

    private static readonly float[] Same = [];

    /// <summary>Each kind with something that doesn't complete it yet, and what does.</summary>
    internal static readonly Dictionary<string, (IGoalData Data, Action<TestSeason> NotEnough, Action<TestSeason> Enough)> Kinds =
        new()
        {
            ["AutomateBusinesses"] = (
                new AutomateBusinessesGoalData("G", "FiveBeers", 1, Same),
                game => game.Scheme.Buy(),
                game => game.Scheme.Automate()
            ),
            ["AutomateSpecificBusiness"] = (
                new AutomateSpecificBusinessGoalData("G", "FiveBeers", TestSeason.Cans, Same),
                game => game.Scheme.Buy(),
                game => game.Scheme.Automate()
            ),
            ["BuySpecificBusiness"] = (
                new BuySpecificBusinessGoalData("G", "FiveBeers", TestSeason.Cans, Same),
                game => game.Season.GetBusiness(TestSeason.Bikes).Buy(),
                game => game.Scheme.Buy()
            ),
            ["CollectCurrenciesOfRarity"] = (
                new CollectCurrenciesOfRarityGoalData("G", "FiveBeers", "Rarity1", 2, Same),
                game => game.Give(TestSeason.Beer, 5),
                game => game.Give(TestSeason.GangCard, 2)
            ),
            ["CollectCurrency"] = (
                new CollectCurrencyGoalData("G", "FiveBeers", TestSeason.Beer, 10, Same),
                game => game.Take(TestSeason.Cash, 10),
                game => game.Give(TestSeason.Beer, 10)
            ),
            ["DynamicCollectCurrency"] = (
                new DynamicCollectCurrencyGoalData("G", "FiveBeers", TestSeason.Beer, 10, Same, 60),
                game => game.Give(TestSeason.Beer, 9),
                game => game.Give(TestSeason.Beer, 1)
            ),
            ["CollectFromSpecificBusiness"] = (
                new CollectFromSpecificBusinessGoalData("G", "FiveBeers", 2, TestSeason.Cans, Same),
                game =>
                {
                    game.Scheme.Buy();
                    game.Wait(2);
                    game.Scheme.Collect(1);
                },
                game =>
                {
                    game.Scheme.Automate();
                    game.Wait(2);
                }
            ),
            ["GetCustomersForAllBusinesses"] = (
                new GetCustomersForAllBusinessesGoalData("G", "FiveBeers", 2, Same),
                game => BuyWith(game, TestSeason.Cans, 5),
                game => BuyWith(game, TestSeason.Bikes, 1)
            ),
            ["GetCustomersForBusinesses"] = (
                new GetCustomersForBusinessesGoalData("G", "FiveBeers", 3, 1, Same),
                game => BuyWith(game, TestSeason.Cans, 1),
                game => game.Scheme.IncrementProgression(1)
            ),
            ["GetCustomersForSpecificBusiness"] = (
                new GetCustomersForSpecificBusinessGoalData("G", "FiveBeers", 3, TestSeason.Cans, Same),
                game => BuyWith(game, TestSeason.Bikes, 8),
                game => BuyWith(game, TestSeason.Cans, 2)
            ),
            ["GetTotalCustomers"] = (
                new GetTotalCustomersGoalData("G", "FiveBeers", 6, Same),
                game => BuyWith(game, TestSeason.Cans, 4),
                game => game.Season.GetBusiness(TestSeason.Bikes).Buy()
            ),
            ["GetUpgradesForSpecificCurrency"] = (
                new GetUpgradesForSpecificCurrencyGoalData("G", "FiveBeers", TestSeason.SchemeCard, 2, Same),
                game => Upgrade(game, TestSeason.SchemeCard),
                game => Upgrade(game, TestSeason.SchemeCard)
            ),
            ["HitBreakpoints"] = (
                new HitBreakpointsGoalData("G", "FiveBeers", 2, Same),
                game => BuyWith(game, TestSeason.Cans, 2),
                game => BuyWith(game, TestSeason.Bikes, 2)
            ),
            ["SpendCurrency"] = (
                new SpendCurrencyGoalData("G", "FiveBeers", TestSeason.Cash, 100, Same),
                game => game.Give(TestSeason.Cash, 500),
                game => game.Take(TestSeason.Cash, 100)
            ),
            ["UpgradeAnyCurrency"] = (
                new UpgradeAnyCurrencyGoalData("G", "FiveBeers", 1, Same),
                game => game.Give(TestSeason.GangCard, 1),
                game => Upgrade(game, TestSeason.GangCard)
            ),
            ["VantorCollectCurrencyOfType"] = (
                new VantorCollectCurrencyOfTypeGoalData("G", "", VantorCurrencyType.Gang, 2, "FiveBeers", Same),
                game => game.Give(TestSeason.SchemeCard, 5),
                game => game.Give(TestSeason.GangCard, 2)
            ),
            ["VantorUpgradeCurrencyOfType"] = (
                new VantorUpgradeCurrencyOfTypeGoalData("G", "", VantorCurrencyType.Gang, 1, "FiveBeers", Same),
                game => Upgrade(game, TestSeason.SchemeCard),
                game => Upgrade(game, TestSeason.GangCard)
            ),
        };

    public static TheoryData<string> KindNames => [.. Kinds.Keys];

    [Theory]
    [MemberData(nameof(KindNames))]
    public void A_goal_counts_what_it_asks_for_and_nothing_else(string kind)
    {
        var (data, notEnough, enough) = Kinds[kind];
        var game = new TestSeason(data);
        var told = new List<float>();
        game.Goal.onProgress += (_, _, progress) => told.Add(progress);

        notEnough(game);
        Assert.False(game.Goal.canClaim);
        enough(game);
        Assert.True(game.Goal.canClaim);
        Assert.Equal(1, told[^1]);

        var beer = game.Amount(TestSeason.Beer);
        game.Season.ClaimGoal(game.Goal);
        Assert.Equal(beer + 5, game.Amount(TestSeason.Beer));
        Assert.Null(game.Season.goals[0]);
    }

    [Fact]
    public void A_target_of_a_million_millions_is_reached_to_the_last_coin()
    {
        var game = new TestSeason(new SpendCurrencyGoalData("G", "FiveBeers", TestSeason.Cash, 1e12, Same));

        game.Take(TestSeason.Cash, 999_999_980_000);
        Assert.Equal((1, false), (game.Goal.normalizedProgress, game.Goal.canClaim));
        game.Take(TestSeason.Cash, 20_000);
        Assert.True(game.Goal.canClaim);
    }

    [Fact]
    public void A_goal_for_all_breakpoints_asks_for_as_many_when_the_game_starts_again()
    {
        var game = new TestSeason(new HitBreakpointsGoalData("G", "FiveBeers", 99, Same));
        BuyWith(game, TestSeason.Cans, 5);
        BuyWith(game, TestSeason.Bikes, 2);
        Assert.Equal((3, 4), (game.Goal.goalSequenceSavedData.progression, game.Goal.targetProgression));

        game.Content.UnloadContent();
        game.Content.LoadContent();
        Assert.Equal((3, 4), (game.Goal.goalSequenceSavedData.progression, game.Goal.targetProgression));
    }

    [Fact]
    public void A_target_that_follows_the_income_stays_as_it_was_at_the_start()
    {
        var game = new TestSeason(
            new AutomateSpecificBusinessGoalData("G", "", TestSeason.Cans, Same),
            new DynamicCollectCurrencyGoalData("H", "", TestSeason.Cash, 10, Same, 60)
        );
        Assert.Equal(10, game.Season.goals[1]!.targetProgression);

        game.Scheme.Buy();
        game.Scheme.Automate();
        Assert.Equal(10, game.Season.goals[1]!.targetProgression);
        Assert.Equal(2 * 60, ((IDynamicGoal)game.Season.goals[1]!).GenerateDynamicTargetProgression(game.Player));
    }

    [Fact]
    public void The_server_can_lower_a_target_and_the_goal_can_still_be_claimed()
    {
        var game = new TestSeason(new SpendCurrencyGoalData("G", "FiveBeers", TestSeason.Cash, 100, Same));
        game.Take(TestSeason.Cash, 70);

        game.Season.ApplyServerCorrection("targetProgression", 0, 1, -40); // meant for another goal
        Assert.False(game.Goal.canClaim);
        game.Season.ApplyServerCorrection("targetProgression", 0, 0, -40);
        Assert.True(game.Goal.canClaim);
    }

    [Fact]
    public void A_crate_is_paid_once_and_a_goal_without_results_can_be_claimed_again()
    {
        var game = new TestSeason(new SpendCurrencyGoalData("G", "Crate", TestSeason.Cash, 1, Same));
        game.Take(TestSeason.Cash, 1);
        var goal = game.Goal;

        game.Season.ClaimGoal(goal);
        game.Server.Fail();
        Assert.Equal((0, true), (game.Amount(TestSeason.Beer), goal.canClaim));

        game.Season.ClaimGoal(goal);
        game.Season.ClaimGoal(goal);
        game.Server.Answer(BagOfBeer);
        Assert.Equal((40, null), (game.Amount(TestSeason.Beer), game.Season.goals[0]));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_goal_that_stays_complete_is_claimed_only_once(bool staysInItsSlot)
    {
        var game = new TestSeason(new BuySpecificBusinessGoalData("G", "FiveBeers", TestSeason.Cans, Same));
        var goal = game.Goal;
        game.Scheme.Buy();

        game.Season.ClaimGoal(goal, null, staysInItsSlot);
        game.Season.ClaimGoal(goal, null, staysInItsSlot);

        Assert.Equal((5, 1), (game.Amount(TestSeason.Beer), goal.goalSequenceSavedData.goalIndex));
    }

    [Fact]
    public void Goals_that_ask_for_upgrades_are_done_when_no_card_has_a_level_left()
    {
        var game = new TestSeason(
            new UpgradeAnyCurrencyGoalData("Any", "FiveBeers", 99, Same),
            new VantorUpgradeCurrencyOfTypeGoalData("Gang", "", VantorCurrencyType.Gang, 99, "FiveBeers", Same)
        );
        UpgradeToTheTop(TestSeason.GangCard);
        Assert.Equal([false, true], game.Season.goals.Select(goal => goal!.canClaim));

        game.Goal.Deactivate(); // the last levels may also be bought before the goal's turn
        UpgradeToTheTop(TestSeason.SchemeCard);
        game.Goal.Activate();
        Assert.True(game.Goal.canClaim);

        void UpgradeToTheTop(string cardId)
        {
            while (!game.Currencies.GetVantorCurrency(cardId).isMaxLevel)
                Upgrade(game, cardId);
        }
    }

    /// <summary>The last levels cost months.</summary>
    [Theory]
    [InlineData(TestSeason.GangCard, true)]
    [InlineData(null, false)]
    public void A_goal_for_upgrades_is_done_for_good_when_a_card_is_at_its_top_and_none_can_be_upgraded(
        string? cardAtTop,
        bool isDone
    )
    {
        var game = new TestSeason(
            new UpgradeAnyCurrencyGoalData("Any", "FiveBeers", 99, Same),
            new VantorUpgradeCurrencyOfTypeGoalData("All", "", VantorCurrencyType.All, 99, "FiveBeers", Same)
        );
        while (cardAtTop is not null && !game.Currencies.GetVantorCurrency(cardAtTop).isMaxLevel)
            Upgrade(game, cardAtTop);
        Assert.DoesNotContain(game.Season.goals, goal => goal!.canClaim); // the other card can be upgraded

        game.Goal.Deactivate(); // the game is closed with this goal, and the other one goes on
        game.Take(TestSeason.Beer, game.Amount(TestSeason.Beer));
        game.Goal.Activate();
        Assert.All(game.Season.goals, goal => Assert.Equal(isDone, goal!.canClaim));
        game.Give(TestSeason.Beer, 100);
        Assert.All(game.Season.goals, goal => Assert.Equal(isDone, goal!.canClaim));
    }

    [Fact]
    public void Customers_count_on_top_of_what_the_server_has_corrected()
    {
        var game = new TestSeason(new GetTotalCustomersGoalData("G", "FiveBeers", 20, Same));
        BuyWith(game, TestSeason.Cans, 1);

        game.Season.ApplyServerCorrection("progression", 0, 0, 5);
        game.Scheme.IncrementProgression(2);

        Assert.Equal(2 + 5 + 2, game.Goal.goalSequenceSavedData.progression);
    }

    [Theory]
    [InlineData("AutomateSpecificBusiness")]
    [InlineData("BuySpecificBusiness")]
    [InlineData("GetTotalCustomers")]
    public void A_goal_that_was_done_before_an_update_can_be_claimed_whatever_its_place_asks_for_now(string kind)
    {
        var game = new TestSeason(Kinds[kind].Data);
        game.Goal.Deactivate();
        var saved = game.Goal.goalSequenceSavedData;
        saved.SetTargetProgression(4);
        saved.SetProgression(4);

        game.Goal.Activate();

        Assert.True(game.Goal.canClaim);
        game.Season.ClaimGoal(game.Goal);
        Assert.Equal((5, null), (game.Amount(TestSeason.Beer), game.Season.goals[0]));
    }

    [Fact]
    public void Customers_that_bring_a_goal_no_further_are_no_news()
    {
        var game = new TestSeason(new GetCustomersForBusinessesGoalData("G", "FiveBeers", 3, 2, Same));
        var told = new List<double>();
        game.Goal.onProgress += (progress, _, _) => told.Add(progress);

        BuyWith(game, TestSeason.Cans, 1);
        Assert.Empty(told);

        game.Scheme.IncrementProgression(1);
        game.Scheme.IncrementProgression(1);
        Assert.Equal([1], told);
    }

    /// <summary>Unlike other rewards, this one credits its card itself; the action that claims it doesn't.</summary>
    [Fact]
    public void A_card_of_a_rarity_is_paid_once()
    {
        var game = new TestSeason(new SpendCurrencyGoalData("G", "SomeCard", TestSeason.Cash, 1, Same));
        game.Records.AddData(
            "SomeCard",
            new TypeRarityCurrencyRewardData("SomeCard", "", "Rarity1", 2, 2, VantorCurrencyType.Gang)
        );
        var rewards = new Dictionary<string, CurrencyAnalyticsData>();
        game.Queue.onActionRun += action => rewards = action is VantorClaimGoalAction claim ? claim.rewards : rewards;
        game.Take(TestSeason.Cash, 1);

        game.Season.ClaimGoal(game.Goal);

        Assert.Equal(2, game.Amount(TestSeason.GangCard));
        var noted = rewards[TestSeason.GangCard];
        Assert.Equal((2, 2, true), (noted.delta, noted.currencyFinalAmount, noted.isNew));
    }

    private static void BuyWith(TestSeason game, string schemeId, int customers)
    {
        game.Season.GetBusiness(schemeId).Buy();
        game.Season.GetBusiness(schemeId).IncrementProgression(customers);
    }

    private static void Upgrade(TestSeason game, string cardId)
    {
        game.Give(TestSeason.Beer, 10);
        game.Currencies.GetVantorCurrency(cardId).Upgrade();
    }
}
