using Tessaro.Engine;

namespace Vantor;

/// <summary>Sells the crystal crate. Its button follows the price, which may fall while the dialog is open.</summary>
public sealed class CrystalCrateProductDetailsDialog : GachaProductDetailsDialog
{
    [Authored]
    private CrystalCrateStatus status = null!;

    [Authored]
    private Label descriptionLabel = null!;

    [Authored]
    private Label crystalAmountText = null!;

    /// <summary>What explains the crystals and the price.</summary>
    [Authored]
    private Label[] crystalDescriptions = [];

    [Authored]
    private Sprite bannerRight = null!;

    [Authored]
    private Sprite crystalIcon = null!;

    [Authored]
    private Sprite bottomPanelCurrencyBG = null!;

    [Authored]
    private Sprite bottomPanelCrystalsOuterBG = null!;

    [Authored]
    private Sprite bottomPanelCrystalsInnerBG = null!;

    public void Init(IProductData productData, bool shouldShowEventCrystalAssets, ScreenServices services)
    {
        Init(productData, services);
        descriptionLabel.Text = services.viewDataManager.OfProduct(productData.id)!.localizedDescription;
        SetContextArt(services.viewDataManager.Get<CrystalCrateProductDetailsDialogData>(), shouldShowEventCrystalAssets);
        status.Init(productData, services, UpdatePurchaseButtonState);
    }

    public void SetContextArt(CrystalCrateProductDetailsDialogData data, bool shouldShowEventCrystalAssets)
    {
        var art = new ContextArt(shouldShowEventCrystalAssets);
        art.Show(bannerRight, data.TimerBannerSprite, data.TimerBannerEventSprite);
        art.Show(crystalIcon, data.CrystalIconSprite, data.CrystalIconEventSprite);
        art.Tint(bottomPanelCurrencyBG, data.BottomPanelCurrencyBGColor, data.BottomPanelCurrencyBGEventColor);
        art.Tint(bottomPanelCrystalsOuterBG, data.BottomPanelCrystalsOuterBGColor, data.BottomPanelCrystalsOuterBGEventColor);
        art.Tint(bottomPanelCrystalsInnerBG, data.ButtomPanelCrystalsInnerBGColor, data.ButtomPanelCrystalsInnerBGEventColor);
        art.Tint(crystalAmountText, data.CrystalAmountLabelColor, data.CrystalAmountLabelEventColor);
        art.Tint(descriptionLabel, data.DescriptionLabelColor, data.DescriptionLabelEventColor);
        foreach (var label in crystalDescriptions)
            art.Tint(label, data.CrystalDescriptionLabelColor, data.CrystalDescriptionLabelEventColor);
    }
}
