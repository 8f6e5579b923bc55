/*
 * Checks the purse and the paid orders of the local store by calling the server as a game would
 * and comparing the money left afterwards. The server's clock is moved by setting the game's time,
 * and Buy and LookIntoPurse wrap the store calls. The look itself also brings in money that has
 * fallen due, so it changes state.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

/// <summary>Players begin with 5, and get 2 a day. A keg costs 3.</summary>
public sealed class PocketMoneyTests : IDisposable
{
    private const int AtFirst = 5;
    private const int EachDay = 2;

    private readonly ChangedGame game = new();

    public PocketMoneyTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    /// <param name="clock">which day the server's clock shows at each look into the purse</param>
    [Theory]
    [InlineData("0", 0)]
    [InlineData("0 0 0", 0)]
    [InlineData("0 1 2 3 4", 4)]
    [InlineData("0 3 3", 3)]
    [InlineData("0 30", 3)]
    [InlineData("0 30 0 30 0 30", 3)]
    [InlineData("0 -30 0 -30", 3)]
    [InlineData("0 365 1 2", 5)] // the clock was a year ahead, and nobody waits a year for the next day's money
    public void Each_day_is_paid_once_and_a_visit_pays_three_at_most(string clock, int daysPaid)
    {
        foreach (var day in clock.Split(' '))
        {
            // Days count from the start, not from the look before, so "0 3 3" looks twice on day
            // 3.
            game.Time = ChangedGame.Start.AddHours(12).AddDays(int.Parse(day, CultureInfo.InvariantCulture));
            game.SignIn(); // as another device would, or the same one after a restart
            LookIntoPurse();
        }

        Assert.Equal(AtFirst + daysPaid * EachDay, LookIntoPurse());
    }

    [Fact]
    public void A_window_that_stays_open_gets_every_days_money_without_a_look_at_the_store()
    {
        // The calls fall on days 0 to 9 and the clock ends on day 10, whose money comes with the
        // look: 5 + 10 * 2 = 25.
        for (var day = 0; day < 10; day++, game.Time += TimeSpan.FromDays(1))
            game.Call("service/getServerTime", []);

        Assert.Equal(AtFirst + 10 * EachDay, LookIntoPurse());
    }

    [Fact]
    public void An_order_is_paid_once_and_only_if_there_is_enough()
    {
        var id = Guid.NewGuid();
        // The same order id sent twice must bring the same reply, compared as text, and take 3
        // once.
        Assert.Equal($"{Buy(id)}", $"{Buy(id)}");
        Assert.Equal(AtFirst - 3, LookIntoPurse());

        // A new id is a new order, and the 2 left do not cover 3. It must not appear among the
        // unconfirmed orders either.
        Assert.Equal("DOCUMENT_NOT_FOUND", (string?)Buy(Guid.NewGuid())["error"]);
        Assert.Equal(AtFirst - 3, LookIntoPurse());
        Assert.Single(game.Call(LocalAppStore.OpenCall, [])["unconfirmed"]!.AsArray());
    }

    [Fact]
    public void A_game_that_starts_anew_has_what_was_left()
    {
        Buy(Guid.NewGuid());
        game.Call("service/resetUser", []);
        game.SignIn();
        Assert.Equal(AtFirst - 3, LookIntoPurse());
    }

    [Fact]
    public void A_purchase_that_fails_after_the_payment_gives_the_money_back()
    {
        // The keg's price plays no part here: the purse must be back at 5 after the error.
        Assert.Contains("pays nothing", (string?)Buy(Guid.NewGuid(), "riddle")["message"]);
        Assert.Equal(AtFirst, LookIntoPurse());
    }

    [Fact]
    public void An_offer_that_is_sold_out_takes_no_money()
    {
        // Three orders with different ids take 1 altogether, leaving 4.
        foreach (var _ in new int[3])
            Buy(Guid.NewGuid(), "bargain");
        Assert.Equal(AtFirst - 1, LookIntoPurse());
    }

    private JsonObject Buy(Guid id, string product = "keg") =>
        game.Call(LocalAppStore.BuyCall, new() { ["sku"] = PlatformProductId.SkuOf(product), ["orderId"] = $"{id}" });

    private int LookIntoPurse() =>
        (int)game.Call(LocalAppStore.PurseCall, new() { ["sku"] = PlatformProductId.SkuOf("keg") })["left"]!;
}
