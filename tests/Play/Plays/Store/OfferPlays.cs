using Tessaro.Services.Localization;
using Vantor.ContentTools.Tests;

namespace Vantor.Play;

/// <summary>What offers sell, and what they say about it.</summary>
public static class OfferPlays
{
    [Play("An offer that has popped up keeps a bubble, is bought for eggs and stays sold out after a restart")]
    public static void Offers(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 100);
        player.KeepOnlyOffer(OfferTaps.Toast);
        player.Wait(1);
        player.SeeNo<OffersProductDetailsDialog>();
        player.Shot("bubble");
        var (bubble, schemes) = (player.Find("offerBubble").Transform, player.Find("SchemeStackView/window").Transform);
        Assert.True(bubble.ToWorld(new(0, bubble.Rect.Bottom, 0)).Y >= schemes.ToWorld(new(0, schemes.Rect.Top, 0)).Y);

        player.Tap("offerBubble");
        player.Tap("buyOfferButton");
        player.See<BuyCurrencyDialog>();
        player.Wait(1);
        player.Escape();
        player.SeeNo<BuyCurrencyDialog>();

        player.SetAmount(CurrencyIds.Eggs, 115);
        var copies = player.AmountOf(CardIds.Toasted);
        player.Tap("buyOfferButton");
        player.SeeNo<OffersProductDetailsDialog>();
        player.SeeNo<OfferNotificationView>();

        player.CloseAndRestart();
        Assert.Equal((5, copies + 10), (player.AmountOf(CurrencyIds.Eggs), player.AmountOf(CardIds.Toasted)));
    }

    [Play("No offer for eggs comes back once it is sold out")]
    public static void OffersStaySoldOut(Player player)
    {
        using var content = new ChangedContent();
        foreach (var offer in new[] { "103", "104", "105", "108" })
        {
            content.Set("NonPremiumOfferData", offer, "conditionIds/*", "");
            content.Set("NonPremiumOfferData", offer, "conditionIds/0", "2"); // season 2 is over
        }

        Assert.True(content.Build().isSuccess);
        player.Content = content.Output;
        foreach (var offer in new[] { OfferTaps.Wrenches, OfferTaps.LastOrders, OfferTaps.Toast, OfferTaps.PaperTrail })
        {
            player.Start(Saves.Season3);
            player.SetAmount(CurrencyIds.Eggs, 1000);
            player.KeepOnlyOffer(offer);
            while (player.HasOffer(offer))
            {
                player.Tap("offerBubble");
                player.Tap("buyOfferButton");
                player.SeeCardsThrough();
                player.WaitForDialogsToGo();
            }

            player.CloseAndRestart();
            Assert.False(player.HasOffer(offer), offer);
        }
    }

    [Play("Clicks on an offer's bubble bring one window, as soon as the reward of a bonus has landed")]
    public static void OfferBesideReward(Player player)
    {
        player.Start(Saves.Season3);
        player.KeepOnlyOffer(OfferTaps.Toast);
        var (scheme, economy) = (player.Season.businesses[0], player.Services.economy);
        player.SetAmount(CurrencyIds.Cash, economy.GetIncrementProgressionCost(scheme.CustomersToBonus(), scheme, true));
        player.Tap("maxButton");
        player.Wait(1);
        player.Tap("buyProgressButton");
        for (var clicks = 0; clicks < 3; clicks++)
            player.Tap("offerBubble");
        player.See<OffersProductDetailsDialog>();
        player.Escape();
        player.Wait(1);
        Assert.False(player.Sees<OffersProductDetailsDialog>());
    }

    [Play("An offer for pocket money is bought in the store, arrives in the inbox and never comes again")]
    public static void PremiumOffers(Player player)
    {
        player.Start(Saves.Season3);
        player.KeepOnlyOffer(OfferTaps.Founders);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        player.OpenOffers();
        player.Tap("offerButton");
        player.Wait(1);
        player.Tap("buyOfferButton");
        player.Wait(0.5f);
        player.Shot("sheet");
        player.PayOnSheet();
        player.ReceiveGoods();
        player.WaitUntil(() => !player.HasOffer(OfferTaps.Founders), "the offer's end");

        player.CloseAndRestart();
        Assert.Equal(eggs + 40, player.AmountOf(CurrencyIds.Eggs));
        Assert.False(player.HasOffer(OfferTaps.Founders));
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

        player.OpenOffers();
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
        player.LetPass(TimeSpan.FromHours(97));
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
            Assert.True(
                100 * (1 - asked / usual) >= promised,
                $"{record.dataName} promises {promised} % off, and asks {asked:0.##} instead of {usual:0.##}."
            );
        }
    }

    [Play("Bundles of every make fit into tile and dialog")]
    public static void OfferBundles(Player player)
    {
        player.Start(Saves.Season3);
        var offer = player.KeepOnlyOffer(OfferTaps.Founders);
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
            player.OpenOffers();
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

    private static void SellFromLateStore(Player player, string button)
    {
        player.ExpectError("The app store failed to initialise");
        player.Load(Saves.Season3);
        player.Server.Refuse(LocalAppStore.OpenCall, times: 1);
        player.Server.Delay(LocalAppStore.OpenCall, 2, times: 1);
        player.Reopen();
        player.KeepOnlyOffer(OfferTaps.Founders);
        player.LetPass(TimeSpan.FromMinutes(1));

        player.Tap(button);
        player.See("No connection");
        var store = player.Stage.Get<LocalAppStore>();
        player.WaitUntil(() => store.Find(OfferTaps.Founders) is not null, "the app store's answer");
        player.See($"{store.Find(OfferTaps.Founders)!.Price:0}");
    }
}
