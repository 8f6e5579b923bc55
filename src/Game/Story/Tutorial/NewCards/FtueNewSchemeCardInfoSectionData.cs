/*
 * Holds the localized title that FtueNewSchemeCardInfoSection puts above the opener's name.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewSchemeCardInfoSectionData : ViewDataTemplate
{
    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}
