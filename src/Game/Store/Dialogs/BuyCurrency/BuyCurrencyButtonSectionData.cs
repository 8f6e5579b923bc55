/*
 * Holds the text that BuyCurrencyDialog puts on its price button.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class BuyCurrencyButtonSectionData : ViewDataTemplate
{
    public LocalizableString buyButtonLocId = null!;
}
