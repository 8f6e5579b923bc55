/*
 * Opens the rewards summary for the running event and its saved data, so an event must be running
 * by then.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueOpenEventRewardsSummaryDialogAction : FtueOpenDialogActionBase<VantorEventRewardsSummaryDialog>
{
    protected override void OnDialogOpen(VantorEventRewardsSummaryDialog dialog)
    {
        dialog.Init(services.eventManager.RunningEvent!, services.eventManager.GetActiveEventSavedData(), services);
        dialog.onClosePress += RemoveDialog;
    }
}
