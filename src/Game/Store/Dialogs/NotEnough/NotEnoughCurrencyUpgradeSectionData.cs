using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class NotEnoughCurrencyUpgradeSectionData : ViewDataTemplate
{
    public LocalizableString currencyLevelLocId = null!;
}
