using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What the server keeps of a player.</summary>
public sealed class Player(int uid)
{
    private readonly Dictionary<string, ServerCorrectionEntry> corrections = [];
    private byte[] sessionKeyHash = [];

    public int Uid { get; } = uid;

    /// <summary>None before the player has begun a content.</summary>
    public string? ContentId { get; internal set; }

    public PlayerState State { get; } = new();

    /// <summary>The contents whose starting amounts the player has got.</summary>
    internal HashSet<string> BegunContents { get; } = [];

    /// <summary>The last batch and its reply, for a game that asks again because the reply was lost.</summary>
    internal (string Token, JsonObject Reply)? LastBatch { get; set; }

    /// <summary>Ends the player's session, if there is one, and begins another.</summary>
    /// <returns>the key that only this session has; the server keeps no copy</returns>
    internal string BeginSession()
    {
        var key = RandomNumberGenerator.GetHexString(32, lowercase: true);
        sessionKeyHash = HashOf(key);
        return key;
    }

    internal bool IsSignedInWith(string sessionKey) => CryptographicOperations.FixedTimeEquals(HashOf(sessionKey), sessionKeyHash);

    /// <summary>Moves a number of the player's state; the game hears of it with the next batch.</summary>
    /// <param name="key">the number's save key</param>
    /// <param name="delta">by how much</param>
    /// <param name="goalIndex">for a goal's progress: the goal that it is meant for</param>
    public void Correct(string key, double delta, int? goalIndex = null) => corrections[key] = new(delta, goalIndex);

    /// <summary>Applies the corrections to the state that the game has just sent, as the game will do with its own.</summary>
    internal JsonObject TakeCorrections()
    {
        var told = new JsonObject();
        foreach (var (key, correction) in corrections)
        {
            State.Add(key, correction.Delta);
            var entry = new JsonObject { ["delta"] = correction.Delta };
            if (correction.GoalIndex is { } goalIndex) entry["goalIndex"] = goalIndex;
            told[key] = entry;
        }

        corrections.Clear();
        return told;
    }

    private static byte[] HashOf(string sessionKey) => SHA256.HashData(Encoding.UTF8.GetBytes(sessionKey));

    private readonly record struct ServerCorrectionEntry(double Delta, int? GoalIndex);
}
