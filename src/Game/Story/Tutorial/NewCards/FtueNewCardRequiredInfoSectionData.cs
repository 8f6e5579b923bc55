/*
 * Holds the authored title for the row that names a scheme a gang card opens.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class FtueNewCardRequiredInfoSectionData : ViewDataTemplate
{
    [Authored("titleLocId")]
    public LocalizableString localizedTitle { get; private set; } = null!;
}
