/*
 * Shows the icon, name and value of a card's main perk. Init stores its arguments before it calls
 * the two setters, because both read the stored fields; a setter called before Init would find
 * them null.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A perk's icon, name and value.</summary>
public class FtueNewCardModifierInfo : Component
{
    [Authored]
    private Sprite modifierCategoryIcon = null!;

    [Authored]
    private Label modifierNameLabel = null!;

    [Authored]
    private Label multiplierLabel = null!;

    private FtueNewCardModifierInfoSectionData data = null!;
    private VantorCurrency card = null!;
    private ScreenServices services = null!;

    public virtual void Init(FtueNewCardModifierInfoSectionData data, VantorCurrency card, ScreenServices services)
    {
        (this.data, this.card, this.services) = (data, card, services);
        SetModifierCategoryIcon();
        SetModifierAmount();
    }

    /// <summary>
    /// Trash and beer power take their name from the section's data, speed and payout only their
    /// picture. A category outside these four gets its icon from the bonus view data and its name
    /// from the shared services.
    /// </summary>
    public void SetModifierCategoryIcon()
    {
        var category = card.MainModifier().modifierCategory;
        (modifierCategoryIcon.Picture, modifierNameLabel.Text) = category switch
        {
            Economy.CATEGORY_ASCENSION_POWER => (data.spriteTrashPower, data.localizedTrashPower.GetLocalized()),
            VantorEconomy.CATEGORY_BEER_POWER => (data.spriteBeerPower, data.localizedBeerPower.GetLocalized()),
            Economy.CATEGORY_BUSINESS_SPEED => (data.spriteBusinessSpeed, services.shared.GetLocalizedPowerLoc(category)),
            Economy.CATEGORY_BUSINESS_PAYOUT => (data.spriteCashPower, services.shared.GetLocalizedPowerLoc(category)),
            _ => (
                services.viewDataManager.OfBonus(category).modifierCategoryIcon,
                services.shared.GetLocalizedPowerLoc(category)
            ),
        };
    }

    /// <summary>"x1" would tell the player nothing, so a perk that is still idle shows its next value.</summary>
    public void SetModifierAmount()
    {
        var (modifier, level) = (card.MainModifier(), card.currentLevel);
        // With a neutral perk at saved level 0, the text holds the value at saved level 1 and
        // calls it level 2. A card at its maximum has no next level, so it shows its present value
        // even if that is neutral.
        multiplierLabel.Text =
            modifier.IsNeutralAt(level) && !card.isMaxLevel
                ? data.localizedNextLevel.FormatLocalized(ValueAt(level + 1), level + 2) // players count levels from 1
                : ValueAt(level);

        // The amount is rounded before it is written, so the label shows the rounded number.
        string ValueAt(int savedLevel) =>
            services.shared.GetMultiplierText(
                modifier.modifierType,
                Economy.ModifierApplyRoundingStrategy(modifier.GetAmount(savedLevel))
            );
    }
}
