using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class CardUnlockModifierSectionData : ViewDataTemplate
{
    [Authored]
    private LocalizableString schemeUpgradedLocId = null!;

    [Authored]
    private LocalizableString allSchemeLocId = null!;

    [Authored]
    private LocalizableString increasedLocId = null!;

    [Authored]
    private LocalizableString onceUpgradedLocId = null!;

    [Authored]
    private LocalizableString beerBonusLocId = null!;

    [Authored]
    private LocalizableString trashBonusLocId = null!;

    [Authored]
    private LocalizableString crystalBonusLocId = null!;

    public string localizedSchemeUpgraded => schemeUpgradedLocId;

    public string localizedAllSchemes => allSchemeLocId;

    public string localizedIncreased => increasedLocId;

    public string localizedOnceUpgraded => onceUpgradedLocId;

    public string localizedBeerBonus => beerBonusLocId;

    public string localizedTrashBonus => trashBonusLocId;

    public string localizedCrystalBonus => crystalBonusLocId;
}
