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
        return dialog.ftueLayerables;
    }
}
