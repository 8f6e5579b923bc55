/*
 * Bundles a currency's record with its saved data for the Currency constructor, and checks both
 * for null before storing them.
 */
using Tessaro.Core;

namespace Vantor;

public readonly struct CurrencyParameters
{
    public readonly ICurrencyData currencyData;
    public readonly CurrencySavedData currencySavedData;

    public CurrencyParameters(ICurrencyData currencyData, CurrencySavedData currencySavedData)
    {
        CodeStructureUtilities.EnforceNoNullParameters(currencyData, currencySavedData);
        this.currencyData = currencyData;
        this.currencySavedData = currencySavedData;
    }
}
