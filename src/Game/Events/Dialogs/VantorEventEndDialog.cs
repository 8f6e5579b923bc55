/*
 * Builds the dialog for the end of an event from a title, a poster and one green button, added in
 * the order of the calls in Init. The base Init comes first, since it sets the look that the
 * poster and the title read, and FinalizeSections comes last. The button raises onButtonPress, and
 * what follows is up to the listener.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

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
        // Without a cross here, the button is the only thing that raises onButtonPress.
        AddEventTitle(activeEventData.name, hasCloseButton: false);
        AddSpacer(20);
        AddPoster(data.localizedEventEndedSubHeader, data.localizedEventEndedContent);
        AddSpacer(50);
        AddButton(data.localizedEventEndedButton, GenericButtonColor.Green, HandleButtonPress).SetButtonName("goHomeButton");
        AddSpacer(30);
        FinalizeSections();
    }

    private void HandleButtonPress()
    {
        // AddLargeButton brings its own confirm sound; this button comes from AddButton, so the
        // handler plays it.
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onButtonPress?.Invoke();
    }
}

[Authored]
public sealed class VantorEventEndDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored("eventEndedSubHeaderLocId")]
    public LocalizableString localizedEventEndedSubHeader { get; private set; } = null!;

    [Authored("eventEndedContentLocId")]
    public LocalizableString localizedEventEndedContent { get; private set; } = null!;

    [Authored("eventEndedButtonLocId")]
    public LocalizableString localizedEventEndedButton { get; private set; } = null!;
}
