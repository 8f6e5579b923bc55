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
        ReachManyBonuses(player);
        player.Season.plotpointSequenceController!.GetPlotpointSequence(scene)!.Trigger();
        player.Patience = 2;
        player.WaitUntil(() => player.Scene()?.data.id == scene, "the scene");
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

    [Play(
        "The goals are there when the player comes back from another page, whenever its tab was clicked during a card's effects"
    )]
    public static void GoalsAfterOtherPage(Player player)
    {
        player.Start(Saves.Season3);
        for (var frames = 1; frames <= 30; frames++)
        {
            player.Services.presentationManager.InitUpgradingCardUnlockPresentation(
                player.Services.currencyManager.GetCurrencyConnector(CardIds.Founder),
                null
            );
            player.See<SchemeModifierEffectView>();
            player.Wait(frames * 0.03f);
            player.Tap("gangCardsButton");
            player.Wait(0.3f);
            player.Tap("homeButton");
            player.Wait(0.3f);
            Assert.True(player.Sees<GoalBarView>(), $"The goals are gone after {frames * 0.03f} s.");
        }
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
