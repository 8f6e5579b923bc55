/*
 * Checks the arithmetic of currency amounts, the unlocking and upgrading of cards, and the gap
 * between the amount owned and the amount shown. The tests share one TestGame each and change
 * balances through its Currencies, then compare the balance, the events raised or the connector a
 * screen would read. Flights registered with the currency provider hold back a gain from the shown
 * amount until they are removed. Cards belong to a content, while beer is kept across contents.
 */
using System.Globalization;

namespace Vantor.Tests;

public class CurrencyTests
{
    private readonly TestGame game = new();

    /// <summary>
    /// Subtracting 0.1 and 0.2 from 0.3 leaves a tiny negative rest, which must become 0. A real
    /// shortfall such as -3 stays, a sum beyond the range of a double stops at its maximum instead
    /// of infinity, and NaN changes nothing.
    /// </summary>
    [Theory]
    [InlineData(0.3, -0.1 - 0.2, 0)] // one digit too many was spent
    [InlineData(1e300, -1e300, 0)]
    [InlineData(1e300, 1e300, 2e300)]
    [InlineData(double.MaxValue, double.MaxValue, double.MaxValue)]
    [InlineData(5, double.NaN, 5)]
    [InlineData(5, -8, -3)] // spending more than there is isn't rounding
    public void Amounts_stay_amounts(double before, double change, double after)
    {
        game.Cash = before;
        game.Currencies.AddCurrencyAmount("Cash", change);
        Assert.Equal(after, game.Cash);
    }

    /// <summary>Burnt cards bring such parts of a crystal.</summary>
    [Theory]
    [InlineData(0.1, 400)]
    [InlineData(0.7, 400)]
    [InlineData(1.0 / 3, 120)]
    [InlineData(1.15, 800)]
    public void Fractions_add_up_to_what_they_buy(double part, int count)
    {
        // Parts such as 0.1 have no exact binary form, so adding them hundreds of times drifts
        // away from the whole sum.
        for (var i = 0; i < count; i++)
            game.Currencies.AddCurrencyAmount("Beer", part);

        // Rounding the product gives the whole price the parts should reach, for instance 0.1 ×
        // 400 = 40. Paying it has to leave exactly 0, not a rest.
        var price = Math.Round(part * count);
        Assert.True(
            game.Currencies.HasCurrencyAmount("Beer", price),
            $"{game.Currencies.GetCurrencyAmount("Beer"):R} of {price}"
        );
        game.Currencies.RemoveCurrencyAmount("Beer", price);
        Assert.Equal(0, game.Currencies.GetCurrencyAmount("Beer"));
    }

    [Fact]
    public void The_largest_amount_survives_its_way_to_the_server_and_back()
    {
        var save = new VantorGameSave();
        // Fifteen digits round the maximum upwards, so the written text lies beyond the range of a
        // double and would parse as infinity. Loading has to bring it back to the maximum.
        save.SetString("Cash.amount", double.MaxValue.ToString("G15", CultureInfo.InvariantCulture));
        var saved = new CurrencySavedData();

        saved.Load("Cash", save);

        Assert.Equal(double.MaxValue, saved.amount);
    }

    [Fact]
    public void A_card_works_from_its_first_copy_on_and_is_upgraded_for_copies_and_cash()
    {
        var card = game.Currencies.GetVantorCurrency("CanCard");
        var heard = new List<string>();
        game.Currencies.onVantorCurrencyChanged += (_, _, _, difference) => heard.Add($"copies {difference}");
        game.Currencies.onCurrencyUnlocked += _ => heard.Add("unlocked");
        game.Currencies.onCurrencyUpgraded += (_, from, to) => heard.Add($"level {from} to {to}");
        game.Cash = 35;

        game.Currencies.AddCurrencyAmount("CanCard", 2);
        game.Currencies.AddCurrencyAmount("CanCard", 4);
        card.Upgrade();
        card.Upgrade();
        Assert.True(card.isMaxLevel);
        // The third upgrade at the highest level must neither cost nor announce anything. The two
        // before it used up all 6 copies and 30 of the 35 cash, yet the card stays unlocked
        // without copies.
        card.Upgrade();

        Assert.Equal(["unlocked", "copies 2", "copies 4", "copies -2", "level 0 to 1", "copies -4", "level 1 to 2"], heard);
        Assert.Equal((0, 5, 2), (card.Get(), game.Cash, card.currentLevel));
        Assert.True(card.isUnlocked);
    }

    [Fact]
    public void Setting_the_same_content_again_keeps_the_cards_and_their_work()
    {
        game.BuyFirstScheme();
        game.Currencies.AddCurrencyAmount("CanCard", 1);

        // The id is set to the content already in use; a reload at this point would lose the card
        // and with it the raised payout.
        game.Player.contentId = "Main";
        game.Player.ForceSave();

        Assert.Equal(1, game.Currencies.GetCurrencyAmount("CanCard"));
        Assert.Equal(8, game.Economy.GetPayout(game.Scheme, true));
    }

    [Fact]
    public void Another_content_has_its_own_cards_and_leaves_no_others_in_the_save()
    {
        game.Currencies.AddCurrencyAmount("CanCard", 7);
        game.Currencies.AddCurrencyAmount("Beer", 5);

        game.Player.contentId = "Event";
        game.Player.ForceSave();

        // Only the cards go with the content. The save is searched by the key prefix of the old
        // content, so leftovers would be found even if no balance showed them.
        Assert.Equal(0, game.Currencies.GetCurrencyAmount("CanCard"));
        Assert.Equal(5, game.Currencies.GetCurrencyAmount("Beer"));
        Assert.DoesNotContain(game.Player.Save.GetIterator(), entry => entry.Key.StartsWith("Main.CanCard"));
    }

    [Fact]
    public void The_shown_amount_waits_for_the_reward_that_flies_to_it()
    {
        var shown = game.Currencies.GetCurrencyConnector("Cash");
        var provider = game.Currencies.CurrencyProvider;

        // The flight has to be registered before the gain. It holds back one gain of exactly this
        // size, so the 7 shows at once and the first 100 doesn't.
        var flight = provider.AddCurrencyModifierEvent("Cash", 100);
        game.Currencies.AddCurrencyAmount("Cash", 100);
        game.Currencies.AddCurrencyAmount("Cash", 7);
        Assert.Equal(7, shown.Amount);

        game.Currencies.AddCurrencyAmount("Cash", 100); // another reward of the same size, which doesn't fly
        Assert.Equal(107, shown.Amount);

        // A forced update must not reveal the flying 100 early; it appears only when the flight is
        // removed, making 107 into 207.
        provider.ForceCurrenciesUpdate();
        Assert.Equal(107, shown.Amount);

        provider.RemoveCurrencyModifierEvent("Cash", flight);
        Assert.Equal(207, shown.Amount);
    }

    [Fact]
    public void A_reward_paid_before_its_flight_shows_when_the_flight_has_landed()
    {
        var shown = game.Currencies.GetCurrencyConnector("Cash");
        var provider = game.Currencies.CurrencyProvider;

        var cached = provider.AddCurrencyModifierEvent("Cash", 50);
        game.Currencies.AddCurrencyAmount("Cash", 50);
        // Removing the event without synchronizing leaves the shown amount at 0 although 50 are
        // owned, so a later flight can still bring them.
        provider.RemoveCurrencyModifierEventWithoutSynchronizing("Cash", cached);
        Assert.Equal(0, shown.Amount);

        // This flight is registered after the payment, with no new gain to hold back. Its landing
        // brings the shown amount up to what is owned.
        var flight = provider.AddCurrencyModifierEvent("Cash", 50);
        Assert.Equal(0, shown.Amount);
        provider.RemoveCurrencyModifierEvent("Cash", flight);
        Assert.Equal(50, shown.Amount);
    }

    [Fact]
    public void A_correction_by_the_server_shows_with_the_next_change()
    {
        var shown = game.Currencies.GetCurrencyConnector("Cash");
        game.Currencies.onCurrencyChanged += (_, _, _, difference) => Assert.Equal(1, difference);

        // The correction sets the owned amount to 5 without raising the change event or moving the
        // shown amount. The next gain of 1 reports only itself but shows both together, 6.
        game.Currencies.ApplyServerCorrection("Cash", 5);
        Assert.Equal((5, 0), (game.Cash, shown.Amount));

        game.Currencies.AddCurrencyAmount("Cash", 1);
        Assert.Equal(6, shown.Amount);
    }

    [Fact]
    public void Missing_amounts_get_dearer_the_more_is_missing()
    {
        game.Records.AddData("Rate", new VantorExchangeRateData("Rate", 1));
        game.Records.AddData("Cards", new VantorExchangeRateData("Cards", 1.1));
        var rates = new ContentExchangeRateData("Rate") { cardScalingValueId = "Cards" }.CreateExchangeRateCollection(
            game.Records
        );
        // A copy of the card is changed and filed under the same id, so the record of the game
        // itself isn't edited.
        var card = new VantorCurrencyData(game.Records.GetData<VantorCurrencyData>("FastCard"))
        {
            lootValue = 5,
            isActive = true,
        };
        game.Records.AddData(card.id, card);

        var price = rates.ConvertMissingCurrencyAmount(
            game.Currencies.GetCurrency(card.id),
            3,
            game.Currencies.GetCurrency("Cash")
        );

        // Three missing copies at a loot value of 5 make 15 at the rate of 1, and the scaling of
        // 1.1 applied twice makes it 15 × 1.21 = 18.15. The comparison allows for rounding after
        // ten decimals.
        Assert.Equal(18.15, price, 10);
    }
}
