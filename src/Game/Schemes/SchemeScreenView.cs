using Tessaro.Engine;

namespace Vantor;

/// <summary>The game's home: the schemes of the season with its goals above them.</summary>
public sealed partial class SchemeScreenView : LivingComponent, IScreenView
{
    private ScreenServices services = null!;
    private CurrencyBarView currencyBar = null!;
    private NavBarView navBar = null!;
    private SchemeStackView? schemeStack;
    private int hudElementsLayer;
    private int hudTextLayer;
    private bool inEvent;

    public event Action? onUpgradeDumpsterPowerPress;

    public event Action? onDumpsterFireStart;

    public event Action<RewardResult[]>? onDumpsterFireRewardsReceived;

    public event Action<string, RewardResult[], bool>? onGoalRewardsReceived;

    public event Action? onGoalFlowStarted;

    public event Action? onNewGoalAppear;

    public event Action? onBeginDrag;

    public event Action<BaseOffer>? onOfferNotificationPress;

    public SceneObject gameObject => Object;

    public bool isHidden => !Object.IsActive;

    public SchemeSidesView sides => schemeStack!.sides;

    public SeasonBarView? seasonBar { get; private set; }

    public GoalBarView? goalBar { get; private set; }

    /// <summary>Null until the season has loaded.</summary>
    public NotificationHubView? notificationHub { get; private set; }

    public void Init(
        CurrencyBarView currencyBar,
        NavBarView navBar,
        int hudElementsLayer,
        int hudTextLayer,
        ScreenServices services
    )
    {
        (this.currencyBar, this.navBar, this.services) = (currencyBar, navBar, services);
        (this.hudElementsLayer, this.hudTextLayer) = (hudElementsLayer, hudTextLayer);
        AddSchemeStack();
        AddSeasonBar();
        AddGoalBar();
        navBar.isGoalBeingClaimed = false;
    }

    /// <inheritdoc cref="SchemeStackView.AddSchemes"/>
    public void AddSchemes(ISeason season) => schemeStack!.AddSchemes(season);

    public void LoadSeason(VantorContent content)
    {
        inEvent = content.contentData is VantorContentData { isEvent: true };
        schemeStack?.LoadSeason(inEvent);
        seasonBar!.LoadSeason(content);
        if (inEvent)
            seasonBar.gameObject.IsActiveSelf = false; // the milestones take its place

        LayerSeasonBar(seasonBar.layerableElementsBG, hudElementsLayer);
        goalBar!.lifetime.Layer(services.layerManager, goalBar.layerableElements, hudElementsLayer);
        LayerSeasonBar(seasonBar.layerableElements, hudElementsLayer);
        goalBar.LoadSeason(content);
        schemeStack?.LowerTop(goalBar.hintHeight);
        goalBar.lifetime.Layer(services.layerManager, goalBar.layerableText, hudTextLayer);
        LayerSeasonBar(seasonBar.layerableText, hudTextLayer);
        AddMilestoneBar(content);
        AddNotificationHub(content);
    }

    public void Hide()
    {
        Object.IsActiveSelf = false;
        schemeStack?.UnlockScrollerAfterScreenSwitch();
    }

    public void Show()
    {
        Object.IsActiveSelf = true;
        ScrollToFirstScheme();
    }

    /// <summary>Brings the first scheme into sight below the souvenirs.</summary>
    public void ScrollToFirstScheme() => schemeStack?.ScrollToFirstSchemeIfNeeded();

    public void AutoScrollTo(string schemeId, AutoScrollParameters parameters, Action? onComplete) =>
        schemeStack!.AutoScrollTo(schemeId, parameters, onComplete);

    public SchemeContainerView FindScheme(string schemeId) => schemeStack!.FindScheme(schemeId);

    public void SetGoalBarViewIsActive(bool isActive)
    {
        schemeStack?.FitWindow(areGoalsShown: isActive);
        vantorEventMilestoneBar?.Object.IsActiveSelf = isActive;
        if (goalBar is not null)
            goalBar.gameObject.IsActiveSelf = isActive;
        if (seasonBar is not null && !inEvent)
            seasonBar.gameObject.IsActiveSelf = isActive;
        currencyBar.ShowGoalShadow(isActive);
    }

    public void SetNotificationsStackIsActive(bool isActive) => notificationHub?.Object.IsActiveSelf = isActive;

    public void HandleOfferEnabled(BaseOffer offer) => notificationHub?.HandleOfferEnabled(offer);

    public void Cleanup() => (schemeStack, seasonBar, goalBar) = (null, null, null);

    protected override void OnEnabled() => goalBar?.OnSchemeScreenEnabled();

    private void AddSchemeStack()
    {
        schemeStack = lifetime.AddView<SchemeStackView>(services, Transform);
        schemeStack.Init(navBar, services);
        schemeStack.onBeginDrag += () => onBeginDrag?.Invoke();
    }

    private void AddNotificationHub(VantorContent content)
    {
        notificationHub = lifetime.AddView<NotificationHubView>(services, Transform);
        notificationHub.onGrown += height => schemeStack?.MakeRoomForBubbles(height);
        notificationHub.Init(content, services);
        notificationHub.onOfferNotificationPress += offer => onOfferNotificationPress?.Invoke(offer);
        notificationHub.notificationStackLeft.onBubblesChanged += KeepHintFromBubbles;
        KeepHintFromBubbles();
    }

    /// <summary>The goals' hint stands in the same row, where only one bubble fits to its left.</summary>
    private void KeepHintFromBubbles()
    {
        if (notificationHub!.notificationStackLeft.bubbles.Object.Children.Count > 1)
            goalBar?.EndHint();
    }

    private void LayerSeasonBar(ILayerable set, int layer) => seasonBar!.lifetime.Layer(services.layerManager, set, layer);

    private void AddSeasonBar()
    {
        var bar = seasonBar = lifetime.AddView<SeasonBarView>(services, Transform);
        bar.Init(services);
        bar.onDumpsterFireStart += () => onDumpsterFireStart?.Invoke();
        bar.onDumpsterFireRewardsReceived += rewards => onDumpsterFireRewardsReceived?.Invoke(rewards);
        bar.onUpgradeDumpsterPowerOpenGangCards += () => onUpgradeDumpsterPowerPress?.Invoke();
    }

    private void AddGoalBar()
    {
        var data = services.viewDataManager.Get<GoalBarViewData>();
        goalBar = lifetime.AddView<GoalBarView>(services.viewManager, data, Transform);
        goalBar.Init(data, hudElementsLayer, hudTextLayer, services);
        goalBar.onGoalGachaOpen += (rewardId, results, isGacha) => onGoalRewardsReceived?.Invoke(rewardId, results, isGacha);
        goalBar.onGoalFlowBegin += HandleGoalFlowBegin;
        goalBar.onNewGoalAppear += HandleNewGoalAppear;
        lifetime.Corral(services.corralManager, goalBar);
    }

    /// <summary>Keeps the player on this screen until the next goal appears.</summary>
    private void HandleGoalFlowBegin()
    {
        currencyBar.SetGoalClaimState(true);
        navBar.isGoalBeingClaimed = true;
        onGoalFlowStarted?.Invoke();
    }

    private void HandleNewGoalAppear()
    {
        navBar.isGoalBeingClaimed = false;
        onNewGoalAppear?.Invoke();
    }
}

[Authored]
public sealed class SchemeScreenViewData : ViewDataTemplate;
