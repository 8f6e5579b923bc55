using Tessaro.Engine;

namespace Vantor;

/// <summary>Shows the two cards that every player starts with.</summary>
[Authored]
public sealed class FtueNewCardsPopupAction : FtueOpenDialogActionBase<FtueNewCardsDialog>
{
    protected override void OnDialogOpen(FtueNewCardsDialog dialog)
    {
        dialog.InitAssignedCards(services);
        dialog.onCloseDialog += RemoveDialog;
    }
}
