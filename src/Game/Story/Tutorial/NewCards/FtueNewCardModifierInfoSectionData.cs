/*
 * Authored texts and pictures for a gang card's perk. FtueNewCardModifierInfo chooses among them
 * by the perk's category. Speed and payout have a picture here but no name, since their names come
 * from the shared services.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewCardModifierInfoSectionData : ViewDataTemplate, IDialogViewData
{
    /// <summary>
    /// The heading of the panel for a perk that stands alone; the plain panel doesn't read it.
    /// </summary>
    [Authored("gangPerkLocId")]
    public LocalizableString localizedGangPerk { get; private set; } = null!;

    [Authored("trashPowerLocId")]
    public LocalizableString localizedTrashPower { get; private set; } = null!;

    [Authored("beerPowerLocId")]
    public LocalizableString localizedBeerPower { get; private set; } = null!;

    /// <summary>For a perk that does nothing yet: {0} is its value at level {1}.</summary>
    [Authored("nextLevelLocId")]
    public LocalizableString localizedNextLevel { get; private set; } = null!;

    [Authored]
    public Picture spriteCashPower { get; private set; } = null!;

    [Authored]
    public Picture spriteBeerPower { get; private set; } = null!;

    [Authored]
    public Picture spriteTrashPower { get; private set; } = null!;

    [Authored]
    public Picture spriteBusinessSpeed { get; private set; } = null!;
}
