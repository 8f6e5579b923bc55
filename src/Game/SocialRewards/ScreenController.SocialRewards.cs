using Tessaro.Engine;

namespace Vantor;

/// <summary>What greets a player who comes back from one of the game's pages.</summary>
public sealed partial class ScreenController
{
    private FreeEggsRewardDialog? freeEggsRewardDialog;
    private Action? afterSocialReward;

    /// <summary>Offers the reward for each page that was opened, one after the other.</summary>
    public void ShowSocialReward(Action onClosed)
    {
        afterSocialReward += onClosed;
        if (freeEggsRewardDialog is null)
            OfferSocialReward();
    }

    private void OfferSocialReward()
    {
        // After the fair has closed no claim counts any more, so the alley offers it.
        if (
            !services.actionManager.canAddToQueue
            || FreeEggsUtils.FindOwed(services.dataManager, services.userData) is not { } page
        )
        {
            var next = afterSocialReward;
            (freeEggsRewardDialog, afterSocialReward) = (null, null);
            next?.Invoke();
            return;
        }

        services.ShowDialog<FreeEggsRewardDialog>(
            dialog =>
            {
                freeEggsRewardDialog = dialog;
                dialog.Init(page, services);
                dialog.onClaimPressed += () => services.CloseDialog(dialog, OfferSocialReward);
            },
            DialogAddParameters.FreeFloating
        );
    }

    private void FollowPageVisits()
    {
        // A browser takes the focus without pausing the game, so the player's return isn't followed by the usual greetings.
        var app = Stage.Get<AppState>();
        contentLifetime.Follow(app, nameof(app.FocusChanged), (bool hasFocus) =>
        {
            if (hasFocus && !app.IsPaused && !inPlotpoint && !isSeasonEnding)
                ShowSocialReward(() => { });
        });
    }
}
