using System.Numerics;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Somebody who knows the game clicks up to eight times a second. Each click counts, and no eggs, cards or beer are paid by accident.</summary>
public static class QuickClickPlays
{
    [Play("A double click on an offer's answers does nothing to what lies beneath it, once it is gone")]
    public static void QuickClicksOnOffer(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Eggs, 1000);
        player.SetAmount(CurrencyIds.Cash, 1e12);
        foreach (var answer in new[] { "closeOfferButton", "buyOfferButton" })
        {
            player.KeepOnlyOffer(OfferTaps.Toast);
            player.Tap("offerBubble");
            player.Wait(1);
            var customers = player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression);
            var place = player.PlaceOf(player.Find(answer));
            player.ClickAt(place.X, place.Y, times: 2, pause: 0.15f);

            player.WaitForDialogsToGo();
            Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
            Assert.Equal(customers, player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression));
        }
    }

    [Play(
        "Who clicks on beside a window, over a price that it covers, closes the window and pays nothing: the price moves aside"
    )]
    public static void QuickClicksBesideWindow(Player player)
    {
        foreach (var (width, height) in new[] { (506, 900), (720, 960), (1920, 1080) })
        {
            player.Start(Saves.BeforeThirdFire);
            player.Resize(width, height);
            player.SetAmount(CurrencyIds.Eggs, 5000);
            player.SetAmount(CurrencyIds.Crystals, 5000);
            player.KeepOnlyOffer(OfferTaps.Toast);

            player.Tap("offerBubble");
            ClickOnOver("buyOfferButton", "infoButton", CurrencyIds.Eggs);
            foreach (var crate in new[] { "Product13", "Product41" })
            {
                player.TapProduct(crate);
                ClickOnOver("purchaseButton", "gachaInfoButton", crate == "Product13" ? CurrencyIds.Eggs : CurrencyIds.Crystals);
            }

            player.Tap("homeButton");
            player.Tap("ascendButton");
            ClickOnOver("ConfirmButton", "moreInfoButton", CurrencyIds.Cash);
        }

        void ClickOnOver(string price, string opener, string currency)
        {
            player.Wait(0.5f);
            var (place, amount) = (player.PlaceOf(player.Find(price)), player.AmountOf(currency));
            player.Tap(opener);
            player.Wait(1);
            for (var clicks = 0; clicks < 4; clicks++)
            {
                player.TapAt(place.X, place.Y);
                player.Wait(0.22f);
                if (clicks == 0)
                    player.Shot(price);
            }

            Assert.True(player.AmountOf(currency) >= amount);
            player.SeeNo<DumpsterFireRewardView>();
            player.EscapeToAlley();
        }
    }

    [Play("Nor is a scheme's card upgraded by clicks that began beside a window")]
    public static void QuickClicksOverSchemeCard(Player player)
    {
        player.Start(Saves.Rich);
        player.Resize(506, 900);
        player.Tap("schemeCardsButton");
        player.Wait(1);
        var beer = player.AmountOf(CurrencyIds.Beer);
        var place = PlaceOfLowestUpgrade(player);
        foreach (var pause in new[] { 0.15f, 0.35f })
        {
            player.Tap("cardButton");
            player.Wait(1);
            player.Shot("before");
            for (var clicks = 0; clicks < 5; clicks++)
            {
                player.TapAt(place.X, place.Y);
                player.Wait(pause);
                player.Shot("after");
            }

            Assert.Equal(beer, player.AmountOf(CurrencyIds.Beer));
            player.Escape();
            player.WaitForDialogsToGo();
        }
    }

    [Play("Who clicks into a window that is still opening pays nothing there: its price moves away from the mouse")]
    public static void ClicksIntoOpeningWindow(Player player)
    {
        player.Start(Saves.Rich);
        player.Services.ShowCardDetails(player.Card(CardIds.Founder));
        player.Wait(1);
        var (beer, place) = (player.AmountOf(CurrencyIds.Beer), player.PlaceOf(player.Find("upgradeButton")));
        player.Escape();
        player.Wait(1);
        player.Services.ShowCardDetails(player.Card(CardIds.Founder));
        for (var clicks = 0; clicks < 4; clicks++)
        {
            player.TapAt(place.X, place.Y);
            player.Wait(0.2f);
            player.Shot("opening");
        }

        player.See<CardDetailsDialog>();
        Assert.Equal(beer, player.AmountOf(CurrencyIds.Beer));
    }

    [Play("Who clicks on where a bubble lay over a price pays nothing")]
    public static void QuickClicksOnBubble(Player player)
    {
        player.Start(Saves.Rich);
        player.Services.ShowCardDetails(player.Card(CardIds.Founder));
        player.Wait(1);
        player.Tap("storyButton");
        player.Wait(1);
        var (beer, price) = (player.AmountOf(CurrencyIds.Beer), player.Find("upgradeButton").Transform.WorldBounds);
        var screen = player.Stage.Get<Screen>();
        var place = screen.Camera.ToScreen(new Vector2(price.Left + 0.2f, price.Centre.Y)) / screen.Size;
        for (var clicks = 0; clicks < 4; clicks++)
        {
            player.TapAt(place.X, place.Y);
            player.Wait(0.2f);
            player.Shot("bubble");
        }

        Assert.Equal(beer, player.AmountOf(CurrencyIds.Beer));
    }

    [Play("A till whose bar is full can be emptied at once")]
    public static void FullBarAnswers(Player player)
    {
        player.Start(Saves.New);
        player.Wait(1);
        player.Tap("animation/button");
        player.Wait(2);
        var scheme = player.Season.businesses[0];
        for (var cycle = 0; cycle < 5; cycle++)
        {
            player.WaitUntil(scheme.CanCollect, "a full till");
            player.Tap("collectPayoutButton");
            player.Wait((float)scheme.speed + 0.05f);
            Assert.True(scheme.CanCollect());
            player.Wait(0.37f); // so that the timer's own ticks fall anywhere in the cycle
        }
    }

    [Play("Each click buys customers, however quick and whatever they cost, with x1 and MAX alike")]
    public static void QuickClicksOnCustomers(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 1e30);
        scheme.IncrementProgression(100); // more of them pay off in hours
        player.Wait(3);
        foreach (var _ in new[] { "x1", "MAX" })
        {
            player.SetAmount(CurrencyIds.Cash, player.Services.economy.GetIncrementProgressionCost(12, scheme, true));
            for (var clicks = 0; clicks < 10 && scheme.CanIncrementProgression(1); clicks++)
            {
                var customers = scheme.businessSavedData.progression;
                player.TapOver(ButtonOf(player, scheme));
                player.Wait(0.1f);
                Assert.True(scheme.businessSavedData.progression > customers);
            }

            player.Tap("maxButton");
        }
    }

    [Play("After Escape has led back to the alley, the player can buy at once")]
    public static void EscapeAndBuy(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[0];
        var customers = scheme.businessSavedData.progression;
        player.SetAmount(CurrencyIds.Cash, 1e12);
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        player.Escape();
        player.Wait(0.3f);
        player.Tap("buyProgressButton");
        Assert.Equal(customers + 1, scheme.businessSavedData.progression);
    }

    [Play("A window that comes up beside a row of clicks stays until the hand has paused, or nobody could read it")]
    public static void WindowBesideClicks(Player player)
    {
        player.Start(Saves.Season3);
        player.Resize(506, 900);
        player.SetAmount(CurrencyIds.Cash, 1e30);
        player.Wait(1);
        var height = player.PlaceOf(ButtonOf(player, player.Season.businesses[0])).Y;
        foreach (var followsScene in new[] { false, true })
        foreach (var pause in new[] { 0.45f, 0.25f, 0.125f })
        {
            Click(pause, times: 3);
            if (followsScene)
                player.Rehearse(PlotpointSequenceFormat.Scene, player.Picture(), player.Picture());
            while (player.Sees<VantorPlotpoint>())
                Click(pause, times: 1);
            Click(pause, times: (int)(0.4f / pause));
            player.Services.screenController.ShowQuitDialog();
            Click(pause, times: (int)(4 / pause));
            player.See<QuitDialog>();
            player.Wait(1);
            Click(pause, times: 1);
            player.SeeNo<QuitDialog>();
            player.Wait(1);
        }

        void Click(float pause, int times) => player.ClickAt(0.965f, height, times, pause - 0.05f);
    }

    [Play("Who closes a window by a click over a scheme's button needn't pause before buying there")]
    public static void CloseWindowAndBuy(Player player)
    {
        player.Start(Saves.Season3);
        player.Resize(506, 900);
        var scheme = player.Season.businesses[0];
        var customers = scheme.businessSavedData.progression;
        player.SetAmount(CurrencyIds.Cash, 1e12);
        player.Wait(1);
        const float BesideWindow = 0.965f;
        var height = player.PlaceOf(ButtonOf(player, scheme)).Y;
        player.Services.screenController.ShowQuitDialog();
        player.Wait(1);
        player.ClickAt(BesideWindow, height, times: 4, pause: 0.4f);

        Assert.Equal(customers + 3, scheme.businessSavedData.progression);
    }

    [Play(
        "A scheme that was opened in its dialog can be put on autopilot right afterwards, though both prices lie in the same place"
    )]
    public static void OpenAndAutomate(Player player)
    {
        player.Start(Saves.Season8);
        player.Services.screenController.SetAutomationEnabled(true);
        var scheme = (VantorScheme)player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy + scheme.costToAutomate);
        player.Tap("requirementsButton");
        player.Wait(0.4f);
        player.Tap("cashButton");
        player.Wait(0.4f);
        player.Tap("automateBubble");
        player.Wait(0.4f);
        player.Tap("automateButton");
        player.Wait(0.4f);
        Assert.Equal(BusinessStateType.AutoCollect, scheme.businessStateType);
    }

    [Play("A double click on the autopilot's price doesn't also buy what lies beneath its window")]
    public static void DoubleClickOnAutomate(Player player)
    {
        player.Start(Saves.Season8);
        player.Services.screenController.SetAutomationEnabled(true);
        var scheme = (VantorScheme)player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy);
        player.Tap("animation/button");
        player.Wait(1);
        player.SetAmount(CurrencyIds.Cash, scheme.costToAutomate * 100);
        player.Tap("automateBubble");
        player.Wait(1);
        var height = player.PlaceOf(player.Find("automateButton")).Y;
        player.Escape();
        player.Wait(1);
        var place = player.PlaceOf(player.Find("buyProgressButton"));
        for (var turns = 0; turns < 20 && Math.Abs(place.Y - height) > 0.02f; turns++)
        {
            player.TurnWheel(place.Y > height ? 1 : -1);
            player.Wait(0.5f);
            place = player.PlaceOf(player.Find("buyProgressButton"));
        }

        player.Tap("automateBubble");
        player.Wait(1);
        player.Shot("dialog");
        player.ClickAt(place.X - 0.08f, place.Y, times: 2, pause: 0.2f);

        Assert.Equal((BusinessStateType.AutoCollect, 1), (scheme.businessStateType, scheme.businessSavedData.progression));
    }

    [Play("A row of clicks on Upgrade buys nothing in the alley to which it leads, and leaves no window open there")]
    public static void UpgradesIntoAlley(Player player)
    {
        foreach (var isSchemeCard in new[] { false, true })
        foreach (var pause in new[] { 0.45f, 0.25f, 0.2f, 0.125f })
        {
            player.Start(Saves.Rich);
            player.Resize(506, 900);
            player.SetAmount(CurrencyIds.Cash, 1e30);
            var card = isSchemeCard ? OpenSchemeCard(player) : UpgradePlays.CardForAllSchemes(player);
            if (!isSchemeCard)
                player.Services.ShowCardDetails(card);
            player.Wait(1);
            var window = isSchemeCard ? player.See<SchemeCardUpgradeDialog>().Object : player.See<CardDetailsDialog>().Object;
            var place = player.PlaceOf(window.ButtonNamed("upgradeButton"));
            var (level, customers, eggs) = (card.currentLevel, CustomersOf(player), player.AmountOf(CurrencyIds.Eggs));
            for (var time = 0f; time < 7; time += pause)
            {
                player.TapAt(place.X, place.Y);
                player.Wait(pause - 0.05f);
            }

            player.Shot($"{isSchemeCard}-{pause}");
            Assert.Equal((level + 1, customers), (card.currentLevel, CustomersOf(player)));
            Assert.Equal(eggs, player.AmountOf(CurrencyIds.Eggs));
            Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
            player.SeeNo<SchemeCardUpgradeDialog>();
            player.SeeNo<CardDialog>();
        }
    }

    [Play("While the schemes show what a card brings, clicks buy customers only where they began, and there each of them")]
    public static void QuickClicksDuringVisits(Player player)
    {
        player.Start(Saves.EightSchemes);
        player.Resize(506, 900);
        player.SetAmount(CurrencyIds.Cash, 1e30);
        player.Wait(1);
        var scheme = player.Season.businesses[0];
        var customers = player.Season.businesses.ToDictionary(one => one, one => one.businessSavedData.progression);
        var place = player.PlaceOf(ButtonOf(player, scheme));
        for (var clicks = 0; clicks < 8; clicks++)
            Click();
        Assert.Equal(customers[scheme] + 8, scheme.businessSavedData.progression);

        player.Services.presentationManager.InitUpgradingCardUnlockPresentation(
            player.Services.currencyManager.GetCurrencyConnector(CardIds.Founder),
            null
        );
        for (var clicks = 0; clicks < 40; clicks++)
            Click();
        foreach (var other in player.Season.businesses.Skip(1))
            Assert.Equal(customers[other], other.businessSavedData.progression);
        player.Shot("end");

        player.Wait(1.1f);
        var all = CustomersOf(player);
        Click();
        Assert.Equal(all + 1, CustomersOf(player));

        void Click()
        {
            player.TapAt(place.X, place.Y);
            player.Wait(0.075f);
        }
    }

    [Play(
        "Who reads a scene in a hurry buys nothing with the clicks right after its end, and half a second later each click counts"
    )]
    public static void QuickClicksThroughScene(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Cash, 1e30);
        var place = player.PlaceOf(player.Find("buyProgressButton"));
        foreach (var pause in new[] { 0.4f, 0.25f, 0.125f })
        {
            var customers = CustomersOf(player);
            player.Rehearse(PlotpointSequenceFormat.Scene, player.Picture(), player.Picture(), player.Picture());
            while (player.Sees<VantorPlotpoint>())
                player.ClickAt(place.X, place.Y, times: 1, pause - 0.05f);

            player.ClickAt(place.X, place.Y, times: (int)(0.45f / pause), pause - 0.05f);
            Assert.Equal(customers, CustomersOf(player));
            player.ClickAt(place.X, place.Y, times: 4, pause - 0.05f);
            Assert.InRange(CustomersOf(player), customers + 3, customers + 4);
            player.Wait(1);
        }
    }

    [Play("A player who goes on clicking Upgrade pays no eggs for what is missing then, at any pace")]
    public static void UpgradesUntilShort(Player player)
    {
        player.Start(Saves.Rich);
        var card = player.Card(CardIds.Founder);
        player.SetAmount(card.upgradeableId, card.GetUpgradeRequirement(card.upgradeableId));
        var (level, eggs) = (card.currentLevel, player.AmountOf(CurrencyIds.Eggs));
        player.Services.ShowCardDetails(card);
        player.Wait(1);
        var place = player.PlaceOf(player.Find("upgradeButton"));
        foreach (var pause in new[] { 0.2f, 0.2f, 0.2f, 0.5f, 0.5f, 1 })
        {
            player.TapAt(place.X, place.Y);
            player.Wait(pause);
        }

        Assert.Equal((level + 1, eggs), (card.currentLevel, player.AmountOf(CurrencyIds.Eggs)));
        player.Shot("short");
    }

    [Play("Nor does one who goes on clicking at a scheme's card, wherever in the list that is")]
    public static void SchemeUpgradesUntilShort(Player player)
    {
        player.Start(Saves.Rich);
        player.SetAmount(CurrencyIds.Beer, 0);
        player.Resize(506, 900);
        var eggs = player.AmountOf(CurrencyIds.Eggs);
        player.Tap("schemeCardsButton");
        for (var turns = 0; turns < 12; turns++)
        {
            player.Wait(1);
            var place = PlaceOfLowestUpgrade(player);
            player.TapAt(place.X, place.Y);
            player.Wait(0.5f);
            player.Shot("short");
            player.TapAt(place.X, place.Y);
            Assert.Equal(eggs, player.AmountOf(CurrencyIds.Eggs));
            player.Escape();
            player.SeeNo<NotEnoughCurrencyDialog>();
            player.TurnWheel(-1);
        }
    }

    /// <summary>And the question before its upgrade.</summary>
    private static VantorCurrency OpenSchemeCard(Player player)
    {
        player.Tap("schemeCardsButton");
        player.Wait(1);
        var tile = player.See<CardScreenView>().Object.GetBelow<SchemeCardView>().First();
        player.TapCalmly(tile.Object.ButtonNamed("upgradeButton"));
        player.See<SchemeCardUpgradeDialog>();
        var card = player.Card(tile.cardId);
        player.SetAmount(card.upgradeableId, card.GetUpgradeRequirement(card.upgradeableId));
        return card;
    }

    private static double CustomersOf(Player player) =>
        player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression);

    private static Vector2 PlaceOfLowestUpgrade(Player player) =>
        player
            .Stage.Root.GetBelow<TzoButton>()
            .Where(button => button.Object.Name == "upgradeButton" && button.isInReach)
            .Select(button => player.PlaceOf(button.Object))
            .MinBy(at => at.Y);

    private static SceneObject ButtonOf(Player player, IBusiness scheme) =>
        player.Services.screenController.GetScheme(scheme.businessData.id).Object.ButtonNamed("buyProgressButton");
}
