/*
 * Stands in for the hosted backend in tests, with state that they can set and read. Each call goes
 * through Give, which hands a success and a failure to Answer and so leaves to the test which of
 * them happens. The result is worked out only within the success, so a refused call changes no
 * state.
 */
namespace Vantor.Tests;

/// <summary>A hosted backend in memory. It remembers sign-ins, and has the news and leaderboards that it was given.</summary>
public sealed class TestHostedBackend : IHostedBackend
{
    private static readonly HostedBackendError Refused = new("ServiceUnavailable", "The service refuses the call");

    /// <summary>
    /// Outlives ForgetCredentials, so that an account that logs in again is known and not new.
    /// </summary>
    private readonly HashSet<string> accounts = [];

    public StandInAnswer Answer { get; set; }

    public bool IsLoggedIn { get; private set; }

    public string DisplayName { get; private set; } = "";

    public string AvatarUrl { get; private set; } = "";

    /// <summary>Newest first.</summary>
    public List<HostedNewsItem> News { get; } = [];

    /// <summary>By the statistic's name, best first.</summary>
    public Dictionary<string, List<HostedLeaderboardEntry>> Leaderboards { get; } = [];

    public void LogInWithCustomId(string customId, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError) =>
        LogIn(customId, onSuccess, onError);

    /// <summary>Tokens change, the player at this computer doesn't.</summary>
    public void LogInWithSocialToken(string accessToken, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError) =>
        LogIn("social", onSuccess, onError);

    /// <summary>
    /// Only the login is dropped; the name, the picture and the known accounts stay.
    /// </summary>
    public void ForgetCredentials() => IsLoggedIn = false;

    public void SetDisplayName(string name, Action onSuccess, Action<HostedBackendError> onError) =>
        Give(() => DisplayName = name, _ => onSuccess(), onError);

    public void SetAvatarUrl(string url, Action onSuccess, Action<HostedBackendError> onError) =>
        Give(() => AvatarUrl = url, _ => onSuccess(), onError);

    /// <summary>
    /// An unknown statistic gives an empty list and not an error. ToArray hands out a copy, which
    /// later changes to Leaderboards don't touch.
    /// </summary>
    public void GetLeaderboard(
        string statistic,
        int start,
        int count,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onSuccess,
        Action<HostedBackendError> onError
    ) => Give(() => Leaderboards.GetValueOrDefault(statistic, []).Skip(start).Take(count).ToArray(), onSuccess, onError);

    /// <summary>
    /// The version is ignored and every entry counts as a friend, from the first place on.
    /// </summary>
    public void GetFriendLeaderboard(
        string statistic,
        int? version,
        int count,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onSuccess,
        Action<HostedBackendError> onError
    ) => GetLeaderboard(statistic, 0, count, onSuccess, onError);

    public void GetTitleNews(int count, Action<IReadOnlyList<HostedNewsItem>> onSuccess, Action<HostedBackendError> onError) =>
        Give(() => News.Take(count).ToArray(), onSuccess, onError);

    private void LogIn(string account, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError) =>
        Give(
            () =>
            {
                IsLoggedIn = true;
                // HashSet.Add is true only for an account that wasn't there yet, which marks the
                // login as a new one.
                return new HostedLogin(account, accounts.Add(account));
            },
            onSuccess,
            onError
        );

    /// <summary>
    /// Answer is read when the call is made, so changing it afterwards affects later calls only.
    /// </summary>
    private void Give<T>(Func<T> result, Action<T> onSuccess, Action<HostedBackendError> onError) =>
        Answer.Give(() => onSuccess(result()), () => onError(Refused));
}
