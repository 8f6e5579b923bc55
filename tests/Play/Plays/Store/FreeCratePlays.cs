namespace Vantor.Play;

public static class FreeCratePlays
{
    private const string LunchBox = "Product15";

    [Play("The free crate calls from the store's tab, opens once, and comes back after four hours")]
    public static void FreeCrate(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.screenController.SetTimerGachaState(true);
        ComeBackLater(player);
        player.Shot("bubble");
        var screens = player.Services.screenController;
        screens.navBar.isGoalBeingClaimed = true;
        player.Tap("freeCrateButton");
        player.Wait(0.5f);
        Assert.Equal(ScreenId.Scheme, screens.currentScreen);

        screens.navBar.isGoalBeingClaimed = false;
        player.Tap("freeCrateButton");
        player.Wait(1.5f);
        var bonus = screens.timerGacha.timerGachaRewardData.GetBonus(
            player.Services.currencyManager,
            player.Services.economy,
            player.Season
        );
        Assert.True(bonus.amount > 0);
        player.See($"up to {100 + bonus.amount}");
        player.Shot("ready");

        var beer = player.AmountOf(CurrencyIds.Beer);
        player.Tap("openButton");
        player.OpenCrate();
        player.SeeCardsThrough();
        Assert.InRange(player.AmountOf(CurrencyIds.Beer) - beer - bonus.amount, 25, 100);
        var tile = player.LookAtProduct(LunchBox);
        player.See("3h 59m");
        player.Shot("waiting");
        player.TapOver(tile.button!.Object);
        player.Wait(1);
        Assert.False(player.Sees<GachaRewardsView>());

        player.CloseAndRestart(TimeSpan.FromSeconds(5));
        Assert.True(player.Services.screenController.timerGachaNotification.isHidden);
        player.LetPass(TimeSpan.FromHours(4));
        player.WaitUntil(() => !player.Services.screenController.timerGachaNotification.isHidden, "next free crate");
    }

    [Play("The store's tab leads to the offers, and the free crate's bubble to its tile below them")]
    public static void FreeCrateBelowOffers(Player player)
    {
        player.Start(Saves.Season3);
        ComeBackLater(player);
        player.KeepOnlyOffer(OfferTaps.Toast);
        player.Tap("storeButton");
        player.Wait(1.5f);
        player.Shot("offers");
        var tile = player.Services.screenController.storeScreen!.FindProductView(LunchBox)!;
        Assert.True(player.PlaceOf(tile.Object).Y < 0.4);

        player.Tap("freeCrateButton");
        player.Wait(1.5f);
        player.Shot("middle");
        Assert.InRange(player.PlaceOf(tile.Object).Y, 0.4, 0.65);
        Assert.True(player.CanTap("openButton"));
    }

    [Play("A free crate for which the server sends no results says so, and can be opened later")]
    public static void FreeCrateWithoutResults(Player player)
    {
        player.ExpectError("Bad DiceBag");
        player.Start(Saves.Season3);
        player.Server.Reply("gacha/getDiceBag", "{}");
        ComeBackLater(player);
        player.TapProduct(LunchBox);
        player.See("The Lid Is Stuck");
        player.Wait(0.5f);
        player.Escape();

        player.Server.Recover();
        player.TapProduct(LunchBox);
        player.OpenCrate();
    }

    [Play("The tutorial's crate takes the free crate's place once, and starts its countdown")]
    public static void FreeCrateOfTutorial(Player player)
    {
        player.Start(Saves.Season3);
        var lastOpened = SavedDataUtilities.GetKey("VantorContent1", VantorContentSavedData.TIMER_GACHA);
        player.Server.WithPlayer(kept => kept.State[lastOpened] = null); // the tutorial hands out the player's first free crate
        ComeBackLater(player);
        var screens = player.Services.screenController;
        var (usual, welcome) = (screens.timerGacha, screens.content.vantorContentData.FTUEGachaId);
        var opened = 0;
        screens.FtueOverrideTimerGacha(welcome);
        screens.timerGacha.onOpenedGacha += (_, _) => opened++;
        player.TapProduct(LunchBox);
        player.OpenCrate();
        player.SeeCardsThrough();

        Assert.Equal((1, usual), (opened, screens.timerGacha));
        player.LookAtProduct(LunchBox);
        player.See("3h 59m");
    }

    [Play("A lesson about the free crate takes a click on its badge, and one on the tab beside it")]
    public static void FreeCrateBadgeInLesson(Player player)
    {
        player.Start(Saves.Season3);
        ComeBackLater(player);
        foreach (var button in new[] { "freeCrateButton", "storeButton" })
        {
            player.Tap("homeButton");
            player.Teach(
                """
                <FtueLayerGachaNotificationButtonAction/>
                <FtueShowArrowOnGachaNofiticationButtonAction targetElementName="freeCrateButton" arrowDirection="PointDown" arrowOffset="0 130"/>
                <FtueTapGachaNotificationButtonAction/>
                """
            );
            player.WaitUntil(() => player.ArrowTarget() is not null, "arrow");
            player.Wait(0.5f);
            player.TapOver(player.Find(button));
            player.WaitUntil(() => player.Services.screenController.currentScreen == ScreenId.Store, "the store");
            player.SeeNothingLeftOfTutorial();
        }
    }

    [Play("The cheat makes the free crate ready, also when a new season has replaced its tile")]
    public static void FreeCrateCheat(Player player)
    {
        player.Start(Saves.BeforeFire, allowsCheats: true);
        var services = player.Services;
        var (screens, firstTile) = (services.screenController, services.screenController.timerGachaProductView);
        player.Season.BeginAscend();
        player.WaitUntil(() => screens.timerGachaProductView is { } tile && tile != firstTile, "next season's tile");
        screens.SetTimerGachaState(true);
        screens.timerGacha.Claim();
        player.WaitUntil(() => screens.timerGachaNotification.isHidden, "end of the bubble");

        services.actionManager.QueueAction(
            new ResetTimerGachaCheatAction(screens.content, services.userData, services.timerService)
        );
        player.WaitUntil(() => !screens.timerGachaNotification.isHidden, "bubble");
    }

    [Play("The fair has a free crate of its own")]
    public static void FreeCrateAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        ComeBackLater(player);
        player.Tap("freeCrateButton");
        player.Wait(1.5f);
        player.Shot("ready");
        player.Tap("openButton");
        player.OpenCrate();
        player.SeeCardsThrough();
        player.WaitUntil(() => player.Services.screenController.timerGachaNotification.isHidden, "end of the bubble");
    }

    [Play("The cash in the free crate is half an hour of the player's income, and the server agrees")]
    public static void FreeCrateCash(Player player)
    {
        const int Openings = 12;
        using var game = LongGame.Start(player, Saves.New);
        game.Play(TimeSpan.FromMinutes(10));
        var cashFinds = 0;
        for (var opening = 0; opening < Openings; opening++)
        {
            game.LeaveFor(TimeSpan.FromHours(4));
            var before = game.Cash;
            new SensiblePlayer(game.Session).OpenFreeCrate();
            var (found, after) = (game.Cash - before, game.Cash);
            if (found == 0)
                continue;

            cashFinds++;
            Assert.Equal(1, found / (game.Income * 1800), tolerance: 0.01);
            game.LeaveFor(TimeSpan.Zero);
            Assert.Equal(1, game.Cash / after, tolerance: 1e-6);
        }

        Assert.NotEqual(0, cashFinds);
    }

    private static void ComeBackLater(Player player)
    {
        player.CloseAndRestart(TimeSpan.FromHours(4));
        player.Wait(2);
        player.Escape();
        player.WaitForDialogsToGo();
    }
}
