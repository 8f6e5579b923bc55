using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SettingsContentsViewThirdPartyData : ViewDataTemplate
{
    public LocalizableString facebookHeaderLabelLoc = null!;
}
