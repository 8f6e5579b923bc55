namespace Vantor.Play;

/// <summary>For plays that meet a crate or a new card on their way.</summary>
public static class CrateTaps
{
    /// <summary>Clicks a crate open, through its results and past its summary.</summary>
    public static void OpenCrate(this Player player)
    {
        player.See<GachaRewardsView>();
        for (var taps = 0; player.Sees<GachaRewardsView>(); taps++)
        {
            Assert.True(taps < 300, "The crate doesn't end.");
            if (!player.TapFirstOf("ContinueButton")) // Wendel may explain a new card
                player.TapAt(0.5f, 0.5f);
            player.Wait(0.2f);
        }

        var summary = player.See<GachaSummaryView>();
        player.Tap("board/continueButton");
        player.WaitUntil(() => !summary.IsAlive, "end of the summary");
    }

    /// <summary>From the stove's button, through its dialogs and back.</summary>
    public static void BurnChosenCards(this Player player)
    {
        player.Tap("sellButton");
        player.Tap("yesButton");
        player.Tap("burnButton");
        player.Tap("continueButton");
        player.SeeNo<BurnCardsDetailDialog>();
    }

    public static double CopiesOfAllCards(this Player player) =>
        player.Services.currencyManager.GetAllVantorCurrencies().Sum(card => card.Get());

    /// <summary>Waits for rewards to land, opens crates, confirms new cards and watches their effects, until nothing is left.</summary>
    public static void SeeCardsThrough(this Player player)
    {
        PresentationType[] types =
        [
            PresentationType.FloatingReward,
            PresentationType.Gacha,
            PresentationType.CardUnlock,
            PresentationType.SchemeModifier,
        ];
        for (var step = 0; types.Any(player.Services.presentationManager.HasPresentationType); step++)
        {
            Assert.True(step < 1000, "The cards' presentations don't end.");
            if (player.Sees<GachaRewardsView>())
                player.OpenCrate();
            else if (player.Sees<CardUnlockDialog>() || player.Sees<CardUnlockModifierPresentationPopup>())
                player.Escape();
            else if (player.Scene() is { isTutorial: false })
                player.FollowStory(); // the cards wait behind it
            player.Wait(0.2f);
        }
    }
}
