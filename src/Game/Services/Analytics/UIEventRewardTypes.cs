namespace Vantor;

/// <summary>What a video was watched for.</summary>
public static class UIEventRewardTypes
{
    public const string CURRENCY = "currency";
    public const string MULTIPLIER = "multiplier";
    public const string OFFLINE_ADS_MULTIPLIER = "offlineAdsMultiplier";
}
