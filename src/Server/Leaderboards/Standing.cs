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

    /// <summary>What the tier's places brought when the player joined that round. Null in older saves.</summary>
    public TierContent.Bracket[]? Prizes { get; init; }

    /// <summary>Null until that round is settled.</summary>
    public Outcome? Result { get; init; }

    /// <summary>The place in that round whose prizes the player has collected already, because the server's clock was wrong for a while.</summary>
    public int? PaidPlace { get; init; }

    /// <summary>The rounds before, oldest first.</summary>
    public Finish[] History { get; init; } = [];

    public static Standing? Of(Player player) =>
        player.Notes(Kind)[Key] is { } json ? JsonSerializer.Deserialize<Standing>(json) : null;

    /// <summary>How the player stood when they collected the prizes of this round; null if they haven't.</summary>
    public static Finish? Collected(Player player, EventRound round) =>
        player.Notes(Kind)[CollectedKey(round)] is { } json ? JsonSerializer.Deserialize<Finish>(json) : null;

    public static void NoteCollected(Player player, EventRound round, Finish finish) =>
        player.Notes(Kind)[CollectedKey(round)] = JsonSerializer.Serialize(finish);

    public Standing StoreFor(Player player)
    {
        player.Notes(Kind)[Key] = JsonSerializer.Serialize(this);
        return this;
    }

    /// <summary>The standing with which the player begins their next round.</summary>
    public Standing After(Outcome result) =>
        new(result.NextTier) { History = [.. History.TakeLast(LongestHistory - 1), new Finish(Tier, result.Position)] };

    private static string CollectedKey(EventRound round) => $"collected.{round.BoardKey()}";

    /// <param name="Position">0 for the first place.</param>
    public sealed record Outcome(int Position, string NextTier);

    public sealed record Finish(string Tier, int Position);
}
