using Tessaro.Core;

namespace Vantor;

/// <summary>The main game, or an event.</summary>
public sealed class VantorContent : Content
{
    /// <summary>The season at whose end the tutorial is over.</summary>
    public const string FTUE_EPISODE_ID = "Episode3";

    /// <summary>The alley. All other contents are events.</summary>
    internal const string MainContentId = "VantorContent1";

    public VantorContent(VantorContentParameters parameters)
        : base(parameters)
    {
        vantorContentData =
            contentData as VantorContentData
            ?? throw new ArgumentException($"[{nameof(VantorContent)}] VantorContent initialized without type VantorContentData");
        vantorContentSavedData = parameters.contentSavedData;
    }

    /// <summary>The season after an ascension could not be loaded.</summary>
    public event Action<string>? onEpisodeLoadFailed;

    public event Action? onEpisodeLoadSuccess;

    public VantorContentData vantorContentData { get; }

    public VantorContentSavedData vantorContentSavedData { get; }

    /// <summary>Null in the main game. Each season of an event gets a new one.</summary>
    public VantorEvent? vantorEvent { get; private set; }

    public Episode? currentEpisode => currentSeason as Episode;

    /// <summary>How often the slot being played was completed before; -1 after the last slot.</summary>
    public int currentPlaythrough => vantorContentSavedData.currentSeasonPlaythroughCount;

    public bool allowEventRewardArea => IsMainContentAfter(2);

    public bool allowEventRewardRewards => IsMainContentAfter(3);

    internal int seedToken => (Services.userData as VantorUserData)?.seedToken ?? 0;

    private VantorRewardManager rewardManager => (VantorRewardManager)Services.rewardManager;

    public override void LoadContent()
    {
        if (vantorContentData.isEvent)
        {
            QueueAction(new EnableAutomationAction(true, Services.timerService, this));
            QueueAction(
                new EnableTimerGachaAction(
                    true,
                    Services.timerService,
                    this,
                    FeatureGates.IsOpen(Services.userData, Services.dataManager, FeatureName.SellCards)
                )
            );
        }

        base.LoadContent();
        rewardManager.onOpenTimerGacha += SetTimerGachaLastOpenedTime;
    }

    public override void UnloadContent()
    {
        rewardManager.onOpenTimerGacha -= SetTimerGachaLastOpenedTime;
        UnloadEvent();
        base.UnloadContent();
    }

    public void UnloadEvent()
    {
        vantorEvent?.Cleanup();
        vantorEvent = null;
    }

    public void SetTimerGachaLastOpenedTime(long time) => vantorContentSavedData.SetLastOpenedTime(time);

    public void SetVideoAdMultiplierTime(long timestamp) => vantorContentSavedData.SetVideoAdMultiplierTime(timestamp);

    public void SetVideoAdMultiplierTime(long timestamp, long duration, long maxDuration) =>
        vantorContentSavedData.SetVideoAdMultiplierTime(timestamp, duration, maxDuration);

    /// <summary>All seasons of the first slot that plays the given one.</summary>
    public bool TryGetEpisodePlaythroughSeasonPair(string episodeId, out PlaythroughSeasonPair[] playthroughPair)
    {
        playthroughPair = vantorContentData
            .playthroughDatas.Select(slot => slot.playthroughSeasonPairs)
            .FirstOrDefault(pairs => pairs.Any(pair => pair.seasonDataId == episodeId))
            ?? [];
        return playthroughPair.Length > 0;
    }

    /// <summary>
    /// What the card store asks for one copy, in the content's paying currency. Each copy bought makes the next dearer.
    /// </summary>
    public int GetCardPrice(string cardId, int purchaseCount)
    {
        var rates = (ContentExchangeRate)exchangeRateCollection!;
        var card = Services.dataManager.GetData<VantorCurrencyData>(cardId);
        var paidIn = Services.dataManager.GetData<CurrencyData>(vantorContentData.buyCardsInputCurrencyId);
        var step = rates.GetExchangeRateIdByRarity(card.rarityId ?? "") is { Length: > 0 } id
            ? rates.GetExchangeRateData(id).modifier
            : 0;
        return (int)
            Math.Round(rates.buyCardsExchangeRate!.Exchange(card, paidIn) + step * purchaseCount, MidpointRounding.AwayFromZero);
    }

    protected override void PrepareSeason(ISeason season)
    {
        if (season is Episode episode && !season.seasonSavedData.hasStarted)
            episode.startedThisSession = true;
        base.PrepareSeason(season);

        if (vantorContentData.isEvent)
            LoadEvent(season);
        else if (contentSavedData.playthroughAmounts[0] > 0)
            QueueAction(new EnableAutomationAction(true, Services.timerService, this));
    }

    protected override void HandleLoadSeasonError(string error) => onEpisodeLoadFailed?.Invoke(error);

    protected override void HandleLoadSeasonSuccess()
    {
        base.HandleLoadSeasonSuccess();
        if (currentSeason is null)
            SendLastSeason();
        onEpisodeLoadSuccess?.Invoke();
    }

    /// <summary>
    /// The queue has waited for the next season. After the last one it must be sent here, or the server wouldn't know that the
    /// season is over.
    /// </summary>
    private void SendLastSeason()
    {
        if (Services.actionManager is not BackendActionManager queue)
            return;

        queue.ResumeProcessing();
        queue.ForceProcessQueue(null);
    }

    private void LoadEvent(ISeason season)
    {
        UnloadEvent();
        vantorEvent = Services
            .dataManager.GetData<VantorEventData>(vantorContentData.vantorEventId)
            .CreateVantorEvent(Services.dataManager, season, Services.userData, Services.timerService, Services.actionManager);
        vantorEvent.Activate();
    }

    private bool IsMainContentAfter(int seasons) =>
        contentData.id == MainContentId && vantorContentSavedData.totalSeasonsCompleted > seasons;

    private void QueueAction(IAction action) => Services.actionManager.QueueAction(action);
}

/// <summary>The parameters of the game's own contents, whose saved record holds more.</summary>
public readonly struct VantorContentParameters
{
    public readonly IUserData userData;
    public readonly IContentManager contentManager;
    public readonly IRewardManager rewardManager;
    public readonly ICurrencyManager currencyManager;
    public readonly IEconomy economy;
    public readonly IDataManager dataManager;
    public readonly IActionManager actionManager;
    public readonly ITimerService timerService;
    public readonly IContentData contentData;
    public readonly IDifficultyManager difficultyManager;
    public readonly VantorContentSavedData contentSavedData;

    public VantorContentParameters(
        IUserData userData,
        IContentManager contentManager,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        ITimerService timerService,
        IContentData contentData,
        IDifficultyManager difficultyManager,
        VantorContentSavedData contentSavedData
    )
    {
        CodeStructureUtilities.EnforceNoNullParameters(
            userData,
            contentManager,
            rewardManager,
            currencyManager,
            economy,
            dataManager,
            actionManager,
            timerService,
            contentData,
            contentSavedData
        );
        this.userData = userData;
        this.contentManager = contentManager;
        this.rewardManager = rewardManager;
        this.currencyManager = currencyManager;
        this.economy = economy;
        this.dataManager = dataManager;
        this.actionManager = actionManager;
        this.timerService = timerService;
        this.contentData = contentData;
        this.difficultyManager = difficultyManager;
        this.contentSavedData = contentSavedData;
    }

    public static implicit operator ContentParameters(VantorContentParameters own) =>
        new(
            own.userData,
            own.contentManager,
            own.rewardManager,
            own.currencyManager,
            own.economy,
            own.dataManager,
            own.actionManager,
            own.timerService,
            own.contentData,
            own.difficultyManager,
            own.contentSavedData
        );
}
