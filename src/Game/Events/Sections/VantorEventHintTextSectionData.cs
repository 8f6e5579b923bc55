using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class VantorEventHintTextSectionData : ViewDataTemplate
{
    public LocalizableString headerLabelLocId = null!;
}
