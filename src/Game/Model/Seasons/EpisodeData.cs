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
    [FlatBufferProviderProperty(
        "PlotpointSequenceControllerId",
        write: "plotpointSequenceControllerIdOffset",
        writePropertyName: nameof(plotpointSequenceControllerId)
    )]
    [Authored("plotpointSequenceControllerId")]
    private readonly string storyId = "";

    [FlatBufferProviderProperty(
        "CorralConditionSetId",
        write: "corralConditionSetIdOffset",
        writePropertyName: nameof(corralConditionSetId)
    )]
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

/// <summary>The player's way through one episode, and what the card store sells in it.</summary>
public sealed class EpisodeSavedData(
    bool hasStarted,
    GoalSequenceSavedData[] goalSequenceSavedData,
    PurchasableCardsData[] purchasableCardsPool
) : SeasonSavedData(hasStarted, goalSequenceSavedData)
{
    public const string PURCHASABLE_CARD_ID = "purchasableCard";

    private string id = "";
    private IKeyValueGameSave? gameSave;

    public override GameStateChange statesToDeleteSavedDataOn => GameStateChange.ContentSwitch | GameStateChange.Ascension;

    /// <summary>The cards that the store may offer.</summary>
    public PurchasableCardsData[] purchasableCardsPool { get; } = purchasableCardsPool;

    /// <summary>The cards on sale, in their order.</summary>
    public List<PurchasableCardSavedData> purchasableCardSavedDatas { get; private set; } = [];

    public string[] cardsAvailableToPurchase => [.. purchasableCardSavedDatas.Select(card => card.currencyId)];

    public override void Load(string id, IKeyValueGameSave gameSave)
    {
        base.Load(id, gameSave);
        this.id = id;
        this.gameSave = gameSave;
        // A count that can't be right is read as none, or no later state could be saved.
        purchasableCardSavedDatas =
        [
            .. FindCards().Select(card => new PurchasableCardSavedData(card, Math.Max(0, gameSave.GetInt(KeyOf(card), 0)))),
        ];
    }

    public override void Save(string id, IKeyValueGameSave gameSave)
    {
        if (markedForDeletion)
            RemoveCards();
        else
            foreach (var card in purchasableCardSavedDatas)
                gameSave.SetInt(KeyOf(card.currencyId), card.purchaseCount);

        base.Save(id, gameSave);
    }

    /// <summary>Puts other cards on sale, each not yet bought.</summary>
    public void RefreshPurchasableCards(string[] currencyIds)
    {
        RemoveCards();
        purchasableCardSavedDatas = [.. currencyIds.Select(card => new PurchasableCardSavedData(card, 0))];
    }

    public void PurchaseCard(string currencyId) =>
        OnSale(currencyId, "Error: Tried to purchase a card that is not available for purchase").Purchase();

    public int GetCardPurchasedAmount(string currencyId) =>
        OnSale(currencyId, "Error: Tried to get purchase count for a card that is not available for purchase").purchaseCount;

    public PurchasableCardSavedData? GetPurchasableCardSavedData(string currencyId) =>
        purchasableCardSavedDatas.Find(card => card.currencyId == currencyId);

    private PurchasableCardSavedData OnSale(string currencyId, string message) =>
        GetPurchasableCardSavedData(currencyId) ?? throw new Exception(message);

    private string KeyOf(string currencyId) =>
        SavedDataUtilities.GetKey(SavedDataUtilities.GetKey(id, PURCHASABLE_CARD_ID), currencyId);

    private string[] FindCards()
    {
        VantorGameSaveUtilities.GetSuffixValueByDataType(id, PURCHASABLE_CARD_ID, gameSave!, out var cards);
        return [.. cards];
    }

    private void RemoveCards()
    {
        foreach (var card in FindCards())
            gameSave!.RemoveIntKey(KeyOf(card));
    }
}
