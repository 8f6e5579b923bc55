/*
 * Prices missing units of one currency in another through a single rate, looked up by id when the
 * collection is built.
 */
namespace Vantor;

public class ExchangeRateCollection : IExchangeRateCollection
{
    public ExchangeRateCollection(ExchangeRateCollectionData exchangeRateCollectionData, IDataManager dataManager)
    {
        var id = exchangeRateCollectionData.notEnoughCurrencyExchangeRateId;
        if (!string.IsNullOrEmpty(id))
            notEnoughCurrencyExchangeRate = dataManager.GetData<IExchangeRateData>(id).CreateExchangeRate();
    }

    /// <summary>
    /// Null when the data names no rate; ConvertMissing then throws.
    /// </summary>
    public IExchangeRate? notEnoughCurrencyExchangeRate { get; }

    public virtual double ConvertMissingCurrencyAmount(ICurrency inputCurrency, double inputAmount, ICurrency outputCurrency) =>
        ConvertMissing(inputCurrency.GetLootValue() * inputAmount, outputCurrency);

    /// <summary>
    /// Expects the full worth of the missing units, with any scaling already applied, and divides
    /// it by the output currency's value through the rate.
    /// </summary>
    protected double ConvertMissing(double inputWorth, ICurrency outputCurrency)
    {
        var rate = notEnoughCurrencyExchangeRate
            ?? throw new InvalidOperationException(
                "This content has no rate for missing currencies: nothing can be bought for another one."
            );
        return rate.Exchange(inputWorth, outputCurrency.GetLootValue());
    }
}
