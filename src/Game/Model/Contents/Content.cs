using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// The content being played. It builds the season of the slot that the player has reached, and the next one when a season
/// ends; in between, while the next season's file loads, it has none.
/// </summary>
public class Content(ContentParameters parameters) : IContent
{
    public Action? onAscensionStart { get; set; }

    public Action? onAscensionEnd { get; set; }

    public IContentData contentData { get; } = parameters.contentData;

    public ContentSavedData contentSavedData { get; } = parameters.contentSavedData;

    public ISeason? currentSeason { get; private set; }

    public IExchangeRateCollection? exchangeRateCollection { get; private set; }

    protected ContentParameters Services { get; } = parameters;

    private string? currentSeasonId => contentData.GetSeasonDataId(contentSavedData.currentSeasonIndex, contentSavedData);

    public virtual void LoadContent()
    {
        InitExchangeRateCollection();
        if (contentData.GetSeasonData(contentSavedData, Services.dataManager) is { } season)
            LoadSeason(season);
        if (!contentSavedData.hasStarted)
            contentSavedData.BeginContent();
    }

    public virtual void UnloadContent()
    {
        if (currentSeason is null)
            return;

        currentSeason.onAscend -= HandleAscension;
        currentSeason.UnloadSeason();
        currentSeason = null;
    }

    /// <summary>Asks again for a season that could not be loaded.</summary>
    public void RetryLoadSeason()
    {
        if (currentSeasonId is { } seasonId)
            Services.contentManager.LoadEpisodeData(seasonId, HandleLoadSeasonError, HandleLoadSeasonSuccess);
        else
            HandleLoadSeasonSuccess();
    }

    protected virtual void InitExchangeRateCollection() =>
        exchangeRateCollection = contentData.exchangeRateCollectionData.CreateExchangeRateCollection(Services.dataManager);

    protected virtual void LoadSeason(ISeasonData seasonData)
    {
        var season = seasonData.CreateSeason(
            Services.userData,
            Services.rewardManager,
            Services.currencyManager,
            Services.economy,
            Services.dataManager,
            Services.actionManager,
            Services.difficultyManager
        );
        currentSeason = season;
        Services.difficultyManager.UpdateGlobalModifier(contentSavedData.playthroughAmounts[contentSavedData.currentSeasonIndex]);

        PrepareSeason(season);
        season.onAscend += HandleAscension;
        season.LoadSeason(this, Services.timerService);
    }

    protected virtual void PrepareSeason(ISeason season)
    {
        if (season.seasonSavedData.hasStarted)
            return;

        Services.actionManager.QueueAction(
            new BeginSeasonAction(this, season, Services.currencyManager, Services.difficultyManager, Services.timerService)
        );
    }

    protected virtual void HandleLoadSeasonError(string error) => Log.Error($"Could not Load Season Data: {error}");

    protected virtual void HandleLoadSeasonSuccess()
    {
        if (contentData.GetSeasonData(contentSavedData, Services.dataManager) is { } season)
            LoadSeason(season);
        else
            Log.Info("All Seasons complete!");

        onAscensionEnd?.Invoke();
    }

    /// <summary>The season has been reset, and the saved record already points to the next slot.</summary>
    private void HandleAscension(ISeason season)
    {
        onAscensionStart?.Invoke();

        season.onAscend -= HandleAscension;
        season.UnloadSeason();
        currentSeason = null;
        Services.contentManager.UnloadEpisodeData(season.seasonData.id);
        contentSavedData.SetNewSeasonPlaythrough();
        RetryLoadSeason();
    }
}

public readonly struct ContentParameters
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
    public readonly ContentSavedData contentSavedData;

    public ContentParameters(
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
        ContentSavedData contentSavedData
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
            difficultyManager,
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
}
