/*
 * Lifts the confirm part of the tutorial's dumpster fire prompt, so that dialog must be open to be
 * found.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerAscensionConfirmButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<DumpsterFireFtuePromptDialog>(
            "FtueLayerAscensionConfirmButtonAction could not find a DumpsterFireFtuePromptDialog"
        ).confirmLayerables;
}
