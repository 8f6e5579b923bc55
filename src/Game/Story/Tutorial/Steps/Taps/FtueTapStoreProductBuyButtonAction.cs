/*
 * Tutorial step that targets the buy button of the store product with the authored id.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class FtueTapStoreProductBuyButtonAction : FtueTapButtonActionBase
{
    [Authored]
    private string productId = null!;

    protected override IView GetTargetView() =>
        Find<ProductView>("FtueTapStoreProductBuyButtonAction could not find a Product view", view =>
            view.productData.id == productId
        );

    /// <summary>
    /// A product view without a button falls back to the base lookup.
    /// </summary>
    protected override Transform GetTargetElement(IView view) =>
        ((ProductView)view).button?.Transform ?? base.GetTargetElement(view);
}
