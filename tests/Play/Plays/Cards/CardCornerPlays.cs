using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The states of cards that a player meets seldom.</summary>
public static class CardCornerPlays
{
    [Play("Cards that are still missing say when they can be found, and keep their place in a scheme's books")]
    public static void MissingCards(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.ShowSchemeCardDetails(player.Card(CardIds.DumpsterDiving));
        var slot = player.See<AssociatedCardSlotView>();
        var labels = player.See<SchemeCardDetailsDialog>().Object.GetBelow<Label>();
        Assert.Equal(2, labels.Count(label => label.Text == "Nobody yet"));
        player.CheckShapes<SchemeCardDetailsDialog>();
        Assert.False(player.Card(CardIds.Captain).isUnlocked || slot.isUnlocked);
        player.TapOver(slot.Object);
        player.Wait(0.4f);
        Assert.False(player.Sees<CardDetailsDialog>());
        player.Escape();

        player.Start(Saves.InEvent);
        player.Tap("gangCardsButton");
        var screen = player.See<CardScreenView>();
        Assert.NotEmpty(screen.Object.GetBelow<CardView>()); // even in the screen's first frame
        var centred = new AutoScrollParameters(AutoScrollAlignment.TargetCentered, lockOnStart: true, unlockOnEnd: true);
        var missingCards = player
            .Services.currencyManager.GetAllVantorCurrencies()
            .Where(card => !card.isUnlocked && card.currencyType is not VantorCurrencyType.Scheme)
            .Select(card => card.upgradeableId)
            .ToLookup(MilestoneOf);
        var missing = missingCards[null].First();
        player.Services.screenController.ScrollToCard(missing, true, false, centred);
        player.Wait(2);
        player.TapOver(screen.container.FindCard(missing).Object);
        player.See("one of the alley's crates");
        player.Wait(0.4f);
        player.Shot("locked");

        // Prizes are paid when the fair ends. Until then, their cards say so.
        var milestone = missingCards.Select(cards => cards.Key).OfType<Milestone>().MinBy(one => one.displayIndex)!;
        var prize = missingCards[milestone].First();
        player.Services.screenController.ScrollToCard(prize, true, false, centred);
        player.Wait(2);
        player.TapOver(screen.container.FindCard(prize).Object);
        player.See("one of the fair's prizes");
        player.WinTickets(player.Track().milestones.Take(milestone.displayIndex).Sum(one => one.currencyRequired));
        player.Wait(1);
        player.TapOver(screen.container.FindCard(prize).Object);
        player.Wait(1);
        player.TapOver(screen.container.FindCard(prize).Object);
        player.See("yours when the fair closes");
        player.Wait(0.4f);
        player.Shot("won");
        player.Services.ShowSchemeCardDetails(player.Card(CardIds.HookADuck)); // nobody's favourite
        player.CheckShapes<SchemeCardDetailsDialog>();

        Milestone? MilestoneOf(string card) => player.Track().FindMilestoneOf(card, player.Services.dataManager);
    }

    [Play("A scheme with more helpers than its details have room for shows them all")]
    public static void SixHelpers(Player player)
    {
        player.Start(Saves.Season8);
        var scheme = (BusinessData)player.Season.businesses[0].businessData;
        scheme.associatedCharacterIds = [.. Enumerable.Repeat(player.Card(CardIds.Suit).cardData.associatedCharacterId, 6)];
        player.Services.ShowSchemeCardDetails(player.Card(scheme.associatedUpgradeableCurrencyIds[0]));
        var slots = player.See<SchemeDetailsAssociatedCardsView>().Object.GetBelow<AssociatedCardSlotView>(includeInactive: true);
        player.Drag("characterColumnContainer", new(0, 200));
        player.Wait(1);
        player.Shot("last");
        player.TapOver(slots.Last().Object);
        player.See<CardDetailsDialog>();
    }

    [Play("The card of a scheme that is still closed says which goal pays it, since no crate does")]
    public static void CardOfGoal(Player player)
    {
        player.Start(Saves.BeforeThirdFire);
        player.BurnSeason();
        player.CloseGreetings();
        var closed = player.Season.businesses.First(scheme => !((VantorScheme)scheme).hasSchemeCard);
        var card = closed.businessData.associatedUpgradeableCurrencyIds[0];
        player.Services.screenController.ScrollToCard(card, true, false, new(AutoScrollAlignment.TargetCentered, false, false));
        player.Wait(2);
        var tile = player.See<CardScreenView>().container.FindCard(card);
        player.TapOver(tile.Object.GetBelow<CardView>().Single().Object);
        player.See("pays <nobr>the card");
        Assert.Contains("N/A|N/A|Not found yet", string.Join('|', tile.Object.GetBelow<Label>().Select(label => label.Text)));
        player.Wait(0.4f);
        player.Shot("locked");
    }

    [Play("The window about a power names the cards that raise it: the character's, or only the one that it is about")]
    public static void CardsOfPower(Player player)
    {
        player.Start(Saves.Rich);
        foreach (var (id, cards) in new[] { (CardIds.Founder, "Wendel's cards"), (CardIds.Speaker, "this card") })
        {
            player.Services.ShowCardDetails(player.Card(id));
            player.Tap("moreInfoButton");
            player.See($"Upgrade {cards} for more");
            player.Wait(0.4f);
            player.Shot("power");
            player.Escape();
            player.SeeNo<GangPerkInfoDialog>();
            player.Escape();
            player.SeeNo<CardDetailsDialog>();
        }
    }

    [Play("At its last level a card promises and sells nothing more, whatever its power")]
    public static void LastLevel(Player player)
    {
        player.Start(Saves.Rich);
        player.SetAmount(CurrencyIds.Beer, 1e7);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies())
        {
            player.SetAmount(card.upgradeableId, 5000);
            while (card.TryUpgrade(player.Season)) { }
        }

        foreach (var id in new[] { CardIds.Founder, CardIds.Captain, CardIds.Builder, CardIds.Treasurer, CardIds.Salesman })
        {
            var dialog = player.Services.ShowCardDetails(player.Card(id));
            player.Wait(0.5f);
            player.Shot("details");
            Assert.False(dialog.Object.GetBelow<UpgradePriceButton>().Single().button.isEnabled);
            Assert.All(dialog.Object.GetBelow<ValueStep>(), step => Assert.Empty(step.next));
            player.Tap("moreInfoButton");
            player.Wait(0.5f);
            player.Shot("power");
            player.See("MAX");
            player.Escape();
            player.Wait(0.5f);
            player.Escape();
            player.SeeNo<CardDetailsDialog>();
        }

        player.Tap("schemeCardsButton");
        player.CheckShapes<CardScreenView>("background-cards");
        Assert.False(player.CanTap("upgradeButton"));
    }

    [Play("A restart in the middle of an upgrade, an opening, a new card or a burn leaves a game that can be played")]
    public static void ResetOverCards(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CardIds.Founder, 500);
        player.SetAmount(CurrencyIds.Beer, 10_000);
        Action[] steps =
        [
            () =>
            {
                player.Services.ShowCardDetails(player.Card(CardIds.Founder));
                player.Tap("upgradeButton");
            },
            () =>
            {
                player.Services.screenController.HandlePurchasedGachaFlowBegin("Reward711", [new(CardIds.Captain, 1)]);
                player.Tap("crateButton");
                player.Tap("crateButton");
            },
            () =>
            {
                player.Services.presentationManager.InitCardUnlockPresentation(
                    [new RewardResult(CardIds.Captain, 1)],
                    false,
                    null,
                    null
                );
                player.See<CardUnlockDialog>();
            },
            () =>
            {
                player.Services.ShowCardDetails(player.Card(CardIds.Founder));
                player.Tap("burnButton");
                player.Tap("sellButton");
                player.Tap("yesButton");
                player.Tap("burnButton");
            },
        ];
        foreach (var step in steps)
        {
            step();
            var copies = player.AmountOf(CardIds.Founder);
            player.Services.screenController.HardReset();
            player.Wait(0.5f);
            player.WaitForGame();
            player.Tap("gangCardsButton");
            player.Tap("homeButton");
            player.See<GoalBarView>();
            Assert.Equal(copies, player.AmountOf(CardIds.Founder));
        }
    }

    [Play("A new card's window comes as soon as the card has landed, also above one that the player has opened")]
    public static void NewCardAboveWindow(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToReward(reward =>
            GoalReward.GetCurrencyId(reward) is { } id && player.Services.currencyManager.FindCard(id) is { isUnlocked: false }
        );
        player.CloseGreetings();
        player.ClaimGoal(slot);
        player.TapOver(player.Find("settingsButton"));
        player.See<SettingsDialog>();
        player.Wait(2);
        player.Shot("above");
        player.Tap("continueButton");
        player.SeeNo<CardUnlockDialog>();
        player.See<SettingsDialog>();
    }

    [Play("A scheme whose card is found shows what the card multiplies its payout by")]
    public static void NewSchemeCard(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToReward(reward =>
            reward is CurrencyRewardData { currencyId: var id }
            && player.Services.currencyManager.IsVantorCurrency(id)
            && player.Card(id) is { isUnlocked: false, currencyType: VantorCurrencyType.Scheme }
        );
        player.ClaimGoal(slot);
        player.See<CardUnlockDialog>();
        player.Wait(0.8f);
        player.Shot("found");
        player.Tap("continueButton");
        var sticker = player.See<SchemeModifierEffectView>();
        Assert.Equal("x1", sticker.Object.GetBelow<Label>().Single().Text);
        player.Wait(0.4f);
        player.Shot("new");
        player.SeeCardsThrough();
    }

    [Play("A scheme whose card arrives while a card's dialog is up stays locked until the dialog is closed")]
    public static void SchemeWaitsForDialog(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[^1].businessData;
        var (card, place) = (scheme.associatedUpgradeableCurrencyIds[0], player.Services.screenController.GetScheme(scheme.id));
        player.Services.presentationManager.InitCardUnlockPresentation([new RewardResult(card, 1)], false, null, null);
        player.See<CardUnlockDialog>();
        player.SetAmount(card, 1);
        player.Wait(1);
        Assert.NotEmpty(place.Object.GetBelow<SchemeLockedView>(includeInactive: true));
        Assert.False(player.Services.presentationManager.cardUnlockDialogClosed);
        player.SeeCardsThrough();
        Assert.Empty(place.Object.GetBelow<SchemeLockedView>(includeInactive: true));
        Assert.True(player.Services.presentationManager.cardUnlockDialogClosed);
    }

    [Play("After the first seasons, a new card from the fire gets the ordinary dialog and no effect on the schemes")]
    public static void NewCardOfFire(Player player)
    {
        player.Start(SeasonEndPlays.FourthSeasonDone);
        player.LightFire();
        player.PutOutFire();
        for (var taps = 0; !player.Sees("New"); taps++)
        {
            Assert.True(taps < 20, "The fire has no new card.");
            player.Tap("fireButton");
            player.Wait(0.5f);
        }

        player.See<CardUnlockDialog>();
        player.Wait(0.8f);
        player.Shot("found");
        player.Tap("continueButton");
        player.SeeNo<CardUnlockDialog>();
        Assert.False(player.Services.presentationManager.HasPresentationType(PresentationType.SchemeModifier));
        player.TakeFireRewards();
        player.LeaveFire();
    }

    [Play("A card that is only looked at has no buttons, and its window ends above their place")]
    public static void CardOnlyLookedAt(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.ShowCardDetails(player.Card(CardIds.Captain)).HideUpgradeButtons();
        player.CheckShapes<CardDetailsDialog>();
        Assert.False(player.CanTap("upgradeButton") || player.CanTap("burnButton"));
        player.ClickAt(0.5f, 0.75f, times: 1);
        player.SeeNo<CardDetailsDialog>();
    }

    [Play("A support card's dialog fits every window")]
    public static void SupportCard(Player player)
    {
        player.Start(Saves.Season8);
        var cards = player.Services.currencyManager.GetAllVantorCurrencies();
        player.Services.ShowCardDetails(cards.First(card => card.currencyType is VantorCurrencyType.Support));
        player.CheckShapes<CardDetailsDialog>();
    }

    [Play("A card's face can be shown without a card behind it")]
    public static void BareCardFace(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var (services, shown) = (player.Services, new Lifetime());
        var face = services.viewDataManager.OfCard(CardIds.Captain);
        var tile = shown.AddView<CardView>(services.viewManager, face, player.See<SchemeScreenView>().Transform);
        tile.InitAsSimpleCardReward(face, services.viewDataManager.OfCard(CardIds.DumpsterDiving), "Rarity5", services);
        shown.Layer(services.layerManager, tile.layerables, player.Stage.Get<SortingLayers>().Find("Top"));
        player.Wait(1);
        player.Shot("face");
        Assert.Equal([player.NameOf(CardIds.Captain)], tile.Object.GetBelow<Label>().Select(label => label.Text));
        shown.End();
    }
}
