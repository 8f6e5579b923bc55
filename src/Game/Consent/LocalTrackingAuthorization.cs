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

/// <summary>Stands in for the platform's question about tracking. A desktop has none; a play can give another answer.</summary>
public sealed class LocalTrackingAuthorization
{
    private bool isRequested;

    /// <summary><see cref="TrackingStatus.NotDetermined"/> is a player who hasn't answered yet.</summary>
    public TrackingStatus Answer { get; set; } = TrackingStatus.Restricted;

    public TrackingStatus Status => isRequested ? Answer : TrackingStatus.NotDetermined;

    public void Request() => isRequested = true;
}
