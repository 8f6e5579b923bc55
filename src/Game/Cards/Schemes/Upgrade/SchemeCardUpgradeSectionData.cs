using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SchemeCardUpgradeSectionData : ViewDataTemplate
{
    [Authored]
    private LocalizableString currencyLevelLocId = null!;

    public string FormatCurrencyLevel(int level) => currencyLevelLocId.FormatLocalized(level);
}
