using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventCountdownSectionData : ViewDataTemplate
{
    public LocalizableString endsInLabelLocId = null!;
}
