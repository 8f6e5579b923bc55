/*
 * Shows a pack's name, icon and amount. The first two come from the product's view data, the
 * amount from the reward that the product points to.
 */
using Tessaro.Engine;

namespace Vantor;

public sealed class BuyCurrencyInfoSection : GenericDialogSectionBase
{
    [Authored]
    private Label titleText = null!;

    [Authored]
    private Sprite icon = null!;

    [Authored]
    private Label amount = null!;

    public void Init(IProductData productData, ScreenServices services)
    {
        var product = services.viewDataManager.OfProduct(productData.id);
        (titleText.Text, icon.Picture) = (product?.localizedName ?? "", product?.productIcon);
        // Other kinds of reward leave the amount label untouched.
        if (services.dataManager.GetData<IRewardData>(productData.rewardId) is CurrencyRewardData reward)
            amount.Text = CurrencyProductDetailsDialog.FormatAmount(reward);
    }
}
