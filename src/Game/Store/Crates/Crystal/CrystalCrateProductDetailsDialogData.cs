using Tessaro.Engine;

namespace Vantor;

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

    public Picture? TimerBannerSprite => _timerBannerSprite?.asset;

    public Picture? TimerBannerEventSprite => _timerBannerEventSprite?.asset;

    public Picture? CrystalIconSprite => _crystalIconSprite?.asset;

    public Picture? CrystalIconEventSprite => _crystalIconEventSprite?.asset;
}
