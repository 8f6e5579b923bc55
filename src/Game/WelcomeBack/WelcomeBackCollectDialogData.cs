using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class WelcomeBackCollectDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>Takes the multiplier.</summary>
    public LocalizableString welcomeBackTitleText = null!;

    /// <summary>For a bonus that doesn't multiply the earnings.</summary>
    public LocalizableString increasedTitleText = null!;

    public Colour welcomeBackDialogTitleColor = Colour.White;
}
