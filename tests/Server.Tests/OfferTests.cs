using Tessaro.Core;

namespace Vantor.Server.Tests;

/// <summary>Offers against a changed game. Each sells five cards once, for an hour after the season's first goal.</summary>
public sealed class OfferTests : IDisposable
{
    private readonly ChangedGame game = new();
    private int goals;

    public OfferTests() => game.Begin("VantorContent1");

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Once", "Goal, Begin", true)]
    [InlineData("Once", "Goal, Begin, Wait 3599", true)]
    [InlineData("Once", "Goal", false)]
    [InlineData("Once", "Begin, Goal", false)]
    [InlineData("Once", "Goal, Begin, End", false)]
    [InlineData("Once", "Goal, Begin, Wait 3700", false)]
    [InlineData("Once", "Goal, Begin, Buy", false)]
    [InlineData("Once", "Goal, Begin, Buy, End, Begin", false)]
    [InlineData("Often", "Goal, Begin, Buy, Begin", false)]
    [InlineData("Often", "Goal, Begin, Buy, End, Begin", false)] // nothing has happened that could bring it back
    [InlineData("Often", "Goal, Begin, Buy, End, Goal, Begin", true)]
    [InlineData("Often", "Goal, Begin, Buy, End, Restart, Begin", true)]
    [InlineData("Often", "Goal, Begin, Wait 3700", true)] // a later goal may have made it last longer
    public void An_offer_is_sold_only_while_it_runs(string offerId, string before, bool isSold)
    {
        foreach (var step in before.Split(", "))
            Take(step, offerId);
        var cards = Cards();

        if (isSold)
            Take("Buy", offerId);
        else
            Assert.Contains("is not on offer", Assert.Throws<InvalidOperationException>(() => Take("Buy", offerId)).Message);
        Assert.Equal(cards + (isSold ? 5 : 0), Cards());
    }

    [Fact]
    public void A_purchase_in_the_last_second_counts_when_it_arrives_long_after_the_end()
    {
        Take("Goal", "Once");
        Take("Begin", "Once");
        var (cards, lastSecond) = (Cards(), game.Time.AddSeconds(3599));
        game.Time += TimeSpan.FromHours(9);

        Send("PurchaseNonPremiumProductAction", "Once", lastSecond);
        Assert.Equal(cards + 5, Cards());
    }

    [Fact]
    public void An_offer_that_a_wrong_clock_has_ended_goes_on_when_it_is_right_again()
    {
        var year = TimeSpan.FromDays(365);
        Take("Goal", "Once");
        Take("Begin", "Once");
        game.Time += year;
        Take("End", "Once");
        game.Time -= year;
        Take("Restart", "Once");
        Take("Buy", "Once");
        Assert.Equal(5, Cards());

        Take("End", "Once"); // sold out
        Take("Restart", "Once");
        Assert.Throws<InvalidOperationException>(() => Take("Buy", "Once"));
    }

    private int Cards() => int.Parse(game["VantorContent1.Currency301.amount"] ?? "0");

    private void Take(string step, string offerId)
    {
        if (step.Split(' ') is ["Wait", var seconds])
            game.Time += TimeSpan.FromSeconds(int.Parse(seconds));
        else if (step == "Goal")
            game.Do($"Buy, Customers 10, Goal {++goals}");
        else if (step == "Restart")
            game.Begin("VantorContent1");
        else
            Send(
                step == "Buy" ? "PurchaseNonPremiumProductAction"
                    : step == "Begin" ? "ActivateOfferAction"
                    : "DeactivateOfferAction",
                offerId,
                game.Time
            );
    }

    private void Send(string action, string offerId, DateTime time) =>
        game.Do([
            ChangedGame.Action(
                action,
                new
                {
                    offerId,
                    productId = offerId,
                    timestamp = UnixTime.ToMilliseconds(time),
                }
            ),
        ]);
}
