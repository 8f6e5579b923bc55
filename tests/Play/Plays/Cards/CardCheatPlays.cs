namespace Vantor.Play;

/// <summary>A changed game names its own prices and rewards, and the server works them out anew.</summary>
public static class CardCheatPlays
{
    [Play("The server pays a burn's real crystals, asks real prices, and sells no fourth card after an early refresh")]
    public static void CardCheats(Player player)
    {
        player.Start(Saves.Rich);
        var (services, store) = (player.Services, player.Services.purchaseCardsManager);
        player.WaitUntil(() => store.purchasableCardIds.Count == 3, "offer");
        player.Server.ExpectCorrection("amount");
        var content = services.screenController.content;
        var (beer, crystals) = (player.AmountOf(CurrencyIds.Beer), player.AmountOf(CurrencyIds.Crystals));
        var prices = store.purchasableCardIds.Sum(store.GetPrice);
        var fourth = content
            .currentEpisode!.episodeData.purchasableCards.Select(card => card.currencyId)
            .Except(store.purchasableCardIds)
            .First();
        var copies = player.AmountOf(fourth);

        store.purchasableCardIds.ForEach(card => store.PurchaseCard(card, CurrencyIds.Beer, 1, null));
        services.actionManager.QueueAction(
            new RefreshPurchasableCardsAction(content, [fourth], services.timerService.GetUnixTimeStampInMilliseconds())
        );
        store.PurchaseCard(fourth, CurrencyIds.Beer, 1, null);
        List<SerializableCurrencyAmount> burnt = [new(fourth, 2, 0)];
        var worth = CrystalValue.Of(burnt, content, services.economy, services.dataManager).Total;
        services.actionManager.QueueAction(
            new BurnCardsAction(burnt, 1e6, CurrencyIds.Crystals, services.currencyManager, services.timerService)
        );
        player.SaveNow();

        Assert.Equal((beer - prices, copies - 2), (player.AmountOf(CurrencyIds.Beer), player.AmountOf(fourth)));
        Assert.Equal(crystals + worth, player.AmountOf(CurrencyIds.Crystals), 1e-3);
    }

    [Play("The card store sells only what the server has dealt, and asking again deals no other cards")]
    public static void CardsOfOwnChoice(Player player)
    {
        player.Start(Saves.Rich);
        var (services, store) = (player.Services, player.Services.purchaseCardsManager);
        player.WaitUntil(() => store.purchasableCardIds.Count == 3, "offer");
        player.SaveNow();
        var next = Deal();
        Assert.Equal(next, Deal());
        Assert.Equal(3, next.Distinct().Count());

        var content = services.screenController.content;
        var wanted = content
            .currentEpisode!.episodeData.purchasableCards.Select(card => card.currencyId)
            .Except([.. store.purchasableCardIds, .. next])
            .First();
        var (copies, beer) = (player.AmountOf(wanted), player.AmountOf(CurrencyIds.Beer));
        player.LetPass(TimeSpan.FromMilliseconds(store.GetRefreshTimeDuration() + 1000));
        player.Server.ExpectCorrection("amount");
        services.actionManager.QueueAction(
            new RefreshPurchasableCardsAction(content, [wanted], services.timerService.GetUnixTimeStampInMilliseconds())
        );
        store.PurchaseCard(wanted, CurrencyIds.Beer, 5, null);
        player.SaveNow();
        Assert.Equal((copies, beer), (player.AmountOf(wanted), player.AmountOf(CurrencyIds.Beer)));

        string[] Deal()
        {
            string[]? cards = null;
            services.backendManager.MakeServiceCallAsync(
                PurchaseCardsManager.GET_DICE_BAG,
                new Dictionary<string, string>(),
                reply =>
                {
                    var bag = new DiceBag(reply);
                    cards =
                    [
                        .. Enumerable
                            .Range(0, 3)
                            .SelectMany(_ => bag.PopRewardsFromBag(services.currencyManager, isCardStore: true))
                            .Select(card => card.currencyId),
                    ];
                },
                (error, message) => Assert.Fail(message)
            );
            player.WaitUntil(() => cards is not null, "cards from the server");
            return cards!;
        }
    }

    [Play("What was on sale before the server began to deal the cards itself can still be bought")]
    public static void CardsOfOlderServer(Player player)
    {
        player.Start(Saves.Rich);
        player.WaitUntil(() => player.Services.purchaseCardsManager.purchasableCardIds.Count == 3, "offer");
        player.SaveNow();
        player.Server.WithPlayer(stored =>
        {
            Assert.NotNull(stored.Notes("cardStore")["VantorContent1.offers"]);
            stored.Notes("cardStore")["VantorContent1.offers"] = null;
        });
        player.CloseAndRestart();

        var store = player.Services.purchaseCardsManager;
        player.Wait(2); // the next cards are dealt meanwhile
        var copies = store.purchasableCardIds.Sum(player.AmountOf);
        store.purchasableCardIds.ForEach(card => store.PurchaseCard(card, CurrencyIds.Beer, store.GetPrice(card), null));
        player.SaveNow();
        Assert.Equal(copies + 3, store.purchasableCardIds.Sum(player.AmountOf));
    }

    [Play("Copies or beer that the server doesn't know of buy nothing, and the game goes on from the server's state")]
    public static void CardsOnCredit(Player player)
    {
        foreach (var deed in new[] { "burn", "buy", "upgrade" })
        {
            player.Start(Saves.Rich);
            var (services, store) = (player.Services, player.Services.purchaseCardsManager);
            player.WaitUntil(() => store.purchasableCardIds.Count > 0, "offer");
            var card = services.currencyManager.GetVantorCurrency(store.purchasableCardIds[0]);
            var (id, level, crystals) = (card.upgradeableId, card.currentLevel, player.AmountOf(CurrencyIds.Crystals));
            player.SetAmount(id, 0);
            player.SetAmount(CurrencyIds.Beer, 0);
            player.Server.ExpectRefusal("saveUser");
            player.ExpectError("InvalidActions");

            card.currencySavedData.SetAmount(5000);
            services.currencyManager.GetCurrency(CurrencyIds.Beer).currencySavedData.SetAmount(5000);
            if (deed == "burn")
                services.actionManager.QueueAction(
                    new BurnCardsAction([new(id, 5, 0)], 5, CurrencyIds.Crystals, services.currencyManager, services.timerService)
                );
            else if (deed == "buy")
                store.PurchaseCard(id, CurrencyIds.Beer, store.GetPrice(id), null);
            else
                card.TryUpgrade(player.Season);

            player.Game.Save();
            player.Wait(3);
            player.KillAndRestart();
            Assert.Equal(
                (0, level, crystals),
                (player.AmountOf(id), player.Card(id).currentLevel, player.AmountOf(CurrencyIds.Crystals))
            );
            player.SaveNow();
        }
    }

    [Play("A copy of a card burns whole or not at all: the server refuses a part of it")]
    public static void PartOfCopy(Player player)
    {
        player.Start(Saves.Rich);
        var (services, crystals) = (player.Services, player.AmountOf(CurrencyIds.Crystals));
        player.SetAmount(CardIds.Founder, 3);
        player.Server.ExpectRefusal("saveUser");
        player.ExpectError("InvalidActions");
        services.actionManager.QueueAction(
            new BurnCardsAction(
                [new(CardIds.Founder, 0.999, 0)],
                5,
                CurrencyIds.Crystals,
                services.currencyManager,
                services.timerService
            )
        );
        player.Game.Save();
        player.Wait(3);
        player.KillAndRestart();
        Assert.Equal((3, crystals), (player.AmountOf(CardIds.Founder), player.AmountOf(CurrencyIds.Crystals)));
    }
}
