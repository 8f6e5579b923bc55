using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventEntryDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString entryButtonLocId = null!;
}
