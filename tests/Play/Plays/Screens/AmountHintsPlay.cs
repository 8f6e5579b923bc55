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

    [Play("What the player has is rounded and written in full, and short only where that doesn't fit")]
    public static void AmountsInFull(Player player)
    {
        player.Start(Saves.InEvent);
        player.SetAmount(CurrencyIds.Eggs, 6.8);
        player.SetAmount(CurrencyIds.Crystals, 12_345.6);
        player.SetAmount(CurrencyIds.Beer, 123_456);
        player.SeeBalancesInBar();
        player.See("123456");
        player.See("12346");
        player.Tap("gangCardsButton");
        player.See("12345.6");
        player.Tap("sellCardsButton");
        player.See("12345.6");
        player.Escape();
        player.Tap("storeButton");
        player.See("12345.6");

        player.SetAmount(CurrencyIds.Crystals, 1_234_567);
        player.See("1.2 M");
        player.SetAmount(CurrencyIds.Eggs, 123_456_789_012);
        player.See("123 B");
    }

    [Play("A mouse that rests on a thing is told what it is, until it moves on or clicks")]
    public static void HintsAtRest(Player player)
    {
        player.Start(Saves.Season3);
        player.Wait(1);
        var hints = new[] { ("aboutCash", "Buys schemes"), ("maxButton", "a click buys one customer") };
        foreach (var (button, hint) in hints)
        {
            player.RestOn(button);
            player.See(hint);
            player.RestOn("schemeCardsButton");
            player.SeeNo<GenericTooltip>();
        }

        var navBar = player.See<NavBarView>();
        var isMax = navBar.maxMode;
        player.RestOn("maxButton");
        player.Tap("maxButton");
        Assert.True(navBar.maxMode != isMax, "The hint took the click.");
        player.SeeNo<GenericTooltip>();

        player.Tap("aboutCash");
        player.Wait(0.5f);
        player.RestOn("aboutCash");
        player.Tap("aboutCash");
        player.SeeNo<GenericTooltip>(); // a hand that trembles has asked for no second hint

        player.RestOn("maxButton");
        player.Escape();
        player.See<QuitDialog>();
    }
}
