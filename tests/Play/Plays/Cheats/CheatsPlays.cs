using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor.Play;

public static class CheatsPlays
{
    [Play("With the debug setting F1 opens the cheats; money, cards and seasons are the player's after a restart, too")]
    public static void Cheats(Player player)
    {
        player.Start(Saves.Season3, allowsCheats: true);
        Open(player, "tabMoney");
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        Enter(player, "eggs/inputAmount", "1.e6");
        player.See("1E6");
        player.Tap("eggs/button");
        Enter(player, "beer/inputAmount", "-1E20");
        player.Tap("beer/button");
        Assert.Equal((eggs + 1e6, 0), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CurrencyIds.Beer)));
        player.Shot("money");

        player.Tap("tabCards");
        var cards = player
            .Services.currencyManager.GetAllVantorCurrencies()
            .OrderBy(card => card.upgradeableId, StringComparer.Ordinal)
            .ToArray();
        var (sixth, copies) = (cards[5].upgradeableId, player.AmountOf(cards[5].upgradeableId));
        player.Tap("currencyDropdown");
        player.Tap("↓");
        player.Shot("cards");
        player.Tap(player.Find("currencyDropdown").Get<Dropdown>()!.Options[5]);
        player.Tap("oneCard/button");
        Assert.Equal(copies + 25, player.AmountOf(sixth));
        foreach (var cheat in new[] { "unlockCards", "maxCards", "showBubble" })
            player.Tap($"{cheat}/button");
        Assert.All(cards, card =>
            Assert.Equal((true, card.currencyType == VantorCurrencyType.Scheme), (card.isUnlocked, card.isMaxLevel))
        );
        player.See<CustomerBreakpointGachaNotificationView>();
        player.Tap("hideBubble/button");
        player.SeeNo<CustomerBreakpointGachaNotificationView>();

        player.Tap("tabTime");
        player.Shot("time");
        player.Tap("skipSeason/button");
        WaitForSeason(player, "Episode4");
        player.Tap("completeSeason/button");
        Assert.True(player.Season.CanAscend());
        player.Tap("skipSeason/button");
        WaitForSeason(player, "Episode5");
        player.Escape();
        player.SeeNo("Skip to the next");
        Assert.False(player.Sees<QuitDialog>());

        eggs = player.AmountOf(CurrencyIds.Eggs);
        player.CloseAndRestart();
        Assert.Equal(("Episode5", eggs), (player.Season.seasonData.id, player.AmountOf(CurrencyIds.Eggs)));
    }

    [Play("Skipped time is paid like an absence, a snapshot brings the game back, and a reset starts it over")]
    public static void CheatsThatRestart(Player player)
    {
        player.Start(Saves.Season3, allowsCheats: true);
        Open(player, "tabTime");
        Enter(player, "hoursLabel", "2");
        Restart(player, "skipTime/button");
        player.See("02h");
        Assert.InRange((player.Services.timerService.now - player.Stage.Clock.UtcNow).TotalMinutes, 119, 121);
        player.Wait(1);
        player.Escape();

        var eggs = player.AmountOf(CurrencyIds.Eggs);
        Open(player, "tabAccount");
        Enter(player, "snapshotNameField", "a/b");
        player.Tap("saveSnapshot/button");
        player.See(": ab");
        player.Shot("account");

        player.Tap("resetAccount/button");
        player.See("ARE YOU SURE?");
        player.Wait(0.5f);
        player.Escape();

        player.Tap("resetAccount/button");
        Restart(player, "GenericDialogButtonSingle");
        Assert.Equal("Episode1", player.Season.seasonData.id);

        Open(player, "tabAccount");
        player.See(": ab");
        player.Server.Fail("loadSnapshot");
        player.ExpectError("Could not load snapshot: ");
        player.Wait(0.6f); // a click right after the start is taken for an earlier one
        player.Tap("loadSnapshot/button");
        player.Wait(8);
        player.See<ServiceConnectionErrorDialog>();
        player.Server.Recover();
        Restart(player, "continueButton");
        Assert.Equal("Episode1", player.Season.seasonData.id);

        Open(player, "tabAccount");
        player.See(": ab");
        player.Wait(0.6f);
        Restart(player, "loadSnapshot/button");
        Assert.Equal(("Episode3", eggs), (player.Season.seasonData.id, player.AmountOf(CurrencyIds.Eggs)));
    }

    [Play("The cheats reach into videos, the card store, offers and events")]
    public static void CheatsForFeatures(Player player)
    {
        player.Start(Saves.Season3, allowsCheats: true);
        var (services, screens) = (player.Services, player.Services.screenController);
        var saved = screens.content.vantorContentSavedData;
        Open(player, "tabMoney");
        var nextVideo = saved.nextCurrencyAdTime;
        player.Tap("videoReward/button");
        Assert.True(saved.nextCurrencyAdTime > nextVideo);
        player.Tap("videoTimer/button");
        player.Press(Key.F1);
        player.See<VideoAdForCurrencyNotificationView>();
        player.Wait(1);
        player.Shot("video-timer");

        Open(player, "tabCards");
        var (store, refreshed) = (services.purchaseCardsManager, saved.lastPurchasableCardsRefresh);
        for (var selection = 0; selection < 2; selection++)
        {
            string[] before = [.. store.purchasableCardIds];
            player.Tap("newSelection/button");
            player.WaitUntil(() => !store.purchasableCardIds.SequenceEqual(before), "new selection of cards");
        }

        Assert.Equal(refreshed, saved.lastPurchasableCardsRefresh);
        player.SetAmount(CurrencyIds.Beer, 1000);
        store.PurchaseCard(store.purchasableCardIds[0], CurrencyIds.Beer, store.GetPrice(store.purchasableCardIds[0]), null);
        player.SaveNow(); // the server would correct the price of a card that it doesn't sell
        Assert.True(saved.lastPurchasableCardsRefresh > refreshed);

        player.Tap("tabTime");
        Enter(player, "endDateSecondsFromNow", "3600");
        player.Tap("mockEvent/button");
        player.WaitUntil(() => services.eventManager.GetActiveEventData(Fair.ContentId) is not null, "running event");

        player.Tap("tabMoney");
        var offer = services.offerManager.offers.Except(services.offerManager.enabledOffers).First();
        player.Find("promoDropdown").Get<Dropdown>()!.Value = services.offerManager.offers.ToList().IndexOf(offer);
        player.Tap("offer/button");
        Assert.Contains(offer, services.offerManager.enabledOffers);
    }

    [Play("The cheats play a scene of the story, forget the news, and restart in the chosen language")]
    public static void CheatsForTexts(Player player)
    {
        player.Start(Saves.Season8, allowsCheats: true);
        Open(player, "tabStory");
        player.Tap("forgetNews/button");
        Restart(player, "language/button");
        Assert.True(player.Stage.Get<Preferences>().Has(LocalizationManager.LANGUAGE_PREF));
        player.See<TitleNewsDialog>();
        player.Tap("xButton");
        player.SeeNo<TitleNewsDialog>();

        player.Start(Saves.Season3, allowsCheats: true);
        Open(player, "tabStory");
        player.Tap("loadEpisodesButton");
        player.See("Episode3");
        player.See(" frames]");
        player.Shot("story");
        player.Tap("playSequence/button");
        player.See<VantorPlotpoint>();
        player.Wait(2);
        player.Shot("scene");
    }

    [Play("Without the debug setting there is no cheat screen, and the server has no debug calls and refuses cheats")]
    public static void NoCheats(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Press(Key.F1);
        Assert.False(player.Sees<CheatScreen>());
        Assert.DoesNotContain(player.Server.Game.Paths, path =>
            path.Contains("Snapshot") || path == RuntimeDataCacheUtility.IdListPath
        );

        var (services, eggs) = (player.Services, player.AmountOf(CurrencyIds.Eggs));
        player.Server.ExpectRefusal("saveUser");
        player.ExpectError("no rule for 'GetCurrencyCheatAction'");
        services.actionManager.QueueAction(
            new GetCurrencyCheatAction(CurrencyIds.Eggs, 500, services.currencyManager, services.timerService)
        );
        player.CloseAndRestart();
        Assert.Equal(eggs, player.AmountOf(CurrencyIds.Eggs));
    }

    internal static void Open(Player player, string tab)
    {
        player.Press(Key.F1);
        player.Tap(tab);
    }

    internal static void Enter(Player player, string field, string text)
    {
        player.Fill(field, text);
        player.Press(Key.Enter);
    }

    private static void Restart(Player player, string button)
    {
        var before = player.Services;
        player.Tap(button);
        player.WaitUntil(() => player.IsInGame && player.Services != before, "restarted game");
        player.WaitForGame();
    }

    private static void WaitForSeason(Player player, string id) =>
        player.WaitUntil(() => player.Services.screenController.currentEpisode?.seasonData.id == id, id);
}
