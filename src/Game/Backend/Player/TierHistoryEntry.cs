namespace Vantor;

/// <summary>How one past leaderboard ended for the player.</summary>
public readonly record struct TierHistoryEntry(string? tier, long rank);
