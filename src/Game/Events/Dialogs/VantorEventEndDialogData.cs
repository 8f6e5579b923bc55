using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventEndDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString eventEndedSubHeaderLocId = null!;
    public LocalizableString eventEndedContentLocId = null!;
    public LocalizableString eventEndedButtonLocId = null!;
}
