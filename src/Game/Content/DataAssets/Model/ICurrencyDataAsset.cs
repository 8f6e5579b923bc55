/*
 * Lets callers read a currency without knowing its record's class.
 */
namespace Vantor;

public interface ICurrencyDataAsset : IGuidReferenceableAsset
{
    ICurrencyData data { get; }
}
