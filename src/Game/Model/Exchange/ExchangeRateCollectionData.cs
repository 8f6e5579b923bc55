/*
 * Names the rate for missing currencies by id and creates the collection that resolves it.
 */
namespace Vantor;

[DataProviderGenerator(mode: GeneratorMode.CSV)]
public class ExchangeRateCollectionData : IExchangeRateCollectionData
{
    public ExchangeRateCollectionData() { }

    public ExchangeRateCollectionData(string notEnoughCurrencyExchangeRateId) =>
        this.notEnoughCurrencyExchangeRateId = notEnoughCurrencyExchangeRateId;

    /// <summary>The rate that prices what the player lacks of one currency in another.</summary>
    [field: CSVDataProviderProperty("ExchangeRate"), FlatBufferProviderProperty, GuidReference(typeof(IExchangeRateData))]
    public string notEnoughCurrencyExchangeRateId { get; set; } = "";

    /// <summary>
    /// Overridden by ContentExchangeRateData, so the kind of data decides which pricing a caller
    /// gets.
    /// </summary>
    public virtual IExchangeRateCollection CreateExchangeRateCollection(IDataManager dataManager) =>
        new ExchangeRateCollection(this, dataManager);

    /// <summary>
    /// Compares text only; whether the rate's data exists shows when a collection is created.
    /// </summary>
    public virtual bool HasExchangeRateData(string exchangeRateId) => exchangeRateId == notEnoughCurrencyExchangeRateId;
}
