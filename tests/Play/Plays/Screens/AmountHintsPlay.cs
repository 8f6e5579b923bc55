using System.Globalization;
using System.Text.RegularExpressions;
using Tessaro.Engine;

namespace Vantor.Play;

public static class AmountHintsPlay
{
    [Play("A click on cash, beer or eggs tells what they are for, and the next click does what it was meant for")]
    public static void AmountHints(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Wait(1);
        foreach (
            var (button, hint) in new[]
            {
                ("aboutCash", "Buys schemes"),
                ("aboutBeer", "Makes your cards better"),
                ("aboutEggs", "For crates at the store"),
            }
        )
        {
            player.Tap(button);
            player.See(hint);
            player.Wait(0.5f);
            player.Shot(button);
        }

        player.TapAt(0.66f, 0.995f); // the button of the eggs reaches above what it explains
        player.Wait(0.5f);
        player.SeeNo<GenericTooltip>();

        player.Tap("schemeCardsButton");
        player.See("What this season earns");

        player.Start(Saves.EightSchemes);
        player.Tap("aboutCash");
        player.See("After T come aa");
        player.Wait(0.5f);
        player.Shot("letters");
    }

    [Play("A mouse that rests on a thing is told what it is, until it moves on or clicks")]
    public static void HintsAtRest(Player player)
    {
        player.Start(Saves.Season3);
        player.Wait(1);
        var hints = new[] { ("aboutCash", "Buys schemes"), ("buyProgressButton", "That pays off") };
        foreach (var (button, hint) in hints)
        {
            player.RestOn(button);
            player.See(hint);
            player.RestOn("schemeCardsButton");
            player.SeeNo<GenericTooltip>();
        }

        player.RestOn("buyProgressButton");
        var cash = player.AmountOf(CurrencyIds.Cash);
        player.Tap("buyProgressButton");
        Assert.True(player.AmountOf(CurrencyIds.Cash) < cash, "The hint took the click.");
        player.SeeNo<GenericTooltip>();

        player.Tap("aboutCash");
        player.Wait(0.5f);
        player.RestOn("aboutCash");
        player.Tap("aboutCash");
        player.SeeNo<GenericTooltip>(); // a hand that trembles has asked for no second hint

        player.RestOn("buyProgressButton");
        player.Escape();
        player.See<QuitDialog>();
    }

    [Play("Customers whose bonus pays more than they cost pay off at once, others not before the next payout")]
    public static void BonusThatPaysItself(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[1];
        player.SetAmount(CurrencyIds.Cash, 1e15);
        scheme.IncrementProgression(scheme.CustomersToBonus() - 1);
        player.Wait(1);
        player.TapOn(scheme, "bonusButton");
        player.See("pays off at once");
        player.Wait(0.5f);
        player.Shot("hint");

        var hint = player.See<GenericTooltip>().Object.GetBelow<Label>().First().Text;
        var promised = double.Parse(Regex.Match(hint, @"Reward: ([\d.]+) M").Groups[1].Value, CultureInfo.InvariantCulture) * 1e6;
        var price = player.Services.economy.GetIncrementProgressionCost(1, scheme, true);
        player.SetAmount(CurrencyIds.Cash, price);
        scheme.IncrementProgression(1);
        Assert.InRange(player.AmountOf(CurrencyIds.Cash) / promised, 0.98, 1.02);

        var slow = player.Season.businesses[2];
        while (player.Services.timerService.now - slow.businessSavedData.startProducingTime > TimeSpan.FromSeconds(2))
            player.Wait(0.5f); // the server would correct a payout
        ((VantorBusinessBalanceData)slow.businessBalanceData).basePayout *= 100; // as after many upgrades
        player.TapOn(slow, "bonusButton");
        player.See("The next payout pays for that");
    }

    [Play("The button and the bar below it say the same of the same customers, at the fair, too")]
    public static void SameFigures(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.InEvent })
        {
            player.Start(save);
            player.Tap("maxButton");
            var scheme = player.Season.businesses[0];
            var price = player.Services.economy.GetIncrementProgressionCost(scheme.CustomersToBonus(), scheme, true);
            player.SetAmount(CurrencyIds.Cash, price * 1.01);
            player.RestOn("buyProgressButton");
            var text = player.See<GenericTooltip>().Object.GetBelow<Label>().Single().Text;
            Assert.StartsWith($"{scheme.CustomersToBonus()} more customers bring", text);
            player.TapOn(scheme, "bonusButton");
            Assert.Equal(text, player.See<GenericTooltip>().Object.GetBelow<Label>().Single().Text);
        }
    }

    [Play("Customers who stop short of a bonus say so if those who reach it pay off much sooner")]
    public static void BetterWithBonus(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 1e15);
        scheme.IncrementProgression(scheme.CustomersToBonus() - 2);
        player.Wait(1);
        player.RestOn("buyProgressButton");
        player.See("One more customer brings");
        player.See("2 would reach the bonus");
        player.Wait(0.5f);
        player.Shot("better");
    }
}
