namespace Vantor;

/// <summary>Plays when a scheme's autopilot is on sale and the player can pay for it.</summary>
public sealed class AutomationAvailablePlotpointSequence(AutomationAvailablePlotpointSequenceData record)
    : PlotpointSequence(record)
{
    protected override void Watch(ISeason season)
    {
        var (scheme, saved) = (season.GetBusiness(record.businessId), services.screenController.content.vantorContentSavedData);
        TriggerWhen(() =>
            saved.automationEnabled
            && scheme.businessSavedData is { isPurchased: true, isAutomated: false }
            && scheme.CanAutomate()
        );
    }
}
