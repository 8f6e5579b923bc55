/*
 * Describes by id which exchange rates a content uses, and turns that description into a working
 * ContentExchangeRate. Nothing is looked up here: the ids stay plain text until
 * CreateExchangeRateCollection passes this object and a data manager to the new collection. An id
 * left empty yields no rate there, which for the scaling ids means a flat price and for the
 * missing-currency id means that such conversions throw.
 */
namespace Vantor;

/// <summary>The exchange rates of a content; each id names an <see cref="IExchangeRateData"/>.</summary>
[DataProviderGenerator]
public class ContentExchangeRateData : ExchangeRateCollectionData
{
    /// <summary>
    /// Leaves the ids and the rarity list empty, so the properties must be set before a collection
    /// is created, as its constructor reads the ids only once.
    /// </summary>
    public ContentExchangeRateData() { }

    /// <summary>
    /// Sets the rate for missing currencies alone; burning, trading and buying cards then have no
    /// rate.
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
    [field: CSVDataProviderProperty("buyCardsScalingValueData"), FlatBufferProviderProperty("BuyCardsScalingValueData")]
    public PurchaseCardsScalingValueData[] purchaseCardsScalingValueData { get; set; } = [];

    /// <summary>
    /// The new collection keeps a reference to this object for its lookups by rarity.
    /// </summary>
    public override IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager) =>
        new ContentExchangeRate(this, dataManager);

    /// <summary>
    /// Answers from the ids alone, without asking whether data exists for them. Scaling ids and the
    /// rarity entries are left out of the comparison.
    /// </summary>
    public override bool HasExchangeRateData(string exchangeRateId) =>
        exchangeRateId == burnCardsExchangeRateId
        || exchangeRateId == tradesExchangeRateId
        || exchangeRateId == buyCardsExchangeRateId
        || base.HasExchangeRateData(exchangeRateId);
}
