using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class SettingsContentsViewData : ViewDataTemplate
{
    public LocalizableString envNameLocId = null!;
    public LocalizableString versionNumberLocId = null!;
}
