using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>What the gang has earned while the player was away, and what a video adds.</summary>
public readonly record struct Takings(double Earned, double Bonus, float Multiplier)
{
    public double WithBonus => Amounts.Finite(Earned + Bonus);

    /// <summary>Whether the bonus really multiplies the earnings. After a very long time away it is smaller.</summary>
    public bool AreMultiplied => Math.Abs(WithBonus - Amounts.Finite(Earned * Multiplier)) <= Earned / 100;
}

/// <summary>Tells what the gang has earned, and offers a video that adds to it.</summary>
public sealed class WelcomeBackDialog : WelcomeBackDialogBase
{
    /// <summary>For so many seconds after the dialog has opened, a request waits for a video to get ready.</summary>
    private const float BUTTON_TIMEOUT = 3;

    /// <summary>A video that hasn't begun after so many seconds doesn't come.</summary>
    private const float SPINNER_TIME = 5.5f;

    private WelcomeBackPresentation presentation = null!;
    private WelcomeBackSection timeAway = null!;
    private Lifetime? spinning;
    private bool adReady;
    private bool hasWaitedForAd;
    private bool userHasRequestedAd;

    /// <summary>The player may ask for the video at this moment.</summary>
    public event Action? onWatchAdButtonPressed;

    public void Init(
        WelcomeBackPresentation presentation,
        Takings takings,
        TimeSpan timeIdledFor,
        TimeSpan maxIdleTime,
        ScreenServices services
    )
    {
        this.presentation = presentation;
        Init(services, Spacing, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<WelcomeBackDialogData>();
        AddTitle(data.welcomeBackTitleText, hasCloseButton: false, data.welcomeBackDialogTitleColor);
        timeAway = AddSection<WelcomeBackSection>();
        timeAway.Init(services.viewDataManager.Get<WelcomeBackSectionData>(), timeIdledFor, maxIdleTime);
        FinishWithTakings(takings, isInitialWelcomeScreen: true);
        bottom.collectButtonNoBonus.onClick += HandleClosePress;
        bottom.CollectButtonMult.onClick += RequestVideo;

        adReady = services.videoAdsManager.IsReady(VideoAdRewardType.OfflineMultiplier);
        lifetime.After(BUTTON_TIMEOUT, () => hasWaitedForAd = true);
    }

    public void SetIdleValues(Takings takings, TimeSpan timeIdledFor)
    {
        timeAway.SetIdleValues(timeIdledFor);
        SetIdleValues(takings);
    }

    public void SetAdReady() => adReady = true;

    public void StartSpinnerTimer()
    {
        spinning = lifetime.Nested();
        spinning.After(SPINNER_TIME, GiveUpOnVideo);
    }

    public void StopSpinnerTimer()
    {
        spinning?.End();
        DisableSpinnerAnimation();
    }

    public void DisableSpinnerAnimation() =>
        bottom.ToggleOfflineMultiplierButtonAesthetics(isSpinnerEnabled: false, isActiveColor: false);

    /// <summary>The video has closed, and unless it has paid the player may choose again.</summary>
    public void OfferAgain()
    {
        spinning?.End();
        bottom.ToggleOfflineMultiplierButtonAesthetics(isSpinnerEnabled: false, isActiveColor: true);
        bottom.CollectButtonMult.Enable();
        bottom.collectButtonNoBonus.Enable();
    }

    public override void HandleBackButtonPressed()
    {
        if (bottom.collectButtonNoBonus.isEnabled)
            base.HandleBackButtonPressed();
    }

    protected override void OnUpdate()
    {
        if (userHasRequestedAd && (adReady || hasWaitedForAd))
        {
            userHasRequestedAd = false;
            onWatchAdButtonPressed?.Invoke();
        }

        if (presentation is { AdFailedToPlayFlag: true })
            GiveUpOnVideo();
    }

    private void GiveUpOnVideo()
    {
        Log.Info("OfflineAdVideo timed-out");
        presentation.DisableAdFailedToPlayFlag();
        StopSpinnerTimer();
        presentation.ShowNoAdAvailableDialog();
    }

    private void RequestVideo()
    {
        services.audioController.PlaySFXSound(VantorAudioDataBase.CONFIRM);
        bottom.CollectButtonMult.Disable();
        bottom.collectButtonNoBonus.Disable(); // leaving now would bring a video that pays nothing
        bottom.ToggleOfflineMultiplierButtonAesthetics(isSpinnerEnabled: true, isActiveColor: false);
        userHasRequestedAd = true;
    }
}

[Authored]
public sealed class WelcomeBackDialogData : ViewDataTemplate, IDialogViewData
{
    public LocalizableString welcomeBackTitleText = null!;
    public Colour welcomeBackDialogTitleColor = Colour.White;
}

/// <summary>What the welcome shares with the dialog after its video.</summary>
public abstract class WelcomeBackDialogBase : GenericDialog
{
    protected const float Spacing = 10;

    protected WelcomeBackSectionBottom bottom { get; private set; } = null!;

    public void SetIdleValues(Takings takings) => bottom.SetIdleValues(takings);

    /// <summary>Adds the picture and the amount with its buttons, and completes the dialog.</summary>
    protected void FinishWithTakings(Takings takings, bool isInitialWelcomeScreen)
    {
        AddSection<WelcomeBackDialogImageSection>();
        bottom = AddSection<WelcomeBackSectionBottom>();
        bottom.Init(services.viewDataManager.Get<WelcomeBackSectionBottomData>(), isInitialWelcomeScreen, takings);
        FinalizeSections();
    }
}

/// <summary>The gang, asleep in its takings.</summary>
public sealed class WelcomeBackDialogImageSection : GenericDialogSectionBase;

[Authored]
public sealed class WelcomeBackDialogImageSectionData : ViewDataTemplate;

/// <summary>How long the player was away, up to the longest time that earns a bonus.</summary>
public sealed class WelcomeBackSection : GenericDialogSectionBase
{
    [Authored]
    private Label timeAwayTitle = null!;

    [Authored]
    private Label timeAwayAmountText = null!;

    [Authored]
    private SceneObject maxLabelContainer = null!;

    [Authored]
    private Label maxLabel = null!;

    private TimeSpan maxTimeAway;

    public void Init(WelcomeBackSectionData data, TimeSpan timeAway, TimeSpan maxTimeAway)
    {
        this.maxTimeAway = maxTimeAway;
        (timeAwayTitle.Text, maxLabel.Text) = (data.timeAwayTitleText, data.maxIconText);
        SetIdleValues(timeAway);
    }

    public void SetIdleValues(TimeSpan timeAway)
    {
        var isAtLimit = timeAway >= maxTimeAway;
        maxLabelContainer.IsActiveSelf = isAtLimit;
        timeAwayAmountText.Text = TimeFormatter.TimeFormat(isAtLimit ? maxTimeAway : timeAway, toMinExpression: false);
    }
}

[Authored]
public sealed class WelcomeBackSectionData : ViewDataTemplate
{
    public LocalizableString timeAwayTitleText = null!;
    public LocalizableString maxIconText = null!;
}

/// <summary>The takings with the video's bonus. However it is closed, its opener pays the bonus.</summary>
public sealed class WelcomeBackCollectDialog : WelcomeBackDialogBase
{
    /// <summary>The title for a bonus that doesn't multiply the earnings.</summary>
    private static readonly LocalizableString Increased = new("Welcome.increased");

    public void Init(Takings takings, ScreenServices services)
    {
        Init(services, Spacing, closeOnUnderlayPress: false);
        var data = services.viewDataManager.Get<WelcomeBackCollectDialogData>();
        var title = takings.AreMultiplied ? data.welcomeBackTitleText : Increased;
        AddTitle(title.FormatLocalized(takings.Multiplier), hasCloseButton: false, data.welcomeBackDialogTitleColor);
        FinishWithTakings(takings, isInitialWelcomeScreen: false);
        bottom.collectButtonFinal.onClick += HandleClosePress;
    }
}

[Authored]
public sealed class WelcomeBackCollectDialogData : ViewDataTemplate, IDialogViewData
{
    /// <summary>Takes the multiplier.</summary>
    public LocalizableString welcomeBackTitleText = null!;

    public Colour welcomeBackDialogTitleColor = Colour.White;
}
