using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The free crate's tile. It counts down to the next opening, and then opens the crate at a click.</summary>
public sealed class TimerGachaProductView : GachaProductHalfWidthView, IUpdateable
{
    private static readonly LocalizableString OpensIn = new("FreeCrate.opensIn");

    [Authored]
    private Label timerLabel = null!;

    [Authored]
    private SceneObject availableBanner = null!;

    [Authored]
    private SceneObject unavailableBanner = null!;

    [Authored]
    private Animator hop = null!;

    private CountdownTimer countdownTimer = null!;
    private bool isTimerGachaReady;
    private bool isOpening;

    /// <summary>It is ready for <see cref="Load"/>.</summary>
    public event Action<TimerGachaProductView>? onInit;

    /// <summary>The subscriber opens the crate, and calls <see cref="Enable"/> if that fails.</summary>
    public event Action? onTimerGachaPressed;

    /// <summary>Says whether the crate is ready.</summary>
    public event Action<bool>? onTimerGachaStateChanged;

    public bool CanOpen => isTimerGachaReady && !isOpening;

    public override void InitChildViews() => onInit?.Invoke(this);

    public void Load(TimerGachaReward timerGachaReward, VantorContent content)
    {
        countdownTimer = new(
            services.timerService,
            timerGachaReward.timerGachaRewardData.durationInMilliseconds,
            content.vantorContentSavedData.timerGachaLastOpenedTime,
            autoReset: false
        );

        // Any free crate starts the countdown, the tutorial's too.
        lifetime.Follow(services.rewardManager, nameof(services.rewardManager.onOpenTimerGacha), HandleTimerGachaOpened);
        lifetime.Update(services.globalUpdateManager, this);
        lifetime.CountDown(timerLabel, () => countdownTimer.TimeLeft);
        var service = ServiceLocator.Add(new TimerGachaService(this));
        lifetime.OnEnd(() => ServiceLocator.Remove(service));
        button!.onDisabledClick += () => ExplainWait(button.Object);
        ToggleState(!countdownTimer.IsRunning);
    }

    /// <param name="place">the button that was clicked in vain</param>
    public void ExplainWait(SceneObject place)
    {
        if (!isTimerGachaReady)
            services.Refuse(place, OpensIn.FormatLocalized(TimeFormatter.InSentence(countdownTimer.TimeLeft / 1000.0)));
    }

    /// <summary>Only the time decides whether the crate can be opened.</summary>
    public override void UpdateProductAvailability(bool isAvailable) { }

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        UpdateTimerGacha();
        if (Object.IsActive)
            hop.SetBool("Ready", isTimerGachaReady);
    }

    public void UpdateTimerGacha()
    {
        if (countdownTimer.IsRunning == isTimerGachaReady)
            ToggleState(!isTimerGachaReady);
    }

    /// <param name="timestamp">Unix milliseconds.</param>
    public void HandleTimerGachaOpened(long timestamp)
    {
        countdownTimer.Reset(timestamp);
        UpdateTimerGacha();
    }

    /// <summary>Ends the countdown.</summary>
    public void EnableTimerGachaCheat() => countdownTimer.Reset(0);

    /// <summary>The crate has stayed closed, and may be clicked again.</summary>
    public void Enable() => SetOpening(false);

    public void Disable() => SetOpening(true);

    public override void HandleButtonPressed()
    {
        if (!CanOpen)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.GACHA_CLICK);
        Disable();
        onTimerGachaPressed?.Invoke();
    }

    protected override void UpdateBuyButton() => buyButtonLabel!.Text = productViewData.localizedCollectGachaLabel;

    private void ToggleState(bool isReady)
    {
        isTimerGachaReady = isReady;
        SetOpening(false);
        SetBanner();
        onTimerGachaStateChanged?.Invoke(isReady);
    }

    private void SetOpening(bool isOpening)
    {
        this.isOpening = isOpening;
        button!.SetEnabled(CanOpen);
    }

    private void SetBanner()
    {
        availableBanner.IsActiveSelf = isTimerGachaReady;
        unavailableBanner.IsActiveSelf = !isTimerGachaReady;
    }
}

/// <summary>The cheats' handle on the free crate's tile. It is in the <see cref="ServiceLocator"/> as long as the tile exists.</summary>
public sealed class TimerGachaService(TimerGachaProductView timerGachaProduct)
{
    /// <summary>Makes the crate ready.</summary>
    /// <param name="enabled">Makes no difference.</param>
    public void ToggleState(bool enabled) => timerGachaProduct.EnableTimerGachaCheat();
}
