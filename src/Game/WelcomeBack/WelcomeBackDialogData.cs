using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class WelcomeBackDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString welcomeBackTitleText = null!;
    public Colour welcomeBackDialogTitleColor = Colour.White;
}
