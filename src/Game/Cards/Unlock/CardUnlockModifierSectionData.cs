using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class CardUnlockModifierSectionData : ViewDataTemplate
{
    public LocalizableString schemeUpgradedLocId = null!;
    public LocalizableString allSchemeLocId = null!;
    public LocalizableString increasedLocId = null!;
    public LocalizableString onceUpgradedLocId = null!;
    public LocalizableString beerBonusLocId = null!;
    public LocalizableString trashBonusLocId = null!;
    public LocalizableString crystalBonusLocId = null!;
}
