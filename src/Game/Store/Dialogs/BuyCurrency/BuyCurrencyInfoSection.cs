using Tessaro.Engine;

namespace Vantor;

public sealed class BuyCurrencyInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleText = null!;

    [Authored]
    private Sprite icon = null!;

    public void Init(IProductData productData, ViewDataManager viewDataManager)
    {
        var product = viewDataManager.OfProduct(productData.id);
        (titleText.Text, icon.Picture) = (product?.localizedName ?? "", product?.productIcon);
    }
}
