/*
 * Holds the subheader, content and button text of the end dialog as authored localizable strings.
 * Each property converts its field when read, so the dialog can pass it on as a string.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventEndDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString eventEndedSubHeaderLocId = null!;

    [Authored]
    private LocalizableString eventEndedContentLocId = null!;

    [Authored]
    private LocalizableString eventEndedButtonLocId = null!;

    public string localizedEventEndedSubHeader => eventEndedSubHeaderLocId;

    public string localizedEventEndedContent => eventEndedContentLocId;

    public string localizedEventEndedButton => eventEndedButtonLocId;
}
