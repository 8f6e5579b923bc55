namespace Vantor;

[DataProviderGenerator("VantorContentData", automap: true)]
public class VantorContentData : ContentData, IVantorStaticData
{
    public VantorContentData() { }

    public VantorContentData(
        string id,
        PlaythroughData[] playthroughDatas,
        SeasonPlaythroughStyle seasonPlaythroughStyle,
        CurrencyAmount[] startingCurrencyAmounts,
        BusinessRequirementIncrementData requirementIncrements,
        string dataName,
        string timerGachaId,
        string ftueGachaId,
        string videoAdMultiplierId,
        string[] currencyBonusIds,
        string[] incrementingProductIds,
        ContentExchangeRateData contentExchangeRateData,
        string vantorEventId,
        string[] storeCategoryIds,
        string[] offerIds,
        long buyCardsRefreshTime,
        string buyCardsInputCurrencyId,
        string videoAdForCurrencyId,
        string[] schemeIdsInUnlockOrder
    )
        : base(
            id,
            playthroughDatas,
            seasonPlaythroughStyle,
            startingCurrencyAmounts,
            requirementIncrements,
            contentExchangeRateData
        )
    {
        this.dataName = dataName;
        this.timerGachaId = timerGachaId;
        FTUEGachaId = ftueGachaId;
        this.videoAdMultiplierId = videoAdMultiplierId;
        this.videoAdForCurrencyId = videoAdForCurrencyId;
        this.currencyBonusIds = currencyBonusIds;
        this.incrementingProductIds = incrementingProductIds;
        this.offerIds = offerIds;
        contentExchangeRates = contentExchangeRateData;
        this.buyCardsRefreshTime = buyCardsRefreshTime;
        this.buyCardsInputCurrencyId = buyCardsInputCurrencyId;
        this.vantorEventId = vantorEventId;
        this.storeCategoryIds = storeCategoryIds;
        this.schemeIdsInUnlockOrder = schemeIdsInUnlockOrder;
    }

    public VantorContentData(VantorContentData other)
        : this(
            NewId.Text(),
            other.playthroughDatas,
            other.seasonPlaythroughStyle,
            other.startingCurrencyAmounts,
            other.requirementIncrements,
            other.dataName,
            other.timerGachaId,
            other.FTUEGachaId,
            other.videoAdMultiplierId,
            other.currencyBonusIds,
            other.incrementingProductIds,
            other.contentExchangeRates,
            other.vantorEventId,
            other.storeCategoryIds,
            other.offerIds,
            other.buyCardsRefreshTime,
            other.buyCardsInputCurrencyId,
            other.videoAdForCurrencyId,
            other.schemeIdsInUnlockOrder
        ) { }

    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public string dataName { get; } = "";

    public string? assetName => null;

    [field: CSVDataProviderProperty("Reward", nullableId: true), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string timerGachaId { get; } = "";

    /// <summary>The crate that the tutorial gives.</summary>
    [field: CSVDataProviderProperty("Reward", nullableId: true), FlatBufferProviderProperty, GuidReference(typeof(IRewardData))]
    public string FTUEGachaId { get; } = "";

    [field:
        CSVDataProviderProperty("VideoAdMultiplier"),
        FlatBufferProviderProperty,
        GuidReference(typeof(IVideoAdMultiplierData))
    ]
    public string videoAdMultiplierId { get; } = "";

    [field:
        CSVDataProviderProperty("VideoAdForCurrency"),
        FlatBufferProviderProperty,
        GuidReference(typeof(IVideoAdCurrencyData))
    ]
    public string videoAdForCurrencyId { get; } = "";

    [field: CSVDataProviderProperty("CurrencyBonus"), FlatBufferProviderProperty, GuidReference(typeof(CurrencyBonusData))]
    public string[] currencyBonusIds { get; } = [];

    /// <summary>The products that sell cards, each dearer with every purchase.</summary>
    [field: CSVDataProviderProperty("Product"), FlatBufferProviderProperty, GuidReference(typeof(IProductData))]
    public string[] incrementingProductIds { get; } = [];

    [field: CSVDataProviderProperty("Product"), FlatBufferProviderProperty, GuidReference(typeof(IProductData))]
    public string[] offerIds { get; set; } = [];

    [field:
        CSVDataProviderProperty(overrideFieldName: "contentExchangeRateData"),
        FlatBufferProviderProperty("ExchangeRateCollectionData", write: "exchangeRateCollectionDataOffset")
    ]
    public ContentExchangeRateData contentExchangeRates { get; } = new();

    /// <summary>Seconds between two refreshes of the card store.</summary>
    [field: CSVDataProviderProperty, FlatBufferProviderProperty]
    public long buyCardsRefreshTime { get; }

    [field: CSVDataProviderProperty("Currency"), FlatBufferProviderProperty, GuidReference(typeof(ICurrencyData))]
    public string buyCardsInputCurrencyId { get; } = "";

    [field:
        CSVDataProviderProperty("VantorEvent", nullableId: true),
        FlatBufferProviderProperty,
        GuidReference(typeof(IVantorEventData))
    ]
    public string vantorEventId { get; } = "";

    [field: CSVDataProviderProperty("StoreCategory"), FlatBufferProviderProperty, GuidReference(typeof(IStoreCategoryData))]
    public string[] storeCategoryIds { get; } = [];

    [field: FlatBufferProviderProperty]
    public string[] schemeIdsInUnlockOrder { get; set; } = [];

    public bool isEvent => !string.IsNullOrEmpty(vantorEventId);

    public bool canSellCards => incrementingProductIds.Length > 0;

    public static new VantorContentData Create() => new(new VantorContentData());

    public override ISavedData CreateSavedData() =>
        new VantorContentSavedData(false, new int[playthroughDatas.Length], 0, 0, 0, incrementingProductIds, offerIds, 0);

    public override IContent CreateContent(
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
        new VantorContent(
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
                (contentSavedData as VantorContentSavedData)!
            )
        );

    /// <summary>The first slot that plays the season on a playthrough within the range; -1 when none does.</summary>
    public int GetFirstSeasonIndex(string seasonId, int minPlaythroughCount, int maxPlaythroughCountInclusive)
    {
        for (var count = minPlaythroughCount; count <= maxPlaythroughCountInclusive; count++)
        {
            var slot = Array.FindIndex(playthroughDatas, slot =>
                slot.playthroughSeasonPairs.Any(pair => pair.playthrough == count && pair.seasonDataId == seasonId)
            );
            if (slot != -1)
                return slot;
        }

        return -1;
    }
}
