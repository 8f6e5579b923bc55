namespace Vantor;

/// <summary>Tells the player that a card is theirs, and what it does.</summary>
public sealed class CardUnlockDialog : GenericDialog
{
    private VantorCurrencyData currencyData = null!;

    public event Action<VantorCurrencyData>? onCloseCardUnlockDialog;

    public void Init(VantorCurrency card, ScreenServices services)
    {
        Init(services, spacing: 0, closeOnUnderlayPress: false);
        currencyData = card.cardData;
        AddSpacer(45);
        AddSection<CardUnlockCardInfoSection, CardUnlockCardInfoSectionData>().InitCard(card, services);
        AddSpacer(80);
        AddSection<CardUnlockModifierSection, CardUnlockModifierSectionData>().Init(card, services);
        AddSpacer(30);
        var shared = services.shared;
        AddButton(shared.localizedContinue, GenericButtonColor.Green, HandleClosePress).SetButtonName("continueButton");
        AddSpacer(20);
        FinalizeSections();
        services.audioController.PlaySFXSound(VantorAudioDataBase.CARD_UNLOCK_POPUP);
    }

    protected override void HandleClosePress()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        onCloseCardUnlockDialog?.Invoke(currencyData);
    }
}
