namespace Vantor.Play;

/// <summary>Who waits for whom on the screen.</summary>
public static class PresentationPlays
{
    [Play("The effects of many bonuses hold up neither a crate nor a new card, the welcome or an offer's window")]
    public static void BesideManyBonuses(Player player)
    {
        player.Start(Saves.Season3);
        var slot = player.AdvanceToCrate();
        player.Patience = 2;
        ReachManyBonuses(player);
        player.ClaimGoal(slot);
        player.See<GachaRewardsView>();
        player.SeeCardsThrough();

        ReachManyBonuses(player);
        ShowNewCard(player);
        player.See<SchemeModifierEffectView>();
        player.SeeCardsThrough();

        ReachManyBonuses(player);
        player.Minimise(TimeSpan.FromHours(1));
        player.See<WelcomeBackDialog>();
        player.Wait(0.6f);
        player.Escape();
        player.WaitForDialogsToGo();

        player.KeepOnlyOffer(OfferTaps.Toast);
        ReachManyBonuses(player);
        player.Tap("offerBubble");
        player.See<OffersProductDetailsDialog>();
    }

    [Play("The effects of many bonuses hold up no scene that the fire waits for")]
    public static void FireAfterManyBonuses(Player player)
    {
        player.Start(Saves.BeforeFire);
        var scene = player.AddToSeason(new NumGoalsClaimedPlotpointSequenceData { numGoals = 99 });
        ReachManyBonuses(player);
        player.Season.plotpointSequenceController!.GetPlotpointSequence(scene)!.Trigger();
        player.Tap("ascendButton");
        player.Tap("ConfirmButton");
        player.Patience = 2;
        player.WaitUntil(() => player.Scene()?.data.id == scene, "the scene");
        player.SeeStoryThrough();
        player.See<DumpsterFireRewardView>();
    }

    [Play("After a row of bonuses a scene comes as soon as their effects are over, which they show side by side")]
    public static void SceneAfterManyBonuses(Player player)
    {
        player.Start(Saves.Season3);
        var scene = player.AddToSeason(new NumGoalsClaimedPlotpointSequenceData { numGoals = 99 });
        player.Patience = 2;
        ReachManyBonuses(player);
        player.Season.plotpointSequenceController!.GetPlotpointSequence(scene)!.Trigger();
        player.WaitUntil(() => player.Scene()?.data.id == scene, "the scene");
        player.SeeStoryThrough();

        player.Teach("<FtueTapScreenAction/>");
        ReachManyBonuses(player);
        player.SeeNo<SchemeBreakpointEffectView>();
    }

    [Play("The goals come back, and the list moves, when the last scheme has shown what a new card brings")]
    public static void GoalsAfterLastBonus(Player player)
    {
        player.Start(Saves.Season3);
        ShowNewCard(player);
        player.See<SchemeModifierEffectView>();
        player.WaitUntil(player.Sees<GoalBarView>, "goals");
        Assert.False(player.Sees<SchemeModifierEffectView>());
    }

    [Play("Whoever goes to another page during a card's effects finds the goals there again, at whichever moment that was")]
    public static void GoalsAfterOtherPage(Player player)
    {
        player.Start(Saves.Season3);
        for (var pause = 0f; pause < 1.2f; pause += 0.05f)
        {
            ShowUpgrade(player);
            player.Services.presentationManager.PresentPayout(
                [new(CurrencyIds.Eggs, 1)],
                player.See<CurrencyBarView>().Transform
            );
            player.Wait(pause);
            player.Tap("gangCardsButton");
            player.Wait(0.3f);
            player.Tap("homeButton");
            player.Wait(0.3f);
            Assert.True(player.Sees<GoalBarView>(), $"The goals are gone after {pause} s.");
            player.Wait(2);
        }
    }

    [Play("Whoever skips a card's effects finds the goals there after the scene that follows, at whichever moment that was")]
    public static void GoalsAfterSkippedEffects(Player player)
    {
        player.Start(Saves.Season3);
        for (var frames = 0; frames < 20; frames++)
        {
            var scene = player.AddToSeason(new NumGoalsClaimedPlotpointSequenceData { numGoals = 99 });
            player.Wait(0.2f);
            ShowUpgrade(player);
            player.Season.plotpointSequenceController!.GetPlotpointSequence(scene)!.Trigger();
            player.Wait(frames / 60f);
            player.TapAt(0.5f, 0.6f);
            player.Wait(0.3f);
            player.SeeStoryThrough();
            player.Wait(0.5f);
            Assert.True(player.Sees<GoalBarView>(), $"The goals are gone after {frames} frames.");
        }
    }

    /// <summary>Of a card that helps all schemes. The first one shows its effect.</summary>
    private static void ShowUpgrade(Player player)
    {
        player.Services.presentationManager.InitUpgradingCardUnlockPresentation(
            player.Services.currencyManager.GetCurrencyConnector(CardIds.Founder),
            null
        );
        player.See<SchemeModifierEffectView>();
    }

    /// <summary>One that helps all schemes. Its window has been closed.</summary>
    private static void ShowNewCard(Player player)
    {
        var newCard = player
            .Services.currencyManager.GetAllVantorCurrencies()
            .First(card =>
                card is { isUnlocked: false, currencyType: VantorCurrencyType.Gang } && card.MainModifier().IsSchemeEffect()
            );
        player.Services.presentationManager.InitCardUnlockPresentation([newCard.cardData], null, null);
        player.See<CardUnlockDialog>();
        player.Wait(0.6f);
        player.Escape();
    }

    private static void ReachManyBonuses(Player player)
    {
        player.TurnWheel(20);
        player.Wait(0.6f);
        for (var bonus = 0; bonus < 16; bonus++)
            player.Services.presentationManager.InitSchemeBreakpointPresentation(player.Season.businesses[0]);
        player.See<SchemeBreakpointEffectView>();
    }
}
