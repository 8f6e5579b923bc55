using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>What follows an upgrade: the player stays with the cards, and the schemes show its effect once the player is back.</summary>
public static class UpgradePlays
{
    [Play(
        "After upgrades the player stays with the cards. Back in the alley, the schemes show what they brought, and prices can be paid"
    )]
    public static void UpgradesInARow(Player player)
    {
        player.Start(Saves.Rich);
        var screens = player.Services.screenController;
        var top = screens.GetScheme(player.Season.businesses[0].businessData.id).Transform;
        player.Wait(1.5f); // until the list rests
        var place = top.Position;
        player.Tap("schemeCardsButton");
        var card = player.Card(player.See<CardScreenView>().Object.GetBelow<SchemeCardView>().First().cardId);
        var bonus = card.MainModifier().GetAmount(card.currentLevel);
        player.Wait(1);
        for (var upgrade = 0; upgrade < 3; upgrade++)
        {
            player.Tap("upgradeButton");
            player.See<SchemeCardUpgradeDialog>();
            player.Tap("upgradeButton");
            player.Wait(0.35f);
        }

        player.Wait(15);
        Assert.Equal(ScreenId.SchemeCards, screens.currentScreen);

        player.Tap("homeButton");
        player.See($"x{bonus} →");
        player.Shot("effect");
        Assert.Equal(place, top.Position);

        var customers = player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression);
        player.Wait(0.6f);
        player.Tap("buyProgressButton");
        player.Wait(2);
        Assert.Equal(customers + 1, player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression));
        Assert.False(player.Services.presentationManager.HasPresentationType(PresentationType.SchemeModifier));
    }

    [Play("Two clicks on a scheme's price bring a level, with as much time between them as one likes, also on the highest tile")]
    public static void UpgradeAtTop(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("schemeCardsButton");
        player.Wait(1);
        player.Stage.Get<Input>().Wheel(player.Stage.Get<Screen>().Size / 2, new(0, -2));
        player.Wait(1.5f);
        var tile = player.See<CardScreenView>().Object.GetBelow<SchemeCardView>().First();
        var card = player.Card(tile.cardId);
        var (level, place) = (card.currentLevel, player.PlaceOf(tile.Object.ButtonNamed("upgradeButton")));
        player.TapAt(place.X, place.Y);
        player.TapAt(place.X, place.Y);
        player.Wait(5);
        player.See<SchemeCardUpgradeDialog>();
        player.Shot("button-above");
        Assert.Equal(level, card.currentLevel); // a double click only asks
        player.TapAt(place.X, place.Y);
        Assert.Equal(level + 1, card.currentLevel);
    }

    [Play("A card's window stays open after an upgrade, also when the settings have covered it")]
    public static void CardAfterUpgrade(Player player)
    {
        player.Start(Saves.Rich);
        player.Tap("gangCardsButton");
        player.Services.ShowCardDetails(player.Card(CardIds.Founder));
        player.Wait(0.6f);
        player.Tap("upgradeButton");
        player.Wait(1.2f);
        player.Services.OpenDialog<SettingsDialog>(dialog => dialog.Init(player.Services));
        player.Wait(3);
        player.Escape();
        player.Wait(12);
        Assert.Equal(ScreenId.GangCards, player.Services.screenController.currentScreen);
        player.See<CardDetailsDialog>();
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
        player.Wait(1);
        player.Shot("end");
    }

    [Play(
        "What a power has reached is told once, as the card closes, and never under a row of upgrades. Points alone bring no window"
    )]
    public static void PowerReached(Player player)
    {
        player.Start(Saves.Season3);
        var card = BringToLevelOfPower(player, upgrades: 2);
        player.Tap("gangCardsButton");
        player.Services.ShowCardDetails(card);
        player.Wait(1);
        var level = card.currentLevel;
        foreach (var pause in new[] { 0.4f, 0.4f, 1.3f, 3 }) // after the longer ones, the last upgrade's effect is over
        {
            player.TapOver(player.Find("upgradeButton"));
            player.Wait(pause);
        }

        Assert.Equal(level + 4, card.currentLevel); // no window has caught a click
        player.SeeNo<CardUnlockModifierPresentationPopup>();
        player.Tap("backButton");
        player.Wait(0.2f);
        player.See($"{BeerPower(player).bonus} extra beer");
        player.Wait(1.3f);
        player.Shot("reached");
        player.Tap("continueButton");
        player.SeeNo<CardUnlockModifierPresentationPopup>();

        player.Services.ShowCardDetails(card);
        player.Tap("upgradeButton");
        player.Wait(2);
        player.Escape();
        player.Tap("homeButton");
        player.Wait(4);
        Assert.False(player.Sees<CardUnlockModifierPresentationPopup>());
    }

    [Play(
        "Before there are free crates, nobody is told what beer points have reached. A card that brings them says where it works, like its sign, and which scheme it opens"
    )]
    public static void PowerOfLaterSeasons(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var (card, views) = (BringToLevelOfPower(player), player.Services.viewDataManager);
        foreach (
            var (found, home, opened) in new[]
            {
                (card, "VantorScheme2", "VantorScheme3"),
                (player.Card(CardIds.Salesman), "VantorScheme1", "VantorScheme4"),
            }
        )
        {
            player.Services.presentationManager.InitCardUnlockPresentation([found.cardData], null, null);
            player.See(
                $"Works at {views.OfScheme(home).localizedName}.<br>{views.OfScheme(opened).localizedName} needs this card to open."
            );
            player.Wait(0.8f);
            player.CheckShapes<CardUnlockDialog>();
            player.Tap("continueButton");
        }

        player.Services.ShowCardDetails(card);
        player.Wait(1);
        player.Tap("upgradeButton");
        player.Wait(1);
        player.Escape();
        player.Wait(4);
        player.SeeNo<CardUnlockModifierPresentationPopup>();
    }

    [Play("A player who closes a card right after its upgrade hears then what that has reached")]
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

    [Play("A click beside the window of a new card closes it and does nothing else, also over a tab")]
    public static void ClickBesideNewCard(Player player)
    {
        player.Start(Saves.Season3);
        player.Services.presentationManager.InitCardUnlockPresentation([player.Card(CardIds.Founder).cardData], null, null);
        player.See<CardUnlockDialog>();
        player.Wait(1);
        player.TapOver(player.Find("gangCardsButton"));
        player.SeeNo<CardUnlockDialog>();
        player.Wait(1);
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
    }

    [Play("A player who has turned to the cards stays there when a new one is shown, and the alley shows its effect later")]
    public static void NewCardElsewhere(Player player)
    {
        player.Start(Saves.Season3);
        var card = player.Card(player.Season.businesses[0].businessData.associatedUpgradeableCurrencyIds[0]);
        player.Tap("schemeCardsButton");
        player.See<CardScreenView>();
        player.Services.presentationManager.InitCardUnlockPresentation([card.cardData], null, null);
        player.Tap("continueButton");
        player.Wait(3);
        Assert.Equal(ScreenId.SchemeCards, player.Services.screenController.currentScreen);
        player.Tap("homeButton");
        player.See<SchemeModifierEffectView>();
    }

    [Play("Whoever waits for the end of a new card's effects hears of it once, also when a click ends them")]
    public static void EndOfNewCard(Player player)
    {
        player.Start(Saves.Rich);
        var (presentations, ended) = (player.Services.presentationManager, 0);
        var card = player.Services.currencyManager.GetAllVantorCurrencies().First(IsForAllSchemes).cardData;
        foreach (var clicks in new[] { false, true })
        {
            ended = 0;
            presentations.CacheNewCards([card]);
            presentations.QueuePresentation(presentations.InitGachaCardUnlockPresentation(card, null, () => ended++)!);
            player.Tap("continueButton");
            player.See<SchemeModifierEffectView>();
            Assert.Equal(0, ended);
            if (clicks)
                player.TapAt(0.5f, 0.02f);
            player.Wait(clicks ? 0.1f : 10);
            Assert.Equal(1, ended);
        }

        static bool IsForAllSchemes(VantorCurrency card) =>
            card.isUnlocked && card.MainModifier() is { affectAll: true } modifier && modifier.IsSchemeEffect();
    }

    [Play("The windows about new cards follow one another, and only then the schemes show what the cards bring")]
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
        foreach (var window in new[] { player.NameOf(player.Season.businesses[0]), "free crate", "extra beer" })
        {
            player.See(window);
            player.SeeNo<SchemeModifierEffectView>();
            player.Tap("continueButton");
            player.Wait(0.5f);
        }

        player.See<SchemeModifierEffectView>();
    }

    [Play("What no scheme of this season can show is told in a popup, on the card's own screen")]
    public static void UpgradeForOtherSeason(Player player)
    {
        player.Start(Saves.Rich);
        var card = player.Card(CardIds.GutterSpa); // whose scheme comes in another season
        player.Services.screenController.HandleUpgradeCardByType(CardIds.GutterSpa);
        player.Wait(1.5f);
        var tile = player.See<CardScreenView>().container.FindCard(CardIds.GutterSpa);
        var place = player.PlaceOf(tile.Object.ButtonNamed("upgradeButton"));
        player.TapAt(place.X, place.Y);
        player.See("It brings nothing in this season");
        player.Wait(0.5f);
        player.Shot("warning");

        var (level, bonus) = (card.currentLevel, card.MainModifier().GetAmount(card.currentLevel));
        for (var clicks = 0; clicks < 3; clicks++)
        {
            player.TapAt(place.X, place.Y);
            player.Wait(0.5f);
        }

        Assert.Equal(level + 2, card.currentLevel); // no popup has caught a click
        player.See("All its bonuses together");
        player.See($"x{bonus}");
        player.Tap("continueButton");
        player.SeeNo<CardUnlockModifierPresentationPopup>();

        card.MainModifier().amounts[card.currentLevel] = 12_345_678; // as after many upgrades
        player.See("All its bonuses together");
        player.Wait(1.3f);
        player.Shot("other-season");
        var numbers = player.See<CardUnlockModifierPresentationPopup>().Object.GetBelow<Label>().Select(label => label.Text);
        Assert.Contains(numbers, number => number.StartsWith('x') && number.EndsWith(" M", StringComparison.Ordinal));
        Assert.Equal(ScreenId.SchemeCards, player.Services.screenController.currentScreen);
        player.Escape();
        player.SeeNo<CardUnlockModifierPresentationPopup>();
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
