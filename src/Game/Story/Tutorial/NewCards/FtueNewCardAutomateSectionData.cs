/*
 * Authored texts and picture for the row that FtueNewCardAutomateSection shows; its Init reads
 * them once and passes them to Show.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewCardAutomateSectionData : ViewDataTemplate
{
    [Authored("automateLocId")]
    public LocalizableString LocalizedAutomate { get; private set; } = null!;

    [Authored("schemeNameLocId")]
    public LocalizableString LocalizedSchemeName { get; private set; } = null!;

    [Authored]
    public Picture spriteSchemeIcon { get; private set; } = null!;
}
