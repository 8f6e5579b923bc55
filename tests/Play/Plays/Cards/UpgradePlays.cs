using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>What follows an upgrade: its effect on the schemes, the way there and the way back.</summary>
public static class UpgradePlays
{
    private const string Founder = "Currency301";

    [Play("An upgrade is shown on the schemes in sight in no time, and one click leads back to the same place among the cards")]
    public static void UpgradeEffects(Player player)
    {
        player.Start(Saves.Rich);
        var (services, presentations) = (player.Services, player.Services.presentationManager);
        player.Tap("gangCardsButton");
        player.See("The Gang");
        player.TurnWheel(-5);
        player.Wait(1.5f); // until the list rests
        var cards = services.screenController.GetCardScreen(ScreenId.GangCards).container.layoutGroup.Transform;
        var place = cards.Position;
        player.Patience = 12;
        foreach (var waits in new[] { true, false })
        {
            services.ShowCardDetails(services.currencyManager.GetVantorCurrency(Founder));
            player.Wait(0.6f);
            player.Tap("upgradeButton");
            player.See<SchemeModifierEffectView>();
            player.Shot("effect");
            if (waits)
                player.Wait(2.5f);
            Assert.Equal(!waits, presentations.HasPresentationType(PresentationType.SchemeModifier));
            player.SeeNo<CardDetailsDialog>();
            player.Tap("gangCardsButton");
            player.See("The Gang");
            player.Wait(0.2f);
            Assert.False(presentations.HasPresentationType(PresentationType.SchemeModifier));
            Assert.Equal(place, cards.Position);
        }

        presentations.InitUpgradingCardUnlockPresentation(
            services.currencyManager.GetCurrencyConnector("Currency109"), // its scheme belongs to another season
            null
        );
        player.See("All its bonuses together");
        player.Wait(1.3f);
        player.Shot("other-season");
        player.Escape();
        player.See("The Gang");
    }

    [Play("Who upgrades one card after the other is led to the alley once, and a click there on a price pays")]
    public static void UpgradesInARow(Player player)
    {
        player.Start(Saves.Rich);
        var screens = player.Services.screenController;
        player.Tap("schemeCardsButton");
        player.See<CardScreenView>();
        player.Wait(1);
        for (var upgrade = 0; upgrade < 3; upgrade++)
        {
            UpgradeSchemeCard(player);
            player.Wait(1);
            Assert.Equal(ScreenId.SchemeCards, screens.currentScreen);
        }

        player.Patience = 12;
        player.See<SchemeModifierEffectView>();
        player.Wait(0.6f);
        var customers = player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression);
        player.Tap("buyProgressButton");
        player.Wait(2);
        Assert.Equal(customers + 1, player.Season.businesses.Sum(scheme => scheme.businessSavedData.progression));
        Assert.Equal(ScreenId.Scheme, screens.currentScreen);
    }

    [Play("After an upgrade, who moves the mouse or its wheel isn't led away from the cards, and in the alley isn't taken back")]
    public static void LookAroundAfterUpgrade(Player player)
    {
        var ways = new Action<int>[]
        {
            turn => player.Stage.Get<Input>().Move(new(300 + turn, 500)),
            turn => player.TurnWheel(turn % 2 == 0 ? -1 : 1),
        };
        foreach (var look in ways)
        {
            player.Start(Saves.Rich);
            var screens = player.Services.screenController;
            player.Tap("schemeCardsButton");
            UpgradeSchemeCard(player);
            for (var turn = 0; turn < 24; turn++)
            {
                look(turn);
                player.Wait(0.5f);
            }

            Assert.Equal(ScreenId.SchemeCards, screens.currentScreen);
            BeLedToAlley(player);
            look(0);
            player.Wait(6);
            Assert.Equal(ScreenId.Scheme, screens.currentScreen);
        }
    }

    [Play("Who is asked in the alley whether to quit stays there, though an upgrade has led there")]
    public static void EscapeAfterUpgrade(Player player)
    {
        player.Start(Saves.Rich);
        var screens = player.Services.screenController;
        player.Tap("gangCardsButton");
        player.Services.ShowCardDetails(player.Services.currencyManager.GetVantorCurrency(Founder));
        player.Wait(0.6f);
        player.Tap("upgradeButton");
        BeLedToAlley(player);
        player.Wait(0.7f);
        player.Escape();
        player.See<QuitDialog>();
        player.Wait(2);
        Assert.Equal(ScreenId.Scheme, screens.currentScreen);
    }

    [Play("After an upgrade has been shown, the list of cards is where it was, whatever else could be upgraded")]
    public static void PlaceAfterUpgrade(Player player)
    {
        player.Start(Saves.Season8);
        var (services, screens) = (player.Services, player.Services.screenController);
        var cards = player.Season.businesses.Select(scheme => scheme.businessData.associatedUpgradeableCurrencyIds[0]).ToArray();
        foreach (var card in services.currencyManager.GetAllVantorCurrencies())
        {
            var isWanted = card.upgradeableId == cards[0] || card.upgradeableId == cards[^1];
            player.SetAmount(card.upgradeableId, isWanted ? card.GetUpgradeRequirement(card.upgradeableId) : 0);
        }

        player.Tap("schemeCardsButton");
        player.Wait(1);
        var list = screens.GetCardScreen(ScreenId.SchemeCards).container.layoutGroup.Transform;
        var place = list.Position;
        UpgradeSchemeCard(player);
        BeLedToAlley(player);
        player.WaitUntil(() => screens.currentScreen == ScreenId.SchemeCards, "way back");
        player.Wait(1);
        Assert.Equal(place, list.Position);
    }

    [Play("As long as no scheme is open to show what an upgrade brings, the player stays at the card")]
    public static void UpgradeBeforeSchemes(Player player)
    {
        player.Start(Saves.Season8);
        player.Tap("gangCardsButton");
        player.Services.ShowCardDetails(player.Services.currencyManager.GetVantorCurrency(Founder));
        player.Wait(0.6f);
        player.Tap("upgradeButton");
        player.Wait(12);
        Assert.Equal(ScreenId.GangCards, player.Services.screenController.currentScreen);
        player.See<CardDetailsDialog>();
    }

    [Play("After an upgrade, who closes the settings isn't led to the alley in the same moment")]
    public static void SettingsAfterUpgrade(Player player)
    {
        player.Start(Saves.Rich);
        var screens = player.Services.screenController;
        player.Tap("schemeCardsButton");
        UpgradeSchemeCard(player);
        player.Wait(1.2f);
        player.Tap("settingsButton");
        player.Wait(12);
        player.Escape();
        player.Wait(1);
        Assert.Equal(ScreenId.SchemeCards, screens.currentScreen);
        BeLedToAlley(player);
    }

    [Play("An upgrade of the last scheme's card is shown there, and leaves the alley as it was")]
    public static void AlleyAfterUpgrade(Player player)
    {
        player.Start(Saves.Rich);
        var services = player.Services;
        var (first, last) = (player.Season.businesses[0], player.Season.businesses[^1]);
        var top = services.screenController.GetScheme(first.businessData.id).Transform;
        player.Wait(1.5f); // until the list rests
        var place = top.Position;
        player.Tap("schemeCardsButton");
        player.See<CardScreenView>();
        services.presentationManager.InitUpgradingCardUnlockPresentation(
            services.currencyManager.GetCurrencyConnector(last.businessData.associatedUpgradeableCurrencyIds[0]),
            null
        );
        player.See<SchemeModifierEffectView>();
        Assert.NotEqual(place, top.Position);
        player.See<CardScreenView>();
        player.Tap("homeButton");
        player.See<SchemeScreenView>();
        player.Wait(0.5f);
        player.Shot("alley");
        Assert.Equal(place, top.Position);
    }

    private static void UpgradeSchemeCard(Player player)
    {
        player.Tap("upgradeButton");
        player.See<SchemeCardUpgradeDialog>();
        player.Tap("upgradeButton");
    }

    /// <summary>It waits until the player has had time to choose another upgrade.</summary>
    private static void BeLedToAlley(Player player)
    {
        player.Patience = 12;
        player.WaitUntil(() => player.Services.screenController.currentScreen == ScreenId.Scheme, "alley");
    }
}
