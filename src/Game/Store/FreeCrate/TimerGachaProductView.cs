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

    /// <summary>One for each currency that the crate highlights, like the labels.</summary>
    [Authored]
    private Sprite[] contentsIcons = [];

    [Authored]
    private Label[] contentsLabels = [];

    private bool isOpening;

    private bool IsReady => services.screenController.timerGachaTimeLeft == 0;

    public override void Init(ProductViewData productViewData, IProductData productData, ScreenServices services)
    {
        base.Init(productViewData, productData, services);
        button!.onClick += HandleButtonPressed;
        buyButtonLabel!.Text = productViewData.localizedCollectGachaLabel;
        lifetime.Update(services.globalUpdateManager, this);
    }

    public override void InitChildViews()
    {
        var crate = (VantorGachaRewardData)services.dataManager.GetData<IRewardData>(productData.rewardId);
        var payouts = crate
            .gachaSlots.SelectMany(slot => slot.gachaItems)
            .Select(item => services.dataManager.GetData<IRewardData>(item.rewardId))
            .OfType<CurrencyRewardData>()
            .ToLookup(reward => reward.currencyId, reward => reward.max);
        var upTo = services.viewDataManager.Get<SharedViewData>().localizedUpTo;
        foreach (var (id, icon, label) in crate.highlightedCurrencies.Where(payouts.Contains).Zip(contentsIcons, contentsLabels))
        {
            icon.Picture = services.viewDataManager.OfCurrency(id).goalIconSprite;
            icon.Object.IsActiveSelf = true;
            label.Text = $"{upTo} {NumberFormatter.FormatDouble(payouts[id].Max())}";
        }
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
