namespace Vantor.Play;

public static class NightMoneyPlay
{
    [Play(
        "With MAX, a steady row of clicks buys bonuses, but never for most of a night's money where another scheme is far better; a click after a pause does"
    )]
    public static void NightMoney(Player player)
    {
        OpenFirstSchemesOfSecondSeason(player, [75, 25, 25, 1]);
        var hotel = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 3.2e9);
        for (var clicks = 0; clicks < 6; clicks++)
        {
            player.TapOn(hotel, "buyProgressButton");
            player.Wait(1.6f);
        }

        Assert.Equal(150, hotel.businessSavedData.progression);
        player.See("far more at Wake-Up Gong");
        player.Shot("warning");

        player.Wait(2);
        player.TapOn(hotel, "buyProgressButton");
        Assert.Equal(200, hotel.businessSavedData.progression);
    }

    /// <summary>With so many customers each, and on autopilot.</summary>
    private static void OpenFirstSchemesOfSecondSeason(Player player, int[] customers)
    {
        player.Start(Saves.BeforeFire);
        player.BurnSeason();
        player.See("0 of");
        player.Wait(1);
        foreach (var (scheme, count) in player.Season.businesses.Cast<VantorScheme>().Zip(customers))
        {
            if (!scheme.hasSchemeCard)
                player.SetAmount(scheme.GetSchemeUnlockRequirement(), 1);
            player.SetAmount(CurrencyIds.Cash, 1e12);
            scheme.Buy();
            scheme.Automate();
            if (count > 1)
                scheme.IncrementProgression(count - 1);
        }

        player.CloseAndRestart(TimeSpan.FromSeconds(5)); // skips the celebrations of all that
        player.Wait(3);
        if (!player.Services.screenController.navBar.maxMode)
            player.Tap("maxButton");
    }
}
