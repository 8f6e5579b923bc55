/*
 * Runs the new-cards dialog for one card or currency as a presentation of the card-unlock type.
 */
namespace Vantor;

/// <summary>Explains a new card from an early crate or fire.</summary>
public sealed class FtueNewCardDumpsterPresentation(ScreenServices services, string cardId) : LivingPresentation(services)
{
    public override PresentationType presentationType => PresentationType.CardUnlock;

    protected override void Begin() =>
        ShowDialog<FtueNewCardsDialog>(
            (dialog, close) =>
            {
                dialog.InitCard(cardId, services);
                // The dialog only raises this event when it closes; close takes it away.
                dialog.onCloseDialog += close;
            },
            Complete
        );
}
