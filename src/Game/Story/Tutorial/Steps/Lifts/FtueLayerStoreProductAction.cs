using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueLayerStoreProductAction : FtueLayeringActionBase
{
    [Authored]
    private string productId = null!;

    protected override ILayerable GetLayerable() =>
        Find<ProductView>($"FtueLayerStoreProductAction could not find a product view for product id: {productId}", view =>
            view.productData.id == productId
        ).ftueLayerables;
}
