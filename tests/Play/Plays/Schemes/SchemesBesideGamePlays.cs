using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>In a wide window, most schemes stand left and right of the game.</summary>
public static class SchemesBesideGamePlays
{
    [Play("All schemes are in sight at once, and those beside the game sell in the store, too, by a MAX button that is there")]
    public static void WholeStreet(Player player)
    {
        StartWide(player, Saves.EightSchemes);
        var schemes = player.Season.businesses;
        Assert.All(schemes, scheme => Assert.True(player.IsFullyInSight(scheme), $"{scheme.businessData.id} isn't in sight."));
        player.Shot("alley");

        player.SetAmount(CurrencyIds.Cash, 1e60);
        player.Tap("storeButton/button");
        player.See<StoreScreenView>();
        player.Wait(1);
        player.Shot("store");
        var last = schemes[^1];
        var customers = last.businessSavedData.progression;
        player.TapOn(last, "buyProgressButton");
        Assert.Equal(customers + 1, last.businessSavedData.progression);
        player.SetAmount(CurrencyIds.Cash, player.Services.economy.GetIncrementProgressionCost(10, last, true)); // no bonus with a crate
        player.Tap("maxButton");
        player.TapOn(last, "buyProgressButton");
        Assert.True(last.businessSavedData.progression > customers + 2);
        Assert.Equal(ScreenId.Store, player.Services.screenController.currentScreen);

        player.Services.screenController.ShowScreen(ScreenId.BurnCards); // no tabs there, and no MAX button
        player.See<BurnCardsScreenView>();
        player.Wait(1);
        player.Shot("stove");
        player.SetAmount(CurrencyIds.Cash, 1e60);
        customers = last.businessSavedData.progression;
        player.TapOn(last, "buyProgressButton");
        Assert.Equal(customers, last.businessSavedData.progression);
    }

    [Play(
        "Customers are cream if they take much cash that would pay off sooner elsewhere; all others, and always some, are green"
    )]
    public static void ColoursOfCustomers(Player player)
    {
        StartWide(player, Saves.Season3);
        var (paysAtOnce, slower) = (player.Season.businesses[1], player.Season.businesses[2]); // the next bonus pays for its customers
        SetCash(slower, 1, times: 1);
        Assert.False(IsGreen(slower));
        var reward = 30 * player.AmountOf(CurrencyIds.Cash);
        var currencies = player.Services.currencyManager;
        currencies.CurrencyProvider.AddCurrencyModifierEvent(CurrencyIds.Cash, reward);
        currencies.AddCurrencyAmount(CurrencyIds.Cash, reward);
        player.Wait(0.1f);
        Assert.True(IsGreen(slower)); // what still flies to the bar can be spent, too
        currencies.RemoveCurrencyAmount(CurrencyIds.Cash, reward); // the server knows nothing of it
        currencies.CurrencyProvider.CleanAllModifierEvents();

        foreach (var _ in new[] { "x1", "MAX" })
        {
            SetCash(paysAtOnce, paysAtOnce.CustomersToBonus(), times: 1.05);
            Assert.Equal((true, false), (IsGreen(paysAtOnce), IsGreen(slower)));
            SetCash(paysAtOnce, paysAtOnce.CustomersToBonus(), times: 0.8);
            Assert.True(IsGreen(paysAtOnce)); // the rest is soon earned
            player.Tap("maxButton");
        }

        var manual = player.Season.businesses[4];
        player.SetAmount(CurrencyIds.Cash, manual.costToBuy);
        player.TapOn(manual, "button");
        player.Wait(1);
        player.Tap("maxButton");
        player.SetAmount(CurrencyIds.Cash, 1.1 * manual.costToAutomate);
        var oldest = player.Season.businesses[0];
        oldest.IncrementProgression(oldest.CustomersToBonus());
        Ask(oldest, "would have to wait");
        SetCash(paysAtOnce, paysAtOnce.CustomersToBonus(), times: 1.05);
        var better = player.Services.viewDataManager.OfScheme(paysAtOnce.businessData.id).localizedName;
        Ask(slower, $"{better} pays off sooner.");
        SetCash(paysAtOnce, 1, times: 0.9);
        Ask(oldest, $"{better} pays off sooner,</nobr> <nobr>even if you wait for it.");

        StartWide(player, Saves.EightSchemes);
        var slow = player.Season.businesses[0];
        SetCash(slow, 1, times: 15);
        Assert.False(IsGreen(slow));
        SetCash(slow, 1, times: 25);
        Assert.True(IsGreen(slow));
        foreach (var shot in new[] { "x1", "MAX" })
        {
            foreach (var scheme in player.Season.businesses)
            {
                SetCash(scheme, 1, times: 1.1);
                Assert.Contains(player.Season.businesses, IsGreen);
            }

            player.Shot(shot);
            player.Tap("maxButton");
        }

        // What is bought in one scheme can change the colours of all, and they don't wait for the next payout.
        foreach (var bought in player.Season.businesses)
        {
            foreach (var times in new[] { 1.2, 2, 4, 8 })
            {
                SetCash(bought, 1, times);
                bought.IncrementProgression(1);
                player.Wait(0.1f);
                var shown = player.Season.businesses.ToDictionary(scheme => scheme, IsGreen);
                player.Services.currencyManager.CurrencyProvider.ForceCurrenciesUpdate();
                Assert.All(player.Season.businesses, scheme => Assert.Equal(IsGreen(scheme), shown[scheme]));
            }
        }

        void Ask(IBusiness scheme, string answer)
        {
            player.TapOver(PlaceOf(player, scheme).Object.ButtonNamed("buyProgressButton"));
            player.See(answer);
            player.Wait(15); // until the question is gone
        }

        void SetCash(IBusiness scheme, int customers, double times)
        {
            player.SetAmount(
                CurrencyIds.Cash,
                times * player.Services.economy.GetIncrementProgressionCost(customers, scheme, true)
            );
            player.Wait(0.1f);
        }

        bool IsGreen(IBusiness scheme) => Player.LooksPayable(PlaceOf(player, scheme).Object.ButtonNamed("buyProgressButton"));
    }

    [Play("A new player, who should look at the first schemes, can ask those beside the game what opens them")]
    public static void ClosedSchemesBesideGame(Player player)
    {
        StartWide(player, Saves.New);
        player.Wait(1);
        player.Shot("houses");
        player.TapOn(player.Season.businesses[^1], "requirementsButton");
        player.See<SchemeRequirementsDialog>();
    }

    [Play("A window that gets wide shows the first schemes at once, however far the list was scrolled")]
    public static void WidenAfterScroll(Player player)
    {
        player.Start(Saves.EightSchemes);
        player.Wait(1);
        for (var notches = 0; notches < 8; notches++)
        {
            player.Stage.Get<Input>().Wheel(player.Stage.Get<Screen>().Size / 2, new(0, -2));
            player.Wait(0.3f);
        }

        player.Resize(1920, 1080);
        player.Wait(0.1f);
        var first = player.Services.screenController.GetScheme(player.Season.businesses[0].businessData.id).Object;
        var place = player.PlaceOf(first);
        player.Wait(6);
        Assert.Equal(place.Y, player.PlaceOf(first).Y, 2); // it doesn't slide there
    }

    [Play(
        "What quick upgrades bring a scheme beside the game is shown there after the last one, while the player stays with the cards"
    )]
    public static void UpgradesBesideGame(Player player)
    {
        StartWide(player, Saves.Rich);
        var scheme = player.Season.businesses.Last(scheme => scheme.businessSavedData.isPurchased);
        var card = player.Card(scheme.businessData.associatedUpgradeableCurrencyIds[0]);
        string Bonus() => $"x{card.MainModifier().GetAmount(card.currentLevel)}";
        player.Tap("schemeCardsButton");
        var tiles = player.See<CardScreenView>().Object.GetBelow<SchemeCardView>(includeInactive: true);
        player.Wait(1);
        var (level, before) = (card.currentLevel, Bonus());
        while (card.currentLevel < level + 3)
        {
            Assert.False(player.Sees<SchemeModifierEffectView>());
            player.ScrollAndTap(tiles.First(tile => tile.cardId == card.upgradeableId).Object.ButtonNamed("upgradeButton"));
            player.See<SchemeCardUpgradeDialog>();
            player.Tap("upgradeButton");
            player.Wait(0.35f);
        }

        player.See($"{before} →</size><br>{Bonus()}");
        Assert.True(player.See<SchemeModifierEffectView>().Object.IsBelow(PlaceOf(player, scheme).Object));
        player.Wait(0.5f);
        player.Shot("effect");
        Assert.Equal(ScreenId.SchemeCards, player.Services.screenController.currentScreen);
    }

    [Play("A lesson lights up a scheme beside the game, points at its price, and lets no other click through")]
    public static void LessonBesideGame(Player player)
    {
        StartWide(player, Saves.AfterTutorial);
        player.SetAmount(CurrencyIds.Cash, 1e12);
        var scheme = player.Season.businesses[2];
        var customers = scheme.businessSavedData.progression;
        player.Teach(
            $"""
            <FtueScrollToScheme schemeId="{scheme.businessData.id}"/>
            <FtueRevealOnSchemeTarget schemeId="{scheme.businessData.id}" targetElementName="buyProgressButton"/>
            <FtueShowArrowOnSchemeAction schemeId="{scheme.businessData.id}" targetElementName="buyProgressButton" arrowOffset="0 -110"/>
            <FtueTapSchemeButtonAction schemeId="{scheme.businessData.id}" targetElementName="buyProgressButton"/>
            """
        );
        player.Wait(1);
        player.TapOn(player.Season.businesses[3], "buyProgressButton");
        player.TapAt(-0.9f, 0.95f);
        Assert.NotNull(player.Scene());
        player.FollowArrow("buyProgressButton");
        player.SeeNothingLeftOfTutorial();
        Assert.Equal(customers + 1, scheme.businessSavedData.progression);
    }

    [Play("The window is dragged wide and narrow again while the player buys, also from schemes that have just jumped")]
    public static void WindowDragged(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.SetAmount(CurrencyIds.Cash, 1e12);
        player.Wait(1);
        var (first, third) = (player.Season.businesses[0], player.Season.businesses[2]);
        var widths = Enumerable.Range(0, 40).Select(step => 600 + 35 * step).ToArray();
        foreach (var width in widths.Concat(widths.Reverse()))
        {
            player.Wait(1.6f); // cream customers aren't bought in a hurry
            var wasWide = IsBesideGame(player, third);
            player.Resize(width, 1080);
            Assert.Equal(1, Buy(player, first));
            if (IsBesideGame(player, third) == wasWide)
                continue;

            player.Shot($"jump-at-{width}");
            if (!wasWide)
                Assert.Equal(1, Buy(player, third));
        }

        Assert.False(IsBesideGame(player, third));
    }

    private static void StartWide(Player player, Save save)
    {
        player.Load(save);
        player.Resize((int)Player.WideWindow.X, (int)Player.WideWindow.Y);
        player.Reopen();
        player.Wait(1);
    }

    /// <returns>How many customers a click on the price has brought.</returns>
    private static int Buy(Player player, IBusiness scheme)
    {
        var customers = scheme.businessSavedData.progression;
        player.TapOver(PlaceOf(player, scheme).Object.ButtonNamed("buyProgressButton"));
        return scheme.businessSavedData.progression - customers;
    }

    private static bool IsBesideGame(Player player, IBusiness scheme) =>
        Math.Abs(PlaceOf(player, scheme).WorldBounds.Centre.X) > Screen.CanvasWidth / 2 / Screen.UnitsPerWorldUnit;

    private static bool IsFullyInSight(this Player player, IBusiness scheme)
    {
        var (place, window) = (PlaceOf(player, scheme).WorldBounds, player.Stage.Get<Screen>().View);
        return player.Services.screenController.IsInSight(player.Services.screenController.GetScheme(scheme.businessData.id))
            && window.Contains(place.Position)
            && window.Contains(place.Position + place.Size);
    }

    private static Transform PlaceOf(Player player, IBusiness scheme) =>
        player.Services.screenController.GetScheme(scheme.businessData.id).Transform;
}
