using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The takings with the video's bonus. However it is closed, its opener pays the bonus.</summary>
public sealed class WelcomeBackCollectDialog : WelcomeBackDialogBase
{
    public void Init(Takings takings, ScreenServices services)
    {
        Init(services, Spacing, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<WelcomeBackCollectDialogData>();
        var title = takings.AreMultiplied ? data.welcomeBackTitleText : data.increasedTitleText;
        AddTitle(title.FormatLocalized(takings.Multiplier), hasCloseButton: false, data.welcomeBackDialogTitleColor);
        FinishWithTakings(takings, isInitialWelcomeScreen: false).collectButtonFinal.onClick += HandleClosePress;
    }
}

[Authored]
public sealed class WelcomeBackCollectDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>Takes the multiplier.</summary>
    public LocalizableString welcomeBackTitleText = null!;

    /// <summary>For a bonus that doesn't multiply the earnings.</summary>
    public LocalizableString increasedTitleText = null!;

    public Colour welcomeBackDialogTitleColor = Colour.White;
}
