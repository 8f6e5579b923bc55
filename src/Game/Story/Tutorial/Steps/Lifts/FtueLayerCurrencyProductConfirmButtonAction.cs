using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerCurrencyProductConfirmButtonAction : FtueLayeringActionBase
{
    protected override ILayerable GetLayerable() =>
        Find<CurrencyProductDetailsDialog>(
            "FtueLayerCurrencyProductConfirmButtonAction could not find an active CurrencyProductDetailsDialog"
        ).layerableConfirmButton;
}
