/*
 * Shows one perk of a card and keeps it current: Init tints the panel, then InitPerk stores the
 * perk, sets its icon, subscribes to the card and draws once. UpdateDisplay redraws from the
 * stored fields.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>One perk of a card: what it gives now and at the next level. It follows the card by itself.</summary>
public class BonusSlotView : ViewTemplate
{
    [Authored]
    private Sprite panel = null!;

    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private ValueStep values = null!;

    private VantorCurrency card = null!;
    private ModifierData modifierData = null!;
    private SharedViewData sharedViewData = null!;

    public void Init(VantorCurrency card, ModifierData modifierData, RarityViewData parentRarityViewData, ScreenServices services)
    {
        panel.Colour = parentRarityViewData.raritySubPanelColor;
        InitPerk(card, modifierData, services);
    }

    public void UpdateDisplay() => values.Show(modifierData, card, sharedViewData);

    /// <summary>
    /// Draws the current value again without a next one. It lasts until UpdateDisplay runs again,
    /// since that draws from the card and keeps no memory of this call.
    /// </summary>
    public void HideUpgradeInfo() => values.Show(values.current, next: null);

    protected void InitPerk(VantorCurrency card, ModifierData modifierData, ScreenServices services)
    {
        (this.card, this.modifierData, sharedViewData) = (card, modifierData, services.shared);
        modifierCategoryIcon.Picture = services
            .viewDataManager.OfBonus(modifierData.modifierCategory)
            .modifierCategoryIconNoBurst;
        lifetime.FollowCard(services.currencyManager, card, UpdateDisplay);
        UpdateDisplay();
    }
}
