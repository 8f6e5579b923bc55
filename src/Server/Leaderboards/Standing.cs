using System.Text.Json;

namespace Vantor.Server;

/// <summary>Where a player stands in the leaderboards. It is kept with their records.</summary>
/// <param name="Tier">The one that they play in. It changes when they collect their prizes.</param>
internal sealed record Standing(string Tier)
{
    private const string Kind = "leaderboard";
    private const string Key = "standing";
    private const int LongestHistory = 10;

    /// <summary>The round that the player has joined, until its prizes are collected.</summary>
    public EventRound? Round { get; init; }

    public long Score { get; init; }

    /// <summary>Null until that round is settled.</summary>
    public Outcome? Result { get; init; }

    /// <summary>The rounds before, oldest first.</summary>
    public Finish[] History { get; init; } = [];

    public static Standing? Of(Player player) =>
        player.Notes(Kind)[Key] is { } json ? JsonSerializer.Deserialize<Standing>(json) : null;

    public Standing StoreFor(Player player)
    {
        player.Notes(Kind)[Key] = JsonSerializer.Serialize(this);
        return this;
    }

    /// <summary>The standing with which the player begins their next round.</summary>
    public Standing After(Outcome result) =>
        new(result.NextTier) { History = [.. History.TakeLast(LongestHistory - 1), new Finish(Tier, result.Position)] };

    /// <param name="Position">0 for the first place.</param>
    public sealed record Outcome(int Position, string NextTier);

    public sealed record Finish(string Tier, int Position);
}
