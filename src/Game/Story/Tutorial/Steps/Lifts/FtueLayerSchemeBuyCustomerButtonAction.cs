using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerSchemeBuyCustomerButtonAction : FtueLayeringActionBase
{
    [Authored]
    private string schemeId = null!;

    protected override ILayerable GetLayerable() =>
        Find<SchemeActiveView>($"FtueLayer Buy Customer Button Action could not find a scheme view for id: {schemeId}", view =>
            view.schemeId == schemeId
        ).layerableBuyCustomerButton;
}
