using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>What follows an upgrade: the game leads to the alley, where the schemes show its effect.</summary>
public static class UpgradePlays
{
    [Play("The alley comes after the last of several upgrades, and shows each. The list of cards stays where it was left")]
    public static void UpgradesInARow(Player player)
    {
        player.Start(Saves.Rich);
        player.Resize(506, 900);
        player.Tap("schemeCardsButton");
        player.Wait(1);
        player.TurnWheel(-2);
        player.Wait(1);
        var tiles = player.See<CardScreenView>().Object.GetBelow<SchemeCardView>();
        var tile = tiles.First(shown => shown.Object.ButtonNamed("upgradeButton").Get<TzoButton>()!.isInReach);
        var (card, place) = (player.Card(tile.cardId), tile.Transform.Position);
        var level = card.currentLevel;
        for (var upgrade = 0; upgrade < 3; upgrade++)
        {
            player.TapCalmly(tile.Object.ButtonNamed("upgradeButton"));
            player.Wait(0.7f);
            player.Tap("upgradeButton");
            player.Wait(0.7f);
        }

        Assert.Equal(level + 3, card.currentLevel);
        player.See<SchemeModifierEffectView>();
        player.See($"x{card.MainModifier().GetAmount(card.currentLevel)}");
        player.Wait(0.1f);
        player.Shot("effect");
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
        player.Wait(1);
        player.Tap("schemeCardsButton");
        player.Wait(0.5f);
        Assert.Equal(place, tile.Transform.Position);
    }

    [Play("The question about the next upgrade may stay open all day: the upgrade before it waits at no cost")]
    public static void QuestionAfterUpgrade(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("schemeCardsButton");
        var alone = MeasureQuestion();
        player.Tap("price/upgradeButton");
        player.Wait(0.3f);
        var afterUpgrade = MeasureQuestion();
        Assert.InRange(afterUpgrade, 0, alone * 1.2);

        long MeasureQuestion()
        {
            player.Tap("upgradeButton");
            player.See<SchemeCardUpgradeDialog>();
            player.Wait(5);
            var before = GC.GetAllocatedBytesForCurrentThread();
            player.Wait(5);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Play("A card that helps all schemes visits each of them in order, in four seconds at most. A drag ends only one visit")]
    public static void VisitsOfAllSchemes(Player player)
    {
        player.Start(Saves.Rich);
        player.Resize(506, 900);
        foreach (var drags in new[] { false, true })
        {
            player.Services.ShowCardDetails(CardForAllSchemes(player));
            player.Wait(0.6f);
            player.Tap("upgradeButton");
            player.WaitUntil(IsVisiting, "the first visit");
            player.SeeNo<CardDetailsDialog>();
            player.SeeNo<SeasonBarView>();
            var (start, visited) = (player.Stage.Clock.Now, new List<string>());
            while (IsVisiting())
            {
                Assert.False(player.Sees<SeasonBarView>());
                foreach (var effect in player.Stage.Root.GetBelow<SchemeModifierEffectView>())
                {
                    var schemeId = effect.Object.GetAbove<SchemeContainerView>()!.schemeId;
                    if (visited.Contains(schemeId))
                        continue;

                    visited.Add(schemeId);
                    player.Shot(schemeId);
                    if (drags && visited.Count == 2)
                        player.TurnWheel(-1);
                }

                player.Wait(0.02f);
            }

            Assert.Equal(player.Season.businesses.Select(scheme => scheme.businessData.id), visited);
            Assert.InRange(player.Stage.Clock.Now - start, 2, 4);
        }

        bool IsVisiting() => player.Services.presentationManager.HasPresentationType(PresentationType.SchemeModifier);
    }

    [Play("A click on the grey button of a finished card says that there is no higher level")]
    public static void FinishedCard(Player player)
    {
        player.Start(Saves.Rich);
        var card = player.Card(CardIds.Founder);
        while (!card.isMaxLevel)
        {
            foreach (var id in new[] { card.upgradeableId, CurrencyIds.Beer })
                player.SetAmount(id, card.GetUpgradeRequirement(id));
            Assert.True(card.TryUpgrade(player.Season));
        }

        player.Services.ShowCardDetails(card);
        player.Wait(1);
        player.TapOver(player.Find("upgradeButton"));
        player.See("This card is at its top level.");
        player.Wait(0.5f);
        player.Shot("top-level");
    }

    [Play("Each click on Upgrade brings a level, however soon it follows the last, but a double click brings only one")]
    public static void UpgradesInAHurry(Player player)
    {
        player.Start(Saves.Rich);
        var card = player.Card(CardIds.Founder);
        var level = card.currentLevel;
        player.Services.ShowCardDetails(card);
        player.Wait(1);
        var button = player.Find("upgradeButton");
        for (var clicks = 0; clicks < 3; clicks++)
        {
            player.TapOver(button);
            player.Wait(0.3f);
            player.Shot($"{clicks}");
        }

        Assert.Equal(level + 3, card.currentLevel);
        player.TapOver(button);
        player.Wait(0.1f);
        player.TapOver(button);
        Assert.Equal(level + 4, card.currentLevel);
    }

    [Play("What a card's power has reached is told in the alley after each upgrade, once the card's own window has closed")]
    public static void PowerAfterUpgrade(Player player)
    {
        player.Start(Saves.Season3);
        var card = BringToLevelOfPower(player, upgrades: 2);
        foreach (var clicks in new[] { 2, 1 })
        {
            player.Tap("gangCardsButton");
            player.Services.ShowCardDetails(card);
            player.Wait(1);
            var level = card.currentLevel;
            for (var click = 0; click < clicks; click++)
            {
                player.TapOver(player.Find("upgradeButton"));
                player.Wait(0.8f);
            }

            Assert.Equal(level + clicks, card.currentLevel); // no window has caught a click
            player.See<CardUnlockModifierPresentationPopup>();
            player.SeeNo<CardDetailsDialog>();
            player.Wait(1.3f);
            player.Shot("reached");
            Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
            player.Tap("continueButton");
            player.SeeNo<CardUnlockModifierPresentationPopup>();
        }
    }

    [Play("A player who closes a card right after its upgrade sees at once what that has reached")]
    public static void CloseDuringUpgrade(Player player)
    {
        player.Start(Saves.Season3);
        var card = BringToLevelOfPower(player);

        player.Tap("gangCardsButton");
        player.Services.ShowCardDetails(card);
        player.Wait(1);
        player.Tap("upgradeButton");
        player.Wait(0.3f);
        player.Tap("backButton");
        player.SeeNo<CardDetailsDialog>();
        player.See<CardUnlockModifierPresentationPopup>();
    }

    [Play("A click beside the window of a new card does nothing, also over a tab: only the button closes it")]
    public static void ClickBesideNewCard(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.presentationManager.InitCardUnlockPresentation([player.Card(CardIds.Founder).cardData], null, null);
        player.See<CardUnlockDialog>();
        player.Wait(1);
        player.TapOver(player.Find("gangCardsButton"));
        player.Wait(1);
        player.See<CardUnlockDialog>();
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
    }

    [Play("What a new card brings is shown in the alley, wherever the player has found it")]
    public static void NewCardElsewhere(Player player)
    {
        player.Start(Saves.Season3);
        var card = player.Card(player.Season.businesses[0].businessData.associatedUpgradeableCurrencyIds[0]);
        player.Tap("schemeCardsButton");
        player.See<CardScreenView>();
        player.Services.presentationManager.InitCardUnlockPresentation([card.cardData], null, null);
        player.Tap("continueButton");
        player.See<SchemeModifierEffectView>();
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
    }

    [Play("Whoever waits for the end of a new card's effects hears of it once")]
    public static void EndOfNewCard(Player player)
    {
        player.Start(Saves.Rich);
        var (presentations, ended) = (player.Services.presentationManager, 0);
        var card = CardForAllSchemes(player).cardData;
        presentations.CacheNewCards([card]);
        presentations.QueuePresentation(presentations.InitGachaCardUnlockPresentation(card, null, () => ended++)!);
        player.Tap("continueButton");
        player.See<SchemeModifierEffectView>();
        Assert.Equal(0, ended);
        player.Wait(5);
        Assert.Equal(1, ended);
    }

    [Play("The windows about new cards follow one another, and then it is shown what the cards bring")]
    public static void NewCardsInARow(Player player)
    {
        player.Start(Saves.Season3);
        BringToLevelOfPower(player);
        player.SetAmount(CardIds.Countess, 1);
        var cards = player.Services.currencyManager;
        var ofScheme = player.Season.businesses[0].businessData.associatedUpgradeableCurrencyIds[0];
        player.Services.presentationManager.InitCardUnlockPresentation(
            [cards.GetVantorCurrency(ofScheme).cardData, cards.GetVantorCurrency(CardIds.Countess).cardData],
            null,
            null
        );
        foreach (var window in new[] { player.NameOf(player.Season.businesses[0]), "free crate" })
        {
            player.See(window);
            player.SeeNo<SchemeModifierEffectView>();
            player.Tap("continueButton");
        }

        player.See<SchemeModifierEffectView>();
        player.See<CardUnlockModifierPresentationPopup>();
    }

    [Play("What no scheme of this season can show is told in a popup")]
    public static void UpgradeForOtherSeason(Player player)
    {
        player.Start(Saves.Rich);
        var card = player.Card(CardIds.GutterSpa); // whose scheme comes in another season
        player.Services.screenController.HandleUpgradeCardByType(CardIds.GutterSpa);
        player.Wait(1.5f);
        var tile = player.See<CardScreenView>().container.FindCard(CardIds.GutterSpa);
        player.TapCalmly(tile.Object.ButtonNamed("upgradeButton"));
        player.See<SchemeCardUpgradeDialog>();
        Assert.False(player.Sees<GenericDialogText>());
        player.Tap("upgradeButton");
        card.MainModifier().amounts[card.currentLevel] = 12_345_678; // as after many upgrades
        player.See("All its bonuses together");
        player.Wait(1.3f);
        player.Shot("other-season");
        var numbers = player.See<CardUnlockModifierPresentationPopup>().Object.GetBelow<Label>().Select(label => label.Text);
        Assert.Contains(numbers, number => number.StartsWith('x') && number.EndsWith(" M", StringComparison.Ordinal));
        player.Escape();
        player.SeeNo<CardUnlockModifierPresentationPopup>();
    }

    /// <summary>It can be upgraded now, but only once.</summary>
    internal static VantorCurrency CardForAllSchemes(Player player)
    {
        var card = player
            .Services.currencyManager.GetAllVantorCurrencies()
            .First(card => !card.isMaxLevel && card.MainModifier() is { affectAll: true } help && help.IsSchemeEffect());
        player.SetAmount(card.upgradeableId, 1); // perhaps it was missing
        player.SetAmount(card.upgradeableId, card.GetUpgradeRequirement(card.upgradeableId));
        return card;
    }

    /// <summary>So many upgrades of the returned card bring the beer power to its next level.</summary>
    internal static VantorCurrency BringToLevelOfPower(Player player, int upgrades = 1)
    {
        const int PointsOfUpgrade = 5;
        player.SetAmount(CardIds.Treasurer, 500);
        player.SetAmount(CurrencyIds.Beer, 9000);
        var card = player.Card(CardIds.Treasurer);
        while (BeerPower(player).power + upgrades * PointsOfUpgrade < BeerPower(player).nextLevelPowerTarget)
            Assert.True(card.TryUpgrade(player.Season));
        return card;
    }

    private static PowerInfo BeerPower(Player player) => player.Services.GetPowerInfo(VantorEconomy.CATEGORY_BEER_POWER)!.Value;
}
