namespace Vantor;

/// <summary>The exchange rates of a content; each id names an <see cref="IExchangeRateData"/>.</summary>
public class ContentExchangeRateData : ExchangeRateCollectionData
{
    public ContentExchangeRateData() { }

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
    public string cardScalingValueId { get; set; } = "";

    /// <summary>Makes larger missing amounts of other currencies dearer.</summary>
    public string currencyScalingValueId { get; set; } = "";

    public string burnCardsExchangeRateId { get; set; } = "";

    public string tradesExchangeRateId { get; set; } = "";

    public string buyCardsExchangeRateId { get; set; } = "";

    /// <summary>For each rarity, the rate whose modifier is the price step of the card store.</summary>
    public PurchaseCardsScalingValueData[] purchaseCardsScalingValueData { get; set; } = [];

    public override IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager) =>
        new ContentExchangeRate(this, dataManager);

    public override bool HasExchangeRateData(string exchangeRateId) =>
        exchangeRateId == burnCardsExchangeRateId
        || exchangeRateId == tradesExchangeRateId
        || exchangeRateId == buyCardsExchangeRateId
        || base.HasExchangeRateData(exchangeRateId);
}
