/*
 * Supplies the store screen's title, converted from its localizable string on each read.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class StoreScreenViewData : ViewDataTemplate
{
    public LocalizableString titleLoc = null!;

    public string localizedTitle => titleLoc;
}
