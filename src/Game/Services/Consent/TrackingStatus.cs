namespace Vantor;

/// <summary>What the player has told the platform about being recognised in other apps.</summary>
public enum TrackingStatus
{
    NotDetermined,

    /// <summary>The platform doesn't ask.</summary>
    Restricted,
    Denied,
    Authorized,
}
