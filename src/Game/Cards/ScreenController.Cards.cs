namespace Vantor;

/// <summary>The card screens, the screen that burns cards, and the opening of crates.</summary>
public sealed partial class ScreenController
{
    private LoadingDialog? gachaLoadingDialog;

    partial void LoadCardsContent()
    {
        LoadBurnCardsScreen();
        LoadCrateOpening();
        var rewards = services.rewardManager;
        contentLifetime.Follow(rewards, nameof(rewards.onDisplayGachaLoader), HandleGachaLoaderDisplay);
        contentLifetime.Follow(rewards, nameof(rewards.onRemoveGachaLoader), HandleGachaLoaderRemove);
    }

    partial void LoadCardsSeason(Episode episode)
    {
        seasonLifetime.OnEnd(services.purchaseCardsManager.Cleanup);
        services.purchaseCardsManager.HandleSeasonLoaded(content);
    }

    private void HandleGachaLoaderDisplay()
    {
        if (gachaLoadingDialog is { IsAlive: true })
            return;

        var data = services.viewDataManager.Get<LoadingDialogData>();
        services.dialogManager.Add<LoadingDialog>(data, DialogAddParameters.FreeFloating, dialog =>
        {
            gachaLoadingDialog = dialog;
            dialog.Init(data.loadingIcon);
        });
    }

    private void HandleGachaLoaderRemove()
    {
        if (gachaLoadingDialog is { IsAlive: true } dialog)
            services.CloseDialog(dialog);
        gachaLoadingDialog = null;
    }
}
