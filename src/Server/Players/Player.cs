using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>What the server keeps of a player.</summary>
public sealed class Player(int uid)
{
    private readonly Dictionary<string, ServerCorrectionEntry> corrections = [];

    public int Uid { get; } = uid;

    /// <summary>None before the player has begun a content.</summary>
    public string? ContentId { get; internal set; }

    public PlayerState State { get; } = new();

    internal string SessionKey { get; set; } = "";

    /// <summary>The contents whose starting amounts the player has got.</summary>
    internal HashSet<string> BegunContents { get; } = [];

    /// <summary>The last batch and its reply, for a game that asks again because the reply was lost.</summary>
    internal (string Token, JsonObject Reply)? LastBatch { get; set; }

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

    private readonly record struct ServerCorrectionEntry(double Delta, int? GoalIndex);
}
