using Tessaro.Engine;

namespace Vantor.Play;

public static class SchemeDialogPlays
{
    [Play("A scheme is put on autopilot through its bubble, which follows the cash and says nothing else")]
    public static void Autopilot(Player player)
    {
        var scheme = OpenFirstScheme(player);
        var bubble = player.See<SchemeAutomateSpeechBubbleView>();
        Assert.False(bubble.areRequirementsMet);
        player.SetAmount(CurrencyIds.Cash, scheme.costToAutomate);
        player.RestOn("automateBubble");
        player.SeeNo<GenericTooltip>();
        Assert.True(bubble.areRequirementsMet);

        player.Tap("automateBubble");
        player.CheckShapes<AutomationDialog>();
        var button = player.Find("automateButton").Get<TzoButton>()!;
        foreach (var (missing, canPay) in new[] { (0, true), (1, false), (0, true) })
        {
            player.SetAmount(CurrencyIds.Cash, scheme.costToAutomate - missing);
            Assert.Equal(canPay, button.isEnabled);
        }

        player.Escape();
        player.SeeNo<AutomationDialog>();
        player.Shot("can-be-paid");

        player.Tap("automateBubble");
        player.Tap("automateButton");
        player.SeeNo<AutomationDialog>();
        player.SeeNo<SchemeAutomateSpeechBubbleView>();
        Assert.Equal(BusinessStateType.AutoCollect, scheme.businessStateType);
    }

    [Play("The autopilot asks for a card's next level, and its dialog leads to that card")]
    public static void AutopilotNeedsUpgrade(Player player)
    {
        var scheme = OpenFirstScheme(player);
        var requirement = scheme.businessBalanceData.upgradeableCurrencyAutomationRequirements[0];
        var card = player.Card(requirement.upgradeableCurrencyId);
        requirement.upgradeableCurrencyLevelOverride = card.currentLevel + 1;
        player.Tap("automateBubble");
        player.CheckShapes<AutomationDialog>();
        Assert.False(player.CanTap("automateButton"));

        var text = player.Find("requirementDescription").Get<Label>()!;
        var own = player.NameOf(scheme);
        var sentence = text.Text;
        foreach (var other in player.Services.dataManager.GetAllData<VantorSchemeData>())
        {
            text.Text = sentence.Replace(own, player.Services.viewDataManager.OfScheme(other.id).localizedName);
            Assert.False(text.IsShortened, text.Text);
        }

        player.Tap("upgradeButton");
        player.See<CardDetailsDialog>();
    }

    [Play("The bubble stands at whoever is there, and moves to the character who runs the autopilot once that card arrives")]
    public static void AutopilotBubbleMoves(Player player)
    {
        player.Start(Saves.New);
        player.Tap("animation/button");
        var (scheme, cards) = (player.Season.businesses[0], player.Services.currencyManager);
        var absent = cards
            .GetVantorCharacterCurrencies(scheme.businessData.associatedCharacterIds)
            .First(card => card is { isUnlocked: false })!;
        scheme.businessBalanceData.upgradeableCurrencyAutomationRequirements[0].upgradeableCurrencyId = absent.upgradeableId;

        player.Services.screenController.SetAutomationEnabled(true);
        var before = player.See<SchemeAutomateSpeechBubbleView>().Transform.Position;
        GiftAction.Give(player.Server, player.Services.game, absent.upgradeableId, 1);
        player.Wait(2);
        player.Shot("moved");
        Assert.NotEqual(before, player.See<SchemeAutomateSpeechBubbleView>().Transform.Position);
    }

    [Play(
        "A price in the alley that can't be paid ignores clicks and the mouse at rest. That of a closed scheme's window says why"
    )]
    public static void UnpaidPrices(Player player)
    {
        player.Start(Saves.New);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 0);
        ClickInVain("button");

        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy);
        player.Tap("animation/button");
        player.Wait(2);
        player.SetAmount(CurrencyIds.Cash, 0);
        ClickInVain("buyProgressButton");

        player.Start(Saves.Season8);
        scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 0);
        player.Wait(1);
        ClickInVain("button");
        player.Tap("requirementsButton");
        player.Wait(1);
        player.TapOver(player.See<SchemeRequirementsDialog>().Object.ButtonNamed("cashButton"));
        player.See("You need more Cash");
        player.Wait(1);
        player.Shot("requirements");

        void ClickInVain(string button)
        {
            for (var clicks = 0; clicks < 3; clicks++)
                player.TapOn(scheme, button);
            player.RestOn(scheme, button);
            player.SeeNo<GenericTooltip>();
            player.SeeNo<SchemeRequirementsDialog>();
            player.Shot(button);
        }
    }

    [Play("A scheme that has every bonus sells no more customers")]
    public static void FullScheme(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 1e300);
        scheme.IncrementProgression(
            scheme.breakpointSequence.GetBreakpointProgression(int.MaxValue) - scheme.businessSavedData.progression
        );
        player.Wait(3);
        var slot = player.Services.screenController.GetScheme(scheme.businessData.id).Object;
        var (button, customers) = (slot.ButtonNamed("buyProgressButton").Get<TzoButton>()!, scheme.businessSavedData.progression);
        Assert.False(button.isEnabled);
        Assert.Contains(button.Object.GetBelow<Label>(), label => label.Text == "MAX");
        player.TapOn(scheme, "buyProgressButton");
        Assert.Equal(customers, scheme.businessSavedData.progression);
        player.Shot("full");
    }

    [Play("The requirements of a scheme: its card is missing, then only the cash, and then it is bought")]
    public static void SchemeRequirements(Player player)
    {
        player.Start(Saves.Season3);
        var locked = player.Season.businesses.Cast<VantorScheme>().First(scheme => !scheme.hasSchemeCard);
        OpenRequirements(player, locked);
        player.CheckShapes<SchemeRequirementsDialog>();
        Assert.False(player.Find("unlockButton").Get<TzoButton>()!.isEnabled);
        player.Tap("closeButton");
        player.SeeNo<SchemeRequirementsDialog>();

        player.Start(Saves.Season8);
        var first = (VantorScheme)player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, first.costToBuy - 1);
        OpenRequirements(player, first);
        var button = player.Find("cashButton").Get<TzoButton>()!;
        Assert.False(button.isEnabled);
        player.SetAmount(CurrencyIds.Cash, first.costToBuy);
        player.CheckShapes<SchemeRequirementsDialog>();
        player.Tap("cashButton");
        player.SeeNo<SchemeRequirementsDialog>();
        Assert.True(first.businessSavedData.isPurchased);
    }

    [Play("A scheme whose card comes while its window is open is bought there")]
    public static void CardComesToOpenWindow(Player player)
    {
        player.Start(Saves.Season3);
        var cardId = player
            .Season.businesses.Cast<VantorScheme>()
            .First(scheme => !scheme.hasSchemeCard)
            .GetSchemeUnlockRequirement();
        var slot = player.AdvanceToReward(reward => GoalReward.GetCurrencyId(reward) == cardId);
        var scheme = player.Season.businesses.Cast<VantorScheme>().First(scheme => !scheme.hasSchemeCard);
        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy);
        player.Services.screenController.ScrollToScheme(
            scheme.businessData.id,
            false,
            new(AutoScrollAlignment.TargetCentered, false, false),
            null
        );
        player.Wait(1);
        player.TapOver(player.GoalTile(slot)!.Object);
        player.TapOn(scheme, "requirementsButton");
        player.See<CardUnlockDialog>();
        player.Wait(1);
        player.Escape();
        player.Wait(1);
        player.Shot("card-is-here");
        player.Tap("cashButton");
        Assert.True(scheme.businessSavedData.isPurchased);
        player.SeeNo<SchemeRequirementsDialog>();
        player.Wait(1);
        player.Shot("bought");
    }

    [Play(
        "A scheme's card is too low: the dialog leads to the card. After a row of upgrades both close, and the scheme is for sale"
    )]
    public static void SchemeNeedsUpgrade(Player player)
    {
        player.Start(Saves.Season8); // nothing earns yet, so no change of the cash wakes the scheme's button
        var scheme = (VantorScheme)player.Season.businesses[^1];
        var requirement = scheme.GetSchemeBuyRequirement()!;
        var card = player.Card(requirement.upgradeableCurrencyId);
        requirement.upgradeableCurrencyLevelOverride = card.currentLevel + 1; // a rich player has every level that schemes ask for
        var level = card.currentLevel;
        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy);
        OpenRequirements(player, scheme);
        player.Shot("upgrade");
        player.Tap("upgradeButton");
        var details = player.See<CardDetailsDialog>();
        player.Wait(0.5f);
        var button = details.Object.GetBelow<UpgradePriceButton>().First().Object;
        for (var clicks = 0; clicks < 3; clicks++)
        {
            player.TapOver(button);
            player.Wait(0.6f);
        }

        player.SeeNo<CardDetailsDialog>();
        player.SeeNo<SchemeRequirementsDialog>();
        Assert.Equal(level + 3, card.currentLevel);
        player.Shot("for-sale");
        player.TapOn(scheme, "button");
        Assert.True(scheme.businessSavedData.isPurchased);
    }

    [Play(
        "From a scheme's details through the autopilot's window to a card: after an upgrade of Wendel's, the player goes on there. After others', all is closed, as on the way to the stove"
    )]
    public static void CardAboveOtherWindows(Player player)
    {
        var scheme = OpenFirstScheme(player);
        var requirement = scheme.businessBalanceData.upgradeableCurrencyAutomationRequirements[0];
        foreach (
            var (cardId, button, stay) in new[]
            {
                (CardIds.Founder, "upgradeButton", true),
                (CardIds.Builder, "upgradeButton", false),
                (CardIds.Salesman, "upgradeButton", false),
                (CardIds.GoodRope, "upgradeButton", false),
                (CardIds.Founder, "burnButton", false),
            }
        )
        {
            var card = player.Card(cardId);
            (requirement.upgradeableCurrencyId, requirement.upgradeableCurrencyLevelOverride) = (cardId, card.currentLevel + 1);
            player.SetAmount(cardId, 500);
            player.SetAmount(CurrencyIds.Beer, 9000);
            player.Services.ShowSchemeCardDetails(player.Card(scheme.GetSchemeUnlockRequirement()));
            player.Tap("canAutomateCashPerSecondContainer/automateButton");
            player.See<AutomationDialog>();
            player.Wait(0.5f);
            player.Tap("upgradeButton");
            player.See<CardDetailsDialog>();
            player.Wait(0.5f);
            player.Tap(button);
            player.SeeNo<CardDetailsDialog>();
            player.Wait(0.5f);
            player.Shot($"{cardId}-{button}");
            Assert.Equal((stay, stay), (player.Sees<AutomationDialog>(), player.Sees<SchemeCardDetailsDialog>()));
            if (!stay)
                continue;

            Assert.True(player.CanTap("automateButton"));
            Assert.False(player.Sees<SchemeModifierEffectView>());
            player.Escape();
            player.SeeNo<AutomationDialog>();
            player.Escape();
            player.See<SchemeModifierEffectView>();
            player.Wait(5);
        }
    }

    [Play("Everything that helps a scheme is listed, apart from the perks of its own card")]
    public static void SchemeMoreInfo(Player player)
    {
        player.Start(Saves.Season8);
        var (services, scheme) = (player.Services, (VantorScheme)player.Season.businesses[0]);
        var own = services.currencyManager.GetVantorCurrency(scheme.GetSchemeUnlockRequirement());
        var cards = services.currencyManager.GetAllVantorCurrencies();
        services.ShowDialog<SchemeMoreInfoDialog>(dialog =>
        {
            dialog.Init(own, scheme.businessData, own.modifierData.modifierDatas, cards, services);
            dialog.onClosePress += () => services.CloseDialog(dialog);
        });
        var dialog = player.See<SchemeMoreInfoDialog>();
        player.CheckShapes<SchemeMoreInfoDialog>();
        Assert.NotEmpty(dialog.Object.GetBelow<SubBonusSlotView>());
        var ownName = services.viewDataManager.OfCard(own.upgradeableId).localizedName;
        Assert.Single(dialog.Object.GetBelow<Label>(includeInactive: true), label => label.Text == ownName);
        player.Tap("closeButton");
        player.SeeNo<SchemeMoreInfoDialog>();
    }

    [Play("What opens a scheme names the goal that pays its missing card")]
    public static void GoalForMissingCard(Player player)
    {
        player.Start(Saves.Season3);
        var missing = player.Season.businesses.OfType<VantorScheme>().Where(scheme => !scheme.hasSchemeCard).ToArray();
        foreach (var (scheme, source) in missing.Zip(["The goal “15 customers", "One of the next goals pays"]))
        {
            var dialog = SchemeRequirementsDialog.Show(scheme, player.Services);
            player.See(source);
            player.See(player.Services.viewDataManager.OfCard(scheme.GetSchemeUnlockRequirement()).localizedName);
            player.Wait(0.5f);
            player.Shot("missing-card");
            dialog.HandleClosePress();
            player.Wait(1);
        }
    }

    [Play("A new player's bonus in cash is worth its customers also before the first autopilot, whose income it would follow")]
    public static void CashBonusWithoutAutopilot(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var (economy, records) = (player.Services.economy, player.Services.dataManager);
        foreach (var scheme in player.Season.businesses)
        {
            var (balance, before) = (scheme.businessBalanceData, 0);
            foreach (var bonus in scheme.breakpointSequence.breakpoints.Select(breakpoint => breakpoint.breakpointData))
            {
                var customers = Enumerable.Range(before + 1, bonus.progressAmount - before);
                var price = customers.Sum(customer =>
                    economy.GetIncrementProgressionCost(balance.baseProgressionCost, balance.rampingCoefficient, customer)
                );
                if (records.GetData<IRewardData>(bonus.rewardId) is DynamicCurrencyRewardData cash)
                    Assert.True(cash.fallbackAmount > price / 50, $"{bonus.id} pays {cash.fallbackAmount} for {price}");
                before = bonus.progressAmount;
            }
        }
    }

    private static VantorScheme OpenFirstScheme(Player player)
    {
        player.Start(Saves.Season8);
        var scheme = (VantorScheme)player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy); // which leaves nothing for the autopilot
        player.Services.screenController.SetAutomationEnabled(true);
        player.Tap("animation/button");
        player.Wait(2);
        return scheme;
    }

    private static void OpenRequirements(Player player, VantorScheme scheme)
    {
        var screens = player.Services.screenController;
        player.Wait(0.5f);
        screens.ScrollToScheme(scheme.businessData.id, false, new(AutoScrollAlignment.TargetCentered, false, false), null);
        player.Wait(1);
        player.TapOver(screens.GetScheme(scheme.businessData.id).Object.ButtonNamed("requirementsButton"));
        player.See<SchemeRequirementsDialog>();
        player.Wait(0.5f);
    }
}
