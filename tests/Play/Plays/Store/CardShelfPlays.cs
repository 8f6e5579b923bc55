using Tessaro.Engine;

namespace Vantor.Play;

public static class CardShelfPlays
{
    [Play(
        "Copies of a card get dearer until the beer runs out, and can be bought again when some comes; new stock closes the dialog"
    )]
    public static void CardShelf(Player player)
    {
        player.Start(Saves.Season3);
        var store = player.Services.purchaseCardsManager;
        var shelf = LookAtShelf(player);
        player.Shot("shelf");

        var card = CardsOn(shelf)[0];
        var (price, copies) = (store.GetPrice(card), player.AmountOf(card));
        player.SetAmount(CurrencyIds.Beer, price);
        player.TapOver(shelf.purchasableCards[0].Object);
        player.See<BuyCardsDialog>();
        player.CheckShapes<BuyCardsDialog>("glow");
        var button = player.Find("purchaseButton");
        player.Tap("purchaseButton");
        player.Wait(0.4f);
        player.Shot("flying");
        Assert.True(store.GetPrice(card) > price);
        player.See($"{store.GetPrice(card)}");
        player.Wait(2);
        player.TapOver(button);
        player.Shot("bought");
        Assert.Equal((copies + 1, 0), (player.AmountOf(card), player.AmountOf(CurrencyIds.Beer)));
        player.SetAmount(CurrencyIds.Beer, store.GetPrice(card)); // as a letter may, which comes above the window
        player.Wait(1);
        player.TapOver(button);
        Assert.Equal(copies + 2, player.AmountOf(card));

        var last = store.GetLastRefreshTime();
        player.LetPass(TimeSpan.FromMilliseconds(store.GetRefreshTimeDuration()));
        player.SeeNo<BuyCardsDialog>();
        Assert.True(store.GetLastRefreshTime() > last);
        Assert.Equal(store.purchasableCardIds.Order(), CardsOn(shelf).Order());
        player.Wait(1);
        player.Shot("new-stock");

        var places = CardsOn(shelf);
        shelf.LoadCards([.. Enumerable.Reverse(store.purchasableCardIds)]); // a restart knows them in another order
        Assert.Equal(places, CardsOn(shelf));
    }

    [Play("Beer that comes while new stock closes a card's window stops nothing")]
    public static void BeerAtNewStock(Player player)
    {
        player.Start(Saves.Season3);
        var store = player.Services.purchaseCardsManager;
        player.TapOver(LookAtShelf(player).purchasableCards[0].Object);
        var card = player.See<BuyCardsDialog>();
        store.RefreshPurchasableCards(player.Services.timerService.GetUnixTimeStampInMilliseconds(), forceRefresh: true);
        for (var beer = 1; card.IsAlive; beer++)
            player.SetAmount(CurrencyIds.Beer, beer);
    }

    [Play("New stock that is due while the server sends none comes when it does again")]
    public static void CardShelfWithoutStock(Player player)
    {
        player.ExpectError("Bad DiceBag");
        player.Start(Saves.Season3);
        player.Server.Reply(PurchaseCardsManager.GET_DICE_BAG, "{}");
        player.CloseAndRestart(TimeSpan.FromHours(5));
        player.CloseGreetings();
        var store = player.Services.purchaseCardsManager;
        var last = store.GetLastRefreshTime();
        player.LetPass(TimeSpan.FromMinutes(2));
        player.Services.screenController.GoToProduct("Product1");
        player.Wait(1.5f);
        player.Shot("due");
        Assert.Equal(last, store.GetLastRefreshTime());

        player.Server.Recover();
        player.LetPass(TimeSpan.FromMinutes(2));
        Assert.True(store.GetLastRefreshTime() > last);
        LookAtShelf(player);
    }

    [Play("An empty shelf tells when new stock comes")]
    public static void EmptyCardShelf(Player player)
    {
        player.ExpectError("Bad DiceBag");
        player.Load(Saves.AfterTutorial);
        player.Server.Reply(PurchaseCardsManager.GET_DICE_BAG, "{}");
        player.Launch();
        player.WaitForGame();
        var screens = player.Services.screenController;
        var shelf = screens.storeScreen!.categories.OfType<BuyCardsCategoryView>().Single();
        screens.ScrollToStoreCategory(shelf.viewData, true, new(AutoScrollAlignment.TargetCentered, true, true), null);
        player.Wait(1.5f);
        Assert.Empty(shelf.purchasableCards);
        Assert.Matches(@"^0[0-3]h \d\dm$|^\d\dm \d\ds$", player.Find("refreshTimerLabel").Get<Label>()!.Text);
        player.CheckShapes<StoreScreenView>();
    }

    [Play("All of the stock can be bought, and of the next, when the server hears of both only after a long sleep")]
    public static void CardShelfAfterSleep(Player player)
    {
        player.Start(Saves.Season3);
        player.WaitUntil(() => player.Services.purchaseCardsManager.purchasableCardIds.Count > 0, "cards on sale");
        player.SetAmount(CurrencyIds.Beer, 5000);
        player.CloseAndRestart();
        player.Wait(2); // the next cards are dealt
        var store = player.Services.purchaseCardsManager;
        player.Patience = 40; // until the game no longer waits for the silent server
        player.Server.Silence("saveUser");
        BuyNextStock();
        player.Server.Recover();
        BuyNextStock();
        player.SaveNow();

        void BuyNextStock()
        {
            var last = store.GetLastRefreshTime();
            player.Minimise(TimeSpan.FromMilliseconds(store.GetRefreshTimeDuration() + 1000));
            player.WaitUntil(() => store.GetLastRefreshTime() > last, "new stock");
            store.purchasableCardIds.ForEach(card => store.PurchaseCard(card, CurrencyIds.Beer, store.GetPrice(card), null));
        }
    }

    [Play("The fair's cards are sold at the fair; a double click buys one copy")]
    public static void CardShelfAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        var shelf = LookAtShelf(player);
        player.Shot("shelf");
        var card = CardsOn(shelf)[0];
        var copies = player.AmountOf(card);
        player.SetAmount(CurrencyIds.Beer, 5000);
        player.TapOver(shelf.purchasableCards[0].Object);
        player.Tap("purchaseButton");
        player.TapOver(player.Find("purchaseButton"));
        Assert.Equal(copies + 1, player.AmountOf(card));
        player.Wait(0.3f);
        player.Tap("purchaseButton");
        player.Escape();
        player.SeeNo<BuyCardsDialog>();
        Assert.Equal(copies + 2, player.AmountOf(card));
    }

    [Play("The question before new stock is answered by its button, and declined by its cross, Escape or a click beside it")]
    public static void NewStockQuestion(Player player)
    {
        player.Start(Saves.Season3);
        var answers = new List<string>();
        player.Services.ShowDialog<BuyCardsRefreshConfirmDialog>(dialog =>
        {
            dialog.Init(player.Services);
            dialog.onRefreshPress += () => answers.Add("yes");
            dialog.onClosedDialog += () => answers.Add("no");
        });
        player.CheckShapes<BuyCardsRefreshConfirmDialog>();
        player.Tap("refreshButton");
        player.Tap("closeButton");
        player.Escape();
        player.TapAt(0.5f, 0.1f);
        Assert.Equal(["yes", "no", "no", "no"], answers);
    }

    private static string[] CardsOn(BuyCardsCategoryView shelf) =>
        [.. shelf.purchasableCards.Select(tile => tile.currency!.currencyData.id)];

    private static BuyCardsCategoryView LookAtShelf(Player player)
    {
        var screens = player.Services.screenController;
        var shelf = screens.storeScreen!.categories.OfType<BuyCardsCategoryView>().Single();
        player.WaitUntil(() => shelf.purchasableCards.Count > 0, "cards on sale");
        screens.ScrollToStoreCategory(shelf.viewData, true, new(AutoScrollAlignment.TargetCentered, true, true), null);
        player.Wait(1.5f);
        return shelf;
    }
}
