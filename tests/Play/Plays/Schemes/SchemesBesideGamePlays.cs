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

    [Play("Two rows of bubbles leave all schemes in sight, also below the souvenirs")]
    public static void WholeStreetBelowBubbles(Player player)
    {
        foreach (var save in new[] { Saves.Season3, Saves.EightSchemes })
        {
            player.Start(save, allowsCheats: true);
            player.ShowAllOffers();
            player.Resize((int)Player.WideWindow.X, (int)Player.WideWindow.Y);
            player.Wait(1);
            player.Shot("bubbles");
            Assert.All(player.Season.businesses, scheme => Assert.True(player.IsFullyInSight(scheme)));
        }
    }

    [Play("The season's books above the scheme cards count an autopilot that is bought beside the game, wherever its card is")]
    public static void BooksBesideGame(Player player)
    {
        StartWide(player, Saves.Rich);
        player.SetAmount(CurrencyIds.Cash, 1e20);
        player.Tap("schemeCardsButton");
        player.See("3/8");
        player.TapOn(player.Season.businesses[3], "automateBubble");
        player.Tap("automateButton");
        player.See("4/8");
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

    [Play("What quick upgrades bring a scheme beside the game is shown there after the last one")]
    public static void UpgradesBesideGame(Player player)
    {
        StartWide(player, Saves.Rich);
        var scheme = player.Season.businesses.Last(scheme => scheme.businessSavedData.isPurchased);
        var card = player.Card(scheme.businessData.associatedUpgradeableCurrencyIds[0]);
        player.Tap("schemeCardsButton");
        var tiles = player.See<CardScreenView>().Object.GetBelow<SchemeCardView>(includeInactive: true);
        player.Wait(1);
        var level = card.currentLevel;
        while (card.currentLevel < level + 3)
        {
            Assert.False(player.Sees<SchemeModifierEffectView>());
            player.ScrollAndTap(tiles.First(tile => tile.cardId == card.upgradeableId).Object.ButtonNamed("upgradeButton"));
            player.See<SchemeCardUpgradeDialog>();
            player.Tap("upgradeButton");
            player.Wait(0.35f);
        }

        Assert.True(player.See<SchemeModifierEffectView>().Object.IsBelow(PlaceOf(player, scheme).Object));
        player.See($"x{card.MainModifier().GetAmount(card.currentLevel)}");
        player.Wait(0.3f);
        player.Shot("effect");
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
        var isAboveTabs = place.Bottom >= player.See<NavBarView>().Transform.WorldBounds.Top - 0.01f;
        return PlaceOf(player, scheme).Object.IsActive
            && (isAboveTabs || IsBesideGame(player, scheme))
            && window.Contains(place.Position)
            && window.Contains(place.Position + place.Size);
    }

    private static Transform PlaceOf(Player player, IBusiness scheme) =>
        player.Services.screenController.GetScheme(scheme.businessData.id).Transform;
}
