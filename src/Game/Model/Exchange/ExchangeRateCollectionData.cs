namespace Vantor;

public class ExchangeRateCollectionData : IExchangeRateCollectionData
{
    public ExchangeRateCollectionData() { }

    public ExchangeRateCollectionData(string notEnoughCurrencyExchangeRateId) =>
        this.notEnoughCurrencyExchangeRateId = notEnoughCurrencyExchangeRateId;

    /// <summary>The rate that prices what the player lacks of one currency in another.</summary>
    public string notEnoughCurrencyExchangeRateId { get; set; } = "";

    public virtual IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager) =>
        new ExchangeRateCollection(this, dataManager);

    public virtual bool HasExchangeRateData(string exchangeRateId) => exchangeRateId == notEnoughCurrencyExchangeRateId;
}
