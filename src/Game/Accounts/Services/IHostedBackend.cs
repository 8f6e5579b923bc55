namespace Vantor;

/// <summary>The hosted service that keeps the friends' leaderboards and the news. Each call answers one of its callbacks.</summary>
public interface IHostedBackend
{
    bool IsLoggedIn { get; }

    /// <summary>Makes the account where there is none.</summary>
    void LogInWithCustomId(string customId, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError);

    void LogInWithSocialToken(string accessToken, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError);

    void ForgetCredentials();

    void SetDisplayName(string name, Action onSuccess, Action<HostedBackendError> onError);

    void SetAvatarUrl(string url, Action onSuccess, Action<HostedBackendError> onError);

    void GetLeaderboard(
        string statistic,
        int start,
        int count,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onSuccess,
        Action<HostedBackendError> onError
    );

    /// <summary>The friends around the player, with names and pictures.</summary>
    /// <param name="version">which run of the statistic; null for the current one</param>
    void GetFriendLeaderboard(
        string statistic,
        int? version,
        int count,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onSuccess,
        Action<HostedBackendError> onError
    );

    /// <summary>Newest first.</summary>
    void GetTitleNews(int count, Action<IReadOnlyList<HostedNewsItem>> onSuccess, Action<HostedBackendError> onError);
}

/// <summary>Who the player is at the hosted backend.</summary>
public readonly record struct HostedLogin(string PlayerId, bool IsNewlyCreated);

public sealed record HostedBackendError(string Code, string Message);

/// <param name="Position">0 for the first</param>
public sealed record HostedLeaderboardEntry(string PlayerId, int Position, int Value, string DisplayName, string AvatarUrl);

/// <param name="Body">JSON text that the news dialog reads</param>
public sealed record HostedNewsItem(string Id, DateTime Time, string Title, string Body);
