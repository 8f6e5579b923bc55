/*
 * Opens the prompt with the currency found by helmoCardId, the current season index and the
 * authored texts. A confirm press removes the dialog first and then acts on the authored
 * ButtonAction.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Wendel explains the fire, and the dialog's button may light it.</summary>
[Authored]
public sealed class FtueOpenDumpsterFireDialogAction : FtueOpenDialogActionBase<DumpsterFireFtuePromptDialog>
{
    [Authored]
    private string helmoCardId = null!;

    [Authored]
    private LocalizableString[] strings = [];

    [Authored]
    private LocalizableString buttonText = null!;

    [Authored]
    private ButtonAction actionForButtonToFire;

    public enum ButtonAction
    {
        None = 0,
        UpgradeDumpsterPower = 1,
        PutOutTheFire = 2,
    }

    [Authored]
    public bool showDumpsterPower { get; private set; }

    protected override void OnDialogOpen(DumpsterFireFtuePromptDialog dialog)
    {
        var card = services.currencyManager.GetVantorCurrency(helmoCardId);
        dialog.Init(
            card,
            screens.content.vantorContentSavedData.currentSeasonIndex,
            showDumpsterPower,
            strings,
            buttonText,
            services
        );
        dialog.onConfirmButtonPress += HandleConfirmPress;
    }

    private void HandleConfirmPress()
    {
        RemoveDialog();
        // None matches neither branch, so the press only closes the dialog. PutOutTheFire does no
        // more than that either when there is no current episode or the episode can't ascend.
        if (actionForButtonToFire is ButtonAction.UpgradeDumpsterPower)
            screens.HandleUpgradeDumpsterPowerPress(ignoreScrollDuration: true);
        else if (
            actionForButtonToFire is ButtonAction.PutOutTheFire
            && screens.currentEpisode is { } episode
            && episode.CanAscend()
        )
        {
            screens.HandleDumpsterFireFlowBegin();
            // The rewards handler is passed along as a callback, so it is not run here as
            // HandleDumpsterFireFlowBegin is.
            episode.BeginAscendAction(screens.HandleDumpsterFireRewardsReceived);
        }
    }
}
