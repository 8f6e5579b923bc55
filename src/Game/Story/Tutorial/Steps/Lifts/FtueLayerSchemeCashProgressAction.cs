using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerSchemeCashProgressAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override ILayerable GetLayerable() =>
        Find<SchemeActiveView>($"FtueLayer Cash Progress Action could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        ).layerableCashProgress;
}
