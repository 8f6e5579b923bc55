namespace Vantor;

/// <summary>The free crate that comes back every few hours.</summary>
public sealed partial class ScreenController
{
    private const float SecondsBetweenTimerGachaChecks = 0.25f;

    private long timerGachaPeriod;

    /// <summary>The content's own, or the one that a tutorial hands out in its place.</summary>
    public TimerGachaReward timerGacha { get; private set; } = null!;

    public bool timerGachaEnabled { get; private set; }

    /// <summary>Stands on the store's tab while the crate is ready.</summary>
    public TimerGachaNotificationView timerGachaNotification { get; private set; } = null!;

    /// <summary>Milliseconds until the free crate can be opened; 0 when it is ready.</summary>
    public long timerGachaTimeLeft =>
        Math.Max(
            0,
            content.vantorContentSavedData.timerGachaLastOpenedTime
                + timerGachaPeriod
                - services.timerService.GetUnixTimeStampInMilliseconds()
        );

    public void SetTimerGachaState(bool isEnabled)
    {
        timerGachaEnabled = isEnabled;
        services.actionManager.QueueAction(
            new EnableTimerGachaAction(isEnabled, services.timerService, content, shouldPreserveIncrementingProductData: false)
        );
        UpdateTimerGachaNotification();
    }

    /// <summary>The next free crate is this one. The tutorial shows what comes out of it.</summary>
    public void FtueOverrideTimerGacha(string overrideId)
    {
        timerGacha = FindTimerGacha(overrideId)
            ?? throw new InvalidCastException(
                "FTUE Override Timer Gacha Id is either invalid or does not point to a TimerGachaReward"
            );
        timerGacha.onOpenedGacha += HandleOverriddenTimerGachaOpened;
    }

    /// <summary>Claims the free crate and opens it on screen.</summary>
    /// <param name="onAnswered">Hears whether it opened. It doesn't when the server sends no results.</param>
    public void HandleTimerGachaPress(Action<bool> onAnswered)
    {
        var crate = timerGacha;
        var claim = contentLifetime.Nested();
        var hasOpened = false;
        claim.Follow(crate, nameof(crate.onOpenedGacha), (RewardResult[] results, RewardResult bonus) =>
        {
            hasOpened = true;
            var id = crate.rewardData.id;
            services.presentationManager.InitGachaPresentation(this, id, results, bonus, true, GachaOpenSource.TimerGacha, null);
        });
        crate.Claim(_ =>
        {
            claim.End();
            onAnswered(hasOpened);
        });
    }

    private void LoadTimerCrate()
    {
        timerGacha = FindContentTimerGacha();
        timerGachaEnabled = content.vantorContentSavedData.timerGachaEnabled;
        timerGachaPeriod = timerGacha.timerGachaRewardData.durationInMilliseconds;

        var bubble = timerGachaNotification = contentLifetime.AddView<TimerGachaNotificationView>(
            services.viewManager,
            services.viewDataManager.Get<TimerGachaNotificationViewData>(),
            navBar.freeGachaTransform
        );
        bubble.Init(services);
        bubble.onButtonPressed += HandleTimerGachaNotificationPressed;
        contentLifetime.Layer(services.layerManager, bubble.layerableElements, hudTextLayer);
        contentLifetime.Layer(services.layerManager, bubble.layerableText, hudTextLayer);
        contentLifetime.Every(SecondsBetweenTimerGachaChecks, UpdateTimerGachaNotification);
    }

    private void UpdateTimerGachaNotification()
    {
        if (timerGachaEnabled && timerGachaTimeLeft == 0 && content.currentEpisode is not null)
            timerGachaNotification.Show();
        else
            timerGachaNotification.Hide();
    }

    private void HandleTimerGachaNotificationPressed()
    {
        var product = services
            .dataManager.GetAllData<IProductData>()
            .FirstOrDefault(data => data.isActive && !data.isPremium && FindTimerGacha(data.rewardId) is not null);
        if (product is not null)
            GoToProduct(product.id);
    }

    private TimerGachaReward FindContentTimerGacha() =>
        FindTimerGacha(content.vantorContentData.timerGachaId)
        ?? throw new ArgumentException("Timer Gacha referenced in contentData is not a TimerGachaReward");

    private TimerGachaReward? FindTimerGacha(string rewardId) =>
        services.rewardManager.GetAllGachaRewards().GetValueOrDefault(rewardId) as TimerGachaReward;

    private void HandleOverriddenTimerGachaOpened(RewardResult[] results, RewardResult bonus)
    {
        timerGacha.onOpenedGacha -= HandleOverriddenTimerGachaOpened;
        timerGacha = FindContentTimerGacha();
    }
}
