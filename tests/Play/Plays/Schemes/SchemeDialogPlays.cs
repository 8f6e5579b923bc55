using System.Text.RegularExpressions;
using Tessaro.Engine;

namespace Vantor.Play;

public static class SchemeDialogPlays
{
    [Play("A scheme is put on autopilot through its bubble, which follows the cash")]
    public static void Autopilot(Player player)
    {
        var scheme = OpenFirstScheme(player);
        var bubble = player.See<SchemeAutomateSpeechBubbleView>();
        Assert.False(bubble.areRequirementsMet);
        player.SetAmount(CurrencyIds.Cash, scheme.costToAutomate - 25.4);
        player.RestOn("automateBubble");
        player.See("autopilot costs");
        player.See("still need <nobr>26"); // the bar leaves out what is less than one
        player.Shot("too-dear");
        player.SetAmount(CurrencyIds.Cash, scheme.costToAutomate);
        player.Wait(1);
        Assert.DoesNotContain("still need", player.See<GenericTooltip>().Object.GetBelow<Label>().First().Text);
        player.Shot("just-earned");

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
        Assert.True(bubble.areRequirementsMet);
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
        player.RestOn("automateBubble");
        player.See("You also need");
        player.Shot("hint");
        player.Tap("automateBubble");
        player.CheckShapes<AutomationDialog>();
        Assert.False(player.CanTap("automateButton"));

        var text = player.Find("requirementDescription").Get<Label>()!;
        var own = player.NameOf(scheme);
        var sentence = Regex.Replace(text.Text, "That is .*", "That is 999.99 ab a second.");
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

    [Play("A price that can't be paid ignores clicks. To a mouse at rest it says what is missing")]
    public static void UnpaidPrices(Player player)
    {
        player.Start(Saves.New);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 0);
        ClickInVain("button");

        player.SetAmount(CurrencyIds.Cash, scheme.costToBuy);
        player.RestOn("aboutCash");
        player.RestOn(scheme, "button");
        player.See("The first customer will bring");
        player.Shot("worth");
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
        player.See("You still need");
        player.Wait(1);
        player.Shot("requirements");

        void ClickInVain(string button)
        {
            player.RestOn("aboutCash");
            player.SeeNo("You still need");
            for (var clicks = 0; clicks < 3; clicks++)
                player.TapOn(scheme, button);
            player.SeeNo("You still need");
            player.SeeNo<SchemeRequirementsDialog>();
            player.RestOn("aboutCash");
            player.RestOn(scheme, button);
            player.See("You still need");
            player.Shot(button);
        }
    }

    [Play("A price that can't be paid yet says how much is missing and when it will be there, and nothing else")]
    public static void PriceWithinSeconds(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 1e12);
        scheme.IncrementProgression(60);
        player.Wait(3);
        var price = player.Services.economy.GetIncrementProgressionCost(1, scheme, true);
        player.SetAmount(CurrencyIds.Cash, price - 5 * AutomatedIncome.PerSecond(player.Season.businesses));
        player.RestOn(scheme, "buyProgressButton");
        player.See("You still need");
        player.See("The autopilots earn that in");
        player.SeeNo("pays off");
        player.Wait(0.4f);
        player.Shot("soon");

        player.Start(Saves.New);
        player.Tap("animation/button");
        var till = player.Season.businesses[0];
        player.WaitUntil(till.CanCollect, "a full till");
        player.SetAmount(CurrencyIds.Cash, player.Services.economy.GetIncrementProgressionCost(1, till, true) - 1);
        player.RestOn(till, "buyProgressButton");
        player.See("wait to be collected");
        player.Wait(0.4f);
        player.Shot("till");
    }

    [Play("A scheme that has every bonus no longer advises to buy customers")]
    public static void FullScheme(Player player)
    {
        player.Start(Saves.Season3);
        var scheme = player.Season.businesses[0];
        player.SetAmount(CurrencyIds.Cash, 1e300);
        scheme.IncrementProgression(
            scheme.breakpointSequence.GetBreakpointProgression(int.MaxValue) - scheme.businessSavedData.progression
        );
        player.Wait(3);
        foreach (var button in new[] { "bonusButton", "buyProgressButton" })
        {
            player.RestOn(scheme, button);
            player.See("Full house!");
            Assert.False(player.Sees("more customer"));
            player.Wait(0.6f);
            player.Shot(button);
            player.RestOn("aboutCash");
            player.SeeNo("Full house!");
        }
    }

    [Play("What the hint says that customers will bring is what they bring, the bonus included")]
    public static void CustomersAndBonus(Player player)
    {
        foreach (var missing in new[] { 1, 5 })
        {
            player.Start(Saves.Season3);
            var (scheme, economy) = (player.Season.businesses[0], player.Services.economy);
            player.SetAmount(CurrencyIds.Cash, 1e12);
            scheme.IncrementProgression(scheme.CustomersToBonus()); // the next one is far enough
            scheme.IncrementProgression(scheme.CustomersToBonus() - missing);

            player.Wait(1);
            player.TapOver(player.Services.screenController.GetScheme(scheme.businessData.id).Object.ButtonNamed("bonusButton"));
            var (hint, income) = (player.See<GenericTooltip>().Object.GetBelow<Label>().Single().Text, Income());
            scheme.IncrementProgression(missing);
            Assert.Contains(SchemeEarnings.FormatCashPayouts(Income() - income), hint);

            double Income() => economy.GetPayout(scheme, true) / economy.GetSpeed(scheme, true);
        }
    }

    [Play(
        "In the first season, a mouse that rests on a scheme's price learns of the gang card that is still missing, whatever the player has"
    )]
    public static void MissingGangCard(Player player)
    {
        player.Start(Saves.AfterTutorial);
        var scheme = player.Season.businesses.Cast<VantorScheme>().Last();
        player.SetAmount(scheme.GetSchemeUnlockRequirement()!, 1);
        Assert.False(scheme.MeetsBuyUnlockRequirements());
        foreach (var cash in new[] { 0, scheme.costToBuy })
        {
            player.SetAmount(CurrencyIds.Cash, cash);
            player.RestOn(scheme, "button");
            player.See(player.NameOf(CardIds.Volunteer));
            player.Wait(0.4f);
            player.Shot("hint");
            player.Wait(3);
        }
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

    [Play("A bonus that pays one or two cards says so on its bar and in its hint")]
    public static void BonusOfSomeCards(Player player)
    {
        player.Start(Saves.Rich);
        player.See("1–2");
        player.Tap("bonusButton");
        player.See("Reward: 1–2 cards");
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
