using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile of the crate that costs crystals, and more of them with each purchase of a day.</summary>
public sealed class CrystalCrateProductView : GachaProductHalfWidthView
{
    [Authored]
    private CrystalCrateStatus status = null!;

    [Authored]
    private Sprite resetTimerBanner = null!;

    /// <summary>Behind the crate's name.</summary>
    [Authored]
    private Sprite title = null!;

    [Authored]
    private Sprite crystalBacking = null!;

    [Authored]
    private Sprite crystalIcon = null!;

    [Authored]
    private Label crystalAmountText = null!;

    /// <summary>Behind the cards, the balance, the timer and the button.</summary>
    [Authored]
    private Sprite[] bottomBackgrounds = [];

    private bool showsEventArt;

    /// <summary>It is ready for <see cref="Load"/>.</summary>
    public event Action<CrystalCrateProductView>? onInit;

    public override void InitChildViews() => onInit?.Invoke(this);

    public void Load(bool shouldShowEventCrystalAssets)
    {
        showsEventArt = shouldShowEventCrystalAssets;
        SetContextArt();
        status.Init(productData, services, UpdateBuyButton);
    }

    public void SetContextArt()
    {
        var (art, data) = (new ContextArt(showsEventArt), (CrystalCrateProductViewData)productViewData);
        art.Show(resetTimerBanner, data.TimerBannerSprite, data.TimerBannerEventSprite);
        art.Show(title, data.TitleSprite, data.TitleEventSprite);
        art.Show(backgroundBarSprite!, data.StorePriceBackingSprite, data.StorePriceBackingEventSprite);
        art.Show(crystalBacking, data.CurrencyPanelSprite, data.CurrencyPanelEventSprite);
        art.Show(crystalIcon, data.CrystalIconSprite, data.CrystalIconEventSprite);
        art.Tint(crystalBacking, data.CrystalBackingColor, data.CrystalBackingEventColor);
        art.Tint(crystalAmountText, data.CrystalAmountTextColor, data.CrystalAmountTextEventColor);
        art.Tint(backgroundBarSprite!, data.BottomBackgroundColor, data.BottomBackgroundEventColor);
        art.Tint(bottomBackgrounds[0], data.BottomBackgroundColor1, data.BottomBackgroundEventColor1);
        art.Tint(bottomBackgrounds[1], data.BottomBackgroundColor2, data.BottomBackgroundEventColor2);
        art.Tint(bottomBackgrounds[2], data.BottomBackgroundColor3, data.BottomBackgroundEventColor3);
        art.Tint(bottomBackgrounds[3], data.BottomBackgroundColor4, data.BottomBackgroundEventColor4);
        art.Tint(currencyLabel!, data.PriceTextColor, data.PriceTextEventColor);
    }

    public override void HandleButtonPressed()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.GACHA_CLICK);
        ShowDetails<CrystalCrateProductDetailsDialog>(dialog => dialog.Init(productData, showsEventArt, services));
    }
}

/// <summary>The tile's art in the alley and at an event.</summary>
[Authored]
public sealed class CrystalCrateProductViewData : GachaProductHalfWidthViewData
{
    [Authored]
    private AssetReferenceSprite? _timerBannerSprite;

    [Authored]
    private AssetReferenceSprite? _timerBannerEventSprite;

    [Authored]
    private AssetReferenceSprite? _titleSprite;

    [Authored]
    private AssetReferenceSprite? _titleEventSprite;

    [Authored]
    private AssetReferenceSprite? _storePriceBackingSprite;

    [Authored]
    private AssetReferenceSprite? _storePriceBackingEventSprite;

    [Authored]
    private AssetReferenceSprite? _crystalIconSprite;

    [Authored]
    private AssetReferenceSprite? _crystalIconEventSprite;

    [Authored]
    private AssetReferenceSprite? _currencyPanelSprite;

    [Authored]
    private AssetReferenceSprite? _currencyPanelEventSprite;

    [Authored]
    public Colour? CrystalBackingColor { get; private set; }

    [Authored]
    public Colour? CrystalBackingEventColor { get; private set; }

    [Authored]
    public Colour? CrystalAmountTextColor { get; private set; }

    [Authored]
    public Colour? CrystalAmountTextEventColor { get; private set; }

    [Authored]
    public Colour? BottomBackgroundColor { get; private set; }

    [Authored]
    public Colour? BottomBackgroundEventColor { get; private set; }

    [Authored]
    public Colour? BottomBackgroundColor1 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundEventColor1 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundColor2 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundEventColor2 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundColor3 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundEventColor3 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundColor4 { get; private set; }

    [Authored]
    public Colour? BottomBackgroundEventColor4 { get; private set; }

    [Authored]
    public Colour? PriceTextColor { get; private set; }

    [Authored]
    public Colour? PriceTextEventColor { get; private set; }

    public Picture? TimerBannerSprite => _timerBannerSprite?.asset;

    public Picture? TimerBannerEventSprite => _timerBannerEventSprite?.asset;

    public Picture? TitleSprite => _titleSprite?.asset;

    public Picture? TitleEventSprite => _titleEventSprite?.asset;

    public Picture? StorePriceBackingSprite => _storePriceBackingSprite?.asset;

    public Picture? StorePriceBackingEventSprite => _storePriceBackingEventSprite?.asset;

    public Picture? CrystalIconSprite => _crystalIconSprite?.asset;

    public Picture? CrystalIconEventSprite => _crystalIconEventSprite?.asset;

    public Picture? CurrencyPanelSprite => _currencyPanelSprite?.asset;

    public Picture? CurrencyPanelEventSprite => _currencyPanelEventSprite?.asset;
}
