/*
 * Builds the prizes page of an event from the event's own data and the player's saved progress.
 * Init hands over to the inherited overload first, then adds the sections in order and ends with
 * FinalizeSections.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>The prizes of the event being played, and which of them are won.</summary>
public sealed class VantorEventRewardsSummaryDialog : VantorEventDialog
{
    public void Init(ActiveEventData activeEventData, VantorEventSavedData eventSavedData, ScreenServices services)
    {
        Init(services, activeEventData, spacing: 5);
        AddSpacer(20);
        AddCountdown(activeEventData);
        AddEventTitle(activeEventData.name, hasCloseButton: false, panelPadding: 100);
        AddSpacer(20);
        // The amounts come from the event, the milestone reached from the player's save.
        AddRewards(look, activeEventData.rewards, eventSavedData.activeMilestoneIndex, activeEventData.mainMilestoneAmount)
            .ShowCurrentMilestone();
        AddSpacer(125);
        AddHint(activeEventData.description);
        AddSpacer(65);
        FinalizeSections();
    }
}

[Authored]
public sealed class VantorEventRewardsSummaryDialogData : ViewDataTemplate, IDialogViewData;
