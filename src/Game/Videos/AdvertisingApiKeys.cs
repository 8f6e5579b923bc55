using Tessaro.Engine;

namespace Vantor;

/// <summary>How the game is known to the video service, and the names of the places where it shows videos.</summary>
[Authored]
public sealed class AdvertisingApiKeys : DataAsset
{
    public const string ResourceName = "AdvertisingApiKeys";

    public static AdvertisingApiKeys instance => BuiltInConfiguration.Current.Advertising;

    [Authored]
    public string adServiceAppKey { get; private set; } = "";

    [Authored]
    public bool adServiceTrackNet { get; private set; }

    [Authored]
    public string[] multiplierAdUnitId { get; private set; } = [];

    [Authored]
    public string[] currencyAdUnitId { get; private set; } = [];

    [Authored]
    public string[] offlineAdMultiplierAdUnitId { get; private set; } = [];

    public void Init(
        string appKey,
        bool trackNetwork,
        string multiplierId1,
        string multiplierId2,
        string currencyId,
        string offlineAdMultiplierAdUnitId
    )
    {
        (adServiceAppKey, adServiceTrackNet) = (appKey, trackNetwork);
        multiplierAdUnitId = [multiplierId1, multiplierId2];
        currencyAdUnitId = [currencyId];
        this.offlineAdMultiplierAdUnitId = [offlineAdMultiplierAdUnitId];
    }

    public string[] GetAdServicePlacementID(VideoAdRewardType rewardType) =>
        rewardType switch
        {
            VideoAdRewardType.Currency => currencyAdUnitId,
            VideoAdRewardType.Multiplier => multiplierAdUnitId,
            VideoAdRewardType.OfflineMultiplier => offlineAdMultiplierAdUnitId,
            _ => [],
        };
}
