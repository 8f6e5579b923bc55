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
        var details = player.Services.ShowSchemeCardDetails(card);
        player.CheckShapes<SchemeCardDetailsDialog>();
        Assert.Contains(NumberFormatter.FormatDouble(scheme.payoutCurrencyPerSecond), TextsOf(details.Object));
        player.Escape();

        VantorPlayerPrefs.SetCardViewedState(card, CardViewedState.NotViewed);
        player.Tap("schemeCardsButton");
        player.Tap("upgradeButton");
        player.CheckShapes<SchemeCardUpgradeDialog>();
        player.See(NumberFormatter.FormatDouble(card.GetUpgradeRequirement(CurrencyIds.Beer)));
        var level = card.currentLevel;
        player.Tap("price/upgradeButton");
        player.Wait(0.3f);
        player.Shot("upgrading");
        player.Escape(); // leaves the screen in the middle of the effect
        player.See<SchemeScreenView>();
        player.Tap("gangCardsButton"); // no blocker is left
        player.See("The Gang");
        Assert.Equal((level + 1, CardViewedState.NotViewed), (card.currentLevel, VantorPlayerPrefs.GetCardViewedState(card)));
    }

    [Play("The first season shows only the cards that were found, and the upgrade button wakes when the beer is there")]
    public static void FirstCards(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var card = player.Card(CardIds.Founder);
        player.SetAmount(CardIds.Founder, 50);
        player.SetAmount(CurrencyIds.Beer, 0);
        player.Wait(1);
        player.Services.screenController.ShowScreen(ScreenId.SchemeCards);
        player.See<SchemeCardView>();
        player.Wait(0.5f);
        player.Shot("first-schemes");
        Assert.Equal(["Next level"], TextsOf(player.Find("upgradeButton"))); // no price before the store makes up for it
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
        Assert.Contains($"{card.GetUpgradeRequirement(CurrencyIds.Beer)}", TextsOf(button.Object));
        player.Wait(0.5f);
        player.TapOver(button.Object);
        player.See("Beer comes from");
        player.Wait(0.5f);
        player.Shot("missing");
        player.SetAmount(CurrencyIds.Beer, card.GetUpgradeRequirement(CurrencyIds.Beer));
        Assert.True(button.isEnabled);
        player.Wait(0.4f);
        player.Shot("first-details");
        player.Escape();
        player.SeeNo<CardDetailsDialog>();

        player.Services.ShowCardDetails(player.Card(CardIds.Countess));
        player.See("In its favourite scheme");
    }

    [Play("A scheme's tile tells how long a cycle takes and whether it runs by itself, and has no numbers in another season")]
    public static void TilesOfSchemes(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("schemeCardsButton");
        var schemes = player.Season.businesses;
        var automated = schemes.First(scheme => scheme.businessSavedData.isAutomated);
        var closed = schemes.First(scheme => !scheme.businessSavedData.isPurchased && player.Card(CardOf(scheme)).isUnlocked);
        SeeTile(CardOf(automated), FormattableString.Invariant($"|{automated.speed:0.0}s|On autopilot|"));
        SeeTile(CardOf(closed), FormattableString.Invariant($"|{closed.speed:0.0}s|No autopilot yet|Will pay|"));
        SeeTile(CardIds.GutterSpa, "|N/A|N/A|Not in this season|");

        void SeeTile(string id, string texts)
        {
            player.Services.screenController.ScrollToCard(id, true, false, new(AutoScrollAlignment.TargetCentered, false, false));
            player.Wait(1);
            player.Shot(player.NameOf(id));
            Assert.Contains(texts, string.Join('|', TextsOf(TileOf(player, id))));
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

    [Play("A card page opens as it was left, whatever is new on it, and each season begins with its own cards")]
    public static void ChoiceOfCards(Player player)
    {
        player.Start(FirePlays.EighthSeasonDone);
        player.Tap("gangCardsButton");
        var top = PlaceOfList();
        player.Tap("allEpisodesFilterButton");
        player.Drag("scroller", new(0, 500));
        player.Wait(2); // until the list rests
        var place = PlaceOfList();
        player.Tap("homeButton");
        VantorPlayerPrefs.SetCardViewedState(player.Card(CardIds.Builder), CardViewedState.NotViewed);
        player.Tap("gangCardsButton");
        player.Wait(0.5f);
        Assert.Equal(place, PlaceOfList(), tolerance: 2);
        Filter(player, CardFilterType.Gang);
        Assert.Equal(place, PlaceOfList(), tolerance: 2);
        Filter(player, CardFilterType.Vesk);
        player.Tap("homeButton");
        player.Tap("gangCardsButton");
        SeeFound(player, card => card.character is VantorCharacter.Vesk);

        Filter(player, CardFilterType.AllCharacters);
        player.Drag("scroller", new(0, 500));
        player.Tap("homeButton");
        player.BurnSeason();
        player.WaitLongFor(() => player.CanTap("schemeCardsButton"), "the next season");
        foreach (var page in new[] { "gangCardsButton", "schemeCardsButton" })
        {
            player.Tap(page);
            Assert.Equal(CardsEpisodeDisplayMode.CurrentEpisode, player.See<CardHeaderView>().displayMode);
        }

        player.Tap("gangCardsButton");
        Assert.Equal(top, PlaceOfList(), tolerance: 2);

        float PlaceOfList() => player.See<CardScreenView>().container.layoutGroup.Transform.LocalPosition.Y;
    }

    [Play("After an upgrade that used up all copies, the card's button has the next price and looks like one that can't be paid")]
    public static void MissingAfterUpgrade(Player player)
    {
        player.Start(Saves.Season3);
        var card = player.Card(CardIds.Treasurer);
        player.SetAmount(CardIds.Treasurer, card.GetUpgradeRequirement(CardIds.Treasurer));
        player.SetAmount(CurrencyIds.Beer, 1000);
        player.Services.ShowCardDetails(card);
        Assert.True(Player.LooksPayable(player.Find("upgradeButton")));

        player.Tap("upgradeButton");
        player.Wait(0.5f);
        player.Shot("missing");
        var button = player.Find("upgradeButton");
        Assert.False(Player.LooksPayable(button));
        Assert.Equal(["Upgrade", $"{card.GetUpgradeRequirement(CurrencyIds.Beer)}"], TextsOf(button));
    }

    [Play("The screen scrolls to a card whatever its filter hides, and a free place says what it is")]
    public static void ScrollToCard(Player player)
    {
        player.Start(Saves.Season8);
        player.Services.screenController.HandleUpgradeDumpsterPowerPress();
        player.See(player.NameOf(CardIds.Volunteer));
        player.Wait(1);
        SeeFound(player, card => card.character is VantorCharacter.Helmo);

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

    [Play("Who is led to a card finds it in sight, also after having left the page at the end of a longer list")]
    public static void LedFromLongerList(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("schemeCardsButton");
        player.Tap("allEpisodesFilterButton");
        player.Wait(0.5f);
        player.TurnWheel(-60);
        player.Wait(2);
        player.Tap("homeButton");
        var card = CardOf(player.Season.businesses[^1]);
        player.Services.screenController.HandleUpgradeCardByType(card);
        player.Wait(2);
        player.Shot("found");
        Assert.True(TileOf(player, card).IsActive);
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
        var found = cards.Count(card => card.currencyType is not VantorCurrencyType.Scheme && isShown(card));
        player.See($"Found so far: {found}/{found}");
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
        if (
            player.Season.businesses.FirstOrDefault(one => CardOf(one) == card.upgradeableId) is
            { businessSavedData.isAutomated: true } scheme
        )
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

    private static string CardOf(IBusiness scheme) => scheme.businessData.associatedUpgradeableCurrencyIds[0];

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
