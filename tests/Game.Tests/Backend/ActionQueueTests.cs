/*
 * Tests how player actions are run, batched, sent to the server and corrected by its replies.
 * TestSeason supplies the game, a clock moved by Wait and a server that replies only when a test
 * calls Answer. A new season has already sent a batch of its own, and the next one can't leave
 * until that is answered, so most tests answer it first. Afterwards they act, wait a few seconds
 * and look at the fields last sent or at the events raised.
 */
using System.Text.Json;

namespace Vantor.Tests;

/// <summary>
/// A fresh TestSeason is made for each test, because xUnit creates a new instance of the class
/// every time.
/// </summary>
public class ActionQueueTests
{
    private readonly TestSeason game = new();

    [Fact]
    public void A_batch_holds_what_was_done_in_its_order_with_the_players_state()
    {
        game.Server.Answer("""{"results":{}}"""); // what the season's start sent
        BuyCustomers(TestSeason.Cans, 3);
        game.Season.GetBusiness(TestSeason.Cans).IncrementProgression(1);
        game.Season.GetBusiness(TestSeason.Cans).IncrementProgression(2);
        BuyCustomers(TestSeason.Bikes, 1);
        game.Season.GetBusiness(TestSeason.Cans).IncrementProgression(1);
        game.Wait(5);

        // Shortens each action to three letters and its count:
        // VantorIncrementBusinessProgressionAction with count 3 becomes "Inc 3". The prefix goes
        // first, or many would all read "Van".
        var actions = JsonElement
            .Parse(game.Server.Sent["actions"])
            .EnumerateArray()
            .Select(action => $"{action.GetProperty("name").GetString()!.Replace("Vantor", "")[..3]} {Count(action)}");
        // Customers join those before them, unless these have reached a breakpoint or something else was done since.
        Assert.Equal(["Buy 0", "Inc 3", "Cla 0", "Inc 3", "Cla 0", "Buy 0", "Inc 1", "Inc 1"], actions);
        // The increments of Cans add up to 3 + 1 + 2 + 1 = 7; the state sent is one more than
        // that, 8.
        Assert.Contains("\"VantorContent1.VantorScheme1.progression\":\"8\"", game.Server.Sent["userDelta"]);
    }

    [Fact]
    public void An_action_that_refuses_changes_nothing_and_is_not_sent()
    {
        game.Give(TestSeason.GangCard, 3);
        var episode = (EpisodeSavedData)game.Season.seasonSavedData;
        episode.RefreshPurchasableCards([TestSeason.GangCard]);
        // Each action breaks a different rule. The two burns of 2 cards would each be covered by
        // the 3 owned, but not together; the gang card is on offer but there is no Beer to pay
        // with; the scheme card is not on offer.
        IAction[] refusing =
        [
            new BurnCardsAction(
                [new(TestSeason.GangCard, 2, 0), new(TestSeason.GangCard, 2, 0)],
                9,
                TestSeason.Beer,
                game.Currencies,
                game.Timer
            ),
            new PurchaseCardAction(TestSeason.GangCard, TestSeason.Beer, 1, episode, game.Currencies, game.Timer, null),
            new PurchaseCardAction(TestSeason.SchemeCard, TestSeason.Cash, 1, episode, game.Currencies, game.Timer, null),
        ];

        // The exception has to come out of QueueAction itself, so that the caller learns of the
        // refusal.
        Assert.All(refusing, action => Assert.ThrowsAny<Exception>(() => game.Queue.QueueAction(action)));

        Assert.Equal(
            (3, 0, false),
            (game.Amount(TestSeason.GangCard), game.Amount(TestSeason.Beer), game.Queue.HasUnsentActions)
        );
    }

    /// <summary>The server knows actions by their names, and their fields by name and order.</summary>
    [Fact]
    public void Actions_tell_the_server_their_fields_in_their_order()
    {
        var season = new TestSeason(new BuySpecificBusinessGoalData("G", "FiveBeers", TestSeason.Cans, []));
        // Keyed by action name and sorted by ordinal, so the expected text doesn't depend on the
        // order in which the actions run. An action that runs twice keeps the field list of its
        // last run.
        var told = new SortedDictionary<string, string>(StringComparer.Ordinal);
        // Subscribed before anything is done, so that actions the game queues by itself are noted
        // along with those called for below.
        season.Queue.onActionRun += Note;
        season.Give(TestSeason.SchemeCard, 1);

        season.Scheme.Buy();
        season.Scheme.IncrementProgression(2);
        season.Wait(2);
        season.Scheme.Collect(1);
        season.Scheme.Automate();
        season.Give(TestSeason.Beer, 10);
        season.Currencies.GetVantorCurrency(TestSeason.SchemeCard).Upgrade();
        season.Season.ClaimGoal(season.Goal);
        season.Queue.QueueAction(new EnableTimerGachaAction(true, season.Timer, season.Content, false));
        season.Queue.QueueAction(new BurnCardsAction([], 1, TestSeason.Beer, season.Currencies, season.Timer));
        season.Queue.QueueAction(new RefreshPurchasableCardsAction(season.Content, [TestSeason.SchemeCard], 0));
        season.Queue.QueueAction(
            new PurchaseCardAction(
                TestSeason.SchemeCard,
                TestSeason.Beer,
                1,
                (EpisodeSavedData)season.Season.seasonSavedData,
                season.Currencies,
                season.Timer,
                null
            )
        );
        season.Season.BeginAscend();
        season.Season.BeginAscend();
        // Noted directly: this action is only written as the server would get it, not queued or
        // run.
        Note(new VantorBeginContentAction(season.Timer, season.Player, TestSeason.ContentId));

        // A new field, a renamed one or a changed order makes this fail. The list is what the
        // server relies on, so it should change only together with the server.
        Assert.Equal(
            """
            AutomateBusinessAction businessId timestamp currencyFinalAmount delta
            BeginSeasonAction seasonId timestamp
            BurnCardsAction timestamp currencyFinalAmount cards
            BuyBusinessAction businessId timestamp currencyFinalAmount delta
            CreateGoalAction seasonId goalId slotIndex timestamp
            EnableAutomationAction timestamp
            EnableTimerGachaAction timestamp
            PurchaseCardAction cardId inputCurrencyId timestamp currencyFinalAmount delta rewards
            RefreshPurchasableCardsAction timestamp
            UpgradeAction upgradeableId timestamp
            VantorAscendAction contentId seasonId timestamp rewards
            VantorBeginContentAction contentId timestamp
            VantorClaimBreakpointAction businessId timestamp breakpointLevel rewards
            VantorClaimGoalAction slotIndex goalId timestamp rewards
            VantorCollectFromBusinessAction businessId timestamp count skipTimeCheck currencyFinalAmount delta
            VantorIncrementBusinessProgressionAction businessId timestamp count currencyFinalAmount delta
            """,
            string.Join('\n', told.Select(action => $"{action.Key} {action.Value}"))
        );

        void Note(IAction action)
        {
            // Goes through the real payload writer with a batch of one. EnumerateObject gives the
            // fields in the order they were written, which is what lets the test check it.
            var sent = JsonElement.Parse(ActionRequestPayload.Write([action]))[0];
            told[sent.GetProperty("name").GetString()!] = string.Join(
                ' ',
                sent.GetProperty("data").EnumerateObject().Select(field => field.Name)
            );
        }
    }

    [Fact]
    public void One_batch_is_under_way_at_a_time()
    {
        // The batch from the season's start is never answered here, and even 20 seconds of waiting
        // must not open a second call beside it.
        game.Wait(20);
        Assert.Equal(1, game.Server.OpenCalls);

        game.Give(TestSeason.Cash, 1);
        // Bought while the first batch is still open, so it has to be kept until the answer and
        // then leave as the one open call.
        game.Scheme.Buy();
        game.Server.Answer("""{"results":{}}""");
        game.Wait(5);
        Assert.Equal(1, game.Server.OpenCalls);
    }

    [Fact]
    public void What_is_done_while_a_batch_leaves_goes_with_the_next()
    {
        game.Server.Answer("""{"results":{}}""");
        // The handler buys at the very moment the batch is sent. If the queue were cleared after
        // this event, the purchase would be lost.
        game.Queue.onQueueSent += BuyOnce;
        game.Scheme.Buy();
        game.Wait(5);

        Assert.True(game.Queue.HasUnsentActions);

        void BuyOnce(List<IAction> sent)
        {
            // Unsubscribes first, so that a later batch doesn't set off another purchase.
            game.Queue.onQueueSent -= BuyOnce;
            game.Season.GetBusiness(TestSeason.Bikes).Buy();
        }
    }

    [Fact]
    public void The_next_batch_tells_of_a_value_that_was_too_large()
    {
        game.Player.onOverflowValueCaught?.Invoke("Currency3.amount", "1.5E400");
        // The start's batch is still open, so forcing can't send at once; the returned condition
        // tells when what was done up to this call is through.
        var isSent = game.Queue.ForceProcessQueue(null).Condition;
        game.Scheme.Buy();
        Assert.False(isSent());

        var isNextSent = game.Queue.ForceProcessQueue(null).Condition;
        game.Server.Answer("{\"results\":{}}");
        // One answer fulfils the first condition only. The purchase came after that call and
        // belongs to the next batch, which has just left with the overflow and is still open.
        Assert.Equal((true, false), (isSent(), isNextSent()));
        Assert.Equal("{\"Currency3.amount\":\"1.5E400\"}", game.Server.Sent["overflow"]);

        // Once that batch is answered, the overflow is forgotten and the following batch must not
        // repeat it.
        game.Server.Answer("{\"results\":{}}");
        BuyCustomers(TestSeason.Bikes, 1);
        game.Wait(5);
        Assert.DoesNotContain("overflow", game.Server.Sent.Keys);
    }

    [Fact]
    public void Saving_goes_on_when_the_clock_is_set_back()
    {
        game.Server.Answer("""{"results":{}}""");
        // The clock goes back ten minutes but each round waits only five seconds, so a queue that
        // waited for the old time to come round again would fail. The second round shows that
        // sending goes on after the first batch with the new time.
        game.Clock.now = game.Clock.now.AddMinutes(-10);
        foreach (var schemeId in new[] { TestSeason.Cans, TestSeason.Bikes })
        {
            BuyCustomers(schemeId, 1);
            game.Wait(5);
            Assert.False(game.Queue.HasUnsentActions);
            game.Server.Answer("""{"results":{}}""");
        }
    }

    [Fact]
    public void While_the_queue_takes_nothing_nothing_happens()
    {
        // Unlike an action that breaks a rule, a purchase made now passes without an exception and
        // simply has no effect. The same call works after resuming, so nothing but the queue held
        // it back.
        game.Queue.StopAcceptingActions();
        game.Scheme.Buy();
        Assert.False(game.Scheme.businessSavedData.isPurchased);

        game.Queue.ResumeAcceptingActions();
        game.Scheme.Buy();
        Assert.True(game.Scheme.businessSavedData.isPurchased);
    }

    [Fact]
    public void The_server_corrects_currencies_and_goals()
    {
        var heard = new List<string>();
        game.Queue.onServerCurrencyCorrection += (id, delta) => heard.Add($"{id} {delta}");
        game.Queue.onServerGoalCorrection += (id, slot, goal, value) => heard.Add($"{id} {slot} {goal} {value}");

        // Deltas may be numbers or numeric strings, and must be whole: 0.5, true and "Infinity"
        // are skipped without stopping the rest. Anything before the currency's id, such as
        // "VantorContent1.", is dropped.
        game.Server.Answer(
            """
            {"results":{"overflow":{
              "VantorContent1.Currency1.amount":{"delta":"12"},
              "Currency4.amount":{"delta":-20},
              "Currency5.amount":{"delta":0.5},
              "Currency6.amount":{"delta":true},
              "Currency8.amount":{"delta":"Infinity"},
              "VantorContent1.Episode1.progression.12":{"delta":3,"goalIndex":2},
              "VantorContent1.Episode1.targetProgression.0":{"delta":4},
              "end":7,
              "Currency7.amount":{"delta":5}
            }}}
            """
        );

        // Goal keys end in the slot, so "progression.12" with goalIndex 2 and delta 3 is heard as
        // "progression 12 2 3"; a missing goalIndex counts as 0. Currency7 is absent although its
        // delta is good, because it stands behind "end", whose value is no object.
        Assert.Equal(["Currency1 12", "Currency4 -20", "progression 12 2 3", "targetProgression 0 0 4"], heard);
    }

    [Theory]
    [InlineData("""{}""")]
    [InlineData("""{"results":{"overflow":{"Currency1.amount":{"delta":5}}}}""")]
    public void A_batch_that_fails_is_told_and_nothing_follows_it(string reply)
    {
        var failures = 0;
        game.Queue.onBatchFailed += (_, _) => failures++;
        // Makes the second case fail: the reply is well formed, but handling it throws. The first
        // case has no "results" at all.
        game.Queue.onServerCurrencyCorrection += (_, _) => throw new InvalidOperationException("a listener fails");

        game.Server.Answer(reply);
        game.Scheme.Buy();
        game.Wait(20);

        // The queue stays marked as processing, and that is what keeps the waiting purchase from
        // being sent during the 20 seconds.
        Assert.Equal((1, 0, true), (failures, game.Server.OpenCalls, game.Queue.IsProcessingRequest));
    }

    /// <summary>
    /// Actions without a count, such as purchases and claims, give 0.
    /// </summary>
    private static int Count(JsonElement action) =>
        action.GetProperty("data").TryGetProperty("count", out var count) ? count.GetInt32() : 0;

    /// <summary>
    /// Queues two actions, the purchase and then the customers, so the business must not have been
    /// bought before.
    /// </summary>
    private void BuyCustomers(string schemeId, int customers)
    {
        game.Season.GetBusiness(schemeId).Buy();
        game.Season.GetBusiness(schemeId).IncrementProgression(customers);
    }
}
