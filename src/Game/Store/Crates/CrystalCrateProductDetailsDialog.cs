using Tessaro.Engine;

namespace Vantor;

/// <summary>Sells the crystal crate. Its button follows the price, which may fall while the dialog is open.</summary>
public sealed class CrystalCrateProductDetailsDialog : GachaProductDetailsDialog
{
    [Authored]
    private CrystalCrateStatus status = null!;

    [Authored]
    private Label descriptionLabel = null!;

    public override void Init(IProductData productData, ScreenServices services)
    {
        base.Init(productData, services);
        descriptionLabel.Text = services.viewDataManager.OfProduct(productData.id)!.localizedDescription;
        status.Init(productData, services, UpdatePurchaseButtonState);
    }
}
