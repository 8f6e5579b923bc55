namespace Vantor;

/// <summary>Invites the player into a running event.</summary>
public sealed partial class VantorEventEntryDialog : VantorEventDialog
{
    public event Action? onEventEntryPress;

    public void Init(ActiveEventData activeEventData, LeaderboardConfig? leaderboardConfig, ScreenServices services)
    {
        Init(services, activeEventData);
        AddSpacer(20);
        AddCountdown(activeEventData);
        AddEventTitle(activeEventData.name, hasCloseButton: false, panelPadding: 100);
        AddSpacer(20);
        AddRewards(look, activeEventData.rewards, completed: 0, activeEventData.mainMilestoneAmount).HideProgressSection();
        if (leaderboardConfig is not null)
            AddLeaderboardPrizes(leaderboardConfig);
        AddSpacer(125);
        AddHint(activeEventData.description);
        AddSpacer(93);
        AddLargeButton(services.viewDataManager.Get<VantorEventEntryDialogData>().localizedEntryButton, () =>
                onEventEntryPress?.Invoke()
            )
            .SetButtonName("entryButton");
        FinalizeSections();
    }
}
