using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventHintTextSectionData : ViewDataTemplate
{
    [Authored]
    private LocalizableString headerLabelLocId = null!;

    public string localizedHeaderLabel => headerLabelLocId;
}
