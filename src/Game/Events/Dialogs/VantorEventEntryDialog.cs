/*
 * Builds the dialog that leads into a running event, with countdown, rewards, optional leaderboard
 * prizes, a hint and the entry button. Init keeps the hint and its two spacers in plan, and
 * FitToSections shows or hides these by the parent's height before the base class fits the dialog.
 * A resize of the screen runs FitToSections again.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>Invites the player into a running event.</summary>
public sealed partial class VantorEventEntryDialog : VantorEventDialog
{
    /// <summary>In a lower window the plan is left out, or all texts would be too small. The prizes' dialog has it, too.</summary>
    private const float LeastWindowForPlan = 1140;

    /// <summary>
    /// Empty until Init fills it, so an earlier FitToSections has nothing to switch.
    /// </summary>
    private IGenericDialogSection[] plan = [];

    public event Action? onEventEntryPress;

    public void Init(ActiveEventData activeEventData, LeaderboardConfig? leaderboardConfig, ScreenServices services)
    {
        Init(services, activeEventData);
        AddSpacer(20);
        AddCountdown(activeEventData);
        // The countdown above already has the cross, so the title gets none.
        AddEventTitle(activeEventData.name, hasCloseButton: false, panelPadding: 100);
        AddSpacer(20);
        AddRewards(look, activeEventData.rewards, completed: 0, activeEventData.mainMilestoneAmount).HideProgressSection();
        if (leaderboardConfig is not null)
            AddLeaderboardPrizes(leaderboardConfig);
        AddSpacer(75);
        // The spacers are switched together with the hint, or hiding it would leave their gaps
        // behind.
        plan = [AddSpacer(50), AddHint(activeEventData.description), AddSpacer(93)];
        AddLargeButton(services.viewDataManager.Get<VantorEventEntryDialogData>().localizedEntryButton, () =>
                onEventEntryPress?.Invoke()
            )
            .SetButtonName("entryButton");
        FinalizeSections();
        lifetime.Follow(Stage.Get<Screen>(), nameof(Screen.Resized), FitToSections);
    }

    protected override void FitToSections()
    {
        // A parent height of 1140 still shows the plan, 1139 hides it. This must precede the base
        // call, so that it fits the sections as they now stand.
        foreach (var section in plan)
            section.gameObject.IsActiveSelf = Transform.Parent!.Size.Y >= LeastWindowForPlan;
        base.FitToSections();
    }
}

[Authored]
public sealed class VantorEventEntryDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored("entryButtonLocId")]
    public LocalizableString localizedEntryButton { get; private set; } = null!;
}
