/*
 * Lets callers read an upgradeable currency without knowing its record's class.
 */
namespace Vantor;

public interface IUpgradeableCurrencyDataAsset : IGuidReferenceableAsset
{
    IUpgradeableCurrencyData data { get; }
}
