namespace Vantor;

/// <summary>Tells the player inside an event that its time is up.</summary>
public sealed class VantorEventEndDialog : VantorEventDialog
{
    public event Action? onButtonPress;

    public void Init(ActiveEventData activeEventData, ScreenServices services)
    {
        Init(services, activeEventData);
        var data = services.viewDataManager.Get<VantorEventEndDialogData>();
        AddSpacer(20);
        AddEventTitle(activeEventData.name, hasCloseButton: false);
        AddSpacer(20);
        AddPoster(data.eventEndedSubHeaderLocId, data.eventEndedContentLocId);
        AddSpacer(50);
        AddButton(data.eventEndedButtonLocId, GenericButtonColor.Green, () => onButtonPress?.Invoke())
            .SetButtonName("goHomeButton");
        AddSpacer(30);
        FinalizeSections();
    }
}
