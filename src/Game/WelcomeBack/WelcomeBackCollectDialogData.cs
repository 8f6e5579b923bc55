using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

[Authored]
public sealed class WelcomeBackCollectDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>Takes the multiplier.</summary>
    public LocalizableString welcomeBackTitleText = null!;

    /// <summary>For a bonus that was cut at the longest time away.</summary>
    public LocalizableString cappedTitleText = null!;

    public Colour welcomeBackDialogTitleColor = Colour.White;
}
