using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerDialogAutomationButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<AutomationDialog>(
            "FtueLayerDialogAutomationButton could not find an active AutomationDialog"
        ).layerableAutomationButton;
}
