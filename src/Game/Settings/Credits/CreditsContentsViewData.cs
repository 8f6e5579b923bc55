using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class CreditsContentsViewData : ViewDataTemplate
{
    public LocalizableString creditsContentText = null!;
}
