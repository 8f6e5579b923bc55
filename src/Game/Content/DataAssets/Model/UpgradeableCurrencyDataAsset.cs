/*
 * Wraps an upgradeable currency record; a reset replaces it by its copy.
 */
namespace Vantor;

public sealed class UpgradeableCurrencyDataAsset(UpgradeableCurrencyData record)
    : CopiedDataAsset<UpgradeableCurrencyData, IUpgradeableCurrencyData>(record),
        IUpgradeableCurrencyDataAsset;
