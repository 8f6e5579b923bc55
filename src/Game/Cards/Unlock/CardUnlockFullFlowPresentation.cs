namespace Vantor;

/// <summary>A new card: its dialog, then its effect.</summary>
public sealed class CardUnlockFullFlowPresentation(ScreenServices services, VantorCurrency card)
    : CardUnlockPresentationBase(services, card)
{
    protected override void Begin() => ShowCardUnlockDialog(HandleCloseCardUnlockDialog);

    private void HandleCloseCardUnlockDialog()
    {
        ReportDialogClosed();
        DisplayModifierPresentation();
        PresentationComplete();
    }
}
