namespace Vantor;

public interface IExchangeRateCollection
{
    /// <summary>What <paramref name="inputAmount"/> missing units of a currency cost in another.</summary>
    double ConvertMissingCurrencyAmount(ICurrency inputCurrency, double inputAmount, ICurrency outputCurrency);
}
