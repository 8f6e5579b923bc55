/*
 * Plays the life of a scheme through TestGame: buying, producing, collecting, automating,
 * absences, breakpoints and crates. Tests move the clock with Wait, which also ticks the timer, or
 * set it directly to leave time unnoticed until the next tick or activation. Results are read from
 * the cash, the saved data and the events. The expected sums rest on the first scheme's figures:
 * 10 to buy, 50 to automate, and 4 paid for each cycle of 2 seconds.
 */
namespace Vantor.Tests;

public class SchemeTests
{
    /// <summary>
    /// Both places in the bag point at index 0 of the map, so this answer brings 40 Beer whichever
    /// is drawn.
    /// </summary>
    private const string BagOfBeer =
        """{"dicebag":{"rewardId":"Crate","itemsInBag":[0,0],"indexItemMap":[{"currencyId":"Beer","amount":40}]}}""";

    /// <summary>
    /// xUnit creates the class anew for each test case, so no cash, clock or progress carries over.
    /// </summary>
    private readonly TestGame game = new();

    private VantorScheme Scheme => game.Scheme;

    [Fact]
    public void A_scheme_is_bought_produces_and_waits_to_be_collected()
    {
        game.BuyFirstScheme();
        Assert.Equal(
            (90, 1, BusinessStateType.Produce),
            (game.Cash, Scheme.businessSavedData.progression, Scheme.businessStateType)
        );

        game.Wait(1);
        Assert.False(Scheme.CanCollect());
        game.Wait(5);
        Assert.True(Scheme.CanCollect());

        // Six seconds would hold three cycles, but production halts until it is collected. The
        // first call pays 4 and restarts it, and the second finds nothing finished: 90 + 4 = 94.
        Scheme.Collect(1);
        Scheme.Collect(1);
        Assert.Equal((94, BusinessStateType.Produce), (game.Cash, Scheme.businessStateType));
    }

    [Fact]
    public void An_automated_scheme_collects_by_itself_also_what_waited()
    {
        game.BuyFirstScheme();
        game.Wait(2);

        Scheme.Automate();
        // The cycle that ended during the wait is paid as well: 90 - 50 + 4 = 44.
        Assert.Equal((44, BusinessStateType.AutoCollect), (game.Cash, Scheme.businessStateType));

        game.Wait(10);
        Assert.Equal(44 + 5 * 4, game.Cash);
    }

    [Fact]
    public void A_cycle_that_ended_while_the_game_was_closed_waits_to_be_collected()
    {
        game.BuyFirstScheme();
        // Three days away still bring one payout, because a scheme that is not automated stops at
        // its first finished cycle.
        var later = game.Reopen(TimeSpan.FromDays(3));

        Assert.Equal(BusinessStateType.WaitToCollect, later.Scheme.businessStateType);
        later.Scheme.Collect(1);
        Assert.Equal(94, later.Cash);
    }

    /// <summary>The scheme's view counts on this order, also on hearing of the end twice.</summary>
    [Theory]
    [InlineData(1, "update 0.5, begin")]
    [InlineData(9, "update 1, end, Produce to WaitToCollect, begin, update 1, WaitToCollect to WaitToCollect")]
    public void A_cycle_that_goes_on_tells_how_far_it_is_before_it_tells_that_it_began(int secondsAway, string expected)
    {
        game.BuyFirstScheme();
        game.Clock.now = game.Clock.now.AddSeconds(secondsAway);
        var heard = new List<string>();
        // The handlers are attached before InitBusinessState, so that what it raises is heard
        // along with what Activate raises. After 1 of 2 seconds the progress is 0.5; after 9 the
        // cycle is over and reports 1.
        Scheme.onProductionBegin += (_, _) => heard.Add("begin");
        Scheme.onProductionUpdate += (_, progress) => heard.Add($"update {progress}");
        Scheme.onProductionEnd += (_, _) => heard.Add("end");
        Scheme.onStateChanged += (_, from, to) => heard.Add($"{from} to {to}");

        Scheme.InitBusinessState();
        Scheme.Activate();

        Assert.Equal(expected, string.Join(", ", heard));
    }

    [Fact]
    public void Collecting_at_once_brings_one_payout_and_starts_a_new_cycle()
    {
        game.BuyFirstScheme();
        // The handler collects while the state change is still being announced, so the scheme must
        // cope with being called back in the middle of its own transition. The minute away pays
        // once, and each of the three later cycles is collected the same way.
        Scheme.onStateChanged += (scheme, _, now) =>
        {
            if (now == BusinessStateType.WaitToCollect)
                scheme.Collect(1);
        };
        game.Clock.now = game.Clock.now.AddSeconds(60);
        Scheme.InitBusinessState();
        Scheme.Activate();

        Assert.Equal((94, BusinessStateType.Produce), (game.Cash, Scheme.businessStateType));
        game.Wait(6);
        Assert.Equal(94 + 3 * 4, game.Cash);
    }

    [Theory]
    [InlineData(1.0 / 24, 1_800)]
    [InlineData(365, 365 * 43_200)]
    public void Time_away_is_paid_in_one_action(double days, int cycles)
    {
        game.BuyFirstScheme();
        Scheme.Automate();
        var later = game.Reopen(TimeSpan.FromDays(days));

        // The reopened game has a journal of its own, so the single action in it is the payout for
        // the absence. One hour is 3600 / 2 = 1800 cycles; the cash before it is 100 - 10 - 50 =
        // 40.
        var collected = Assert.IsType<VantorCollectFromBusinessAction>(Assert.Single(later.Actions.Actions));
        Assert.Equal(cycles, collected.count);
        Assert.Equal(40 + cycles * 4.0, later.Cash);
    }

    [Theory]
    [InlineData(-3650)]
    [InlineData(3650)]
    public void A_clock_that_was_wrong_for_years_does_no_harm_once_it_is_right(int days)
    {
        var clock = game.Clock;
        game.BuyFirstScheme();
        Scheme.Automate();
        var right = clock.now;

        clock.now = right.AddDays(days);
        // Ticking under the wrong time lets the scheme take it in before the clock jumps back. The
        // three seconds after the jump let it settle, and then 10 seconds must again pay 5 * 4 =
        // 20.
        game.Wait(3);
        clock.now = right;
        game.Wait(3);
        var cash = game.Cash;
        game.Wait(10);
        Assert.Equal(cash + 20, game.Cash);

        clock.now = right.AddDays(days);
        game.Wait(3);
        // Here the clock is put right while the game is closed, so the wrong time has to be
        // overcome from the save.
        var later = game.Reopen(TimeSpan.FromDays(-days));
        cash = later.Cash;
        later.Wait(10);
        Assert.Equal(cash + 20, later.Cash);
    }

    [Fact]
    public void A_faster_scheme_ends_the_running_cycle_sooner()
    {
        var bikes = game.Schemes[1];
        game.Cash = 1000;
        bikes.Buy();
        game.Wait(20);
        game.Currencies.AddCurrencyAmount("FastCard", 1);

        // The card halves the cycle from 60 to 30 seconds and the 20 already spent still count,
        // which leaves 10: nothing to collect after 9, ready after one more.
        bikes.businessState!.UpgradeBusiness();
        game.Wait(9);
        Assert.False(bikes.CanCollect());
        game.Wait(1);
        Assert.True(bikes.CanCollect());
        game.Wait(60);
        Assert.Equal(BusinessStateType.WaitToCollect, bikes.businessStateType);
    }

    [Fact]
    public void A_speed_card_that_arrives_speeds_up_what_is_running()
    {
        game.BuyFirstScheme();
        Scheme.Automate();
        game.Wait(10);
        var cash = game.Cash;

        game.Currencies.AddCurrencyAmount("FastCard", 1);
        // Unlike the test above, nothing calls UpgradeBusiness here: the arrival of the card alone
        // must reach the running scheme.
        game.Wait(10);

        Assert.Equal(cash + 10 * 4, game.Cash); // a cycle each second instead of each other one
    }

    [Fact]
    public void Each_breakpoint_pays_once_also_when_one_purchase_reaches_several()
    {
        game.BuyFirstScheme();
        game.Cash = 1e6;
        var paid = new List<string>();
        Scheme.onIncrementProgressionReceivedData += rewards =>
            paid.AddRange(rewards.Select(reward => $"{reward.amount} {reward.currencyId}"));

        // The purchase gave 1, so this makes 4, just short of the breakpoint at 5. The next step
        // goes to 14 and passes 5 and 10 together; the last, to 15, must not pay either again.
        Scheme.IncrementProgression(3);
        Assert.Empty(paid);
        Scheme.IncrementProgression(10);
        Scheme.IncrementProgression(1);

        Assert.Equal(["3 Beer", "2 CanCard"], paid);
        Assert.Equal((3, 2), (game.Currencies.GetCurrencyAmount("Beer"), game.Currencies.GetCurrencyAmount("CanCard")));
        Assert.Equal((2, 15), (Scheme.businessSavedData.breakpointLevel, Scheme.businessSavedData.progression));
    }

    [Fact]
    public void A_crate_is_drawn_before_the_customers_are_paid()
    {
        ReachLastBreakpoint();
        game.Cash = 1e6;

        Scheme.IncrementProgression(10);
        // The step from 20 to 30 reaches the crate and waits for the server. A second purchase in
        // the meantime must neither open another call nor take cash.
        Scheme.IncrementProgression(10);
        Assert.Equal((1e6, 20, 1), (game.Cash, Scheme.businessSavedData.progression, game.Server.OpenCalls));

        game.Server.Answer(BagOfBeer);
        // 43 is the 3 Beer from the breakpoint at 5 plus the 40 from the crate.
        Assert.Equal((30, 43), (Scheme.businessSavedData.progression, game.Currencies.GetCurrencyAmount("Beer")));
        Assert.True(game.Cash < 1e6);
    }

    [Fact]
    public void Customers_whose_crate_can_not_be_drawn_cost_nothing_and_can_be_bought_later()
    {
        ReachLastBreakpoint();
        game.Cash = 1e6;

        Scheme.IncrementProgression(10);
        game.Server.Fail();
        Assert.Equal((1e6, 20, 0), (game.Cash, Scheme.businessSavedData.progression, game.Server.OpenCalls));

        // Buying again after the failure shows that the scheme no longer regards the failed draw
        // as pending.
        Scheme.IncrementProgression(10);
        game.Server.Answer(BagOfBeer);
        Assert.Equal((30, 43), (Scheme.businessSavedData.progression, game.Currencies.GetCurrencyAmount("Beer")));
    }

    [Fact]
    public void Money_that_went_elsewhere_while_a_crate_was_drawn_buys_nothing()
    {
        ReachLastBreakpoint();
        game.Cash = 1e6;

        Scheme.IncrementProgression(10);
        // The price is checked again when the answer comes. As 1 no longer covers it, the
        // customers and the crate's Beer are both withheld.
        game.Cash = 1;
        game.Server.Answer(BagOfBeer);

        Assert.Equal((1, 20, 3), (game.Cash, Scheme.businessSavedData.progression, game.Currencies.GetCurrencyAmount("Beer")));
    }

    [Fact]
    public void Customers_that_were_not_paid_for_never_come()
    {
        game.BuyFirstScheme();
        game.Cash = 1e6;
        var action = new VantorIncrementBusinessProgressionAction(game.Timer, Scheme, 4, game.Currencies, game.Economy, null);

        // The action is asked but not run: 1 + 4 would reach 5, yet finding that out must leave
        // the saved data untouched.
        Assert.True(action.WillHitBreakpoint());
        Assert.Equal((1, 0), (Scheme.businessSavedData.progression, Scheme.businessSavedData.breakpointLevel));
    }

    [Fact]
    public void Cards_decide_when_a_scheme_can_be_had()
    {
        var picky = new TestGame(balance =>
            balance.upgradeableCurrencyBuyRequirements = [new("CanCard", 0, -1), new("FastCard", 3, 1)]
        );
        picky.Cash = 1000;
        Assert.False(picky.Scheme.CanBuy());

        picky.Currencies.AddCurrencyAmount("CanCard", 1);
        picky.Currencies.AddCurrencyAmount("FastCard", 10);
        // Ten copies exceed the 3 asked for, so what is still missing is the card's level, which
        // Upgrade then raises.
        Assert.False(picky.Scheme.CanBuy());

        picky.Currencies.GetVantorCurrency("FastCard").Upgrade();
        Assert.True(picky.Scheme.CanBuy());
    }

    [Fact]
    public void Purchases_of_one_scheme_merge_until_a_breakpoint_is_reached()
    {
        game.BuyFirstScheme();
        game.Cash = 1e6;
        // Each action runs before it is offered for merging, so progress moves on with every call,
        // in the order the arguments are evaluated.
        IIncrementableAction Buy(VantorScheme scheme, int count)
        {
            IIncrementableAction action = new VantorIncrementBusinessProgressionAction(
                game.Timer,
                scheme,
                count,
                game.Currencies,
                game.Economy,
                null
            );
            action.Do();
            return action;
        }

        var first = Buy(Scheme, 1);
        // Progress goes from 1 to 2 and then 4, below the breakpoint at 5, so the counts join to 1
        // + 2 = 3.
        Assert.True(first.ConsolidateActions(Buy(Scheme, 2)));
        Assert.Equal(3, ((VantorIncrementBusinessProgressionAction)first).count);
        Assert.False(first.ConsolidateActions(Buy(game.Schemes[1], 1)));
        // The first of these two reaches 5 and hits the breakpoint, so it must not take in the
        // second.
        Assert.False(Buy(Scheme, 1).ConsolidateActions(Buy(Scheme, 1)));
    }

    [Fact]
    public void A_stopped_scheme_collects_nothing_more()
    {
        game.BuyFirstScheme();
        Scheme.Automate();
        // The clock is moved without a tick, so a full cycle has passed that the scheme has not
        // handled when it is stopped. Neither the upgrade nor the later ticks may pay it out: the
        // cash stays at 100 - 10 - 50 = 40.
        game.Clock.now = game.Clock.now.AddSeconds(2);

        Scheme.StopAutomation();
        Scheme.businessState!.UpgradeBusiness(); // as a speed card from the fire does
        game.Timer.Tick(1);
        game.Wait(10);

        Assert.Equal(40, game.Cash);
    }

    [Fact]
    public void A_scheme_that_is_automated_right_after_an_absence_is_paid_its_one_cycle()
    {
        var cycles = 0;
        game.BuyFirstScheme();
        Scheme.onCollect += (_, count) => cycles += count;
        game.Clock.now = game.Clock.now.AddHours(5);

        // Five hours would hold 9000 cycles, but the scheme was not automated during them and so
        // has one waiting. Automating must not pay the absence as if it had been, nor pay that
        // cycle again on the tick.
        Scheme.Automate();
        game.Timer.Tick(1);

        Assert.Equal(1, cycles);
    }

    /// <summary>
    /// Leaves progress at 1 + 19 = 20, with the breakpoints at 5 and 10 paid, so 3 Beer are already
    /// there and 10 more customers reach the crate at 30.
    /// </summary>
    private void ReachLastBreakpoint()
    {
        game.BuyFirstScheme();
        game.Cash = 1e6;
        Scheme.IncrementProgression(19);
    }
}
