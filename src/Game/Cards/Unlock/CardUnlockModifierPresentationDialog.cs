namespace Vantor;

/// <summary>Shows in a popup an effect that no scheme of this season can show.</summary>
public sealed class CardUnlockModifierPresentationDialog(ScreenServices services, VantorCurrency card)
    : LivingPresentation(services)
{
    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected override void Begin() => DisplayModifierPresentationDialog();

    private void DisplayModifierPresentationDialog() =>
        ShowDialog<CardUnlockModifierPresentationPopup, CardUnlockModifierPresentationPopupData>(
            (popup, close) =>
            {
                popup.Init(card, services);
                popup.onClosePopup += close;
            },
            Complete
        );
}
