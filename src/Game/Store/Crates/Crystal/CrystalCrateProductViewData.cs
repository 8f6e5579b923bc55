using Tessaro.Engine;

namespace Vantor;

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
