using Tessaro.Engine;

namespace Vantor;

/// <summary>A perk with the picture of the card that gives it, or of the scheme that gets it.</summary>
public sealed class SubBonusSlotView : BonusSlotView, IHideable
{
    [Authored]
    private Sprite assocIcon = null!;

    [Authored]
    private Label nameLabel = null!;

    public bool isHidden => !Object.IsActiveSelf;

    public void Init(VantorCurrency card, ModifierData modifierData, CardViewData cardViewData, ScreenServices services)
    {
        Init(card, modifierData, cardViewData.spriteSmall, services);
        nameLabel.Text = cardViewData.localizedName;
    }

    public void Init(VantorCurrency card, ModifierData modifierData, Picture? schemeIconSprite, ScreenServices services)
    {
        (assocIcon.Picture, nameLabel.Text) = (schemeIconSprite, "");
        InitPerk(card, modifierData, services);
    }

    public void Hide() => Object.IsActiveSelf = false;

    public void Show() => Object.IsActiveSelf = true;
}

[Authored]
public sealed class SubBonusSlotViewData : ViewDataTemplate;
