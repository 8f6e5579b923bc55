namespace Vantor;

/// <summary>The card screens, the screen that burns cards, and the opening of crates.</summary>
public sealed partial class ScreenController
{
    private LoadingDialog? gachaLoadingDialog;

    private void LoadCardsContent()
    {
        LoadBurnCardsScreen();
        LoadCrateOpening();
        var rewards = services.rewardManager;
        contentLifetime.Follow(rewards, nameof(rewards.onDisplayGachaLoader), HandleGachaLoaderDisplay);
        contentLifetime.Follow(rewards, nameof(rewards.onRemoveGachaLoader), HandleGachaLoaderRemove);
    }

    private void LoadCardsSeason(Episode episode)
    {
        seasonLifetime.OnEnd(services.purchaseCardsManager.Cleanup);
        services.purchaseCardsManager.HandleSeasonLoaded(content);
    }

    private void HandleGachaLoaderDisplay()
    {
        if (gachaLoadingDialog is { IsAlive: true })
            return;

        var icon = services.viewDataManager.Get<LoadingDialogData>().loadingIcon;
        services.ShowDialog<LoadingDialog, LoadingDialogData>(
            dialog => (gachaLoadingDialog = dialog).Init(icon),
            DialogAddParameters.FreeFloating
        );
    }

    private void HandleGachaLoaderRemove()
    {
        if (gachaLoadingDialog is { IsAlive: true } dialog)
            services.CloseDialog(dialog);
        gachaLoadingDialog = null;
    }
}
