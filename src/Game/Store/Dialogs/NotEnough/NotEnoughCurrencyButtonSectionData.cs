using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class NotEnoughCurrencyButtonSectionData : ViewDataTemplate
{
    public LocalizableString buyButtonLocId = null!;
}
