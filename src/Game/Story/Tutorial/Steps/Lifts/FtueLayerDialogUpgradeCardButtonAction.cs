using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerDialogUpgradeCardButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable()
    {
        var dialog = Find<CardDetailsDialog>("FtueLayerDialogUpgradeCardButtonAction could not find an active CardDetailsDialog");
        dialog.DisableCloseButton();
        dialog.DiableInfoButton();

        // Not every upgrade closes the dialog, and the player must get out of it.
        sequence.lifetime.OnEnd(() =>
        {
            if (dialog.IsAlive)
                dialog.EnableCloseButton();
        });
        return dialog.ftueLayerables;
    }
}
