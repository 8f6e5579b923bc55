/*
 * Holds the authored text of the entry button and converts it to a string when read.
 */
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventEntryDialogData : ViewDataTemplate, IDialogViewData
{
    [Authored]
    private LocalizableString entryButtonLocId = null!;

    public string localizedEntryButton => entryButtonLocId;
}
