namespace Vantor;

public enum SeasonPlaythroughStyle
{
    /// <summary>Each slot once, in order; then the content is over.</summary>
    Sequential,

    /// <summary>After the last slot the least played one comes again.</summary>
    LoopingSequential,
}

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

[GuidReferenceable(typeof(IContentData))]
public class ContentData : IContentData
{
    public ContentData()
        : this("", [], SeasonPlaythroughStyle.Sequential, [], new(), new()) { }

    public ContentData(
        string id,
        PlaythroughData[] playthroughData,
        SeasonPlaythroughStyle seasonPlaythroughStyle,
        CurrencyAmount[] startingCurrencyAmounts,
        BusinessRequirementIncrementData requirementIncrements,
        ExchangeRateCollectionData exchangeRateCollectionData
    )
    {
        this.id = id;
        playthroughDatas = playthroughData;
        this.seasonPlaythroughStyle = seasonPlaythroughStyle;
        this.startingCurrencyAmounts = startingCurrencyAmounts;
        this.requirementIncrements = requirementIncrements;
        this.exchangeRateCollectionData = exchangeRateCollectionData;
    }

    public ContentData(ContentData other)
        : this(
            NewId.Text(),
            other.playthroughDatas,
            other.seasonPlaythroughStyle,
            other.startingCurrencyAmounts,
            other.requirementIncrements,
            other.exchangeRateCollectionData
        ) { }

    [field: CSVDataProviderProperty("VantorContent"), FlatBufferProviderProperty]
    public string id { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public PlaythroughData[] playthroughDatas { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public SeasonPlaythroughStyle seasonPlaythroughStyle { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public CurrencyAmount[] startingCurrencyAmounts { get; }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty(write: "requirementIncrementsOffset")]
    public BusinessRequirementIncrementData requirementIncrements { get; }

    public IncrementMode incrementMode => IncrementMode.Multiplicative;

    public ExchangeRateCollectionData exchangeRateCollectionData { get; }

    public bool isContentSpecific => false;

    public static ContentData Create() => new(NewId.Text(), [], SeasonPlaythroughStyle.Sequential, [], new(), new());

    public virtual ISavedData CreateSavedData() => new ContentSavedData(false, new int[playthroughDatas.Length], 0);

    public virtual IContent CreateContent(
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
    ) =>
        new Content(
            new(
                userData,
                contentManager,
                rewardManager,
                currencyManager,
                economy,
                dataManager,
                actionManager,
                timerService,
                this,
                difficultyManager,
                contentSavedData
            )
        );

    public ISeasonData? GetSeasonData(ContentSavedData contentSavedData, IDataManager dataManager) =>
        GetSeasonData(contentSavedData.currentSeasonIndex, contentSavedData, dataManager);

    public ISeasonData? GetSeasonData(int seasonIndex, ContentSavedData contentSavedData, IDataManager dataManager) =>
        GetSeasonDataId(seasonIndex, contentSavedData) is { } seasonId ? dataManager.GetData<ISeasonData>(seasonId) : null;

    public string? GetSeasonDataId(int seasonIndex, ContentSavedData contentSavedData)
    {
        if (seasonIndex < 0 || seasonIndex >= playthroughDatas.Length)
            return null;

        var pairs = playthroughDatas[seasonIndex].playthroughSeasonPairs;
        var completed = contentSavedData.playthroughAmounts[seasonIndex];
        var best = new PlaythroughSeasonPair(0, pairs[0].seasonDataId);

        foreach (var pair in pairs.Where(pair => pair.playthrough <= completed))
        {
            if (pair.playthrough == completed)
                return pair.seasonDataId;
            if (pair.playthrough >= best.playthrough)
                best = pair;
        }

        return best.seasonDataId;
    }

    public ISeasonData? GetNextSeasonData(ContentSavedData contentSavedData, IDataManager dataManager) =>
        seasonPlaythroughStyle switch
        {
            SeasonPlaythroughStyle.Sequential => GetNextSequentialSeasonData(contentSavedData, dataManager),
            SeasonPlaythroughStyle.LoopingSequential => GetNextLoopingSequentialSeasonData(contentSavedData, dataManager),
            _ => null,
        };

    public ISeasonData? GetNextSequentialSeasonData(ContentSavedData contentSavedData, IDataManager dataManager) =>
        GetSeasonData(GetNextSeasonDataIndex(contentSavedData), contentSavedData, dataManager);

    public ISeasonData? GetNextLoopingSequentialSeasonData(ContentSavedData contentSavedData, IDataManager dataManager) =>
        GetNextSequentialSeasonData(contentSavedData, dataManager) ?? GetSeasonData(0, contentSavedData, dataManager);

    public int GetNextSeasonDataIndex(ContentSavedData contentSavedData)
    {
        var leastPlayed = GetLowestPlaythroughIndex(contentSavedData);
        return seasonPlaythroughStyle switch
        {
            SeasonPlaythroughStyle.LoopingSequential => leastPlayed,
            SeasonPlaythroughStyle.Sequential when leastPlayed != 0 || contentSavedData.playthroughAmounts[0] < 1 => leastPlayed,
            _ => -1,
        };
    }

    public bool HasNextSeasonData(ContentSavedData contentSavedData) => GetNextSeasonDataIndex(contentSavedData) != -1;

    public int GetLowestPlaythroughIndex(ContentSavedData contentSavedData)
    {
        var amounts = contentSavedData.playthroughAmounts;
        return amounts.Length == 0 ? -1 : Array.IndexOf(amounts, amounts.Min());
    }
}

/// <summary>The content being played; it always holds one season, except while the next one loads.</summary>
public interface IContent
{
    Action? onAscensionStart { get; set; }

    Action? onAscensionEnd { get; set; }

    IContentData contentData { get; }

    ContentSavedData contentSavedData { get; }

    ISeason? currentSeason { get; }

    IExchangeRateCollection? exchangeRateCollection { get; }

    void LoadContent();

    void UnloadContent();
}

/// <summary>The season that a slot plays once it has been completed <c>playthrough</c> times.</summary>
[DataProviderGenerator]
public struct PlaythroughSeasonPair(int playthrough, string seasonDataId)
{
    [CSVDataProviderProperty(atLeast: 0), FlatBufferProviderProperty]
    public int playthrough = playthrough;

    [CSVDataProviderProperty("Episode"), FlatBufferProviderProperty, GuidReference(typeof(ISeasonData))]
    public string seasonDataId = seasonDataId;
}

/// <summary>One season slot: which season it plays on which of its playthroughs.</summary>
[DataProviderGenerator]
public struct PlaythroughData(PlaythroughSeasonPair[] playthroughSeasonPairs)
{
    [CSVDataProviderProperty, FlatBufferProviderProperty]
    public PlaythroughSeasonPair[] playthroughSeasonPairs = playthroughSeasonPairs;
}
