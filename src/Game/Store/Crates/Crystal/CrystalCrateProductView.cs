using Tessaro.Engine;

namespace Vantor;

/// <summary>The tile of the crate that costs crystals, and more of them with each purchase of a day.</summary>
public sealed class CrystalCrateProductView : GachaProductHalfWidthView
{
    [Authored]
    private CrystalCrateStatus status = null!;

    [Authored]
    private Sprite resetTimerBanner = null!;

    [Authored]
    private Sprite crystalBacking = null!;

    [Authored]
    private Sprite crystalIcon = null!;

    [Authored]
    private Label crystalAmountText = null!;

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
        art.Show(crystalIcon, data.CrystalIconSprite, data.CrystalIconEventSprite);
        art.Tint(crystalBacking, data.CrystalBackingColor, data.CrystalBackingEventColor);
        art.Tint(crystalAmountText, data.CrystalAmountTextColor, data.CrystalAmountTextEventColor);
        art.Tint(backgroundBarSprite!, data.BottomBackgroundColor, data.BottomBackgroundEventColor);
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
    private AssetReferenceSprite? _crystalIconSprite;

    [Authored]
    private AssetReferenceSprite? _crystalIconEventSprite;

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
    public Colour? PriceTextColor { get; private set; }

    [Authored]
    public Colour? PriceTextEventColor { get; private set; }

    public Picture? TimerBannerSprite => _timerBannerSprite?.asset;

    public Picture? TimerBannerEventSprite => _timerBannerEventSprite?.asset;

    public Picture? CrystalIconSprite => _crystalIconSprite?.asset;

    public Picture? CrystalIconEventSprite => _crystalIconEventSprite?.asset;
}
