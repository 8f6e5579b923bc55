/*
 * Holds the authored flavour text that the rating dialog's image section shows.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class RateAppDialogImageSectionData : ViewDataTemplate
{
    public LocalizableString flavourTextLocId = null!;
}
