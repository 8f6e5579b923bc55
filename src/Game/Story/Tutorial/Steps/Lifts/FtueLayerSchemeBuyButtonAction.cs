using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerSchemeBuyButtonAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override ILayerable GetLayerable() =>
        Find<SchemeAvailableView>(
            $"FtueLayerSchemeBuyButtonAction could not find an available scheme view for id: {schemeId}",
            view => view.schemeId == schemeId
        ).layerablePurchaseButton;
}
