using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class TitleNewsSettingsButtonSectionData : ViewDataTemplate
{
    public LocalizableString buttonLabelLoc = null!;
}
