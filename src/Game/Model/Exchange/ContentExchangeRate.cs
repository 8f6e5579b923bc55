/*
 * Resolves the rate ids of a content into rates that can convert, and prices missing currency so
 * that the cost per unit climbs with the amount. ContentExchangeRateData holds the ids and creates
 * a ContentExchangeRate, whose constructor looks each id up once through the data manager.
 * ConvertMissingCurrencyAmount then scales the worth of what is missing and hands it to
 * ConvertMissing of the base class, which needs the rate for missing currencies. The rates per
 * rarity are not resolved up front: a caller gets the id first and then asks for its data.
 */
namespace Vantor;

/// <summary>The exchange rates of a content, ready to use; none where the content leaves an id empty.</summary>
public class ContentExchangeRate : ExchangeRateCollection
{
    /// <summary>
    /// The data is kept beside the rate made from it because the scaling needs the bare modifier,
    /// which IExchangeRate does not expose.
    /// </summary>
    public readonly IExchangeRateData? cardScalingValueData;
    public readonly IExchangeRateData? currencyScalingValueData;

    /// <summary>
    /// Searched again at each lookup by rarity, so a later change to its rarity entries is seen,
    /// while a changed id has no effect on the rates already built.
    /// </summary>
    private readonly ContentExchangeRateData contentExchangeRateData;
    private readonly IDataManager dataManager;

    public ContentExchangeRate(ContentExchangeRateData contentExchangeRateData, IDataManager dataManager)
        : base(contentExchangeRateData, dataManager)
    {
        this.contentExchangeRateData = contentExchangeRateData;
        // Must be set before the first Find, which reads this field to look up the data.
        this.dataManager = dataManager;
        cardScalingValueData = Find(contentExchangeRateData.cardScalingValueId);
        currencyScalingValueData = Find(contentExchangeRateData.currencyScalingValueId);
        cardScalingValue = cardScalingValueData?.CreateExchangeRate();
        currencyScalingValue = currencyScalingValueData?.CreateExchangeRate();
        burnCardsExchangeRate = Find(contentExchangeRateData.burnCardsExchangeRateId)?.CreateExchangeRate();
        tradesExchangeRate = Find(contentExchangeRateData.tradesExchangeRateId)?.CreateExchangeRate();
        buyCardsExchangeRate = Find(contentExchangeRateData.buyCardsExchangeRateId)?.CreateExchangeRate();
    }

    public IExchangeRate? cardScalingValue { get; }

    public IExchangeRate? currencyScalingValue { get; }

    public IExchangeRate? burnCardsExchangeRate { get; }

    public IExchangeRate? tradesExchangeRate { get; }

    public IExchangeRate? buyCardsExchangeRate { get; }

    /// <summary>Each further missing unit makes all of them dearer.</summary>
    public override double ConvertMissingCurrencyAmount(ICurrency inputCurrency, double inputAmount, ICurrency outputCurrency)
    {
        // A VantorCurrency grows by the card modifier, anything else by the modifier for other
        // currencies.
        var scaling = inputCurrency is VantorCurrency ? cardScalingValueData : currencyScalingValueData;
        // The exponent is one less than the amount, so a single unit costs its plain price. With a
        // modifier of 1.1, three units grow by 1.1 squared, 1.21, and cost 3.63 times one unit
        // instead of 3. Without scaling data the factor is 1 and the price stays proportional, as
        // in the base class.
        var growth = Math.Pow(scaling?.modifier ?? 1, inputAmount - 1);
        return ConvertMissing(inputCurrency.GetLootValue() * inputAmount * growth, outputCurrency);
    }

    /// <summary>
    /// Passes the id on as it is; only Find treats an empty one as no rate.
    /// </summary>
    public IExchangeRateData GetExchangeRateData(string exchangeRateId) => dataManager.GetData<IExchangeRateData>(exchangeRateId);

    /// <summary>The rate that holds the rarity's price step in the card store; empty when it has none.</summary>
    public string GetExchangeRateIdByRarity(string rarityId) =>
        Array.Find(contentExchangeRateData.purchaseCardsScalingValueData, entry => entry.rarityId == rarityId).exchangeRateId
        ?? "";

    /// <summary>
    /// Null for an empty id lets the constructor skip CreateExchangeRate and leave that rate null.
    /// </summary>
    private IExchangeRateData? Find(string exchangeRateId) =>
        string.IsNullOrEmpty(exchangeRateId) ? null : GetExchangeRateData(exchangeRateId);
}

/// <summary>The exchange rates of a content; each id names an <see cref="IExchangeRateData"/>.</summary>
[DataProviderGenerator]
public class ContentExchangeRateData : ExchangeRateCollectionData
{
    public ContentExchangeRateData() { }

    /// <summary>
    /// Enough for a content that only sells missing currency: with both scaling ids empty the price
    /// per unit does not grow.
    /// </summary>
    public ContentExchangeRateData(string notEnoughCurrencyExchangeRateId)
        : base(notEnoughCurrencyExchangeRateId) { }

    public ContentExchangeRateData(
        string cardScalingValueId,
        string currencyScalingValueId,
        string burnCardsExchangeRateId,
        string tradesExchangeRateId,
        string buyCardsExchangeRateId,
        PurchaseCardsScalingValueData[] purchaseCardsScalingValueData,
        string notEnoughCurrencyExchangeRateId
    )
        : base(notEnoughCurrencyExchangeRateId)
    {
        this.cardScalingValueId = cardScalingValueId;
        this.currencyScalingValueId = currencyScalingValueId;
        this.burnCardsExchangeRateId = burnCardsExchangeRateId;
        this.tradesExchangeRateId = tradesExchangeRateId;
        this.buyCardsExchangeRateId = buyCardsExchangeRateId;
        this.purchaseCardsScalingValueData = purchaseCardsScalingValueData;
    }

    /// <summary>Makes larger missing amounts of cards dearer.</summary>
    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string cardScalingValueId { get; set; } = "";

    /// <summary>Makes larger missing amounts of other currencies dearer.</summary>
    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string currencyScalingValueId { get; set; } = "";

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string burnCardsExchangeRateId { get; set; } = "";

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string tradesExchangeRateId { get; set; } = "";

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string buyCardsExchangeRateId { get; set; } = "";

    /// <summary>For each rarity, the rate whose modifier is the price step of the card store.</summary>
    [field:
        CSVDataProviderProperty("buyCardsScalingValueData"),
        FlatBufferProviderProperty(
            "BuyCardsScalingValueData",
            write: "buyCardsScalingValueDataOffset",
            overrideVector: "BuyCardsScalingValueData"
        )
    ]
    public PurchaseCardsScalingValueData[] purchaseCardsScalingValueData { get; set; } = [];

    /// <summary>
    /// Code that knows only the base type gets the growing prices through this override. Each call
    /// builds a new collection and looks the ids up again.
    /// </summary>
    public override IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager) =>
        new ContentExchangeRate(this, dataManager);

    /// <summary>
    /// Compares the ids for burning, trading and buying, then the one the base class holds. The
    /// scaling ids and the rates per rarity are not compared.
    /// </summary>
    public override bool HasExchangeRateData(string exchangeRateId) =>
        exchangeRateId == burnCardsExchangeRateId
        || exchangeRateId == tradesExchangeRateId
        || exchangeRateId == buyCardsExchangeRateId
        || base.HasExchangeRateData(exchangeRateId);
}

/// <summary>
/// GetExchangeRateIdByRarity relies on this being a struct: for an unknown rarity Array.Find
/// returns a default value whose exchangeRateId is null, which becomes an empty text. With a class
/// the entry itself would be null and reading the id would throw.
/// </summary>
[DataProviderGenerator(bufferOverride: typeof(BuyCardsScalingValueDataBuffer))]
public struct PurchaseCardsScalingValueData(string rarityId, string exchangeRateId)
{
    [field: CSVDataProviderProperty("Rarity"), FlatBufferProviderProperty, GuidReference(typeof(IRarityData))]
    public string rarityId { get; set; } = rarityId;

    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string exchangeRateId { get; set; } = exchangeRateId;
}
