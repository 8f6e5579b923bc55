using Tessaro.Engine;

namespace Vantor.Play;

public static class CratesPlays
{
    private const string Founder = "Currency301";
    private const string Countess = "Currency313";
    private const string Ladder = "Currency403";
    private const string Mayor = "Currency304";
    private const string Cousin = "Currency344";
    private const string HatBox = "Reward722";
    private const string ViolinCase = "Reward723";
    private const string LunchBox = "Reward731";

    [Play("A goal's crate is opened tap by tap, shows what it has paid, and the next goal follows")]
    public static void Crates(Player player)
    {
        player.Start(Saves.Season3);
        var slot = GoalPlays.AdvanceTo(player, reward => reward is VantorGachaRewardData);
        var goal = player.Season.goals[slot];
        RewardResult[] paid = [];
        player.Season.onClaimGoalReceivedData += (_, rewards, _) => paid = rewards;
        player.ClaimGoal(slot);
        player.See<HandView>();
        player.Wait(0.3f);
        player.Shot("closed");
        player.Tap("crateButton");
        player.Wait(0.5f);
        player.Shot("cracked");

        foreach (var result in paid)
        {
            player.Escape();
            player.Wait(1.1f);
            player.See($"x{result.amount}");
        }

        player.Escape();
        player.Escape(); // too early for the summary
        player.Find("board/continueButton");
        player.Escape();
        player.SeeCardsThrough();
        player.WaitUntil(() => player.Season.goals[slot] != goal, "next goal");
        Assert.False(player.Sees<QuitDialog>());
        player.Tap("gangCardsButton");
        player.See("The Gang");
    }

    [Play("New cards get a badge and one dialog each, back on the screen from which the crate came")]
    public static void NewCards(Player player)
    {
        player.Start(Saves.AfterTutorial);
        RewardResult[] results =
        [
            new(CurrencyIds.Beer, 140),
            new(Countess, 1),
            new(Countess, 2),
            new(Mayor, 1),
            new(CurrencyIds.Eggs, 5),
            new("Currency101", 6),
        ];
        player.Services.screenController.ShowScreen(ScreenId.GangCards);
        player.See<CardScreenView>();
        Present(player, LunchBox, results, new(CurrencyIds.Beer, 30));
        player.SetAmount(Countess, 3);
        player.SetAmount(Mayor, 1);

        player.Tap("crateButton");
        player.Tap("crateButton");
        player.See("+30");
        player.Tap("bonusInfoButton");
        player.Wait(0.4f);
        player.Escape(); // closes the dialog and nothing else
        player.SeeNo<GangPerkInfoDialog>();
        player.See("x140");
        player.Tap("crateButton");
        player.Escape(); // a new card can't be skipped
        player.Wait(0.9f);
        player.See("New!");
        player.See("x1");
        player.CheckShapes<GachaRewardsView>(MayStickOut);
        while (player.Sees<GachaRewardsView>())
            player.Tap("crateButton");
        player.See("x170");
        player.See("x3");
        player.Find("board/continueButton");
        player.CheckShapes<GachaSummaryView>(MayStickOut);
        player.Tap("board/continueButton");

        player.See<CardScreenView>();
        player.See("Season 2 brings free crates");
        player.Wait(0.8f);
        player.CheckShapes<CardUnlockDialog>(MayStickOut);
        player.Tap("continueButton");
        player.See("x1.17");
        player.Wait(0.8f);
        player.Shot("all-schemes");
        player.Tap("continueButton");
        player.See("points, free crates");
        player.Wait(1.3f);
        player.See($"{player.Services.GetPowerInfo(VantorEconomy.CATEGORY_BEER_POWER)!.Value.power}<size");
        player.CheckShapes<CardUnlockModifierPresentationPopup>(MayStickOut);
        player.Tap("continueButton");
        player.See<SchemeModifierEffectView>();
        player.SeeCardsThrough();

        player.See<GoalBarView>();
        Assert.Null(player.Services.presentationManager.activePresentation);
    }

    [Play("A player in a hurry goes straight to the summary, and still gets each new card's dialog")]
    public static void CrateSkipped(Player player)
    {
        player.Start(Saves.AfterTutorial);
        Present(
            player,
            HatBox,
            [new(CurrencyIds.Beer, 5), new(Countess, 1), new(Countess, 2), new(Cousin, 1)],
            RewardResult.none
        );
        player.SetAmount(Countess, 3);
        player.SetAmount(Ladder, 1); // with it, the Countess lifts the beer points to a level that pays more
        player.Tap("crateButton");
        player.Tap("crateButton");
        player.Wait(0.6f);
        player.CheckShapes<GachaRewardsView>(MayStickOut);
        player.Tap("skipButton");
        player.See("x3");
        player.Find("board/continueButton");
        player.CheckShapes<GachaSummaryView>(MayStickOut);
        player.Tap("board/continueButton");
        foreach (var name in new[] { "Countess", "Cousin" })
        {
            var dialog = player.See<CardUnlockDialog>();
            player.See(name);
            player.Tap("continueButton");
            player.WaitUntil(() => !dialog.IsAlive, "the end of the dialog");
        }

        player.See<CardUnlockModifierPresentationPopup>();
        player.See("15 extra beer");
    }

    [Play("The crates of a scheme's breakpoints open on screen and show what they have paid")]
    public static void BreakpointCratesOpen(Player player)
    {
        player.Start(Saves.Season3);
        player.SetAmount(CurrencyIds.Cash, 1e200);
        var (scheme, before) = (player.Season.businesses[0], player.CopiesOfAllCards());
        var paid = new List<RewardResult>();
        ((VantorScheme)scheme).onIncrementProgressionReceivedData += paid.AddRange;
        player.Tap("maxButton");
        var crates = 0;
        while (
            scheme.breakpointSequence.GetBreakpoint(scheme.businessSavedData.breakpointLevel) is VantorBreakpoint next
            && crates < 2
        )
        {
            paid.Clear();
            player.Tap("buyProgressButton");
            if (next.Crate is not null)
            {
                crates++;
                player.See<HandView>();
                player.Wait(0.5f);
                player.Shot("closed");
                player.Tap("crateButton");
                player.Wait(0.5f);
                player.Shot("cracked");
                player.Tap("crateButton");
                player.See($"x{paid[0].amount}");
                player.Wait(0.6f);
                player.Shot("open");
                player.OpenCrate();
            }

            player.SeeCardsThrough();
        }

        Assert.Equal(2, crates);
        Assert.True(player.CopiesOfAllCards() > before);
        player.Wait(3);
        player.See<GoalBarView>();
        var beer = player.Services.currencyManager.GetCurrencyConnector(CurrencyIds.Beer);
        Assert.Equal(player.AmountOf(CurrencyIds.Beer), beer.Amount);
    }

    [Play("A crate that comes at the stove leads back there, and one without a summary ends with its last result")]
    public static void CrateAtStove(Player player)
    {
        player.Start(Saves.Season3);
        player.Tap("gangCardsButton");
        player.Tap("sellCardsButton");
        player.See<BurnCardsScreenView>();
        var ends = 0;
        player.Services.rewardAnimationManager.AnimateGachaCollect(
            ViolinCase,
            [new(Founder, 2)],
            RewardResult.none,
            hasSummaryView: false,
            () => ends++
        );
        foreach (var state in new[] { "closed", "cracked", "open" })
        {
            player.Wait(0.6f);
            player.Shot(state);
            player.Tap("crateButton");
        }

        player.See<BurnCardsScreenView>();
        Assert.Equal(1, ends);
        Assert.False(player.CanTap("homeButton"));
        player.Escape();
        player.See("The Gang");
    }

    [Play("A change of the screen that was asked for before a crate opens comes after it")]
    public static void CrateBeforeScreen(Player player)
    {
        player.Start(Saves.Season3);
        var services = player.Services;
        services.presentationManager.InitCardUnlockPresentation([new RewardResult(Cousin, 1)], false, null, null);
        player.See<CardUnlockDialog>();
        Present(player, HatBox, [new(CurrencyIds.Beer, 5)], RewardResult.none);
        services.screenController.ShowScreen(ScreenId.GangCards);
        player.Tap("continueButton");
        player.See<GachaRewardsView>();
        player.Wait(1);
        player.OpenCrate();
        player.SeeCardsThrough();
        player.See<CardScreenView>();
        player.Tap("homeButton");
    }

    [Play("The free crate shows that it waits for the server, and is reported once when it opens")]
    public static void FreeCrateWaits(Player player)
    {
        player.Start(Saves.Season3);
        player.Close();
        player.Server.Delay("getDiceBag", 12);
        player.Reopen(TimeSpan.FromHours(4));
        player.Tap("collectButtonNoBonus");
        var opened = 0;
        player.Services.rewardManager.onOpenGacha += (_, _) => opened++;
        player.TapProduct("Product15");
        player.See<LoadingDialog>();
        player.Server.Recover();
        player.Wait(12);
        player.OpenCrate();
        player.SeeCardsThrough();
        Assert.Equal(1, opened);
        player.Tap("gangCardsButton");
    }

    [Play("In the third season a goal crate's new card is explained over the opening, and gets no dialog afterwards")]
    public static void CrateLesson(Player player)
    {
        player.Start(Saves.Season3);
        var presentations = player.Services.presentationManager;
        RewardResult[] results = [new(Cousin, 1), new(CurrencyIds.Beer, 5)];
        presentations.InitGachaPresentation(
            player.Services.screenController,
            HatBox,
            results,
            RewardResult.none,
            true,
            GachaOpenSource.Goal,
            null
        );
        player.Tap("crateButton");
        player.Tap("crateButton");
        player.See<FtueNewCardsDialog>();
        player.Wait(1);
        player.Shot("lesson");
        player.Tap("ContinueButton");
        player.SeeNo<FtueNewCardsDialog>();
        Assert.False(player.Sees("x5") || player.CanTap("skipButton"));
        player.OpenCrate();
        player.See<GoalBarView>();
        Assert.False(presentations.HasPresentationType(PresentationType.CardUnlock));
    }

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
            player.Tap("upgradeButton");
            player.See<SchemeCardUpgradeDialog>();
            player.Tap("upgradeButton");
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
            player.Tap("upgradeButton");
            player.See<SchemeCardUpgradeDialog>();
            player.Tap("upgradeButton");
            for (var turn = 0; turn < 24; turn++)
            {
                look(turn);
                player.Wait(0.5f);
            }

            Assert.Equal(ScreenId.SchemeCards, screens.currentScreen);
            player.Patience = 12;
            player.WaitUntil(() => screens.currentScreen == ScreenId.Scheme, "alley");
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
        player.Patience = 12;
        player.WaitUntil(() => screens.currentScreen == ScreenId.Scheme, "alley");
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
        player.Tap("upgradeButton");
        player.See<SchemeCardUpgradeDialog>();
        player.Tap("upgradeButton");
        player.Patience = 12;
        player.WaitUntil(() => screens.currentScreen == ScreenId.Scheme, "alley");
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
        player.Tap("upgradeButton");
        player.See<SchemeCardUpgradeDialog>();
        player.Tap("upgradeButton");
        player.Wait(1.2f);
        player.Tap("settingsButton");
        player.Wait(12);
        player.Escape();
        player.Wait(1);
        Assert.Equal(ScreenId.SchemeCards, screens.currentScreen);
        player.Patience = 12;
        player.WaitUntil(() => screens.currentScreen == ScreenId.Scheme, "alley");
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

    [Play("Every crate can be shown, two wait for each other, and a cancelled one leaves nothing behind")]
    public static void EveryCrate(Player player)
    {
        player.Start(Saves.Season3);
        var presentations = player.Services.presentationManager;
        foreach (var id in player.Services.rewardManager.GetAllGachaRewards().Keys)
            Present(player, id, [new(CurrencyIds.Beer, 1)], RewardResult.none);
        while (presentations.IsPresentatingGachaPresentation())
            player.OpenCrate();

        Present(player, LunchBox, [], RewardResult.none);
        Present(player, LunchBox, [], RewardResult.none);
        player.See<GachaRewardsView>();
        presentations.Cleanup();
        Assert.False(presentations.IsPresentatingGachaPresentation());
        presentations.ShowSchemeScreen();
        player.Tap("gangCardsButton");
    }

    [Play("Killed in the middle of an opening, the player has what the crate paid or still the crate")]
    public static void CrateKilled(Player player)
    {
        foreach (var seconds in new[] { 0.1f, 15 })
        {
            player.Start(Saves.Season3);
            var slot = GoalPlays.AdvanceTo(player, reward => reward is VantorGachaRewardData);
            var (goal, before) = (player.Season.goals[slot]!.goalData.id, player.CopiesOfAllCards());
            player.ClaimGoal(slot);
            var after = player.CopiesOfAllCards();
            player.Tap("crateButton");
            player.Wait(seconds);
            player.KillAndRestart();

            Assert.True(after > before);
            Assert.Equal(
                player.Season.goals[slot] is { canClaim: true } same && same.goalData.id == goal ? before : after,
                player.CopiesOfAllCards()
            );
        }
    }

    private static string[] MayStickOut =>
        [
            "background-crate",
            "ground",
            "animals",
            "rays",
            "effect-crate-beam",
            "confetti",
            "far",
            "near",
            "stars",
            "sparkleFXAnimation",
        ];

    private static void Present(Player player, string id, RewardResult[] results, RewardResult bonus) =>
        player.Services.rewardAnimationManager.AnimateGachaCollect(id, results, bonus, hasSummaryView: true, null);
}
