using Tessaro.Engine;

namespace Vantor;

/// <summary>Sells the crystal crate. Its button follows the price, which may fall while the dialog is open.</summary>
public sealed class CrystalCrateProductDetailsDialog : GachaProductDetailsDialog
{
    [Authored]
    private CrystalCrateStatus status = null!;

    [Authored]
    private Label descriptionLabel = null!;

    public void Init(IProductData productData, bool shouldShowEventCrystalAssets, ScreenServices services)
    {
        Init(productData, services);
        descriptionLabel.Text = services.viewDataManager.OfProduct(productData.id)!.localizedDescription;
        var data = services.viewDataManager.Get<CrystalCrateProductDetailsDialogData>();
        status.SetContextArt(shouldShowEventCrystalAssets ? data.eventArt : data.standardArt);
        status.Init(productData, services, UpdatePurchaseButtonState);
    }
}
