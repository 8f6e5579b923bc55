namespace Tessaro.Services.Trackwell;

/// <summary>Completes what the service knows of the player.</summary>
public sealed class PlayerDataEvent : TrackwellEvent
{
    public PlayerDataEvent(
        string? email,
        string? advertisingId,
        string? facebookId,
        string? deviceId,
        string? deviceModel,
        string? deviceOS,
        string? ipAddress,
        string? country,
        string? language,
        string? locale
    )
        : base("playerData")
    {
        AddToUser("email", email, 64);
        AddToUser("advertisingId", advertisingId, 80);
        AddToUser("facebookId", facebookId, 40);
        AddToUser("deviceId", deviceId, 80);
        AddToUser("deviceModel", deviceModel, 64);
        AddToUser("deviceOs", deviceOS, 64);
        AddToUser("ipAddress", ipAddress, 15);
        AddToUser("country", country, 64);
        AddToUser("language", language, 64);
        AddToUser("locale", locale, 15);
    }
}
