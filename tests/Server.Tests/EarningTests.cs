namespace Vantor.Server.Tests;

/// <summary>What players have to earn, pay or wait for in the real content. This one has all cards and a lot of money.</summary>
public sealed class EarningTests : IDisposable
{
    private readonly ChangedGame game = new(otherContent: HostileValues.ContentFolder);

    public EarningTests()
    {
        game.Begin("VantorContent1");
        game.WithPlayer(player =>
        {
            for (var card = 101; card < 400; card++)
                (player.State[$"Currency{card}.isUnlocked"], player.State[$"Currency{card}.upgradeLevel"]) = ("true", "5");
            foreach (var currency in new[] { "Currency1", "Currency2", "VantorContent1.Currency3" })
                player.State[$"{currency}.amount"] = "1000000";
            foreach (var key in new[] { "VantorScheme1.progression", "playthroughAmount.0", "playthroughAmount.1" })
                player.State[$"VantorContent1.{key}"] = "1";
        });
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("Buy 2", "Currency102.isUnlocked")]
    [InlineData("Buy 2", "Currency311.upgradeLevel")]
    [InlineData("Automate", "Currency301.upgradeLevel")]
    [InlineData("Customers 1", "VantorContent1.VantorScheme1.progression")]
    [InlineData("BuyMissingCurrencyAction 1", "Currency101.isUnlocked")]
    [InlineData("BuyMissingCurrencyAction 1", "VantorContent1.playthroughAmount.1")]
    [InlineData("BurnCardsAction 1", "VantorContent1.playthroughAmount.1")]
    [InlineData("Fair", "VantorContent1.playthroughAmount.1")]
    [InlineData("Gift", "VantorContent1.playthroughAmount.0")]
    [InlineData("Gift", "VantorContent1.nextCurrencyAdTime", "9999999999999")]
    public void A_deed_changes_nothing_before_the_player_has_what_it_needs(string deed, string need, string? tooLittle = null)
    {
        var enough = game[need];
        game.WithPlayer(player => player.State[need] = tooLittle);
        Assert.False(Changes(deed));
        game.WithPlayer(player => player.State[need] = enough);
        Assert.True(Changes(deed));
    }

    [Theory]
    [InlineData("BuyCard 101")]
    [InlineData("BuyMissingCurrencyAction 3")] // for cash
    public void What_is_not_on_sale_is_not_sold(string deed) => Assert.False(Changes(deed));

    [Fact]
    public void The_fair_opens_on_time_and_its_milestones_have_to_be_reached()
    {
        game.Time = game.Server.Features.Events.Schedule.RoundAt(game.Fair, game.Time.AddDays(1)).Start.AddSeconds(-1);
        Assert.False(Changes("Fair"));
        game.Time = game.Time.AddSeconds(1);
        Assert.True(Changes("Fair"));
        Assert.False(Changes("VantorEventCompleteMilestoneAction"));
    }

    /// <summary>Other cards come every four hours. The game says each time that five have passed.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(5, false)]
    public void A_card_s_next_copy_is_dearer_until_other_cards_are_due(int hours, bool isDearer)
    {
        var card = Ask();
        Assert.Equal(card, Ask()); // asking again brings no better one
        var buy = card.Replace("Currency", "BuyCard ");
        game.Do($"RefreshCards, {buy}");
        var left = game.Number("Currency2.amount");
        game.Time += TimeSpan.FromHours(hours);
        game.Do($"Wait 18000, RefreshCards, {buy}");
        var (first, second) = (1e6 - left, left - game.Number("Currency2.amount"));
        Assert.True(isDearer ? second > first : second == first, $"{first}, then {second}");

        string Ask() => $"{game.Call(PurchaseCardsManager.GET_DICE_BAG, [])["dicebag"]!["indexItemMap"]![0]!["currencyId"]}";
    }

    private bool Changes(string deed)
    {
        var (before, after) = ("", "");
        game.Do("BeginSeasonAction");
        game.WithPlayer(player => before = Tell(player));
        game.Send($"{Guid.NewGuid()}", game.Actions(deed), "{}");
        game.WithPlayer(player => after = Tell(player));
        return before != after;

        static string Tell(Player player) => $"{player.ContentId} {player.State.Tell(player.ContentId!)}";
    }
}
