using Tessaro.Engine;

namespace Vantor.Play;

public static class BurningPlays
{
    [Play("Spare copies are chosen and burnt, for the crystals that were promised and only once")]
    public static void Burning(Player player)
    {
        player.Start(Saves.Rich);
        player.SetAmount(CardIds.Founder, 30);
        player.Services.ShowCardDetails(player.Card(CardIds.Founder));
        player.Tap("burnButton");
        player.See("1/30");
        ViewOf(player, CardIds.Founder).Object.Name = "founder";
        player.Tap("founder/minusButton");
        player.See("0/30");
        player.Wait(0.5f);
        player.Shot("none");
        Assert.False(player.Find("founder/minusButton").Get<TzoButton>()!.isEnabled);
        player.TapOver(player.Find("founder/minusButton"));
        player.Tap("founder/plusButton");
        player.See("1/30");
        player.Tap("founder/plusButton");
        player.See("2/30");
        player.Hold("founder/plusButton", 3);
        player.See("30/30");
        player.Tap("founder/minusButton");
        player.CheckShapes<BurnCardsScreenView>("background-burn", "flamesBack", "flamesFront");
        player.Tap("founder/plusButton");

        player.Tap("sellButton");
        player.CheckShapes<BurnCardsDetailDialog>();
        var (promised, crystals) = (Promised(player), player.AmountOf(CurrencyIds.Crystals));
        player.Tap("yesButton");
        player.CheckShapes<BurnCardsConfirmDialog>();
        player.Escape();
        player.SeeNo<BurnCardsConfirmDialog>();
        Assert.Equal(30, player.AmountOf(CardIds.Founder));

        player.Tap("yesButton");
        var burn = player.Find("burnButton");
        player.Tap("burnButton");
        player.TapOver(burn);
        player.Wait(1.2f);
        player.CheckShapes<BurnCardsRewardDialog>();
        player.Escape();
        player.SeeNo<BurnCardsDetailDialog>();
        Assert.Equal(0, player.AmountOf(CardIds.Founder));
        Assert.Equal(crystals + promised, player.AmountOf(CurrencyIds.Crystals), 1e-6);
        Assert.False(ViewOf(player, CardIds.Founder).Object.IsActive);

        player.Tap("infoButton");
        player.CheckShapes<BurnCardsInfoDialog>();
        player.Tap("upgradeButton");
        player.See(player.NameOf(CardIds.Salesman));
        player.Tap("homeButton");
        player.See<GoalBarView>();
    }

    [Play("Who goes on clicking at the stove burns nothing unread: no window opens its price under the mouse")]
    public static void QuickClicksAtStove(Player player)
    {
        foreach (var pause in new[] { 0.2f, 0.4f })
        {
            player.Start(Saves.Rich);
            player.SetAmount(CardIds.Founder, 30);
            player.Services.ShowCardDetails(player.Card(CardIds.Founder));
            player.Tap("burnButton");
            player.Tap("sellButton");
            player.Wait(1);
            var place = player.PlaceOf(player.Find("yesButton"));
            for (var clicks = 0; clicks < 5; clicks++)
            {
                player.TapAt(place.X, place.Y);
                player.Wait(pause);
            }

            player.Shot($"stove-{pause}");
            Assert.Equal(30, player.AmountOf(CardIds.Founder));
        }
    }

    [Play("Who clicks on after a card's Burn button chooses no other card at the stove")]
    public static void QuickClicksOnBurn(Player player)
    {
        foreach (var (width, height) in new[] { (506, 900), (1920, 1080) })
        {
            player.Start(Saves.Rich);
            player.Resize(width, height);
            foreach (var card in new[] { CardIds.Founder, CardIds.Salesman })
            {
                player.Services.ShowCardDetails(player.Card(card));
                player.Wait(1);
                var place = player.PlaceOf(player.Find("burnButton"));
                player.ClickAt(place.X, place.Y, times: 4);
                player.Wait(1);
                var cards = player.See<BurnCardsScreenView>().Object.GetBelow<BurnCardWrapperView>();
                Assert.Equal([card], cards.Where(one => one.amountSelected > 0).Select(one => one.card.upgradeableId));
                player.Escape();
            }
        }
    }

    [Play("A player who wants to burn what isn't there is told why it doesn't work")]
    public static void NothingToBurn(Player player)
    {
        player.Start(Saves.Rich);
        player.SetAmount(CardIds.Founder, 0);
        player.Services.ShowCardDetails(player.Card(CardIds.Founder));
        player.Wait(1);
        player.TapOver(player.See<CardDetailsDialog>().Object.ButtonNamed("burnButton"));
        player.See("No spare cards.");
        player.Tap("backButton");

        player.Tap("schemeCardsButton");
        player.Tap("sellCardsButton");
        player.See<BurnCardsScreenView>();
        player.Wait(1);
        player.TapOver(player.See<BurnCardsScreenView>().Object.ButtonNamed("sellButton"));
        player.See("First choose the cards");
        player.Wait(0.5f);
        player.Shot("choose");
    }

    [Play("At the stove, the plainest cards come first, of each rarity the highest levels, and they keep their places")]
    public static void OrderAtStove(Player player)
    {
        player.Start(Saves.Season8);
        GiftAction.Give(player.Server, player.Services.game, CardIds.Salesman, 30);
        player.Tap("gangCardsButton");
        player.Tap("sellCardsButton");
        var cards = CardsAtStove();
        player.Shot("order");
        Assert.Equal(
            cards
                .OrderBy(card => SortingUtilities.GetRarityOrderById(card.cardData.rarityId))
                .ThenByDescending(card => card.currentLevel)
                .ThenBy(card => card.upgradeableId, StringComparer.Ordinal),
            cards
        );

        player.Tap("cancelButton");
        new ModelHands(player.Game).Upgrade(cards[^1]);
        player.Tap("sellCardsButton");
        Assert.Equal(cards, CardsAtStove());

        VantorCurrency[] CardsAtStove() =>
            [.. player.See<BurnCardsScreenView>().Object.GetBelow<BurnCardWrapperView>().Select(view => view.card)];
    }

    [Play("Every card brings what the stove promises, and a choice doesn't outlast the visit")]
    public static void BurnPromises(Player player)
    {
        player.Start(Saves.Rich);
        player.Services.screenController.ShowScreen(ScreenId.GangCards);
        player.Tap("sellCardsButton");
        var screen = player.See<BurnCardsScreenView>();
        screen.SelectCard(CardIds.Salesman);
        player.Escape();
        player.Tap("sellCardsButton");
        player.See<BurnCardsScreenView>();
        Assert.Equal(0, ViewOf(player, CardIds.Salesman).amountSelected);

        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies())
        {
            var crystals = player.AmountOf(CurrencyIds.Crystals);
            screen.SelectCard(card.upgradeableId);
            player.Tap("sellButton");
            var promised = Promised(player);
            player.Tap("yesButton");
            player.Tap("burnButton");
            player.Tap("continueButton");
            Assert.True(promised > 0);
            Assert.Equal(crystals + promised, player.AmountOf(CurrencyIds.Crystals), 0.05);
        }
    }

    [Play("The card store offers three found cards at rising prices, keeps them over a restart, and draws anew when it is due")]
    public static void CardStoreModel(Player player)
    {
        player.ExpectError("Bad DiceBag");
        player.Load(Saves.Rich);
        player.Server.Reply("getPurchasableCardDiceBag", "{}", times: 1);
        player.Launch();
        player.WaitForGame();
        var store = player.Services.purchaseCardsManager;
        player.Wait(11);
        string[] offer = [.. store.purchasableCardIds];
        Assert.Equal(3, offer.Distinct().Count());

        var (first, copies, beer) = (store.GetPrice(offer[0]), player.AmountOf(offer[0]), player.AmountOf(CurrencyIds.Beer));
        var second = Buy(offer[0]) + Buy(offer[0]) - first;
        Assert.True(second > first);
        Assert.Equal((copies + 2, beer - first - second), (player.AmountOf(offer[0]), player.AmountOf(CurrencyIds.Beer)));

        player.CloseAndRestart(TimeSpan.FromHours(1));
        store = player.Services.purchaseCardsManager;
        player.Wait(1);
        Assert.Equal(offer.Order(), store.purchasableCardIds.Order());
        Assert.All(offer, card => Buy(card));

        var last = store.GetLastRefreshTime();
        player.CloseAndRestart(TimeSpan.FromHours(3.1));
        store = player.Services.purchaseCardsManager;
        player.WaitUntil(() => store.GetLastRefreshTime() > last, "new offer");
        store.purchasableCardIds.ForEach(card => Buy(card)); // the server would correct a wrong price

        int Buy(string cardId)
        {
            var price = store.GetPrice(cardId);
            store.PurchaseCard(cardId, CurrencyIds.Beer, price, null);
            return price;
        }
    }

    private static double Promised(Player player) =>
        double.Parse(
            player.See<BurnCardsDetailDialog>().Object.GetBelow<Label>().Single(label => label.Object.Name == "totalLabel").Text
        );

    private static BurnCardWrapperView ViewOf(Player player, string cardId) =>
        player
            .See<BurnCardsScreenView>()
            .Object.GetBelow<BurnCardWrapperView>(includeInactive: true)
            .Single(view => view.card.upgradeableId == cardId);
}
