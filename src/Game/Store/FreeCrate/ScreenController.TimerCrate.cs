using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The free crate that comes back every few hours.</summary>
public sealed partial class ScreenController
{
    private bool isTimerGachaReady;

    /// <summary>The content's own, or the one that a tutorial hands out in its place.</summary>
    public TimerGachaReward timerGacha { get; private set; } = null!;

    public bool timerGachaEnabled { get; private set; }

    /// <summary>Stands on the store's tab while the crate is ready.</summary>
    public TimerGachaNotificationView timerGachaNotification { get; private set; } = null!;

    /// <summary>Null while there is no store.</summary>
    public TimerGachaProductView? timerGachaProductView { get; private set; }

    private bool HasFreeCrate => timerGachaEnabled && isTimerGachaReady;

    /// <summary>The first one ever is the tutorial's, also for a player who finds it alone.</summary>
    private TimerGachaReward NextFreeCrate =>
        content.vantorContentSavedData.timerGachaLastOpenedTime == 0
        && FindTimerGacha(content.vantorContentData.FTUEGachaId) is { } first
            ? first
            : timerGacha;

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

    private void HandleTimerGachaInit(TimerGachaProductView view)
    {
        timerGachaProductView = view;
        view.onTimerGachaPressed += HandleTimerGachaPress;
        view.onTimerGachaStateChanged += HandleTimerGachaStateChanged;
        view.Load(FindContentTimerGacha(), content);
        view.lifetime.OnEnd(() =>
        {
            if (timerGachaProductView != view)
                return;

            timerGachaProductView = null;
            HandleTimerGachaStateChanged(isReady: false);
        });
    }

    private void HandleTimerGachaStateChanged(bool isReady)
    {
        isTimerGachaReady = isReady;
        UpdateTimerGachaNotification();
    }

    /// <summary>Claims the free crate and opens it on screen. It stays closed when the server sends no results.</summary>
    private void HandleTimerGachaPress()
    {
        var crate = NextFreeCrate;
        var claim = contentLifetime.Nested();
        claim.Follow(crate, nameof(crate.onOpenedGacha), HandleTimerGachaOpen);
        crate.Claim(_ =>
        {
            if (claim.HasEnded)
                return;

            claim.End();
            timerGachaProductView?.Enable();
            ShowNotice(new LocalizableString("FreeCrate.failed.title"), new LocalizableString("FreeCrate.failed.message"));
        });

        void HandleTimerGachaOpen(RewardResult[] results, RewardResult bonus)
        {
            claim.End();
            var id = crate.rewardData.id;
            services.presentationManager.InitGachaPresentation(this, id, results, bonus, true, GachaOpenSource.TimerGacha, null);
        }
    }

    private void LoadTimerCrate()
    {
        timerGacha = FindContentTimerGacha();
        timerGachaEnabled = content.vantorContentSavedData.timerGachaEnabled;

        var bubble = timerGachaNotification = contentLifetime.AddView<TimerGachaNotificationView>(
            services,
            navBar.freeGachaTransform
        );
        bubble.Init(services);
        bubble.onButtonPressed += GoToFreeCrate;
        contentLifetime.Layer(services.layerManager, bubble, hudTextLayer, hudTextLayer);
        UpdateTimerGachaNotification();
    }

    private void UpdateTimerGachaNotification()
    {
        if (!timerGachaNotification.IsAlive)
            return;

        if (HasFreeCrate)
            timerGachaNotification.Show();
        else
            timerGachaNotification.Hide();
    }

    private void GoToFreeCrate()
    {
        var product = services
            .dataManager.GetAllData<IProductData>()
            .FirstOrDefault(data => data.isActive && !data.isPremium && FindTimerGacha(data.rewardId) is not null);
        if (product is not null)
            ScrollToStoreItem(product.id, switchToStoreScreen: true, ToProduct, null);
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
