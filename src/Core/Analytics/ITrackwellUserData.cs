namespace Tessaro.Services.Trackwell;

/// <summary>Describes the player in every event.</summary>
public interface ITrackwellUserData
{
    /// <summary>Holds an "id" and a "level" at least. It may be the same table each time.</summary>
    Dictionary<string, object> GetUserStats();
}
