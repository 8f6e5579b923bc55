using Tessaro.Engine;

namespace Vantor;

/// <summary>A season with its story, its corral and the cards its store can offer.</summary>
[DataProviderGenerator("EpisodeData", automap: true)]
public class EpisodeData : SeasonData, IVantorStaticData
{
    [CSVDataProviderProperty(
        "Episode",
        id: "plotpointSequenceControllerId",
        nullableId: true,
        overrideFieldName: "plotpointSequenceControllerId",
        nullableIdSuffix: "+ \"Controller\""
    )]
    [FlatBufferProviderProperty("PlotpointSequenceControllerId")]
    [Authored("plotpointSequenceControllerId")]
    private readonly string storyId = "";

    [FlatBufferProviderProperty("CorralConditionSetId")]
    [Authored("corralConditionSetId")]
    private readonly string corralId = "";

    public EpisodeData()
        : this("") { }

    public EpisodeData(string id)
        : base(id) { }

    public EpisodeData(
        string id,
        double startCurrencyAmount,
        string startCurrencyId,
        BusinessSeasonData[] businessSeasonDatas,
        GoalDataSequence[] goalDataSequences,
        int numberOfGoalsRequired,
        string ascensionRewardId,
        string dataName,
        string plotpointSequenceControllerId,
        string corralConditionSetId,
        PurchasableCardsData[] purchasableCards
    )
        : base(
            id,
            startCurrencyAmount,
            startCurrencyId,
            businessSeasonDatas,
            goalDataSequences,
            numberOfGoalsRequired,
            ascensionRewardId
        )
    {
        this.dataName = dataName;
        storyId = plotpointSequenceControllerId;
        corralId = corralConditionSetId;
        this.purchasableCards = purchasableCards;
    }

    public EpisodeData(EpisodeData other)
        : base(other)
    {
        dataName = other.dataName;
        storyId = other.storyId;
        corralId = other.corralId;
        purchasableCards = other.purchasableCards;
    }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    public string plotpointSequenceControllerId => string.IsNullOrEmpty(storyId) ? id + "Controller" : storyId;

    public string corralConditionSetId => string.IsNullOrEmpty(corralId) ? id + "CorralConditionSet" : corralId;

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public PurchasableCardsData[] purchasableCards { get; } = [];

    public string[] OfferIds { get; } = [];

    public static new EpisodeData Create() => new(NewId.Text());

    public override ISavedData CreateSavedData() =>
        new EpisodeSavedData(false, new GoalSequenceSavedData[goalDataSequences.Length], purchasableCards);

    public override ISeason CreateSeason(
        IUserData userData,
        IRewardManager rewardManager,
        ICurrencyManager currencyManager,
        IEconomy economy,
        IDataManager dataManager,
        IActionManager actionManager,
        IDifficultyManager difficultyManager
    ) =>
        new Episode(
            new(
                userData,
                rewardManager,
                (currencyManager as VantorCurrencyManager)!,
                economy,
                dataManager,
                actionManager,
                difficultyManager,
                this
            )
        );
}
