/*
 * Lifts the upgrade part of DumpsterFirePromptDialog, and leaves the dialog's other parts on their
 * layers.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerAscensionUpgradeButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<DumpsterFirePromptDialog>(
            "FtueLayerAscensionUpgradeButtonAction could not find a DumpsterFirePromptDialog"
        ).upgradeLayerables;
}
