using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The amount, and below it either the choice of a video or the button that collects its bonus.</summary>
public sealed class WelcomeBackSectionBottom : GenericDialogSectionBase
{
    private static readonly LocalizableString WatchForMore = new("Welcome.watchForMore");

    private const float IncreasedTitleSize = 44;

    [Authored]
    private Label currencyEarnedTitle = null!;

    [Authored]
    private Label currencyEarnedAmountText = null!;

    [Authored]
    private Transform amountIcon = null!;

    [Authored]
    private SceneObject buttonsWithOptionsContainer = null!;

    [Authored]
    private SceneObject buttonNoOptionsContainer = null!;

    [Authored]
    private Label collectButtonMultLabel = null!;

    [Authored]
    private Label collectButtonMultBonusAmountLabel = null!;

    [Authored]
    private Label collectButtonNoBonusLabel = null!;

    [Authored]
    private Label collectButtonFinalLabel = null!;

    [Authored]
    private SceneObject videoIcon = null!;

    [Authored]
    private SceneObject loadingSpinner = null!;

    [Authored]
    private Sprite spinnerIcon = null!;

    [Authored]
    private Sprite cashIcon = null!;

    private WelcomeBackSectionBottomData data = null!;
    private bool isInitialWelcomeScreen;

    [Authored]
    public TzoButton CollectButtonMult { get; private set; } = null!;

    [Authored]
    public TzoButton collectButtonNoBonus { get; private set; } = null!;

    [Authored]
    public TzoButton collectButtonFinal { get; private set; } = null!;

    public void Init(WelcomeBackSectionBottomData data, bool isInitialWelcomeScreen, Takings takings)
    {
        (this.data, this.isInitialWelcomeScreen) = (data, isInitialWelcomeScreen);
        spinnerIcon.Colour = data.spinnerIconColor;
        buttonsWithOptionsContainer.IsActiveSelf = isInitialWelcomeScreen;
        buttonNoOptionsContainer.IsActiveSelf = !isInitialWelcomeScreen;
        currencyEarnedTitle.Text = isInitialWelcomeScreen ? data.currencyEarnedTitleText : data.cashIncreasedTitleText;
        if (!isInitialWelcomeScreen)
            currencyEarnedTitle.FontSize = IncreasedTitleSize;
        (collectButtonNoBonusLabel.Text, collectButtonFinalLabel.Text) = (data.noBonusButtonLabel, data.collectFinalButtonLabel);
        SetIdleValues(takings);
    }

    public void SetIdleValues(Takings takings)
    {
        var offer = takings.AreMultiplied ? data.offlineAdsMultiplierButtonLabel : WatchForMore;
        collectButtonMultLabel.Text = offer.FormatLocalized(takings.Multiplier);
        collectButtonMultBonusAmountLabel.Text = takings.AreMultiplied
            ? NumberFormatter.FormatDouble(takings.WithBonus)
            : $"+{NumberFormatter.FormatDouble(takings.Bonus)}"; // after a long time the sum would look like the earnings alone

        currencyEarnedAmountText.Text = NumberFormatter.FormatDouble(isInitialWelcomeScreen ? takings.Earned : takings.WithBonus);
        amountIcon.PlaceBeside(currencyEarnedAmountText, -amountIcon.Size.X * 0.65f);
    }

    public void ToggleOfflineMultiplierButtonAesthetics(bool isSpinnerEnabled, bool isActiveColor)
    {
        (loadingSpinner.IsActiveSelf, videoIcon.IsActiveSelf) = (isSpinnerEnabled, !isSpinnerEnabled);
        cashIcon.Colour = isActiveColor ? data.cashIconButtonEnabledColor : data.cashIconButtonDisabledColor;
    }
}

[Authored]
public sealed class WelcomeBackSectionBottomData : ViewDataTemplate
{
    public LocalizableString currencyEarnedTitleText = null!;
    public LocalizableString cashIncreasedTitleText = null!;
    public LocalizableString noBonusButtonLabel = null!;
    public LocalizableString collectFinalButtonLabel = null!;
    public LocalizableString offlineAdsMultiplierButtonLabel = null!;
    public Colour spinnerIconColor = Colour.White;

    public Colour cashIconButtonEnabledColor = Colour.White;
    public Colour cashIconButtonDisabledColor = Colour.White;
}
