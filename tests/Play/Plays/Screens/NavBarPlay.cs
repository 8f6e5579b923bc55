namespace Vantor.Play;

public static class NavBarPlay
{
    [Play("Each tab leads to its screen, no tab answers while a goal is claimed, and MAX is kept over a restart")]
    public static void NavBar(Player player)
    {
        player.Start(Saves.Season3);
        var screens = player.Services.screenController;
        foreach (
            var (tab, screen) in new[]
            {
                ("schemeCardsButton", ScreenId.SchemeCards),
                ("gangCardsButton", ScreenId.GangCards),
                ("storeButton", ScreenId.Store),
                ("homeButton", ScreenId.Scheme),
            }
        )
        {
            player.Tap($"{tab}/button");
            player.WaitUntil(() => screens.currentScreen == screen, $"screen {screen}");
            Assert.Equal([screen], OpenTabs());
            Assert.Equal(screen == ScreenId.Scheme, player.CanTap("maxButton")); // in a wide window it is always there
            player.Shot(tab);
        }

        screens.navBar.SetGoalClaimState(true);
        player.Tap("storeButton/button");
        player.Wait(0.5f);
        Assert.Equal([ScreenId.Scheme], OpenTabs());
        Assert.Equal(ScreenId.Scheme, screens.currentScreen);

        var wasMax = screens.navBar.maxMode;
        player.Tap("maxButton");
        player.KillAndRestart();
        Assert.NotEqual(wasMax, player.Services.screenController.navBar.maxMode);

        IEnumerable<ScreenId> OpenTabs() =>
            screens.navBar.Object.GetBelow<NavButton>().Where(tab => tab.isSelected).Select(tab => tab.screenId);
    }

    [Play("A click on a tab while the alley shows what an upgrade brings leads there, and nothing leads back")]
    public static void TabAfterUpgrade(Player player)
    {
        player.Start(Saves.Rich);
        foreach (var seconds in new[] { 0, 0.3f, 0.6f })
        {
            player.Services.ShowCardDetails(UpgradePlays.CardForAllSchemes(player));
            player.Tap("upgradeButton");
            player.SeeNo<CardDetailsDialog>();
            player.Wait(seconds);
            player.Tap("gangCardsButton/button");
            player.Wait(5);
            Assert.Equal(ScreenId.GangCards, player.Services.screenController.currentScreen);
        }
    }

    [Play("A tab that the season still keeps closed says when it opens")]
    public static void LockedTabs(Player player)
    {
        player.Start(Saves.New);
        Ask("maxButton", "Opens after one more goal");

        player.Start(Saves.AfterTutorial);
        var screens = player.Services.screenController;
        foreach (var tab in new[] { "schemeCardsButton", "gangCardsButton" }.Where(tab => IsLocked(tab)))
            Ask($"{tab}/button", "Opens after ");
        Ask("storeButton/button", "Opens early next season");
        Assert.Equal(ScreenId.Scheme, screens.currentScreen);

        player.Tap("storeButton/button");
        player.See<LockNote>();
        player.Resize(960, 1280);
        Assert.False(player.Sees<LockNote>(), "A tooltip must not stay where its tab was.");

        player.Tap("storeButton/button");
        player.See<LockNote>();
        screens.ShowQuitDialog();
        player.Wait(0.5f);
        player.Tap("greenButton"); // the tooltip doesn't take this click

        bool IsLocked(string tab) => player.Find(tab).Get<NavButton>()!.isCorralled;

        void Ask(string place, string answer)
        {
            player.Tap(place);
            player.See(answer);
            player.Wait(0.5f);
            player.Shot(place.Replace("/button", ""));
            player.TapAt(0.5f, 0.5f);
            player.SeeNo<LockNote>();
        }
    }

    [Play("A tab's badge says NEW until its cards have been seen, and then counts those that can be upgraded")]
    public static void Badges(Player player)
    {
        player.Start(Saves.Rich);
        var tab = player.Find("gangCardsButton");
        var fresh = tab.GetBelow<NewBadgeController>(includeInactive: true).Single();
        var upgrades = tab.GetBelow<CurrencyBadgeController>(includeInactive: true).Single();
        var cards = player.Services.currencyManager.GetAllVantorCurrencies();

        Mark(CardViewedState.NotViewed);
        Assert.Equal((true, false), (fresh.showBadge, upgrades.showBadge));
        player.CheckShapes<CurrencyBarView>("panelSprite"); // a rich player's amounts fit
        player.Shot("new");

        Mark(CardViewedState.Viewed);
        Assert.Equal((false, true), (fresh.showBadge, upgrades.showBadge));
        player.Shot("upgrades");

        var spent = cards.First(card => card.currencyType is VantorCurrencyType.Gang && card.CanUpgrade());
        player.SetAmount(spent.upgradeableId, spent.GetUpgradeRequirement(spent.upgradeableId));
        VantorPlayerPrefs.SetCardViewedState(spent, CardViewedState.NotViewed);
        player.Wait(0.5f);
        Assert.True(fresh.showBadge);
        spent.Upgrade();
        player.Wait(0.5f);
        Assert.Equal((false, true), (fresh.showBadge, upgrades.showBadge));

        void Mark(CardViewedState state)
        {
            foreach (var card in cards)
                VantorPlayerPrefs.SetCardViewedState(card, state);
            player.Wait(0.5f);
        }
    }

    [Play("A click on a tab beside a dialog closes the dialog, and does nothing else")]
    public static void TabBesideDialog(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("settingsButton");
        player.See<SettingsDialog>();
        player.Wait(0.5f);
        player.TapOver(player.Find("gangCardsButton"));
        player.SeeNo<SettingsDialog>();
        player.Wait(0.5f);
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
    }
}
