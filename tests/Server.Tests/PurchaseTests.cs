/*
 * Plays the store's two sides against the server: orders that are bought, verified, confirmed and
 * claimed, and products paid for with the game's own currency. An order's path starts in Buy,
 * whose reply holds the receipt that Verify sends back, and what it brings is then read with
 * Claim. Purchases for currency go as actions through the game's Do, and are judged by the beer
 * and cards left. Actions take their timestamp when they are built, so the clock must be moved
 * before that.
 */
using System.Text.Json.Nodes;
using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>The store against a changed game. The player begins with 20 beer.</summary>
public sealed class PurchaseTests : IDisposable
{
    private const string Beer = "Currency2.amount";
    private const string Card = "VantorContent1.Currency301.amount";

    private readonly ChangedGame game = new();

    public PurchaseTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    [Fact]
    public void An_order_is_delivered_once_and_only_after_it_was_verified()
    {
        // The receipt alone delivers nothing: the claim stays null until the order has been
        // verified.
        var order = Buy();
        Assert.Null(Claim());

        Assert.True(Verify(order));
        Assert.Equal("7", (string?)Claim()!["1"]!["items"]!["Currency"]!["Currency2"]);

        // Verifying again still answers true, but the claim must hold one message, not two.
        Assert.True(Verify(order));
        Assert.Single(Claim()!.AsObject());
    }

    [Fact]
    public void An_order_stays_open_until_it_is_confirmed_and_fetched()
    {
        var order = Buy();
        // The order matters: the list is looked at before each step, so the order must still be
        // open after verifying and even after confirming. The claim is what closes it.
        var steps = new Action[]
        {
            () => Verify(order),
            () => game.Call(LocalAppStore.ConfirmCall, new() { ["orderId"] = $"{order["orderId"]}" }),
            () => Claim(),
        };
        foreach (var step in steps)
        {
            Assert.Single(game.Call(LocalAppStore.OpenCall, [])["unconfirmed"]!.AsArray());
            step();
        }

        Assert.Empty(game.Call(LocalAppStore.OpenCall, [])["unconfirmed"]!.AsArray());
    }

    [Fact]
    public void A_crate_comes_with_what_was_rolled_for_it()
    {
        Assert.True(Verify(Buy("hamper")));
        var message = Claim()!["1"]!;
        Assert.Equal("HamperCrate", (string?)message["extraData"]!["rewardId"]);
        // The crate's second currency is rolled, so its key is unknown. Single fails unless
        // exactly one currency besides the 7 beer is there.
        var amounts = message["items"]!["Currency"]!.AsObject().ToDictionary(item => item.Key, item => (string?)item.Value);
        Assert.Equal("7", amounts["Currency2"]);
        Assert.Equal("1", amounts.Single(item => item.Key != "Currency2").Value);
    }

    [Theory]
    [InlineData("sku")]
    [InlineData("orderId")]
    [InlineData("receipt")]
    public void A_changed_order_is_not_verified(string member)
    {
        var order = Buy();
        // One space at the end is enough to spoil a member, while the other two stay as the server
        // issued them.
        order[member] = $"{order[member]} ";
        Assert.False(Verify(order));
        Assert.Null(Claim());
    }

    /// <summary>
    /// The game's own player buys, and the order is then sent with the session of another platform
    /// id.
    /// </summary>
    [Fact]
    public void Another_players_receipt_is_not_verified() => Assert.False(Verify(Buy(), SignIn("thief")));

    [Fact]
    public void A_receipt_does_not_pay_again_after_a_reset()
    {
        var order = Buy();
        Verify(order);
        Claim();
        game.Call("service/resetUser", []);

        // The reset is followed by a new sign-in, whose session is used from here on. The receipt
        // still counts as verified, but leaves no message to claim.
        var anew = SignIn("me");
        Assert.True(Verify(order, anew));
        Assert.Null(game.Server.Answer("purchases/claim", anew, game.Time)["messages"]);
    }

    [Fact]
    public void A_rising_price_is_the_servers_and_falls_at_the_very_end_of_its_period()
    {
        // The three purchases cost 2, 8 and 8 and bring 5 cards apiece. The second EnableFreeCrate
        // comes at the same moment and does not lower the price, or the last one would cost 2
        // again.
        game.Do([EnableFreeCrate(), Purchase("Rising"), Purchase("Rising"), EnableFreeCrate(), Purchase("Rising")]);
        Assert.Equal((20 - 2 - 8 - 8, 15), (game.Number(Beer), game.Number(Card)));

        // One second short of the hour the price is still 8 and 2 beer are left, so nothing
        // changes, and no exception is thrown.
        game.Time += TimeSpan.FromSeconds(3599);
        game.Do([Purchase("Rising")]); // too dear
        Assert.Equal((2, 15), (game.Number(Beer), game.Number(Card)));

        // At exactly 3600 seconds the price is 2 again, which takes the last beer.
        game.Time += TimeSpan.FromSeconds(1);
        game.Do([Purchase("Rising")]);
        Assert.Equal((0, 20), (game.Number(Beer), game.Number(Card)));
    }

    [Fact]
    public void A_price_that_has_risen_before_the_lesson_on_the_free_crate_falls_with_it()
    {
        // Without the fall the second purchase would cost 8 and leave 10 instead of 16.
        game.Do([Purchase("Rising"), EnableFreeCrate(), Purchase("Rising")]);
        Assert.Equal(20 - 2 - 2, game.Number(Beer));
    }

    [Fact]
    public void A_lesson_on_the_free_crate_that_was_cut_short_begins_the_periods_of_rising_prices_anew_the_second_time()
    {
        // The lessons come at minutes 0 and 30, the purchases at 50 and 70. Counted from the
        // second lesson the hour ends at 90, so the price is still 8 at 70.
        game.Do([EnableFreeCrate()]);
        game.Time += TimeSpan.FromMinutes(30);
        game.Do([EnableFreeCrate()]);
        game.Time += TimeSpan.FromMinutes(20);
        game.Do([Purchase("Rising")]);
        game.Time += TimeSpan.FromMinutes(20);
        game.Do([Purchase("Rising")]); // an hour after the first lesson, but not after the second
        Assert.Equal(20 - 2 - 8, game.Number(Beer));
    }

    /// <summary>
    /// Unlike a purchase that is too dear, which is passed over, these make Do throw.
    /// </summary>
    [Theory]
    [InlineData("Keg")]
    [InlineData("FreeLunch")]
    [InlineData("Nothing")]
    public void What_is_not_sold_for_a_currency_is_refused(string productId) =>
        Assert.Throws<InvalidOperationException>(() => game.Do([Purchase(productId)]));

    private JsonObject EnableFreeCrate() =>
        ChangedGame.Action("EnableTimerGachaAction", new { timestamp = UnixTime.ToMilliseconds(game.Time) });

    /// <summary>
    /// No price is sent and the rewards are empty, so the cost and the cards seen in the tests come
    /// from the server.
    /// </summary>
    private JsonObject Purchase(string productId) =>
        ChangedGame.Action(
            "PurchaseNonPremiumProductAction",
            new
            {
                productId,
                timestamp = UnixTime.ToMilliseconds(game.Time),
                delta = 0,
                rewards = new { },
            }
        );

    /// <summary>
    /// A fresh order id makes each call a separate order.
    /// </summary>
    private JsonObject Buy(string productId = "keg") =>
        game.Call(
            LocalAppStore.BuyCall,
            new() { ["sku"] = PlatformProductId.SkuOf(productId), ["orderId"] = $"{Guid.NewGuid()}" }
        );

    private JsonNode? Claim() => game.Call("purchases/claim", [])["messages"];

    /// <summary>
    /// The key from the reply joins the platform id in the same dictionary, which can then be sent
    /// with later calls.
    /// </summary>
    private Dictionary<string, string> SignIn(string platformId)
    {
        var fields = new Dictionary<string, string> { ["platformId"] = platformId };
        fields["sessionKey"] = (string)game.Server.Answer("service/loadUser", fields, game.Time)["user"]!["sessionKey"]!;
        return fields;
    }

    /// <summary>
    /// Without a sender the call goes out as the game's own player; otherwise straight to the
    /// server with a copy of the sender's fields, which stay unchanged.
    /// </summary>
    private bool Verify(JsonObject bought, Dictionary<string, string>? sender = null)
    {
        // The members are copied as text, because a JsonNode that already has a parent cannot be
        // put into another object.
        var order = new JsonObject
        {
            ["sku"] = $"{bought["sku"]}",
            ["transactionId"] = $"{bought["orderId"]}",
            ["receipt"] = $"{bought["receipt"]}",
        };
        var fields = new Dictionary<string, string>(sender ?? []) { ["order"] = order.ToJsonString() };
        return (bool)
            (sender is null ? game.Call("purchases/verify", fields) : game.Server.Answer("purchases/verify", fields, game.Time))[
                "verified"
            ]!;
    }
}
