using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The free crate's tile. It counts down to the next opening, and then opens the crate at a tap.</summary>
public sealed class TimerGachaProductView : ProductView, IUpdateable
{
    private static readonly LocalizableString FailedTitle = new("FreeCrate.failed.title");
    private static readonly LocalizableString FailedMessage = new("FreeCrate.failed.message");

    [Authored]
    private Label timerLabel = null!;

    [Authored]
    private SceneObject availableBanner = null!;

    [Authored]
    private SceneObject unavailableBanner = null!;

    [Authored]
    private Animator hop = null!;

    private bool isOpening;

    private bool IsReady => services.screenController.timerGachaTimeLeft == 0;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        button!.onClick += HandleButtonPressed;
        buyButtonLabel!.Text = productViewData.localizedCollectGachaLabel;
        lifetime.Update(services.globalUpdateManager, this);
    }

    /// <summary>Only the time decides whether the crate can be opened.</summary>
    public override void UpdateProductAvailability(bool isAvailable) => UpdateTimerGacha();

    public void DoUpdate(float deltaTime, float unscaledDeltaTime)
    {
        if (Object.IsActive)
            UpdateTimerGacha();
    }

    public void UpdateTimerGacha()
    {
        var isReady = IsReady;
        availableBanner.IsActiveSelf = isReady;
        unavailableBanner.IsActiveSelf = !isReady;
        hop.SetBool("Ready", isReady);
        if (!isReady)
            timerLabel.Text = TimeFormatter.TimeFormat(services.screenController.timerGachaTimeLeft, true);

        var canOpen = isReady && !isOpening;
        if (button!.isEnabled != canOpen)
            button.SetEnabled(canOpen);
    }

    private void HandleButtonPressed()
    {
        if (!IsReady || isOpening)
            return;

        services.audioController.PlaySFXSound(VantorAudioDataBase.GACHA_CLICK);
        isOpening = true;
        services.screenController.HandleTimerGachaPress(HandleAnswer);
    }

    private void HandleAnswer(bool hasOpened)
    {
        isOpening = false;
        if (!hasOpened && !lifetime.HasEnded)
            services.screenController.ShowNotice(FailedTitle, FailedMessage);
    }
}
