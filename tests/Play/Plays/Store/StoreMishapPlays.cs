namespace Vantor.Play;

/// <summary>The store and the videos with a player in a hurry, and with a game that ends under their dialogs.</summary>
public static class StoreMishapPlays
{
    private const string LunchBox = "Product15";
    private const string Hour = "Product31";
    private const string Bubble = "VideoAdForCurrencyNotificationView/button";

    [Play("Hammering a tile or a button opens one dialog and buys once")]
    public static void StoreInAHurry(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 500);
        foreach (var (product, eggsLeft) in new[] { ("Product21", 480), ("Product31", 470) })
        {
            player.WaitForDialogsToGo();
            var tile = player.LookAtProduct(product).button!.Object;
            player.TapOver(tile);
            player.TapOver(tile);
            Hammer(player, "confirmButton");
            Assert.Equal(eggsLeft, player.AmountOf(CurrencyIds.Eggs));
            player.CloseGreetings();
        }

        player.TapProduct("Product1");
        Hammer(player, "confirmButton");
        Hammer(player, "payButton");
        player.CloseGreetings();
        Assert.Equal((1, 505), (player.Server.CountOf(LocalAppStore.BuyCall), player.AmountOf(CurrencyIds.Eggs)));

        player.Tap("homeButton");
        player.KeepOnlyOffer(OfferTaps.Toast);
        player.Tap("offerBubble");
        Hammer(player, "buyOfferButton");
        player.CloseGreetings();
        Assert.Equal(395, player.AmountOf(CurrencyIds.Eggs));

        player.Tap("homeButton");
        player.Tap(Bubble);
        Hammer(player, "watchButton");
        player.Wait(6);
        Hammer(player, "closeButton");
        Hammer(player, "claimButton");
        player.CloseGreetings();
        player.WaitUntil(() => player.Services.currencyManager.GetCurrencyConnector(CurrencyIds.Eggs).Amount == 398, "398 eggs");
    }

    [Play(
        "After a clock that was a year ahead is set right, nobody waits a year for free crates, videos, new cards and usual prices"
    )]
    public static void StoreAfterWrongClock(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Beer, 1000); // pays for any card
        new ModelHands(player.Game).BuyCash(Hour);
        player.Tap(Bubble);
        player.Tap("trashButton");
        player.CloseAndRestart(TimeSpan.FromDays(-365));
        player.LetPass(TimeSpan.FromHours(25));

        Assert.True(player.CanTap(Bubble));
        player.TapProduct(LunchBox);
        player.OpenCrate();
        player.SeeCardsThrough();
        var shelf = player.Game.Resolve<PurchaseCardsManager>();
        var age = player.Services.timerService.GetUnixTimeStampInMilliseconds() - shelf.GetLastRefreshTime();
        Assert.InRange(age, 0, shelf.GetRefreshTimeDuration() + 60_000);
        new ModelHands(player.Game).BuyCopy(shelf.purchasableCardIds[0]);
        Assert.Equal("10", player.Services.purchaseManager.GetProductCost(player.LookAtProduct(Hour).productData));
        player.SaveNow(); // a correction fails the play
    }

    [Play("The game starts again under each of the store's dialogs, and leaves none of them behind")]
    public static void StoreUnderReset(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 15);
        string[] ways =
        [
            "Product21 confirmButton",
            "Product31 confirmButton",
            "storeButton offerButton buyOfferButton",
            "adButton/button",
            $"{Bubble} watchButton",
        ];
        player.Stage.Get<LocalVideoService>().Delay = 3;
        foreach (var way in ways)
        {
            Walk(player, way);
            player.Services.screenController.HardReset();
            player.WaitUntil(() => !player.IsInGame, "the reset");
            player.WaitForGame();
            player.Wait(1);
            player.WaitForDialogsToGo();
        }

        player.Wait(VideoAdsManager.TIMEOUT);
        Assert.False(player.Sees<CommercialView>() || player.Sees<SimpleMessageDialog>());
        Assert.Equal(5, player.AmountOf(CurrencyIds.Eggs));
    }

    [Play("The fair ends over a shortfall, over the payment sheet and behind a commercial; the player gets home")]
    public static void StoreAtClosingTime(Player player)
    {
        foreach (
            var (way, answer) in new[]
            {
                ("Product23 confirmButton", ""),
                ("Product1 confirmButton", "payButton"),
                ("adButton/button watchButton", "closeButton"),
            }
        )
        {
            player.Start(Saves.InEvent);
            player.SetAmount(CurrencyIds.Eggs, 0);
            player.MinimiseUntil(player.FairRound().End.AddSeconds(-50));
            Walk(player, way);
            player.Minimise(TimeSpan.FromSeconds(55));
            player.Wait(7);
            player.Shot("closing time");
            if (answer.Length > 0)
                player.Tap(answer);
            player.Wait(2);
            player.Shot("afterwards");
            player.Tap("goHomeButton");
            player.WaitForAlley();
            player.CloseGreetings(); // and the letter with the eggs
            Assert.Equal(answer == "payButton" ? 35 : 0, player.AmountOf(CurrencyIds.Eggs));
            player.Close();
        }
    }

    private static void Walk(Player player, string way)
    {
        foreach (var step in way.Split(' '))
        {
            if (step.StartsWith("Product", StringComparison.Ordinal))
                player.TapProduct(step);
            else
                player.Tap(step);
        }

        player.Wait(0.5f);
    }

    /// <summary>Clicks the button's place again and again, whatever has come to be there.</summary>
    private static void Hammer(Player player, string name)
    {
        player.WaitUntil(() => player.CanTap(name), name);
        player.Wait(0.3f);
        var button = player.Find(name);
        for (var taps = 0; taps < 4 && button.IsActive; taps++)
            player.TapOver(button);
    }
}
