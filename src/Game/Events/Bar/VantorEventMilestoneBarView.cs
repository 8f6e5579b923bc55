using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>The top of an event's screen: the way to the next prize, the time left, and buttons for prizes and leaderboard.</summary>
public sealed partial class VantorEventMilestoneBarView : ViewTemplate
{
    [Authored]
    private Label eventMilestoneProgressLabel = null!;

    [Authored]
    private Label milestoneLabel = null!;

    [Authored]
    private Label milestoneActiveLabel = null!;

    [Authored]
    private Label allMilestonesCompleteLabel = null!;

    [Authored]
    private Label eventEndsInLabel = null!;

    [Authored]
    private Label eventEndCountdownLabel = null!;

    [Authored]
    private FilledSpriteProgressBar progressBar = null!;

    [Authored]
    private SceneObject activeMilestoneState = null!;

    [Authored]
    private SceneObject allMilestonesCompleteState = null!;

    [Authored]
    private GoalMilestoneView milestoneCompleteCheckbox = null!;

    [Authored]
    private MiniCardView milestoneRewardMiniCardView = null!;

    [Authored]
    private TzoButton eventRewardsButton = null!;

    [Authored]
    private TzoButton milestoneButton = null!;

    [Authored]
    private TzoButton leaderboardButton = null!;

    [Authored]
    private SceneObject leaderboardNotificationContainer = null!;

    [Authored]
    private Sprite panelBarBackground = null!;

    [Authored]
    private Sprite endsInPanelBackground = null!;

    /// <summary>Lies behind the prize, and is what remains after the last one.</summary>
    [Authored]
    private Sprite trophy = null!;

    [Authored]
    private CurrencyDataInfo crystalDataInfo = null!;

    [Authored]
    private AnimatedRewardTarget milestoneIcon = null!;

    private ScreenServices services = null!;
    private IWheelHandler schemes = null!;
    private VantorEventMilestoneBarViewData viewData = null!;
    private MilestoneTrack track = null!;

    /// <summary>The milestone whose number and prize are shown. It changes only when the next one is celebrated.</summary>
    private Milestone? shownMilestone;

    /// <summary>The prize and its mark.</summary>
    [Authored]
    public LayerableComponentSet layerableRewardElements { get; private set; } = new();

    /// <summary>What a tutorial lifts above its shade.</summary>
    [Authored]
    public LayerableComponentSet ftueLayerables { get; private set; } = new();

    public void Init(IWheelHandler schemes, ScreenServices services)
    {
        (this.schemes, this.services) = (schemes, services);
        viewData = services.viewDataManager.Get<VantorEventMilestoneBarViewData>();
        this.AdoptNestedViews(_layerableElements, _layerableText);
        (eventEndsInLabel.Text, allMilestonesCompleteLabel.Text) = (viewData.eventEndsInLoc, viewData.milestoneAllCompleteLoc);
        eventRewardsButton.onClick += services.eventManager.ShowEventRewardsSummaryDialog;
        milestoneButton.onClick += services.eventManager.ShowEventRewardsSummaryDialog;
        milestoneCompleteCheckbox.Init(services.viewDataManager.Get<GoalMilestoneViewData>(), completed: false);
        ConnectLeaderboardButton();
        ShowCrystals();
        UpdateTint();
    }

    public void LoadEvent(VantorContent content)
    {
        track = content.vantorEvent!.milestoneTrack;
        var look = services.viewDataManager.GetOrCreate<VantorEventViewData, VantorEventData>(
            track.vantorEventData.id,
            overrideInEvent: true
        );
        trophy.Picture = look.milestoneBarIconSprite;
        FollowMilestones();
    }

    public void Activate()
    {
        if (track.TryGetCurrencyId(out var currencyId))
        {
            var connector = services.currencyManager.GetCurrencyConnector(currencyId);
            lifetime.Follow(connector, nameof(connector.onViewCurrencyChanged), ShowProgress);
            ReceiveFlights(currencyId, milestoneIcon);
        }

        RefreshUIValues();
        lifetime.EachTick(ShowCountdown);

        // If the list of events couldn't be loaded at the start, the prizes come later.
        lifetime.Follow(services.eventManager, nameof(EventManager.onActiveEventsUpdated), ShowPrize);
        lifetime.Follow(services.eventManager, nameof(EventManager.onEventListEnded), ShowPrize);
    }

    /// <summary>Moves on to the milestone that is being celebrated, or else to the track's.</summary>
    [Authored]
    public void RefreshUIValues()
    {
        shownMilestone = celebration is null ? track.activeMilestone : celebration.milestone;
        activeMilestoneState.IsActiveSelf = shownMilestone is not null;
        allMilestonesCompleteState.IsActiveSelf = shownMilestone is null;
        milestoneCompleteCheckbox.ChangeMilestoneState(
            shownMilestone is null ? GoalMilestoneState.Complete : GoalMilestoneState.Inactive
        );
        ShowPrize();
        ShowProgress();
        if (shownMilestone?.displayIndex is not { } number)
            return;

        var (main, all) = (track.vantorEventData.mainMilestoneAmount, track.milestoneCount);
        milestoneLabel.Text = number > main ? viewData.bonusNameLoc : viewData.milestoneNameLoc;
        milestoneActiveLabel.Text = number > main ? $"{number - main}/{all - main}" : $"{number}/{all}";
    }

    private void ShowProgress()
    {
        if ((track.activeMilestone ?? track.milestones.LastOrDefault()) is not { } milestone)
            return;

        var progress = Math.Min(milestone.currencyProgression, milestone.currencyRequired);
        eventMilestoneProgressLabel.Text = viewData.milestoneProgressLoc.FormatLocalized(
            NumberFormatter.FormatDouble(progress),
            NumberFormatter.FormatDouble(milestone.currencyRequired)
        );
        progressBar.SetProgress(milestone.normalizedProgress);
    }

    private void ShowPrize()
    {
        var reward = shownMilestone is null
            ? null
            : services.eventManager.GetActiveEventData()?.GetCachedReward(shownMilestone.index);
        milestoneRewardMiniCardView.Object.IsActiveSelf = reward is not null;
        if (reward is null)
            return;

        var views = services.viewDataManager;
        if (reward.isCard)
        {
            var card = views.GetOrCreate<CardViewData>(reward.currencyId, reward.assetName, overrideInEvent: true);
            var rarity = views.OfRarity(reward.rarityId);
            milestoneRewardMiniCardView.Init(card.spriteSmall, rarity.miniCardPanelBGSprite, rarity.smallEntityPanelSprite);
        }
        else if (reward.isCurrency)
        {
            var money = views.GetOrCreate<CurrencyViewData>(reward.currencyId, reward.assetName, overrideInEvent: false);
            milestoneRewardMiniCardView.Init(money.goalIconSprite, money.miniCardBGSprite, null);
        }
        else
            throw new NotImplementedException("Reward type not supported");
    }

    private void ShowCountdown()
    {
        var seconds = services.eventManager.GetSecondsRemainingInActiveEvent();
        eventEndCountdownLabel.Text =
            seconds > 0 ? TimeFormatter.TimeFormat(seconds, toMinExpression: true) : viewData.eventOverLoc;
    }

    private void ConnectLeaderboardButton()
    {
        var isEnabled = services.backendManager.leaderboardEnabled;
        leaderboardButton.SetEnabled(isEnabled);
        leaderboardNotificationContainer.IsActiveSelf = isEnabled && !VantorPlayerPrefs.GetLeaderboardViewedState();
        if (!isEnabled)
            return;

        VantorPlayerPrefs.SetLeaderboardViewedState(true);
        leaderboardButton.onClick += () =>
        {
            services.eventManager.HandleLeaderboardButtonPressed();
            leaderboardNotificationContainer.IsActiveSelf = false;
        };
    }

    private void ShowCrystals()
    {
        crystalDataInfo.Object.IsActiveSelf = services.IsFeatureEnabled(FeatureName.SellCards);
        if (!crystalDataInfo.Object.IsActiveSelf)
            return;

        const string currencyId = CurrencyIds.Crystals;
        var crystals = services.currencyManager.GetCurrencyConnector(currencyId);
        crystalDataInfo.Init(CorralManager.ID_CURRENCYBAR_CRYSTALS);
        crystalDataInfo.SetCurrencySprite(services.viewDataManager.OfCurrency(currencyId).topHudIconSprite);
        lifetime.Update(services.globalUpdateManager, crystalDataInfo);
        lifetime.Follow(crystals, nameof(crystals.onViewCurrencyChanged), ShowAmount);
        ReceiveFlights(currencyId, crystalDataInfo.Object.GetBelow<CurrencyDataAnimationTarget>().First());
        lifetime.Corral(services.corralManager, crystalDataInfo);
        ShowAmount();

        void ShowAmount() => crystalDataInfo.UpdateCurrencyAmount(Math.Max(0, crystals.Amount));
    }

    private void ReceiveFlights(string currencyId, IAnimatedRewardTarget target)
    {
        services.rewardAnimationManager.SubscribeElementTarget(currencyId, target);
        lifetime.OnEnd(() => services.rewardAnimationManager.UnsubscribeElementTarget(currencyId));
    }

    private void UpdateTint()
    {
        if (services.viewDataManager.TryGet<SharedTintViewData>() is not { } tint)
            return;

        (panelBarBackground.Colour, endsInPanelBackground.Colour) = (tint.tintEventBarBackground, tint.tintTextBackground);
        crystalDataInfo.background?.Colour = tint.tintHudCurrencyBackground;
    }
}

[Authored]
public sealed class VantorEventMilestoneBarViewData : ViewDataTemplate
{
    /// <summary>Takes the progress and the target.</summary>
    public LocalizableString milestoneProgressLoc = null!;
    public LocalizableString milestoneAllCompleteLoc = null!;
    public LocalizableString milestoneNameLoc = null!;
    public LocalizableString bonusNameLoc = null!;
    public LocalizableString eventEndsInLoc = null!;
    public LocalizableString eventOverLoc = null!;
}

/// <summary>The name and the icon of an event.</summary>
public sealed class VantorEventViewData : IDynamicViewData
{
    public const string MILESTONE_BAR_ICON_SPRITE_PATH = "SpriteAtlases/HudElements/TopHUD/Icon_MilestoneBar.png";

    private AssetReferenceSprite icon = new();
    private LocalizableString nameLocId = new();

    public string id { get; private set; } = "";

    public bool isEvent => true;

    public Picture? milestoneBarIconSprite => icon.asset;

    public string localizedName => nameLocId;

    public AssetReferencePrefab GetAssetReference() => new();

    public void Populate(IVantorStaticData data, IAssetManager assetManager, bool overrideInEvent) =>
        Populate(data.id, data.assetName ?? "", assetManager, overrideInEvent);

    public void Populate(string dataId, string assetName, IAssetManager assetManager, bool overrideInEvent)
    {
        if (!overrideInEvent)
            throw new ArgumentException("EventViewData cannot Populate when 'overrideInEvent' is set to false.");

        (id, nameLocId) = (dataId, new LocalizableString($"{dataId}.name"));
        icon = new RecordSprites(assetManager, assetName, overrideInEvent).At(MILESTONE_BAR_ICON_SPRITE_PATH);
    }
}
