/*
 * Keeps a running scheme's payout, customers, level and production bar up to date on the screen.
 * Init stores what the view needs, attaches the handlers and shows everything once. After that
 * most events end in Refresh, a change of business state ends in UpdateBusinessState, and the
 * production bar is updated from OnUpdate. Cleanup and OnDestroyed both detach the handlers
 * through Unsubscribe, so an event added to Subscribe has to be added there too. OnEnabled and
 * OnDestroyed may run before Init, which is why they test business for null.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>A scheme at work: its scene, its till, and the customers that can be bought for it.</summary>
public sealed partial class SchemeActiveView : SchemeStateView
{
    [Authored]
    private LayerableComponentSet _layerableSchemeIcon = new();

    [Authored]
    private Transform backgroundContainer = null!;

    [Authored]
    private Label schemeName = null!;

    [Authored]
    private Label schemeLevel = null!;

    [Authored]
    private Sprite schemeIcon = null!;

    [Authored]
    private Transform effectContainer = null!;

    [Authored, Layer]
    private int schemeHudTextLayer;

    private SchemeActiveViewData viewData = null!;
    private ISeason season = null!;
    private INavBarView navBar = null!;
    /// <summary>
    /// Null when the scheme names no unlock card. Refresh then counts its level as 0.
    /// </summary>
    private VantorCurrency? businessCurrency;
    private CurrencyConnector progressionCurrencyConnector = null!;
    /// <summary>
    /// Set at the end of Init by AddScene and given back to the view manager in Cleanup.
    /// </summary>
    private SchemeView? schemeView;
    /// <summary>
    /// Set only while the unlock effect is on the screen, so RemoveUnlockEffect can tell whether
    /// there is anything to remove.
    /// </summary>
    private SchemeUnlockEffectView? unlockEffectView;

    public ILayerable layerableSchemeIcon => _layerableSchemeIcon;

    /// <summary>
    /// Read from the balance data at each call, so it can't be used before Init has set the scheme.
    /// </summary>
    public UpgradeableCurrencyRequirement[] automationRequirement =>
        business.businessBalanceData.upgradeableCurrencyAutomationRequirements;

    /// <param name="isUnlock">The player has bought the scheme right now.</param>
    /// <param name="season">The season in which the scheme is played.</param>
    /// <param name="navBar">Knows how many customers a tap buys.</param>
    /// <param name="business">The scheme.</param>
    /// <param name="schemeViewData">Its scene, icon and name.</param>
    /// <param name="services">What the view works with.</param>
    public void Init(
        bool isUnlock,
        ISeason season,
        INavBarView navBar,
        VantorScheme business,
        SchemeViewData schemeViewData,
        ScreenServices services
    )
    {
        // Has to come first: Subscribe, Refresh and the handlers read business and services from
        // the view, not from these parameters.
        Keep(business, schemeViewData, services);
        (this.season, this.navBar) = (season, navBar);
        viewData = services.viewDataManager.Get<SchemeActiveViewData>();
        progressionCurrencyConnector = services.currencyManager.GetCurrencyConnector(
            business.businessBalanceData.progressionCurrencyId
        );
        // An empty id means that there is no card to look up, so the currency manager isn't asked
        // for one.
        var cardId = business.GetSchemeUnlockRequirement();
        businessCurrency = cardId.Length > 0 ? services.currencyManager.GetVantorCurrency(cardId) : null;

        schemeIcon.Picture = schemeViewData.schemeIcon;
        schemeName.Text = schemeViewData.localizedName;
        InitCustomers();
        Subscribe();
        if (isUnlock)
            ShowUnlockEffect();
        // The scene is in place before UpdateBusinessState and Refresh run for the first time.
        schemeView = AddScene(backgroundContainer);
        UpdateBusinessState();
        Refresh();
        StartBuyCustomerAttractAnimationLoop();
    }

    public override void Cleanup()
    {
        // Detaches the handlers first, so that no event can refresh the view while its parts are
        // being removed.
        Unsubscribe();
        StopAll();
        RemoveUnlockEffect();
        services.viewManager.Remove(schemeView);
        schemeView = null;
    }

    /// <summary>It was out of sight, where nothing calls for the player.</summary>
    protected override void OnEnabled()
    {
        // Without a scheme, Init hasn't run yet. It starts the loop itself once the view is ready.
        if (business is not null)
            StartBuyCustomerAttractAnimationLoop();
    }

    protected override void OnUpdate() => UpdateProductionBar();

    /// <summary>Not every end comes with a clean-up: the whole screen may go at once.</summary>
    protected override void OnDestroyed()
    {
        // After a Cleanup this detaches the handlers a second time, which does nothing for an
        // ordinary C# event.
        if (business is not null)
            Unsubscribe();
    }

    /// <summary>
    /// Must run once per Init. A second run would attach each handler twice, and one Unsubscribe
    /// would leave a copy behind.
    /// </summary>
    private void Subscribe()
    {
        navBar.onMaxButtonUpdate += Refresh;
        business.onStateChanged += HandleBusinessStateChanged;
        business.onIncrementProgression += HandleProgressionChanged;
        progressionCurrencyConnector.onViewCurrencyChanged += HandleProgressionRequirementChanged;
        services.currencyManager.onCurrencyUpgraded += HandleAnyCurrencyUpgraded;
        services.currencyManager.onCurrencyChanged += HandleAnyCurrencyIncreased;
        services.screenController.onPlotpointBegin += HandlePlotpointBegin;
        services.screenController.onPlotpointEnd += HandlePlotpointEnd;
        // The ads manager can be null, in which case no reward can change the payout.
        if (services.videoAdsManager is { } videos)
            videos.onRewardReceived += HandleOnRewardReceived;
        buyProgressButton.onClick += IncrementProgression;
        collectPayoutButton.onClick += HandleCollectPayoutPress;
    }

    /// <summary>
    /// Mirrors Subscribe line by line. The currency manager and the screen controller come from
    /// outside, and a handler left on them would keep this view alive and be called after its end.
    /// </summary>
    private void Unsubscribe()
    {
        navBar.onMaxButtonUpdate -= Refresh;
        business.onStateChanged -= HandleBusinessStateChanged;
        business.onIncrementProgression -= HandleProgressionChanged;
        progressionCurrencyConnector.onViewCurrencyChanged -= HandleProgressionRequirementChanged;
        services.currencyManager.onCurrencyUpgraded -= HandleAnyCurrencyUpgraded;
        services.currencyManager.onCurrencyChanged -= HandleAnyCurrencyIncreased;
        services.screenController.onPlotpointBegin -= HandlePlotpointBegin;
        services.screenController.onPlotpointEnd -= HandlePlotpointEnd;
        if (services.videoAdsManager is { } videos)
            videos.onRewardReceived -= HandleOnRewardReceived;
        buyProgressButton.onClick -= IncrementProgression;
        collectPayoutButton.onClick -= HandleCollectPayoutPress;
    }

    /// <summary>Shows everything anew that money, cards and customers change.</summary>
    private void Refresh()
    {
        UpdatePayout();
        UpdateCustomers();
        // Levels count from 0 in the data and from 1 on the screen: a currentLevel of 2 is shown
        // as 3, and a scheme without a card as 1.
        schemeLevel.Text = viewData.GetLevelText((businessCurrency?.currentLevel ?? 0) + 1);
    }

    private void HandleBusinessStateChanged(IBusiness scheme, BusinessStateType oldState, BusinessStateType newState)
    {
        // The event may report a state that hasn't changed, and then the display can stay as it
        // is.
        if (oldState != newState)
            UpdateBusinessState();
    }

    private void HandleProgressionChanged(IBusiness scheme, BreakpointProgression progression, int customers) => Refresh();

    private void HandleProgressionRequirementChanged(ICurrency currency, double oldAmount, double newAmount, double difference) =>
        Refresh();

    private void HandleAnyCurrencyUpgraded(IUpgradeable card, int oldLevel, int newLevel) => Refresh();

    /// <summary>A new card may change everything, and a faster scheme that runs by itself starts its cycle anew.</summary>
    private void HandleAnyCurrencyIncreased(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        // Lets only a card through that goes from none to some: 0 to 1 passes, while 1 to 2 and 1
        // to 0 are ignored, as is a currency that isn't a card.
        if (currency is not VantorCurrency card || oldAmount > 0 || newAmount <= 0)
            return;

        Refresh();
        // The steps below are only for a scheme that runs by itself. For others the refresh is
        // enough.
        if (!business.businessSavedData.isAutomated)
            return;

        // Counts the card's speed modifiers that affect all schemes. One limited to certain
        // schemes isn't counted, even if it names this one.
        var speedsUpAll = card.modifierData.modifierDatas.Count(modifier =>
            modifier is { affectAll: true, modifierCategory: Economy.CATEGORY_BUSINESS_SPEED }
        );
        // One call for each modifier found, so a card with two of them upgrades the business state
        // twice, and one with none leaves it alone.
        for (var i = 0; i < speedsUpAll; i++)
            business.businessState?.UpgradeBusiness();
    }

    private void HandleOnRewardReceived(VideoAdRewardType rewardType, string rewardName, float amount)
    {
        // Other rewards don't cause a refresh here.
        if (rewardType is VideoAdRewardType.Multiplier)
            Refresh();
    }

    /// <summary>Nothing calls for the player while a story is told.</summary>
    private void HandlePlotpointBegin()
    {
        if (cashReadyReminderAnimator is { } reminder)
            reminder.Enabled = false;
        StopBuyCustomerAttractAnimation();
    }

    /// <summary>
    /// Counterpart of HandlePlotpointBegin: brings back the cash reminder and the call to buy
    /// customers, both of which were stopped there.
    /// </summary>
    private void HandlePlotpointEnd()
    {
        FtueActivateCashCollectAnimator();
        StartBuyCustomerAttractAnimationLoop();
    }

    private void ShowUnlockEffect() =>
        services.viewManager.Add<SchemeUnlockEffectView>(
            services.viewDataManager.Get<SchemeUnlockEffectViewData>(),
            effectContainer,
            effect =>
            {
                // Stored before onComplete is attached, because RemoveUnlockEffect finds the
                // effect through this field.
                unlockEffectView = effect;
                effect.Init();
                services.layerManager.Add(effect.layerableElements, schemeHudTextLayer);
                effect.onComplete += RemoveUnlockEffect;
            }
        );

    /// <summary>
    /// Reached when the effect ends and again from Cleanup. Whichever comes second finds null and
    /// returns.
    /// </summary>
    private void RemoveUnlockEffect()
    {
        if (unlockEffectView is not { } effect)
            return;

        // Emptied before the removal, so a call that arrives during it can't remove the effect
        // twice.
        unlockEffectView = null;
        services.layerManager.Remove(effect.layerableElements);
        services.viewManager.Remove(effect);
    }
}
