namespace Vantor;

/// <param name="Position">0 for the first</param>
public sealed record HostedLeaderboardEntry(string PlayerId, int Position, int Value, string DisplayName, string AvatarUrl);
