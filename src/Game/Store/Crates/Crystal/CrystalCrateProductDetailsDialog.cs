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

    /// <summary>Behind the heading of the cards.</summary>
    [Authored]
    private Sprite miniCardTitlePanel = null!;

    [Authored]
    private Sprite bottomPanelCurrencyBG = null!;

    [Authored]
    private Sprite bottomPanelCrystalsOuterBG = null!;

    [Authored]
    private Sprite bottomPanelCrystalsInnerBG = null!;

    [Authored]
    private Sprite bottomPanelDescriptionBG = null!;

    /// <summary>Behind the button with the price.</summary>
    [Authored]
    private Sprite currencyPanel = null!;

    [Authored]
    private Label currencyLabel = null!;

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
        art.Show(currencyPanel, data.CurrencyRequiredPanelSprite, data.CurrencyRequiredPanelEventSprite);
        art.Tint(miniCardTitlePanel, data.MiniCardTitlePanelColor, data.MiniCardTitlePanelEventColor);
        art.Tint(bottomPanelCurrencyBG, data.BottomPanelCurrencyBGColor, data.BottomPanelCurrencyBGEventColor);
        art.Tint(bottomPanelCrystalsOuterBG, data.BottomPanelCrystalsOuterBGColor, data.BottomPanelCrystalsOuterBGEventColor);
        art.Tint(bottomPanelCrystalsInnerBG, data.ButtomPanelCrystalsInnerBGColor, data.ButtomPanelCrystalsInnerBGEventColor);
        art.Tint(bottomPanelDescriptionBG, data.BottomPanelDescriptionBGColor, data.BottomPanelDescriptionBGEventColor);
        art.Tint(currencyLabel, data.CurrencyRequiredLabelColor, data.CurrencyRequiredLabelEventColor);
        art.Tint(crystalAmountText, data.CrystalAmountLabelColor, data.CrystalAmountLabelEventColor);
        art.Tint(descriptionLabel, data.DescriptionLabelColor, data.DescriptionLabelEventColor);
        foreach (var label in crystalDescriptions)
            art.Tint(label, data.CrystalDescriptionLabelColor, data.CrystalDescriptionLabelEventColor);
    }
}

/// <summary>The dialog's art in the alley and at an event.</summary>
[Authored]
public sealed class CrystalCrateProductDetailsDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private AssetReferenceSprite? _timerBannerSprite;

    [Authored]
    private AssetReferenceSprite? _timerBannerEventSprite;

    [Authored]
    private AssetReferenceSprite? _crystalIconSprite;

    [Authored]
    private AssetReferenceSprite? _crystalIconEventSprite;

    [Authored]
    private AssetReferenceSprite? _currencyRequiredPanelSprite;

    [Authored]
    private AssetReferenceSprite? _currencyRequiredPanelEventSprite;

    [Authored]
    public Colour? MiniCardTitlePanelColor { get; private set; }

    [Authored]
    public Colour? MiniCardTitlePanelEventColor { get; private set; }

    [Authored]
    public Colour? BottomPanelCurrencyBGColor { get; private set; }

    [Authored]
    public Colour? BottomPanelCurrencyBGEventColor { get; private set; }

    [Authored]
    public Colour? BottomPanelCrystalsOuterBGColor { get; private set; }

    [Authored]
    public Colour? BottomPanelCrystalsOuterBGEventColor { get; private set; }

    [Authored]
    public Colour? ButtomPanelCrystalsInnerBGColor { get; private set; }

    [Authored]
    public Colour? ButtomPanelCrystalsInnerBGEventColor { get; private set; }

    [Authored]
    public Colour? BottomPanelDescriptionBGColor { get; private set; }

    [Authored]
    public Colour? BottomPanelDescriptionBGEventColor { get; private set; }

    [Authored]
    public Colour? CrystalAmountLabelColor { get; private set; }

    [Authored]
    public Colour? CrystalAmountLabelEventColor { get; private set; }

    [Authored]
    public Colour? CrystalDescriptionLabelColor { get; private set; }

    [Authored]
    public Colour? CrystalDescriptionLabelEventColor { get; private set; }

    [Authored]
    public Colour? DescriptionLabelColor { get; private set; }

    [Authored]
    public Colour? DescriptionLabelEventColor { get; private set; }

    [Authored]
    public Colour? CurrencyRequiredLabelColor { get; private set; }

    [Authored]
    public Colour? CurrencyRequiredLabelEventColor { get; private set; }

    public Picture? TimerBannerSprite => _timerBannerSprite?.asset;

    public Picture? TimerBannerEventSprite => _timerBannerEventSprite?.asset;

    public Picture? CrystalIconSprite => _crystalIconSprite?.asset;

    public Picture? CrystalIconEventSprite => _crystalIconEventSprite?.asset;

    public Picture? CurrencyRequiredPanelSprite => _currencyRequiredPanelSprite?.asset;

    public Picture? CurrencyRequiredPanelEventSprite => _currencyRequiredPanelEventSprite?.asset;
}
