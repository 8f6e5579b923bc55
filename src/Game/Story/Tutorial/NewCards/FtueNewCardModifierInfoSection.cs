/*
 * Shows a gang card's main perk in one of two panels, plain or with a heading. The section's Init
 * switches one panel on and the other off, lets the chosen one fill itself and takes over its
 * height. Both panels share FtueNewCardModifierInfo, which picks icon and name by the perk's
 * category and gets the value's text from ValueStep. The view data class holds the authored texts
 * and pictures they draw from.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A new gang card's perk.</summary>
public class FtueNewCardModifierInfoSection : GenericDialogSectionBase
{
    [Authored]
    private FtueNewCardModifierInfo ftueNewCardModifierInfo = null!;

    [Authored]
    private FtueNewCardModifierInfoWithTitle ftueNewCardModifierInfoWithTitle = null!;

    /// <param name="showTitlePanel">For a perk that stands alone below its card.</param>
    public void Init(FtueNewCardModifierInfoSectionData data, VantorCurrency card, ScreenServices services, bool showTitlePanel)
    {
        // Exactly one panel is active after these two lines, whatever an earlier call has left.
        ftueNewCardModifierInfo.Object.IsActiveSelf = !showTitlePanel;
        ftueNewCardModifierInfoWithTitle.Object.IsActiveSelf = showTitlePanel;
        var panel = showTitlePanel ? ftueNewCardModifierInfoWithTitle : ftueNewCardModifierInfo;
        // Init is virtual, so the panel with a heading also writes that heading here.
        panel.Init(data, card, services);
        // The two panels may differ in size, so the section's height follows the one that is
        // shown.
        height = panel.Transform.Size.Y;
    }
}

/// <summary>
/// Read by both panels; the heading text is needed only when the perk stands alone.
/// </summary>
[Authored]
public sealed class FtueNewCardModifierInfoSectionData : ViewDataTemplate, IDialogViewData
{
    [Authored("gangPerkLocId")]
    public LocalizableString localizedGangPerk { get; private set; } = null!;

    [Authored("trashPowerLocId")]
    public LocalizableString localizedTrashPower { get; private set; } = null!;

    [Authored("beerPowerLocId")]
    public LocalizableString localizedBeerPower { get; private set; } = null!;

    [Authored]
    public Picture spriteCashPower { get; private set; } = null!;

    [Authored]
    public Picture spriteBeerPower { get; private set; } = null!;

    [Authored]
    public Picture spriteTrashPower { get; private set; } = null!;

    [Authored]
    public Picture spriteBusinessSpeed { get; private set; } = null!;
}

public sealed class FtueNewCardModifierInfoWithTitle : FtueNewCardModifierInfo
{
    [Authored]
    private Label titleLabel = null!;

    /// <summary>
    /// The base call fills icon, name and value, and this class adds the heading.
    /// </summary>
    public override void Init(FtueNewCardModifierInfoSectionData data, VantorCurrency card, ScreenServices services)
    {
        base.Init(data, card, services);
        titleLabel.Text = data.localizedGangPerk;
    }
}

/// <summary>The perk's section, in a layout that has a heading.</summary>
public sealed class FtueNewCardModifierInfoSectionWithTitle : FtueNewCardModifierInfoSection
{
    [Authored]
    public Label titleLabel { get; private set; } = null!;
}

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

    /// <summary>
    /// The fields must be set first, since both setters read them instead of taking arguments.
    /// </summary>
    public virtual void Init(FtueNewCardModifierInfoSectionData data, VantorCurrency card, ScreenServices services)
    {
        (this.data, this.card, this.services) = (data, card, services);
        SetModifierCategoryIcon();
        SetModifierAmount();
    }

    /// <summary>
    /// The perk's category decides both icon and name in one step, so they can't drift apart. Trash
    /// and beer power are named by the section's data; the others by the shared services, and a
    /// category without a picture here takes its icon from the bonus view data.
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

    /// <summary>
    /// Uses the card's level at the time of the call; a later change of level shows only after
    /// another call.
    /// </summary>
    public void SetModifierAmount() =>
        multiplierLabel.Text = ValueStep.Write(card.MainModifier(), card.currentLevel, services.shared);
}
