/*
 * Lets callers read an exchange rate without knowing its record's class.
 */
namespace Vantor;

public interface IExchangeRateDataAsset : IGuidReferenceableAsset
{
    IExchangeRateData data { get; }
}
