using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>When offers come, where they show themselves, and what they interrupt or are interrupted by.</summary>
public static class OfferTimePlays
{
    [Play("A window that stays open for days still gets its offers, and they keep their time over a restart")]
    public static void OfferTriggers(Player player)
    {
        player.Start(Saves.Season3);
        Assert.True(player.HasOffer(OfferTaps.Toast));
        player.LetPass(TimeSpan.FromHours(74));
        Assert.False(player.HasOffer(OfferTaps.Toast) || player.HasOffer(OfferTaps.Wrenches));

        new Beginner(player) { IsEager = true }.PlayUntil(
            () => player.HasOffer(OfferTaps.Wrenches),
            "the offer of the eighth goal and the next breakpoint",
            withinSeconds: 3600
        );
        player.SeeCardsThrough();
        player.Tap("storeButton");
        player.Tap("homeButton");
        player.See<OfferNotificationView>();
        player.Wait(1);
        player.Shot("bubbles");

        var end = EndOf(player, OfferTaps.Wrenches);
        player.CloseAndRestart(TimeSpan.FromSeconds(30));
        player.Wait(1);
        Assert.Equal(end, EndOf(player, OfferTaps.Wrenches));

        // It may be bought twice, and the server agrees that it has begun.
        player.SetAmount(CurrencyIds.Eggs, 360);
        player.OpenOffers();
        for (var bought = 0; bought < 2; bought++)
        {
            while (!player.Sees("Two Wrenches"))
                player.Tap("nextOffer");
            player.Tap("offerButton");
            player.Tap("buyOfferButton");
            player.SeeCardsThrough();
            player.WaitForDialogsToGo();
        }

        Assert.Equal((120, false), (player.AmountOf(CurrencyIds.Eggs), player.HasOffer(OfferTaps.Wrenches)));
    }

    [Play("Cheap beer is on offer as soon as the store opens, so nobody has just paid the usual price for it")]
    public static void BeerOfferComesFirst(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.BurnSeason();
        var store = player.Find("storeButton").Get<NavButton>()!;
        Assert.Equal((true, false), (store.isCorralled, player.HasOffer(OfferTaps.LastOrders)));

        new Beginner(player) { IsEager = true }.PlayUntil(() => !store.isCorralled, "an open store", withinSeconds: 600);
        Assert.True(player.HasOffer(OfferTaps.LastOrders));
        player.Wait(1);
        player.Shot("open");
    }

    [Play("Cards at their last level aren't offered, and an offer ends when its card gets there")]
    public static void OfferOfFinishedCard(Player player)
    {
        player.Start(Saves.Season3);
        var offers = player.Services.offerManager;
        var (offer, running) = (offers.GetOffer(OfferTaps.Wrenches)!, player.KeepOnlyOffer(OfferTaps.Toast));
        player.Tap("offerBubble");
        player.See<OffersProductDetailsDialog>();
        player.SetAmount(CurrencyIds.Beer, 1e5);
        foreach (var id in new[] { offer, running }.Select(one => one.Bundle(player.Services).rewards.Single().rewardId))
        {
            player.SetAmount(id, 500);
            while (player.Card(id).TryUpgrade(player.Season)) { }
        }

        offer.offerData.conditionIds = running.offerData.conditionIds; // they hold already
        offer.Evaluate();
        Assert.Equal((true, false), (offer.requirementsMet, player.HasOffer(OfferTaps.Wrenches)));

        player.Wait(2);
        Assert.False(player.HasOffer(OfferTaps.Toast) || player.Sees<OffersProductDetailsDialog>());
        player.CloseAndRestart();
        Assert.False(player.HasOffer(OfferTaps.Toast));
    }

    [Play("An offer for pocket money that was taken off the shelf doesn't begin")]
    public static void OfferTakenOff(Player player)
    {
        player.Start(Saves.Season3);
        var offers = player.Services.offerManager;
        var (mayor, running) = (offers.GetOffer("Product102")!, player.KeepOnlyOffer(OfferTaps.Toast));
        mayor.offerData.conditionIds = running.offerData.conditionIds; // they hold already
        foreach (var isActive in new[] { false, true })
        {
            mayor.offerData.isActive = isActive;
            mayor.Evaluate();
            Assert.Equal(isActive, player.HasOffer("Product102"));
        }

        mayor.offerData.isActive = false;
        offers.HandleSeasonLoaded(offers.content!); // as at the next start
        Assert.False(player.HasOffer("Product102"));
    }

    [Play("The alley has room for six bubbles above the schemes; the fair's stands first, and later offers wait for a place")]
    public static void ManyOffers(Player player)
    {
        player.Start(Saves.Season3, allowsCheats: true);
        player.ShowAllOffers();
        foreach (var (width, height) in new[] { (506, 900), (720, 960), (1920, 1080) })
        {
            player.Resize(width, height);
            player.Wait(1);
            player.Shot($"{width}x{height}");
            var hub = player.See<NotificationHubView>().Object;
            var offersShown = hub.GetBelow<OfferNotificationView>().Count();
            Assert.Equal((1, 5), (hub.GetBelow<EnterEventNotificationView>().Count(), offersShown));
            var lowest = hub.GetBelow<HomeNotificationViewBase>().Min(bubble => bubble.Transform.WorldBounds.Bottom);
            Assert.InRange(player.Find("SchemeStackView/window").Transform.WorldBounds.Top, float.MinValue, lowest + 0.001f);
        }
    }

    [Play("Back from the fair, the offers' bubbles don't wait for its own")]
    public static void OffersBesideFair(Player player)
    {
        player.Start(Saves.Season3);
        player.KeepOnlyOffer(OfferTaps.Toast);
        player.EnterFair();
        player.Server.Silence(EventManager.GET_EVENT_DATA_SERVICE_CALL);
        player.Tap("leaveFairBubble");
        player.WaitLongFor(player.Sees<OfferNotificationView>, "an offer");
    }

    [Play("Offers pop up one by one, each at the next of its moments")]
    public static void OffersThatPopUp(Player player)
    {
        player.Start(Saves.Season3);
        player.ReadsOffers = true;
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
        {
            offer.offerData.displays = [OfferDisplay.HomeScreen];
            offers.EnableOffer(offer);
        }

        foreach (var offer in offers.enabledOffers.Take(3))
        {
            Assert.False(player.Sees<OffersProductDetailsDialog>());
            player.Tap("storeButton");
            player.Tap("homeButton");
            player.See<OffersProductDetailsDialog>();
            player.Wait(1);
            player.Shot("offer");
            Assert.True(VantorPlayerPrefs.GetOfferViewed(offer.offerData.id));
            player.Tap("closeOfferButton");
            player.Wait(1);
        }
    }

    [Play("On a device that doesn't know which offers were seen, the running ones have bubbles, and no goal brings a window")]
    public static void OffersOnOtherDevice(Player player)
    {
        player.Start(Saves.Season3);
        player.ReadsOffers = true;
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
            offers.EnableOffer(offer);
        player.CloseAndRestart();
        Assert.False(player.Sees<OfferNotificationView>()); // none has popped up yet

        player.Stage.Get<Preferences>().Delete(VantorLoadUtility.MAIN_GAME_CONTENT_ID + VantorPlayerPrefs.OFFERS_KNOWN_ID);
        player.CloseAndRestart();
        player.See<OfferNotificationView>();
        player.Services.offerManager.CheckQueuedOfferDisplay(OfferDisplay.GoalComplete);
        player.Wait(1);
        player.SeeNo<OffersProductDetailsDialog>();
    }

    [Play("An offer that opens with the game does so after a short absence, too")]
    public static void OfferAtStart(Player player)
    {
        player.Start(Saves.Season3);
        player.Close();
        player.ReadsOffers = true;
        player.Launch();
        player.WaitUntil(() => player.IsLoading, "title");
        player.Game.onGameCreated += _ =>
        {
            foreach (var offer in player.Game.Services.dataManager.GetAllData<PremiumOfferData>())
                offer.displays = [OfferDisplay.OnBoot];
            foreach (var offer in player.Game.Services.dataManager.GetAllData<NonPremiumOfferData>())
                offer.displays = [OfferDisplay.OnBoot];
        };
        player.WaitForGame();
        player.See<OffersProductDetailsDialog>();
        player.Wait(1);
        player.Shot("start");
    }

    [Play("From an offer to its card and to the eggs; it may run out under either")]
    public static void OfferDetours(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 0);
        player.SetPocketMoney(1000);
        var offer = player.KeepOnlyOffer(OfferTaps.Toast);
        foreach (var taps in new[] { "addEggsForOffer", "buyOfferButton showMeButton" })
        {
            player.Tap("offerBubble");
            foreach (var name in taps.Split(' '))
                player.Tap(name);
            player.WaitForDialogsToGo();
            player.See<StoreScreenView>();
            player.Tap("homeButton");
        }

        foreach (var button in new[] { "infoButton", "buyOfferButton" })
        {
            player.KeepOnlyOffer(OfferTaps.Toast);
            player.Minimise(TimeSpan.FromMilliseconds(offer.timeLeft - 30_000));
            player.CloseGreetings();
            player.Tap("offerBubble");
            player.Tap(button);
            player.Wait(0.5f);
            player.Shot(button);
            player.LetPass(TimeSpan.FromSeconds(30));
            player.Shot("ran out");
            player.Escape();
            player.WaitForDialogsToGo();
            player.SeeNo<OfferNotificationView>();
        }

        player.Tap("storeButton");
        player.See<StoreScreenView>();
    }

    [Play("An offer runs out while it is being paid: the goods come all the same, and a cancelled sheet leaves nothing behind")]
    public static void OfferRunsOut(Player player)
    {
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        foreach (var (id, answer) in new[] { ("Product102", "cancelButton"), (OfferTaps.Founders, "payButton") })
        {
            var offer = player.KeepOnlyOffer(id);
            player.Minimise(TimeSpan.FromMilliseconds(offer.timeLeft - 30_000));
            player.CloseGreetings();
            player.Tap("homeButton");
            player.OpenOffers();
            player.Tap("offerButton");
            player.Tap("buyOfferButton");
            player.See<PracticePurchaseSheet>();
            player.LetPass(TimeSpan.FromSeconds(30));
            player.SeeNo<OffersProductDetailsDialog>();
            player.Shot("ran out");
            player.Tap(answer);
            if (id == OfferTaps.Founders)
                player.ReceiveGoods();
            player.WaitForDialogsToGo();
            Assert.False(offer.pendingExpiredTransaction || player.HasOffer(id));
        }

        Assert.Equal(eggs + 40, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("The cards of an offer whose purchase breaks off don't follow the player to the fair; they wait in the alley")]
    public static void OfferWaitsInAlley(Player player)
    {
        player.ExpectError("Error Code:");
        foreach (var step in new[] { PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL, PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL })
        {
            player.Start(Saves.InEvent);
            LeaveFair(player);
            player.KeepOnlyOffer(OfferTaps.Founders);
            var (eggs, suits) = (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CardIds.Suit));
            player.Server.Refuse(step, times: 1);
            player.OpenOffers();
            player.Tap("offerButton");
            player.Tap("buyOfferButton");
            player.PayOnSheet();
            player.See("No Deal Yet");
            player.CloseGreetings();
            player.Tap("homeButton");

            player.EnterFair();
            player.CloseAndRestart(TimeSpan.FromMinutes(1));
            player.Wait(5);
            Assert.True(player.Server.CountOf(PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL) > 0);
            Assert.False(player.Sees<MessageQueueItemDialog>());
            Assert.Equal(eggs, player.AmountOf(CurrencyIds.Eggs));

            LeaveFair(player);
            Assert.Equal((eggs + 40, suits + 5), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CardIds.Suit)));
        }
    }

    private static void LeaveFair(Player player)
    {
        player.CloseGreetings();
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        player.CloseGreetings();
    }

    private static long EndOf(Player player, string offerId) => player.Services.offerManager.GetOffer(offerId)!.endTime;
}
