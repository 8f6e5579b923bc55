namespace Vantor;

public static class FacebookAudienceSettings
{
    /// <summary>Only one platform asks its players; on this one there is nothing to tell the network.</summary>
    public static void SetAdvertiserTrackingEnabled(bool isEnabled) { }
}
