using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantor;

/// <summary>The leaderboards as their file describes them. The build checks it, and the server plays by it.</summary>
/// <param name="SecondsToSettle">How long after an event's end last scores may still arrive.</param>
/// <param name="PlayerName">For players who have given none; {0} is their number.</param>
/// <param name="LatePrizes">The message that brings prizes which a player has never collected.</param>
/// <param name="RivalNames">By the name of the picture that goes with them.</param>
/// <param name="Tiers">Lowest first.</param>
public sealed record LeaderboardContent(
    int SecondsToSettle,
    string PlayerName,
    string LatePrizes,
    Dictionary<string, string[]> RivalNames,
    PlayedFriend[] Friends,
    TierContent[] Tiers
)
{
    public const string FileName = "leaderboards.json";

    /// <summary>The folder of the built content, and the path on the server, where the avatars are.</summary>
    public const string AvatarFolder = "avatars";

    private static readonly JsonSerializerOptions Strictly = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    /// <summary>The names of the pictures that the server hands out.</summary>
    public IEnumerable<string> GetAvatars() => RivalNames.Keys.Union(Friends.Select(friend => friend.Avatar));

    /// <exception cref="JsonException">A member is missing, unknown or of the wrong kind.</exception>
    public static LeaderboardContent Parse(string json) =>
        JsonSerializer.Deserialize<LeaderboardContent>(json, Strictly) ?? throw new JsonException("The file holds nothing.");
}

/// <summary>A member of the gang on the friends' board.</summary>
/// <param name="Avatar">The name of a picture.</param>
/// <param name="Score">About what they end an event with.</param>
public sealed record PlayedFriend(string Name, string Avatar, int Score);
