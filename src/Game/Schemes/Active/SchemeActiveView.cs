using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A running scheme: its scene, its till, and the button that buys customers.</summary>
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
    private NavBarView navBar = null!;
    private VantorCurrency? businessCurrency;
    private SchemeView? schemeView;

    public ILayerable layerableSchemeIcon => _layerableSchemeIcon;

    public UpgradeableCurrencyRequirement[] automationRequirement =>
        business.businessBalanceData.upgradeableCurrencyAutomationRequirements;

    /// <param name="isUnlock">True if the player has just bought the scheme.</param>
    /// <param name="season">The season in which the scheme is played.</param>
    /// <param name="navBar">Knows how many customers a click buys.</param>
    /// <param name="business">The scheme.</param>
    /// <param name="schemeViewData">Its scene, icon and name.</param>
    /// <param name="services">What the view works with.</param>
    public void Init(
        bool isUnlock,
        ISeason season,
        NavBarView navBar,
        VantorScheme business,
        SchemeViewData schemeViewData,
        ScreenServices services
    )
    {
        Keep(business, schemeViewData, services);
        (this.season, this.navBar) = (season, navBar);
        viewData = services.viewDataManager.Get<SchemeActiveViewData>();
        var cardId = business.GetSchemeUnlockRequirement();
        businessCurrency = cardId.Length > 0 ? services.currencyManager.GetVantorCurrency(cardId) : null;

        schemeIcon.Picture = schemeViewData.schemeIcon;
        schemeName.Text = schemeViewData.localizedName;
        customerIconColor = customerIcon.Colour;
        FollowTheGame();
        if (isUnlock)
            ShowUnlockEffect();
        schemeView = AddScene(backgroundContainer);
        UpdateBusinessState();
        Refresh();
        InitAutomation();
        StartBuyCustomerAttractAnimationLoop();
    }

    /// <summary>Attract animations stop while the view is hidden, so check them again.</summary>
    protected override void OnEnabled()
    {
        if (business is not null)
            StartBuyCustomerAttractAnimationLoop();
    }

    protected override void OnUpdate() => UpdateProductionBar();

    private void FollowTheGame()
    {
        var (currencies, screens) = (services.currencyManager, services.screenController);
        var cash = currencies.GetCurrencyConnector(business.businessBalanceData.progressionCurrencyId);
        lifetime.Follow(navBar, nameof(navBar.onMaxButtonUpdate), Refresh);
        lifetime.Follow(business, nameof(business.onStateChanged), HandleBusinessStateChanged);
        lifetime.Follow(business, nameof(business.onIncrementProgression), WelcomeCustomers);
        lifetime.Follow(business, nameof(business.onBreakpointCrateMissing), screens.ShowCrateMissingNotice);
        lifetime.Follow(cash, nameof(cash.onViewCurrencyChanged), Refresh);
        lifetime.Follow(currencies, nameof(currencies.onCurrencyUpgraded), Refresh);
        lifetime.Follow(currencies, nameof(currencies.onCurrencyChanged), HandleAnyCurrencyIncreased);
        lifetime.Follow(screens, nameof(screens.onPlotpointBegin), HandlePlotpointBegin);
        lifetime.Follow(screens, nameof(screens.onPlotpointEnd), HandlePlotpointEnd);
        lifetime.FollowVideoMultiplier(services, Refresh);

        // The buttons are destroyed with this view, so there is nothing to undo.
        buyProgressButton.onClick += HandleBuyPress;
        collectPayoutButton.onClick += HandleCollectPayoutPress;
    }

    /// <summary>Updates everything that depends on money, cards or customers.</summary>
    private void Refresh()
    {
        UpdatePayout();
        UpdateCustomers();
        schemeLevel.Text = viewData.GetLevelText(businessCurrency?.shownLevel ?? 1);
    }

    private void HandleBusinessStateChanged(IBusiness scheme, BusinessStateType oldState, BusinessStateType newState)
    {
        if (oldState != newState)
            UpdateBusinessState();
    }

    /// <summary>A new card can change any value.</summary>
    private void HandleAnyCurrencyIncreased(ICurrency currency, double oldAmount, double newAmount, double difference)
    {
        if (currency is VantorCurrency && oldAmount <= 0 && newAmount > 0)
            Refresh();
    }

    /// <summary>Attract animations pause during a story scene.</summary>
    private void HandlePlotpointBegin()
    {
        isStoryPlaying = true;
        if (cashReadyReminderAnimator is { } reminder)
            reminder.Enabled = false;
        StopBuyCustomerAttractAnimation();
    }

    private void HandlePlotpointEnd()
    {
        isStoryPlaying = false;
        FtueActivateCashCollectAnimator();
        StartBuyCustomerAttractAnimationLoop();
    }

    private void ShowUnlockEffect()
    {
        var showing = lifetime.Nested();
        var effect = showing.AddView<SchemeUnlockEffectView>(services, effectContainer);
        effect.Init();
        showing.Layer(services.layerManager, effect.layerableElements, schemeHudTextLayer);
        effect.onComplete += showing.End;
    }
}

[Authored]
public sealed class SchemeActiveViewData : ViewDataTemplate, ISchemeStateViewData
{
    [Authored]
    private LocalizableString schemeLevelLoc = null!;

    [Authored("perSecondLocId")]
    public LocalizableString localPerSecond { get; private set; } = null!;

    public string GetLevelText(int level) => schemeLevelLoc.FormatLocalized(level);
}
