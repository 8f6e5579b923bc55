namespace Vantor;

/// <summary>Who the player is at the hosted backend.</summary>
public readonly record struct HostedLogin(string PlayerId, bool IsNewlyCreated);

public sealed record HostedBackendError(string Code, string Message);

/// <param name="Position">0 for the first</param>
public sealed record HostedLeaderboardEntry(string PlayerId, int Position, int Value, string DisplayName, string AvatarUrl);

/// <param name="Body">JSON text that the news dialog reads</param>
public sealed record HostedNewsItem(string Id, DateTime Time, string Title, string Body);
