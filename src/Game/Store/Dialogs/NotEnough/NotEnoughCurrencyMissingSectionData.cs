using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class NotEnoughCurrencyMissingSectionData : ViewDataTemplate
{
    public LocalizableString sectionTitleLocId = null!;
}
