namespace Vantor;

/// <summary>The card screens, the screen that burns cards, and the opening of crates.</summary>
public sealed partial class ScreenController
{
    private Lifetime? waitForCrate;

    private void LoadCardsContent()
    {
        LoadBurnCardsScreen();
        LoadCrateOpening();
        var rewards = services.rewardManager;
        contentLifetime.Follow(rewards, nameof(rewards.onDisplayGachaLoader), HandleGachaLoaderDisplay);
        contentLifetime.Follow(rewards, nameof(rewards.onRemoveGachaLoader), HandleGachaLoaderRemove);
    }

    private void LoadCardsSeason()
    {
        seasonLifetime.OnEnd(services.purchaseCardsManager.Cleanup);
        seasonLifetime.OnEnd(upgradedCards.Clear);
        services.purchaseCardsManager.HandleSeasonLoaded(content);
    }

    private void HandleGachaLoaderDisplay()
    {
        if (waitForCrate is { HasEnded: false })
            return;

        waitForCrate = contentLifetime.Nested();
        waitForCrate.ShowLoadingDialog(services, DialogAddParameters.FreeFloating);
    }

    private void HandleGachaLoaderRemove() => waitForCrate?.End();
}
