using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventCountdownSectionData : ViewDataTemplate
{
    [Authored]
    private LocalizableString endsInLabelLocId = null!;

    public string localizedEndsInLabel => endsInLabelLocId;
}
