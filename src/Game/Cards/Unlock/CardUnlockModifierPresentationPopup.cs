namespace Vantor;

/// <summary>Shows how a card has raised a power, or a scheme of another season.</summary>
public sealed class CardUnlockModifierPresentationPopup : GenericDialog
{
    public event Action? onClosePopup;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        Init(services, spacing: 0, closeOnUnderlayPress: false);
        AddSpacer(10);
        AddSection<CardUnlockCardInfoSectionForPopup, CardUnlockCardInfoSectionForPopupData>().Init(card, services);
        AddSpacer(120);
        AddSection<CardUnlockModifierSection, CardUnlockModifierSectionData>().InitForModifierPresentationPopup(card, services);
        AddSpacer(30);
        var shared = services.shared;
        AddButton(shared.localizedContinue, GenericButtonColor.Green, HandleClosePopup).SetButtonName("continueButton");
        AddSpacer(20);
        FinalizeSections();
    }

    public void HandleClosePopup()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onClosePopup?.Invoke();
    }

    protected override void HandleClosePress() => HandleClosePopup();
}
