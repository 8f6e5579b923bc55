using System.Numerics;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Play;

public static class CardsPlays
{
    [Play("The gang's cards are filtered, and one is looked at, explained and upgraded")]
    public static void Cards(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("gangCardsButton");
        player.Tap("allEpisodesFilterButton");
        SeeFound(player, _ => true);
        player.CheckShapes<CardScreenView>("background-cards");

        Filter(player, CardFilterType.Support);
        SeeFound(player, card => card.currencyType is VantorCurrencyType.Support);
        Filter(player, CardFilterType.Pirra);
        SeeFound(player, card => card.character is VantorCharacter.Pirra);
        player.SeeNo<CardSchemeGroupHeaderView>();

        var (card, tile) = (player.Card(CardIds.Countess), TileOf(player, CardIds.Countess));
        var (level, beer, price) = (
            card.currentLevel,
            player.AmountOf(CurrencyIds.Beer),
            card.GetUpgradeRequirement(CurrencyIds.Beer)
        );
        Assert.Contains("New", TextsOf(tile));
        player.TapOver(tile);
        player.CheckShapes<CardDetailsDialog>();
        player.See("free crates"); // her beer has nothing to do with the schemes
        Assert.DoesNotContain("New", TextsOf(tile));
        player.Tap("moreInfoButton");
        player.CheckShapes<GangPerkInfoDialog>();
        player.Escape();
        player.SeeNo<GangPerkInfoDialog>();
        player.Tap("storyButton");
        player.See("when she took it");
        player.Wait(0.5f);
        player.Shot("story");
        player.Tap("storyButton");
        player.SeeNo("when she took it");

        var dialog = player.See<CardDetailsDialog>();
        player.Tap("upgradeButton");
        player.TapOver(player.Find("upgradeButton")); // a double click pays once
        player.Wait(0.3f);
        player.Shot("upgrading");
        player.WaitUntil(() => dialog.upgradeAnimationComplete, "the end of the effect");
        Assert.Equal((level + 1, beer - price), (card.currentLevel, player.AmountOf(CurrencyIds.Beer)));
    }

    [Play("A scheme's details are read, its autopilot is bought there, and its card is upgraded on its tile")]
    public static void SchemeCards(Player player)
    {
        player.Start(Saves.Season8);
        player.SetAmount(CurrencyIds.Cash, 1e12);
        player.SetAmount(CurrencyIds.Beer, 1e6);
        var scheme = player.Season.businesses[0];
        player.TapOn((VantorScheme)scheme, "button");
        var card = player.Card(scheme.businessData.associatedUpgradeableCurrencyIds[0]);
        player.Tap("schemeCardsButton");
        player.See<SchemeStatsView>();
        player.CheckShapes<CardScreenView>("background-cards");

        player.Tap("viewStatsButton");
        player.CheckShapes<SchemeCardDetailsDialog>();
        player.See($"It costs {NumberFormatter.FormatDouble(scheme.costToAutomate)}");
        player.Tap("storyButton");
        player.See("A voice behind it says thank you.");
        player.Wait(0.5f);
        player.Shot("story");
        player.Tap("canAutomateCashPerSecondContainer/automateButton");
        player.See<AutomationDialog>();
        player.Tap("automateButton");
        player.See<SchemeScreenView>();
        Assert.True(scheme.businessSavedData.isAutomated);

        while (card.shownLevel < 10)
            Assert.True(card.TryUpgrade(player.Season));
        player.SeeNo<SchemeCardDetailsDialog>();
        player.Services.ShowSchemeCardDetails(card);
        player.CheckShapes<SchemeCardDetailsDialog>();
        player.Escape();

        VantorPlayerPrefs.SetCardViewedState(card, CardViewedState.NotViewed);
        player.Tap("schemeCardsButton");
        player.Tap("upgradeButton");
        player.CheckShapes<SchemeCardUpgradeDialog>();
        var level = card.currentLevel;
        player.Tap("price/upgradeButton");
        player.Wait(0.3f);
        player.Shot("upgrading");
        player.Escape(); // leaves the screen in the middle of the effect
        player.See<SchemeScreenView>();
        player.Tap("gangCardsButton"); // no blocker is left
        player.See("The Gang");
        Assert.Equal((level + 1, CardViewedState.Viewed), (card.currentLevel, VantorPlayerPrefs.GetCardViewedState(card)));
    }

    [Play("The first season shows only the cards that were found, and the upgrade button wakes when the beer is there")]
    public static void FirstCards(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var card = player.Card(CardIds.Founder);
        player.SetAmount(CardIds.Founder, 50);
        player.SetAmount(CurrencyIds.Beer, 0);
        player.Wait(1);
        player.Services.screenController.ShowScreen(ScreenId.GangCards);
        player.See(player.NameOf(CardIds.Founder));
        Assert.False(
            player.CanTap("characterFilterButton") || player.Sees("Soon") || player.Sees(player.NameOf(CardIds.Countess))
        );

        player.SetAmount(CardIds.Countess, 1); // her scheme isn't in this season
        Assert.True(ScreenOf(player, CardIds.Countess).container.IsInGrid(CardIds.Countess));
        player.Wait(0.2f);
        player.Shot("first-season");

        player.TapOver(TileOf(player, CardIds.Founder));
        var button = player.See<CardDetailsDialog>().Object.GetBelow<UpgradePriceButton>().Single().button;
        Assert.False(button.isEnabled);
        player.Wait(0.5f);
        player.TapOver(button.Object);
        player.See("Beer comes from");
        player.Wait(0.5f);
        player.Shot("missing");
        player.SetAmount(CurrencyIds.Beer, card.GetUpgradeRequirement(CurrencyIds.Beer));
        Assert.True(button.isEnabled);
        player.Wait(0.4f);
        player.Shot("first-details");
    }

    [Play("A tab opens at the card that its mark is about, also after the ones above have been upgraded")]
    public static void UpgradeFurtherDown(Player player)
    {
        player.Start(Saves.Season3);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies().Where(card => card.isUnlocked))
            player.SetAmount(card.upgradeableId, 0);

        foreach (var card in new[] { CardIds.Founder, CardIds.Volunteer })
            player.SetAmount(card, player.Card(card).GetUpgradeRequirement(card));
        player.SetAmount(CurrencyIds.Beer, 1000);
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        Assert.InRange(player.PlaceOf(TileOf(player, CardIds.Founder)).Y, 0.1, 0.85);

        Assert.True(player.Card(CardIds.Founder).TryUpgrade(player.Season));
        player.Tap("homeButton");
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        Assert.InRange(player.PlaceOf(TileOf(player, CardIds.Volunteer)).Y, 0.1, 0.85);
    }

    [Play("While the mark on a tab is also about a card of this season, it leads to no other season's")]
    public static void UpgradeInThisSeason(Player player)
    {
        player.Start(Saves.Season8);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies().Where(card => card.isUnlocked))
            player.SetAmount(card.upgradeableId, 0);

        VantorPlayerPrefs.SetCardViewedState(player.Card(CardIds.SockPowerPlant), CardViewedState.NotViewed);
        foreach (var card in new[] { CardIds.BottleReturns, CardIds.SockPowerPlant })
        {
            player.SetAmount(card, player.Card(card).GetUpgradeRequirement(card));
            player.Tap("schemeCardsButton");
            player.Wait(0.5f);
            Assert.True(ScreenOf(player, card).container.IsInGrid(CardIds.BottleReturns));
            Assert.False(ScreenOf(player, card).container.IsInGrid(CardIds.SockPowerPlant));
            player.Tap("homeButton");
        }
    }

    [Play("The mark on a tab leads to the card that it is about, even if that is another season's")]
    public static void UpgradeInOtherSeason(Player player)
    {
        player.Start(Saves.Season8);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies().Where(card => card.isUnlocked))
            player.SetAmount(card.upgradeableId, 0);

        foreach (var (tab, card) in new[] { ("gangCardsButton", CardIds.Builder), ("schemeCardsButton", CardIds.SockPowerPlant) })
        {
            player.Tap(tab);
            player.Wait(0.5f);
            Assert.False(ScreenOf(player, card).container.IsInGrid(card));

            player.Tap("homeButton");
            player.SetAmount(card, player.Card(card).GetUpgradeRequirement(card));
            player.Tap(tab);
            player.Wait(0.5f);
            player.Shot(tab);
            Assert.InRange(player.PlaceOf(TileOf(player, card)).Y, 0.1, 0.85);

            VantorPlayerPrefs.SetCardViewedState(player.Card(card), CardViewedState.Viewed);
            foreach (var beer in new[] { 0, player.AmountOf(CurrencyIds.Beer) }) // the mark goes, and comes back
            {
                player.SetAmount(CurrencyIds.Beer, beer);
                player.Tap("homeButton");
                player.Wait(0.5f);
                player.Tap(tab);
                player.Wait(0.5f);
            }

            Assert.False(
                ScreenOf(player, card).container.IsInGrid(card),
                "The player has seen it, and looks at this season's cards."
            );

            Assert.True(player.Card(card).TryUpgrade(player.Season));
            player.Wait(0.5f);
            Assert.DoesNotContain(player.Find(tab).GetBelow<BaseBadgeController>(), mark => mark.showBadge);
            player.Tap("homeButton");
        }
    }

    [Play("After the game has led to another season's card, a choice of seasons still holds on both pages")]
    public static void SeasonsOfBothPages(Player player)
    {
        player.Start(Saves.Season8);
        player.SetAmount(CurrencyIds.Beer, 100_000);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies().Where(card => card.isUnlocked))
            player.SetAmount(card.upgradeableId, card.upgradeableId == CardIds.DumpsterDiving ? 1000 : 0);
        foreach (var button in new[] { "schemeCardsButton", "gangCardsButton", "allEpisodesFilterButton", "schemeCardsButton" })
            player.Tap(button);
        Assert.Equal(CardsEpisodeDisplayMode.AllEpisodes, player.See<CardHeaderView>().displayMode);
    }

    [Play("A card page keeps to the seasons and to the animal that the player has chosen, also after a fire")]
    public static void ChoiceOfCards(Player player)
    {
        player.Start(FirePlays.EighthSeasonDone);
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies().Where(card => card.isUnlocked))
        {
            VantorPlayerPrefs.SetCardViewedState(card, CardViewedState.Viewed);
            player.SetAmount(card.upgradeableId, 0);
        }

        player.Tap("gangCardsButton");
        Filter(player, CardFilterType.Vesk);
        player.Tap("homeButton");
        foreach (var found in new[] { CardIds.Builder, CardIds.UmbrellaRental })
        {
            player.SetAmount(found, 1);
            VantorPlayerPrefs.SetCardViewedState(player.Card(found), CardViewedState.NotViewed);
        }

        player.Tap("gangCardsButton");
        Assert.Equal(CardsEpisodeDisplayMode.CurrentEpisode, player.See<CardHeaderView>().displayMode);

        player.Tap("schemeCardsButton");
        Assert.Equal(CardsEpisodeDisplayMode.AllEpisodes, player.See<CardHeaderView>().displayMode);
        player.Tap("homeButton");
        player.BurnSeason();
        player.WaitLongFor(() => player.CanTap("schemeCardsButton"), "the next season");
        player.Tap("schemeCardsButton");
        Assert.Equal(CardsEpisodeDisplayMode.CurrentEpisode, player.See<CardHeaderView>().displayMode);
    }

    [Play("After an upgrade that used up all copies, the card's button looks like one that can't be paid")]
    public static void MissingAfterUpgrade(Player player)
    {
        player.Start(Saves.Season3);
        var card = player.Card(CardIds.Treasurer);
        player.SetAmount(CardIds.Treasurer, card.GetUpgradeRequirement(CardIds.Treasurer));
        player.SetAmount(CurrencyIds.Beer, 1000);
        player.Services.ShowCardDetails(card);
        Assert.True(Player.LooksPayable(player.Find("upgradeButton")));

        player.Tap("upgradeButton");
        player.See("Missing");
        player.Wait(1.3f);
        player.Shot("missing");
        Assert.False(Player.LooksPayable(player.Find("upgradeButton")));
    }

    [Play("The screen scrolls to a card whatever its filter hides, and a free place says what it is")]
    public static void ScrollToCard(Player player)
    {
        player.Start(Saves.Season8);
        player.Services.screenController.HandleUpgradeDumpsterPowerPress();
        player.See(player.NameOf(CardIds.Volunteer));
        player.Wait(1);
        SeeFound(player, card => card.character is VantorCharacter.Helmo);
        player.Tap("homeButton");
        player.Tap("gangCardsButton");
        player.Tap("allEpisodesFilterButton");
        SeeFound(player, _ => true); // the filter was the game's, not the player's

        var arrived = false;
        var parameters = new AutoScrollParameters(AutoScrollAlignment.TargetCentered, lockOnStart: true, unlockOnEnd: true);
        player.Services.screenController.ScrollToCard(CardIds.GoodRope, true, false, parameters, () => arrived = true);
        player.WaitUntil(() => arrived, "the end of the scroll");
        Assert.True(TileOf(player, CardIds.GoodRope).IsActive);
        player.Shot("scrolled");

        player.TapOver(player.See<CardScreenView>().Object.GetBelow<CardView>().First(tile => tile.isComingSoon).Object);
        player.See("still open");
        player.Wait(0.4f);
        player.Shot("free-place");
    }

    [Play("Every card has its place and figure, and its next level gives and costs what was promised")]
    public static void CardPromises(Player player)
    {
        player.Start(Saves.Rich);
        player.SetAmount(CurrencyIds.Cash, 1e30);
        player.Season.businesses[0].Automate();
        player.Tap("gangCardsButton");
        player.Tap("allEpisodesFilterButton");
        foreach (var card in player.Services.currencyManager.GetAllVantorCurrencies())
        {
            Assert.True(ScreenOf(player, card.upgradeableId).container.IsInGrid(card.upgradeableId));
            if (card.currencyType is VantorCurrencyType.Scheme)
                CheckSchemeCard(player, card);
            else
                CheckGangCard(player, card);
        }
    }

    [Play("An upgrade that speeds the schemes up shortens the cycle that is running")]
    public static void FasterAtOnce(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.SetAmount(CardIds.Builder, 10_000);
        player.SetAmount(CurrencyIds.Beer, 100_000);
        var scheme = player.Season.businesses.Where(one => one.businessSavedData.isAutomated).MaxBy(one => one.speed)!;
        while (player.Card(CardIds.Builder).TryUpgrade(player.Season)) { }

        var cycles = 0;
        scheme.onCollect += (_, count) => cycles += count;
        player.LetPass(TimeSpan.FromSeconds(scheme.speed * 20));
        Assert.InRange(cycles, 19, 21);
    }

    [Play("A hundred visits to the collections and their dialogs leave nothing behind")]
    public static void CardVisits(Player player)
    {
        player.Start(Saves.Season8);
        Visit(player);
        var before = new Census(player.Game);
        for (var i = 0; i < 100; i++)
            Visit(player);

        Assert.Empty(new Census(player.Game).ChangesSince(before));
    }

    private static void Filter(Player player, CardFilterType filter)
    {
        player.Tap("characterFilterButton");
        player.Wait(0.3f);
        player.Shot("filter");
        player.Tap($"{filter}/button");
    }

    /// <summary>At a save with every card, the gang's screen counts those that its filter shows.</summary>
    private static void SeeFound(Player player, Func<VantorCurrency, bool> isShown)
    {
        var cards = player.Services.currencyManager.GetAllVantorCurrencies();
        player.See($"Found so far: {cards.Count(card => card.currencyType is not VantorCurrencyType.Scheme && isShown(card))}");
    }

    private static void Visit(Player player)
    {
        foreach (var screen in new[] { ScreenId.GangCards, ScreenId.SchemeCards, ScreenId.Scheme })
        {
            player.Services.screenController.ShowScreen(screen);
            player.WaitUntil(() => player.Services.screenController.currentScreen == screen, $"{screen}");
        }

        Close(player, player.Services.ShowCardDetails(player.Card(CardIds.Countess)));
        Close(player, player.Services.ShowSchemeCardDetails(player.Card(CardIds.GutterSpa)));
    }

    private static void CheckGangCard(Player player, VantorCurrency card)
    {
        var dialog = player.Services.ShowCardDetails(card);
        var steps = dialog.Object.GetBelow<ValueStep>().ToList();
        var promised = steps.ConvertAll(step => step.next);
        Assert.Single(dialog.Object.GetBelow<CharacterView>());

        Upgrade(player, card, dialog.Object);
        Assert.Equal(promised, card.modifierData.modifierDatas.Select(perk => TextOf(player, perk)));
        Assert.Equal(promised, steps.Select(step => step.current));
        Close(player, dialog);
    }

    private static void CheckSchemeCard(Player player, VantorCurrency card)
    {
        var tile = TileOf(player, card.upgradeableId);
        player.Services.screenController.ShowScreen(ScreenId.SchemeCards);
        player.See<SchemeCardView>();
        tile.Get<SchemeCardView>()!.Show();
        var promised = tile.GetBelow<ValueStep>().Select(step => step.next).ToList();

        Upgrade(player, card, tile);
        Assert.Equal(TextOf(player, card.modifierData.modifierDatas[0]), promised[^1]);
        if (new SchemeEarnings(card, player.Services).scheme is { businessSavedData.isAutomated: true } scheme)
            Assert.Equal(SchemeEarnings.FormatCashPayouts(scheme.payoutCurrencyPerSecond), promised[0]);
    }

    /// <summary>Also checks that it costs what the view's button says.</summary>
    private static void Upgrade(Player player, VantorCurrency card, SceneObject view)
    {
        var texts = TextsOf(view.GetBelow<UpgradePriceButton>().Single().Object);
        var beer = player.AmountOf(CurrencyIds.Beer);
        Assert.True(card.TryUpgrade(player.Season));
        Assert.Contains($"{beer - player.AmountOf(CurrencyIds.Beer)}", texts);
    }

    private static void Close(Player player, CardDialog dialog)
    {
        player.WaitUntil(() => !dialog.isTransitioning, "the open dialog");
        dialog.HandleClosePress();
        player.WaitUntil(() => !dialog.IsAlive, "the end of the dialog");
    }

    private static string TextOf(Player player, ModifierData perk) =>
        player.Services.viewDataManager.Get<SharedViewData>().GetMultiplierText(perk.modifierType, perk.GetAmount());

    private static List<string> TextsOf(SceneObject view) => [.. view.GetBelow<Label>().Select(label => label.Text)];

    private static CardScreenView ScreenOf(Player player, string id) =>
        player.Services.screenController.GetCardScreen(player.Card(id).currencyType.ToScreenId());

    private static SceneObject TileOf(Player player, string id) => ScreenOf(player, id).container.FindCard(id).Object;
}
