namespace Vantor;

/// <summary>The tiers of a leaderboard and their prizes.</summary>
public sealed class LeaderboardConfig;
