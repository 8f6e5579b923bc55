/*
 * Opens the event dialogs and moves the player between the main game and an event. The entry
 * dialog's press leads to GoToEvent, while leaving or reaching the end leads to
 * GoBackToMainContent. Both meet in SwitchTo, which sets the content override, tells listeners and
 * calls the reset callback. isSwitching and isOver each let their step happen once, until Cleanup
 * clears them.
 */
using System.Collections;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Into an event and home again. An event is a content of its own, so either way is a restart.</summary>
public sealed partial class EventManager
{
    private static readonly LocalizableString LoadingTip = new("Event.loadingTip");
    private static readonly LocalizableString ServiceName = new("Event.service");

    /// <summary>
    /// EndRequest reads this too, and doesn't call the waiting start-up step once a switch has
    /// begun.
    /// </summary>
    private bool isSwitching;
    private bool isOver;

    public void ShowEventPreShowDialog(string contentId)
    {
        // An id that isn't listed falls back to the event being played, so nothing opens only if
        // neither is found.
        if (GetActiveEventData(contentId) is { } announced)
            services.OpenWindow<VantorEventPreShowDialog>(
                dialog => dialog.Init(announced, services),
                parameters: DialogAddParameters.FreeFloating
            );
    }

    public void PrepareToShowEventEntryDialog(string contentId)
    {
        // Both branches end in ShowEventEntryDialog, which looks the event up again by its id.
        if (
            GetActiveEventData(contentId) is { enabledLeaderboard: true } running
            && !services.backendManager.isRewardedLeaderboardHidden
        )
            FetchLeaderboardConfig(running, () => ShowEventEntryDialog(contentId));
        else
            ShowEventEntryDialog(contentId);
    }

    public void ShowEventEntryDialog(string contentId)
    {
        if (GetActiveEventData(contentId) is not { } running)
            return;

        services.OpenWindow<VantorEventEntryDialog>(dialog =>
        {
            dialog.Init(running, rewardedLeaderboardConfig, services);
            dialog.onEventEntryPress += () =>
                services.CloseDialog(dialog, () => services.presentationManager.AfterRewards(Enter));
        });

        void Enter()
        {
            if (rewardedLeaderboardConfig is not null)
                SendTrackwellEventLeaderboardTier(
                    UIEventTypes.LEADERBOARD_TIER,
                    services.userData.UserRewardedLeaderboardCurrentTier
                );
            GoToEvent(running.contentId);
        }
    }

    public void GoToEvent(string contentId)
    {
        if (isSwitching || GetActiveEventData(contentId) is not { } running)
            return;

        // Taken before the switch, since Cleanup clears the list that holds the event's name.
        // Without a loaded look, Of supplies default tints.
        var look = PreShowViewData.Of(running.contentId, services.viewDataManager);
        VantorLoadUtility.SaveEventCache(
            new EventLoadCache(running.name, LoadingTip, look.loadScreenBarTint, look.loadScreenTextTint)
        );
        SwitchTo(running.contentId, ContentType.MainGame, ContentType.Event);
    }

    /// <summary>The player wants to leave an event that goes on.</summary>
    public void LeaveEvent() => services.presentationManager.AfterRewards(GoBackToMainContent);

    public void GoBackToMainContent()
    {
        if (isSwitching)
            return;

        services.dialogManager.RemoveAllDialogs(warnOnRemoval: false);
        SwitchTo(VantorLoadUtility.MAIN_GAME_CONTENT_ID, ContentType.Event, ContentType.MainGame);
    }

    public void ShowEventEndedDialog()
    {
        if (RunningEvent is not { } ended)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.EVENT_END);
        services.ShowDialog<VantorEventEndDialog>(
            dialog =>
            {
                dialog.Init(ended, services);
                // Either press leads home. The first sets isSwitching, so a second returns early.
                dialog.onClosePress += GoBackToMainContent;
                dialog.onButtonPress += GoBackToMainContent;
            },
            DialogAddParameters.FreeFloating
        );
    }

    public void ShowEventRewardsSummaryDialog()
    {
        if (RunningEvent is not { } running)
            services.ShowServiceError(ServiceName);
        else
            services.OpenWindow<VantorEventRewardsSummaryDialog>(
                dialog => dialog.Init(running, GetActiveEventSavedData(), services),
                parameters: DialogAddParameters.FreeFloating
            );
    }

    /// <summary>The player's last actions still count, so they are sent. Later ones are refused.</summary>
    private void HandleEventOver()
    {
        // WatchEnd can come here again, for instance when another list request ends, and the end
        // must be handled once.
        if (isOver)
            return;

        isOver = true;
        // Before HandleGameEntered the title still hides dialogs, so the player goes home without
        // the announcement.
        if (!isInGame)
        {
            GoBackToMainContent();
            return;
        }

        // New actions are refused before the last batch is sent, so none is accepted after the
        // end.
        services.actionManager.StopAcceptingActions();
        services.actionManager.TryProcessQueue(null);
        lifetime.Run(AnnounceEnd());
    }

    /// <summary>The way home would drop a crate and its new cards before the player has seen them.</summary>
    private IEnumerator AnnounceEnd()
    {
        var presentations = services.presentationManager;
        // Both conditions must hold in the same check, so a card unlock that follows a crate also
        // delays the dialog.
        yield return new Until(() =>
            !presentations.IsPresentatingGachaPresentation() && !presentations.cardUnlockPresentationActive
        );
        ShowEventEndedDialog();
    }

    /// <summary>The reset sends what is unsent before it begins.</summary>
    private void SwitchTo(string contentId, ContentType from, ContentType to)
    {
        // The order matters. The flag comes first, so a listener that asks for another switch is
        // turned away. The override must be set before the reset callback runs, and the timer ends
        // so that it can't ask for events meanwhile.
        isSwitching = true;
        VantorLoadUtility.SetContentOverride(contentId);
        timer?.End();
        onSwitchGameMode?.Invoke(from, to);
        hardResetCallback?.Invoke();
    }
}
