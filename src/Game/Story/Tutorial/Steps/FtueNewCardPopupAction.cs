/*
 * Opens the new-cards dialog for the single card named by cardId, and removes it once the dialog
 * reports its close.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>Explains one card or currency.</summary>
[Authored]
public sealed class FtueNewCardPopupAction : FtueOpenDialogActionBase<FtueNewCardsDialog>
{
    [Authored]
    private string cardId = null!;

    protected override void OnDialogOpen(FtueNewCardsDialog dialog)
    {
        dialog.InitCard(cardId, services);
        dialog.onCloseDialog += RemoveDialog;
    }
}
