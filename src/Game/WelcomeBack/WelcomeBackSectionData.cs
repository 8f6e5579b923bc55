using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class WelcomeBackSectionData : ViewDataTemplate
{
    public LocalizableString timeAwayTitleText = null!;
    public LocalizableString maxIconText = null!;
}
