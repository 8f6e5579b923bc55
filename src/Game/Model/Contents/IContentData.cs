namespace Vantor;

/// <summary>One playable body of the game, the main game or a timed event: its season slots and what all of them share.</summary>
public interface IContentData : IStaticData
{
    PlaythroughData[] playthroughDatas { get; }

    SeasonPlaythroughStyle seasonPlaythroughStyle { get; }

    CurrencyAmount[] startingCurrencyAmounts { get; }

    BusinessRequirementIncrementData requirementIncrements { get; }

    IncrementMode incrementMode { get; }

    ExchangeRateCollectionData exchangeRateCollectionData { get; }

    IContent CreateContent(
        IUserData userData,
        IContentManager contentManager,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        ITimerService timerService,
        IDifficultyManager difficultyManager,
        ContentSavedData contentSavedData
    );

    /// <summary>The season of the slot being played; none after the last slot.</summary>
    ISeasonData? GetSeasonData(ContentSavedData contentSavedData, IDataManager dataManager);

    string? GetSeasonDataId(int seasonIndex, ContentSavedData contentSavedData);

    ISeasonData? GetNextSeasonData(ContentSavedData contentSavedData, IDataManager dataManager);

    int GetNextSeasonDataIndex(ContentSavedData contentSavedData);

    bool HasNextSeasonData(ContentSavedData contentSavedData);
}
