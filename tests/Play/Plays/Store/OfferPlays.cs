using Tessaro.Services.Localization;

namespace Vantor.Play;

public static class OfferPlays
{
    private const string Toast = "Product105";
    private const string Wrenches = "Product103";
    private const string LastOrders = "Product104";
    private const string Founders = "Product101";

    [Play("An offer announces itself by a bubble, is bought for eggs and stays sold out after a restart")]
    public static void Offers(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 100);
        KeepOnly(player, Toast);
        player.Wait(1);
        player.SeeNo<OffersProductDetailsDialog>();
        player.Shot("bubble");
        var (bubble, schemes) = (player.Find("offerBubble").Transform, player.Find("SchemeStackView/window").Transform);
        Assert.True(bubble.ToWorld(new(0, bubble.Rect.Bottom, 0)).Y >= schemes.ToWorld(new(0, schemes.Rect.Top, 0)).Y);

        player.Tap("offerBubble");
        player.Wait(0.3f);
        Assert.False(player.CanTap("buyOfferButton")); // the second click of a double click finds nothing to buy
        player.Tap("buyOfferButton");
        player.See<BuyCurrencyDialog>();
        player.Wait(1);
        player.Escape();
        player.SeeNo<BuyCurrencyDialog>();

        player.SetAmount(CurrencyIds.Eggs, 115);
        var copies = player.AmountOf("Currency332");
        player.Tap("buyOfferButton");
        player.SeeNo<OffersProductDetailsDialog>();
        player.SeeCardsThrough();
        player.SeeNo<OfferNotificationView>();

        player.CloseAndRestart();
        Assert.Equal((5, copies + 10), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf("Currency332")));
    }

    [Play("A price in eggs looks like one that can't be paid until the player has them, on an offer's tile and in its dialog")]
    public static void PriceLooks(Player player)
    {
        player.Start(Saves.Season3);
        KeepOnly(player, Toast);
        OpenOffers(player);
        foreach (var eggs in new[] { 0, 1000 })
        {
            player.SetAmount(CurrencyIds.Eggs, eggs);
            player.Wait(0.6f);
            Assert.Equal(eggs > 0, Player.LooksPayable(player.Find("offerButton")));
            player.Shot($"{eggs} eggs");
            player.Tap("offerButton");
            player.Wait(1);
            Assert.Equal(eggs > 0, Player.LooksPayable(player.Find("buyOfferButton")));
            player.Escape();
            player.SeeNo<OffersProductDetailsDialog>();
        }
    }

    [Play("An offer for real money is bought in the store, arrives in the inbox and never comes again")]
    public static void PremiumOffers(Player player)
    {
        player.Start(Saves.Season3);
        KeepOnly(player, Founders);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        OpenOffers(player);
        player.Tap("offerButton");
        player.Wait(1);
        player.Tap("buyOfferButton");
        player.Wait(0.5f);
        player.Shot("sheet");
        player.PayOnSheet();
        ReceiveGoods(player);
        player.WaitUntil(() => !IsRunning(player, Founders), "the offer's end");

        player.CloseAndRestart();
        Assert.Equal(eggs + 250, player.AmountOf(CurrencyIds.Eggs));
        Assert.False(IsRunning(player, Founders));
    }

    [Play("An app store that refused at the start is asked again by an offer's dialog, and sells the offer from its answer on")]
    public static void OfferDialogFromLateStore(Player player) => SellFromLateStore(player, "offerBubble");

    [Play("The offer's tile in the store tells the price from that answer on, too")]
    public static void OfferTileFromLateStore(Player player) => SellFromLateStore(player, "storeButton");

    [Play("Every offer has a tile and a dialog that fit, and an open dialog closes when its offer runs out")]
    public static void EveryOffer(Player player)
    {
        player.Start(Saves.Season3);
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
            offers.EnableOffer(offer);

        OpenOffers(player);
        foreach (var offer in offers.enabledOffers)
        {
            player.Wait(0.5f);
            player.Shot($"tile {offer.offerData.id}");
            player.Tap("offerButton");
            player.Wait(0.5f); // the buy button comes late
            player.CheckShapes<OffersProductDetailsDialog>("rays");
            player.Tap("closeOfferButton");
            player.Tap("nextOffer");
        }

        player.Tap("offerButton");
        player.LetPass(TimeSpan.FromHours(73));
        player.SeeNo<OffersProductDetailsDialog>();
        player.SeeNo<HighlightedOfferProductView>();
    }

    [Play("No offer's badge promises more than the offer saves against the store's own prices")]
    public static void OfferBadges(Player player)
    {
        player.Start(Saves.Season3);
        var services = player.Services;
        foreach (var offer in services.offerManager.offers)
        {
            var (cards, currencies) = offer.SplitItems(services);
            double AmountOf(string id) => currencies.Where(item => item.rewardId == id).Sum(item => item.amount);
            var beer = AmountOf(CurrencyIds.Beer) + cards.Sum(card => PriceOfCards(services, card));
            var eggs = AmountOf(CurrencyIds.Eggs) + PriceOf(player, CurrencyIds.Beer, beer);

            var record = offer.offerData;
            var (usual, asked) = record.isPremium
                ? (PriceOf(player, CurrencyIds.Eggs, eggs), PriceOf(player, record))
                : (eggs, PriceOf(player, record));
            var promised = int.Parse(new LocalizableString(record.discountBadgeLineALocId).GetLocalized().TrimEnd('%'));
            Assert.True(100 * (1 - asked / usual) >= promised, $"{record.dataName} asks {asked:0.##} instead of {usual:0.##}.");
        }
    }

    [Play(
        "A window that stays open for days still gets its offers; none opens by itself, and all keep their time over a restart"
    )]
    public static void OfferTriggers(Player player)
    {
        player.Start(Saves.Season3);
        Assert.True(IsRunning(player, Toast));
        player.LetPass(TimeSpan.FromHours(74));
        Assert.False(IsRunning(player, Toast) || IsRunning(player, LastOrders) || IsRunning(player, Wrenches));

        new Beginner(player) { IsEager = true }.PlayUntil(
            () => IsRunning(player, LastOrders) && IsRunning(player, Wrenches),
            "offers of the eighth goal and the next breakpoint",
            withinSeconds: 3600
        );
        player.SeeCardsThrough();
        player.Tap("storeButton");
        player.Tap("homeButton");
        player.See<OfferNotificationView>();
        player.Wait(1);
        player.Shot("bubbles");
        Assert.False(player.Sees<OffersProductDetailsDialog>());

        var ends = (EndOf(player, Wrenches), EndOf(player, LastOrders));
        player.CloseAndRestart(TimeSpan.FromSeconds(30));
        player.Wait(1);
        Assert.Equal(ends, (EndOf(player, Wrenches), EndOf(player, LastOrders)));

        // It may be bought twice, and the server agrees that it has begun.
        player.SetAmount(CurrencyIds.Eggs, 360);
        OpenOffers(player);
        for (var bought = 0; bought < 2; bought++)
        {
            while (!player.Sees("Two Wrenches"))
                player.Tap("nextOffer");
            player.Tap("offerButton");
            player.Tap("buyOfferButton");
            player.SeeCardsThrough();
            player.WaitForDialogsToGo();
        }

        Assert.Equal((120, false), (player.AmountOf(CurrencyIds.Eggs), IsRunning(player, Wrenches)));
    }

    [Play("Cards at their last level aren't offered")]
    public static void OfferOfFinishedCard(Player player)
    {
        player.Start(Saves.Season3);
        var offer = player.Services.offerManager.GetOffer(Wrenches)!;
        var card = player.Services.currencyManager.GetVantorCurrency(offer.Bundle(player.Services).rewards.Single().rewardId);
        player.SetAmount(card.upgradeableId, 1);
        while (!card.isMaxLevel)
        {
            foreach (var id in new[] { card.upgradeableId, CurrencyIds.Beer })
                player.SetAmount(id, card.GetUpgradeRequirement(id));
            Assert.True(card.TryUpgrade(player.Season));
        }

        offer.offerData.conditionIds = player.Services.offerManager.GetOffer(Toast)!.offerData.conditionIds; // they hold already
        offer.Evaluate();
        Assert.Equal((true, false), (offer.requirementsMet, IsRunning(player, Wrenches)));
    }

    [Play("Where there are more offers than places, the last place tells how many and leads to all of them")]
    public static void ManyOffers(Player player)
    {
        player.Start(Saves.Season3);
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
            offers.EnableOffer(offer);
        player.See($"+{offers.offers.Count - 2}");
        player.Wait(0.5f);
        player.Shot("more");
        player.Tap("moreOffers");
        player.See<HighlightedOfferProductView>();
    }

    [Play("Offers that may open by themselves do so one in each visit, and not where the player clicks")]
    public static void OffersThatPopUp(Player player)
    {
        player.Start(Saves.Season3);
        var offers = player.Services.offerManager;
        foreach (var offer in offers.offers)
        {
            offer.offerData.displays = [OfferDisplay.OnBoot, OfferDisplay.HomeScreen];
            offers.EnableOffer(offer);
        }

        for (var visit = 0; visit < 2; visit++)
        {
            player.Minimise(TimeSpan.FromSeconds(1));
            player.See<OffersProductDetailsDialog>();
            player.Wait(1);
            player.Shot("offer");
            player.Tap("notNowButton");
            player.Tap("storeButton");
            player.Tap("homeButton");
            player.Wait(1);
            Assert.False(player.Sees<OffersProductDetailsDialog>());
        }
    }

    [Play("From an offer to its card and to the eggs; it may run out under either")]
    public static void OfferDetours(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 0);
        var offer = KeepOnly(player, Toast);
        foreach (var taps in new[] { "addEggsForOffer", "buyOfferButton showMeButton" })
        {
            player.Tap("offerBubble");
            foreach (var name in taps.Split(' '))
                player.Tap(name);
            player.WaitForDialogsToGo();
            player.See("Hat of Eggs");
            player.Tap("homeButton");
        }

        foreach (var button in new[] { "infoButton", "buyOfferButton" })
        {
            player.Services.offerManager.EnableOffer(offer);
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

    [Play("Bundles of every make fit into tile and dialog")]
    public static void OfferBundles(Player player)
    {
        player.Start(Saves.Season3);
        var offer = KeepOnly(player, Founders);
        string[] bundles = ["401", "401 404", "401 404 405 410", "401 404 405 410 411 412", "1 2", "1 2 4", "2 401 404", "101 1"];
        foreach (var items in bundles)
        {
            BundleRewardItem[] rewards =
            [
                .. items.Split(' ').Select((id, i) => new BundleRewardItem(id, "Currency", id == "2" ? 25000 : 5 + i)),
            ];
            player.Services.dataManager.AddData(items, new BundleRewardData(rewards, items, "", null));
            offer.offerData.rewardId = items;
            player.Tap("homeButton");
            OpenOffers(player);
            player.Wait(0.5f);
            player.Shot($"tile {items}");
            player.Tap("offerButton");
            var places = player.See<OffersProductDetailsDialog>().Object.GetBelow<CurrencyItemViewReferences>();
            Assert.Equal(rewards.Length, places.Count());
            player.Shot($"dialog {items}");
            player.Escape();
        }

        // The barest offer there is, in a presentation that the queue calls off.
        var record = offer.offerData;
        (record.offerType, record.backgroundColor, record.showTimer) = (OfferType.SpecialOffer, "puce", false);
        record.discountBadgeLineALocId = "";
        player.Services.screenController.ShowOfferDialog(offer);
        player.See<OffersProductDetailsDialog>();
        Assert.False(player.Sees("Gone in") || player.Sees("OFF"));
        player.Shot("special");
        player.Services.presentationManager.activePresentation!.Cancel();
        player.SeeNo<OffersProductDetailsDialog>();
    }

    [Play("An offer runs out while it is being paid: the goods come all the same, and a cancelled sheet leaves nothing behind")]
    public static void OfferRunsOut(Player player)
    {
        player.Start(Saves.Season3);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        foreach (var (id, answer) in new[] { ("Product102", "cancelButton"), (Founders, "payButton") })
        {
            var offer = KeepOnly(player, id);
            player.Minimise(TimeSpan.FromMilliseconds(offer.timeLeft - 30_000));
            player.CloseGreetings();
            player.Tap("homeButton");
            OpenOffers(player);
            player.Tap("offerButton");
            player.Tap("buyOfferButton");
            player.See<PracticePurchaseSheet>();
            player.LetPass(TimeSpan.FromSeconds(30));
            player.SeeNo<OffersProductDetailsDialog>();
            player.Shot("ran out");
            player.Tap(answer);
            if (id == Founders)
                ReceiveGoods(player);
            player.WaitForDialogsToGo();
            Assert.False(offer.pendingExpiredTransaction || IsRunning(player, id));
        }

        Assert.Equal(eggs + 250, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("The cards of an offer whose purchase breaks off don't follow the player to the fair; they wait in the alley")]
    public static void OfferWaitsInAlley(Player player)
    {
        player.ExpectError("Error Code:");
        foreach (var step in new[] { PurchaseManager.CLAIM_PURCHASE_SERVICE_CALL, PurchaseManager.VERIFY_PURCHASE_SERVICE_CALL })
        {
            player.Start(Saves.InEvent);
            LeaveFair(player);
            KeepOnly(player, Founders);
            var (eggs, suits) = (player.AmountOf(CurrencyIds.Eggs), player.AmountOf("Currency302"));
            player.Server.Refuse(step, times: 1);
            OpenOffers(player);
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
            Assert.Equal((eggs + 250, suits + 5), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf("Currency302")));
        }
    }

    private static void LeaveFair(Player player)
    {
        player.CloseGreetings();
        player.Tap("leaveFairBubble");
        player.WaitForAlley();
        player.CloseGreetings();
    }

    /// <summary>In beer, as if the card stood on the shelf.</summary>
    private static double PriceOfCards(ScreenServices services, BundleRewardItem card) =>
        Enumerable
            .Range(0, (int)card.amount)
            .Sum(bought => services.screenController.content.GetCardPrice(card.rewardId, bought));

    /// <summary>The cheapest packs of the store that come to an amount.</summary>
    private static double PriceOf(Player player, string currencyId, double amount)
    {
        var records = player.Services.dataManager;
        var packs = (
            from product in records.GetAllData<IProductData>()
            where product is PremiumProductData or NonPremiumProductData
            let reward = records.GetData<IRewardData>(product.rewardId) as CurrencyRewardData
            where reward?.currencyId == currencyId
            select (Amount: (int)reward.min, Price: PriceOf(player, product))
        ).ToArray();
        var cheapest = new double[(int)amount + 1];
        for (var wanted = 1; wanted < cheapest.Length; wanted++)
            cheapest[wanted] = packs.Min(pack => pack.Price + cheapest[Math.Max(0, wanted - pack.Amount)]);
        return cheapest[^1];
    }

    private static double PriceOf(Player player, IProductData product) =>
        product.isPremium
            ? (double)player.Stage.Get<LocalAppStore>().Find(product.id)!.Price
            : player.Services.purchaseManager.GetProduct(product.id)!.GetCost(0);

    private static void ReceiveGoods(Player player)
    {
        player.See<MessageQueueItemDialog>();
        player.Wait(0.5f);
        player.Shot("goods");
        player.Escape();
        player.SeeCardsThrough();
    }

    /// <summary>The tab leads to a free crate, which stands below the offers.</summary>
    private static void OpenOffers(Player player)
    {
        player.Tap("storeButton");
        player.TurnWheel(20);
        player.Wait(0.6f);
    }

    private static void SellFromLateStore(Player player, string button)
    {
        player.ExpectError("The app store failed to initialise");
        player.Load(Saves.Season3);
        player.Server.Refuse(LocalAppStore.OpenCall, times: 1);
        player.Server.Delay(LocalAppStore.OpenCall, 2, times: 1);
        player.Reopen();
        KeepOnly(player, Founders);
        player.LetPass(TimeSpan.FromMinutes(1));

        player.Tap(button);
        player.See("No connection");
        player.Wait(2);
        player.See("$2.99");
    }

    private static BaseOffer KeepOnly(Player player, string offerId)
    {
        var offers = player.Services.offerManager;
        var kept = offers.GetOffer(offerId)!;
        offers.EnableOffer(kept);
        foreach (var other in offers.enabledOffers.Except([kept]))
            offers.DisableOffer(other);
        return kept;
    }

    private static long EndOf(Player player, string offerId) => player.Services.offerManager.GetOffer(offerId)!.endTime;

    private static bool IsRunning(Player player, string offerId) =>
        player.Services.offerManager.enabledOffers.Any(offer => offer.offerData.id == offerId);
}
