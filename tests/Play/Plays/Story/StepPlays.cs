using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>The tutorial's steps that the game's own lessons don't use.</summary>
public static class StepPlays
{
    private const string StepAside = "<FtueTogglePlotpointVisibilityAction/><FtueToggleDarkenLayerAction/>";

    [Play("Lessons about the bars: holes, clicks into them and anywhere, the MAX button, customers up to a breakpoint")]
    public static void StepsOnBars(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Teach(
            """
            <FtueRevealOnCurrencyBarTarget targetElementName="cashDataInfo" sprite="tutorial-frame" nineSliceSprite="true"/>
            <FtueShowArrowOnCurrencyBarAction targetElementName="cashDataInfo" arrowOffset="0 -110"/>
            <FtueTapRevealedAreaAction/>
            <FtueUndoAction undoActionIndexes="0, -1, 1"/>
            <FtueRevealOnGoalTarget slotIndex="0"/>
            <FtueLayerSchemeCashProgressAction schemeId="VantorScheme1"/>
            <FtueChangePlotpointLayering/>
            <FtuePromptNotificationsPermissionsAction/>
            <FtueTapScreenAction/>
            """
        );
        player.TapAt(0.5f, 0.5f); // beside the hole
        player.FollowArrow("cashDataInfo");
        player.SeeNo<FtueArrowView>();
        player.Shot("goal");
        Assert.True(player.See<FtueMaskView>().ContainsWorldPoint(player.GoalTile(0)!.Transform.WorldBounds.Centre));
        player.TapAt(0.5f, 0.5f);
        player.SeeNothingLeftOfTutorial();

        player.SetAmount(CurrencyIds.Cash, 1e15);
        player.Teach(
            """
            <FtueSetMAXModeAction setToMAX="false"/>
            <FtueLayerNavBarButtonAction targetButton="Max"/>
            <FtueShowArrowOnNavbarButtonAction targetButton="Max" arrowDirection="PointDown" arrowOffset="0 120"/>
            <FtueTapNavbarLayerableButtonAction targetButton="Max"/>
            <FtueUndoAction undoActionIndexes="1, 2"/>
            <FtueScrollToScheme schemeId="VantorScheme1"/>
            <FtueLayerSchemeCustomerProgressAction schemeId="VantorScheme1"/>
            <FtueTapSchemeButtonAction schemeId="VantorScheme1" targetElementName="buyProgressButton" tapMode="CodeExecutesTap"/>
            <FtueWaitForSchemeBreakpointsAction/>
            """
        );
        player.FollowArrow("maxButton");
        player.See<SchemeBreakpointEffectView>();
        Assert.NotNull(player.Scene());
        player.Patience = 10;
        player.SeeNothingLeftOfTutorial();
        Assert.True(player.Services.screenController.navBar.maxMode);
    }

    [Play("A lesson about one button lets no other click through")]
    public static void StepsOnOneButton(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Teach("<FtueTapCurrencyBarButtonAction targetElementName='aboutCash'/>");
        player.Wait(0.5f);
        player.TapOver(player.Find("gangCardsButton"));
        Assert.NotNull(player.Scene());
        player.Tap("aboutCash");
        player.SeeNothingLeftOfTutorial();
        Assert.Equal(ScreenId.Scheme, player.Services.screenController.currentScreen);
    }

    [Play("A lesson lets go of a goal's tile that vanishes, as it does after the slot's last goal")]
    public static void StepsOnVanishingGoal(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player.Teach("<FtueLayerGoalViewAction slotIndex='0'/><FtueTapScreenAction/>");
        player.Wait(0.5f);
        player.See<GoalBarView>().CleanupGoal(player.GoalTile(0)!);
        player.Wait(0.1f);
        player.TapAt(0.5f, 0.5f);
        player.SeeNothingLeftOfTutorial();
    }

    [Play("A lesson about collecting lifts the till of a scheme that has no autopilot")]
    public static void StepsOnTill(Player player)
    {
        player.Start(Saves.New);
        player.TapOn(player.Season.businesses[0], "button");
        player.WaitUntil(() => player.CanTap("collectPayoutButton"), "full till");
        var cash = player.AmountOf(CurrencyIds.Cash);
        player.Teach(
            """
            <FtueLayerSchemeCashCollectButtonAction schemeId="VantorScheme1"/>
            <FtueShowArrowOnSchemeAction schemeId="VantorScheme1" targetElementName="collectPayoutButton" arrowOffset="0 -110"/>
            <FtueTapSchemeButtonAction schemeId="VantorScheme1" targetElementName="collectPayoutButton"/>
            """
        );
        player.FollowArrow("collectPayoutButton");
        player.SeeNothingLeftOfTutorial();
        Assert.True(player.AmountOf(CurrencyIds.Cash) > cash);
    }

    [Play("Lessons about a scheme card, a gang card's dialog, and beer from the store")]
    public static void StepsOnCardsAndStore(Player player)
    {
        player.Start(Saves.Rich);
        player.Teach(
            """
            <FtueScrollToCard cardId="Currency101" requireSwitchingScreenManually="false"/>
            <FtueShowArrowOnSchemeCardAction currencyId="Currency101" targetElementName="viewStatsButton" arrowOffset="0 -110"/>
            <FtueTapSchemeCardButtonAction currencyId="Currency101" targetElementName="viewStatsButton"/>
            <FtueUndoAction undoActionIndexes="1"/>
            <FtueTogglePlotpointVisibilityAction/>
            <FtueDialogHintAction hintCopy="Tutorial.upgrade"/>
            <FtueShowArrowOnDialogAction targetElementName="backButton" arrowOffset="0 -110"/>
            <FtueWaitForAllDialogsClosedAction/>
            <FtueHideArrowsAction/>
            <FtueLayerCardScreenCardAction currencyId="Currency101"/>
            <FtueShowArrowOnSchemeCardAction currencyId="Currency101" targetElementName="upgradeButton" arrowOffset="0 -110"/>
            <FtueTapSchemeCardButtonAction currencyId="Currency101" targetElementName="upgradeButton"/>
            """
        );
        player.FollowArrow("viewStatsButton");
        player.FollowArrow("backButton");
        player.FollowArrow("upgradeButton");
        player.CloseGreetings();
        player.SeeNothingLeftOfTutorial();

        player.Teach(
            $"""
            {StepAside}
            <FtueScrollToCard cardId="Currency331" requireSwitchingScreenManually="false"/>
            <FtueTapCardScreenCardAction currencyId="Currency331" tapMode="CodeExecutesTap" delayAfterEnding=".5"/>
            <FtueDisableDialogButtonAction targetElementName="burnButton"/>
            <FtueLayerCardDetailsDialogCloseButtonAction/>
            <FtueLayerDialogUpgradeCardButtonAction/>
            <FtueShowArrowOnDialogAction targetElementName="upgradeButton" arrowOffset="0 -125"/>
            <FtueTapDialogButtonAction targetElementName="upgradeButton"/>
            <FtueWaitForCardUpgradeAnimationEndAction/>
            """
        );
        var helmo = player.Card(CardIds.Volunteer);
        var level = helmo.currentLevel;
        player.WaitUntil(() => player.ArrowTarget() is not null, "arrow");
        Assert.False(player.See<CardDetailsDialog>().Object.ButtonNamed("burnButton").Get<TzoButton>()!.isEnabled);
        player.FollowArrow("upgradeButton");
        Assert.NotNull(player.Scene());
        player.SeeNothingLeftOfTutorial();
        Assert.Equal(level + 1, helmo.currentLevel);
        player.CloseGreetings();
        player.SeeCardsThrough();

        var beer = player.AmountOf(CurrencyIds.Beer);
        player.Teach(
            """
            <FtueScrollToStoreProduct productId="Product21"/>
            <FtueTapStoreProductBuyButtonAction productId="Product21" tapMode="CodeExecutesTap" delayAfterEnding=".5"/>
            <FtueRevealOnDialogCurrencyProductTarget targetElementName="confirmButton"/>
            <FtueLayerCurrencyProductConfirmButtonAction/>
            <FtueShowArrowOnDialogAction targetElementName="confirmButton" arrowOffset="0 -125"/>
            <FtueTapDialogButtonAction targetElementName="confirmButton"/>
            """
        );
        player.FollowArrow("confirmButton");
        player.WaitUntil(() => player.AmountOf(CurrencyIds.Beer) > beer, "beer");
        player.SeeNothingLeftOfTutorial();
    }

    [Play("Lessons about the fire: its power leads to Helmo's cards, and the usual dialog lights it")]
    public static void StepsOnFire(Player player)
    {
        player.Start(Saves.BeforeFire);
        player.Teach(
            $"""
            {StepAside}
            <FtueOpenDumpsterFireDialogAction helmoCardId="Currency331" showDumpsterPower="true" strings="Tutorial.fire3"
                buttonText="SeasonEnd.start" actionForButtonToFire="UpgradeDumpsterPower"/>
            <FtueLayerAscensionConfirmButtonAction blockInputUntilNextTapOrUndoAction="false"/>
            <FtueWaitForScreenAction screenId="GangCards"/>
            """
        );
        player.Wait(1);
        player.Tap("next");
        player.Wait(0.5f);
        player.Shot("power");
        player.Tap("ConfirmButton");
        player.SeeNothingLeftOfTutorial();
        player.CloseGreetings();
        player.Tap("homeButton");

        player.Teach(
            """
            <FtueLayerAscensionButtonAction/>
            <FtueShowArrowOnAscendButtonAction targetElementName="ascendButton" arrowOffset="0 -115"/>
            <FtueTapAscendButtonAction targetElementName="ascendButton"/>
            <FtueTapAscendButtonAction targetElementName="ascendButton" tapMode="CodeExecutesTap"/>
            """
        );
        player.FollowArrow("ascendButton");
        player.SeeNothingLeftOfTutorial();
        player.Wait(0.5f);
        player.Teach(
            $"""
            {StepAside}
            <FtueLayerAscensionImageSectionAction/>
            <FtueLayerAscensionUpgradeButtonAction/>
            <FtueShowArrowOnAscendConfirmButtonAction targetElementName="ConfirmButton" arrowOffset="0 -125"/>
            <FtueTapAscendConfirmButtonAction targetElementName="ConfirmButton"/>
            """
        );
        player.FollowArrow("ConfirmButton");
        player.PutOutFire();
        player.TakeFireRewards();
        player.LeaveFire();
        player.SeeNothingLeftOfTutorial();
    }

    [Play("A lesson about the fair's milestones and prizes")]
    public static void StepsAtFair(Player player)
    {
        player.Start(Saves.InEvent);
        player.CloseGreetings();
        player.Teach(
            $"""
            <FtueRevealEventMilestoneBar sprite="tutorial-frame" nineSliceSprite="true"/>
            <FtueShowArrowOnEventMilestoneBarAction targetElementName="eventRewardsButton" arrowOffset="0 -120"/>
            <FtueTapRevealedAreaAction/>
            <FtueUndoAction undoActionIndexes="0, 1"/>
            {StepAside}
            <FtueOpenEventRewardsSummaryDialogAction/>
            <FtueWaitForAllDialogsClosedAction/>
            """
        );
        player.FollowArrow("eventRewardsButton");
        player.See<VantorEventRewardsSummaryDialog>();
        player.Wait(0.5f);
        player.Shot("prizes");
        player.Escape();
        player.SeeNothingLeftOfTutorial();
    }

    [Play("Wendel explains each kind of card and currency, and only the dialog's button closes it")]
    public static void NewCardLessons(Player player)
    {
        player.Start(Saves.Season3);
        var support = player
            .Services.currencyManager.GetAllVantorCurrencies()
            .First(card => card.currencyType is VantorCurrencyType.Support);
        (string Id, string Line, string Fact)[] lessons =
        [
            (CardIds.Founder, "I call it leading", "Autopilot"),
            (CardIds.Treasurer, "our treasurer, runs", "Umbrellas"),
            (CardIds.Volunteer, "Helmo feeds", "Fire points"),
            (CardIds.Salesman, "One more for the gang", "Good for the whole gang"),
            (CardIds.DumpsterDiving, "A new scheme", "Builder"),
            (support.upgradeableId, "works by itself", "Payout x1."),
            (CurrencyIds.Beer, "Beer makes", "bonuses pay in beer"),
            (CurrencyIds.Eggs, "Eggs buy", "They are rare"),
        ];
        foreach (var (id, line, fact) in lessons)
        {
            player.Teach(
                $"""{StepAside}<FtueNewCardPopupAction cardId="{id}"/><FtueTapContinueButtonAction targetElementName="ContinueButton"/>"""
            );
            player.See(line);
            player.See(fact);
            player.Escape();
            player.CheckShapes<FtueNewCardsDialog>("glowRays");
            player.Tap("ContinueButton");
            player.SeeNo<FtueNewCardsDialog>();
            player.SeeNothingLeftOfTutorial();
        }

        player.Teach(
            $"""{StepAside}<FtueNewCardsPopupAction/><FtueTapContinueButtonAction targetElementName="ContinueButton"/>"""
        );
        player.CheckShapes<FtueNewCardsDialog>("glowRays");
        player.Tap("ContinueButton");
    }

    [Play("Steps jump, wait behind a blocker, stop at a message, and leave their picture")]
    public static void StepOrder(Player player)
    {
        player.Start(Saves.AfterTutorial);
        player
            .Stage.Get<AssetLibrary>()
            .Add(
                "Rehearsals/Jumps.xml",
                $"""
                <FtueSequence><actions>
                  {StepAside}
                  <FtueHideArrowsAction delayBeforeStarting="1" jumpToActionIndex="4"/>
                  <FtueGiveCurrencyAction/>
                  <FtueOpenDebugDialogAction titleLocId="NewCard.title.currency" contentLocId="NewCard.beer" buttonLabelLocId="SeasonEnd.start"/>
                  <FtueWaitForAllDialogsClosedAction/>
                  <FtueAdvancePlotpointAction/>
                  <FtueGiveCurrencyAction/>
                </actions></FtueSequence>
                """
            );
        const string Jumps = "<VantorPlotpointFtueAction ftueSequenceRef='Jumps'/>";
        player.Rehearse(PlotpointSequenceFormat.FTUE, player.Picture(Jumps), player.Picture(Jumps), player.Picture(Jumps));
        Assert.False(player.CanTap("settingsButton"));

        Action[] waysToClose = [() => player.Tap("backButton"), () => player.TapAt(0.5f, 0.05f), player.Escape];
        foreach (var (frame, close) in waysToClose.Index())
        {
            player.CheckShapes<DebugDialog>();
            player.See("Beer makes");
            Assert.Equal(frame, player.See<VantorPlotpoint>().currFrameIndex);
            close();
            player.SeeNo<DebugDialog>();
        }

        player.SeeNothingLeftOfTutorial();
    }

    [Play("A step that fails, or whose button is missing or dead, ends its lesson and leaves nothing behind")]
    public static void FailingSteps(Player player)
    {
        const string Lift = "<FtueLayerGoalViewAction/><FtueShowArrowOnGoalViewAction/>";
        player.Start(Saves.AfterTutorial);
        player.Patience = 7;
        (string Step, string? Error)[] failures =
        [
            ("<FtueLayerSchemeBuyButtonAction schemeId='VantorScheme1'/>", "could not find an available scheme view"),
            (
                "<FtueTapSchemeButtonAction schemeId='VantorScheme1' targetElementName='lever'/>",
                "target element with name: lever"
            ),
            ("<FtueGiveCurrencyAction currencyId='Currency1' amount='5'/>", "doesn't allow cheating"),
            ("<FtueHideArrowsAction/><FtueUndoAction undoActionIndexes='2'/>", "Undo is not valid"),
            ("<FtueDialogHintAction hintCopy='Tutorial.upgrade'/>", "couldn't find a dialog"),
            ("<FtueDialogHintAction skipSequenceIfDialogIsMissing='true'/>", null),
            ("<FtueTapSchemeButtonAction schemeId='VantorScheme1' targetElementName='collectPayoutButton'/>", null),
        ];
        foreach (var (step, error) in failures)
        {
            if (error is not null)
                player.ExpectError(error);

            var id = player.Rehearse(
                PlotpointSequenceFormat.FTUE,
                player.Picture(Rehearsals.Steps(Lift + step + "<FtueTapScreenAction/>"))
            );
            player.SeeNothingLeftOfTutorial();
            Assert.True(player.HasSeen(id));
        }
    }
}
