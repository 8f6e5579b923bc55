/*
 * Lifts the image section of DumpsterFirePromptDialog, which is another type than the tutorial's
 * own prompt.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerAscensionImageSectionAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<DumpsterFirePromptDialog>(
            "FtueLayerAscensionImageSectionAction could not find a DumpsterFirePromptDialog"
        ).imageSectionLayerables;
}
