using Tessaro.Core;

namespace Tessaro.Services.Trackwell;

/// <summary>Tells the service on which device the player plays.</summary>
public sealed class UserDetailsEvent : TrackwellEvent
{
    public UserDetailsEvent(string? facebookId, string? advertisingId)
        : base("userUpdate")
    {
        AddToUser("facebookId", facebookId, 40);
        AddToUser("advertisingID", advertisingId, 80);
        AddToUser("android_id", Trackwell.Instance.config?.getPlayerId(), 80);
        AddToUser("deviceModel", ThisDevice.Model, 64);
        AddToUser("deviceOs", ThisDevice.System, 64);
        AddToUser("ip", IPManager.GetIP(IPType.IPv4), 15);
    }
}
