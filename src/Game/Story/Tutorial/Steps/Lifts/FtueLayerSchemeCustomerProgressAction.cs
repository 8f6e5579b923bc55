using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerSchemeCustomerProgressAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override ILayerable GetLayerable() =>
        Find<SchemeActiveView>(
            $"FtueLayer Customer Progress Button Action could not find a scheme view for id: {schemeId}",
            view => view.schemeId == schemeId
        ).layerableCustomerProgress;
}
