/*
 * Turns the operations of the hosted backend into calls to the game's own server, under paths that
 * start with hosted/. The public methods pack their arguments into string fields and hand them to
 * Call, which sends them and reads the "result" property of the reply as the type that the caller
 * expects. A failed call and an unreadable reply both reach the caller through onError. The only
 * state is IsLoggedIn, which a successful login sets and ForgetCredentials clears; the other calls
 * don't check it.
 */
using System.Globalization;
using System.Text.Json;

namespace Vantor;

/// <summary>The hosted backend as a part of the game's own server. The player's session there proves who logs in.</summary>
public sealed class ServerHostedBackend(IBackendManager server) : IHostedBackend
{
    public bool IsLoggedIn { get; private set; }

    /// <summary>
    /// The customId isn't sent, as LogIn passes no fields; the server has to know the player from
    /// the session.
    /// </summary>
    public void LogInWithCustomId(string customId, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError) =>
        LogIn("hosted/logInAsGuest", onSuccess, onError);

    /// <summary>
    /// The accessToken isn't sent either. Only the path tells this login from a guest's.
    /// </summary>
    public void LogInWithSocialToken(string accessToken, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError) =>
        LogIn("hosted/logIn", onSuccess, onError);

    /// <summary>
    /// Clears the local flag only; no call goes to the server.
    /// </summary>
    public void ForgetCredentials() => IsLoggedIn = false;

    /// <summary>
    /// The result is read as a bare JsonElement and dropped, but the reply must still have one, or
    /// onError runs instead.
    /// </summary>
    public void SetDisplayName(string name, Action onSuccess, Action<HostedBackendError> onError) =>
        Call<JsonElement>("hosted/setDisplayName", new() { ["name"] = name }, _ => onSuccess(), onError);

    public void SetAvatarUrl(string url, Action onSuccess, Action<HostedBackendError> onError) =>
        Call<JsonElement>("hosted/setAvatarUrl", new() { ["url"] = url }, _ => onSuccess(), onError);

    public void GetLeaderboard(
        string statistic,
        int start,
        int count,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onSuccess,
        Action<HostedBackendError> onError
    ) =>
        Call(
            "hosted/getLeaderboard",
            new()
            {
                ["statistic"] = statistic,
                ["start"] = Text(start),
                ["count"] = Text(count),
            },
            onSuccess,
            onError
        );

    public void GetFriendLeaderboard(
        string statistic,
        int? version,
        int count,
        Action<IReadOnlyList<HostedLeaderboardEntry>> onSuccess,
        Action<HostedBackendError> onError
    ) =>
        Call(
            "hosted/getFriendLeaderboard",
            new()
            {
                ["statistic"] = statistic,
                ["version"] = Text(version),
                ["count"] = Text(count),
            },
            onSuccess,
            onError
        );

    public void GetTitleNews(int count, Action<IReadOnlyList<HostedNewsItem>> onSuccess, Action<HostedBackendError> onError) =>
        Call("hosted/getTitleNews", new() { ["count"] = Text(count) }, onSuccess, onError);

    /// <summary>
    /// Null becomes an empty string, so the field is sent even without a value: a version of null
    /// gives "", 7 gives "7". The invariant culture keeps the device's language out of what the
    /// server must parse.
    /// </summary>
    private static string Text(int? number) => number?.ToString(CultureInfo.InvariantCulture) ?? "";

    private void LogIn(string path, Action<HostedLogin> onSuccess, Action<HostedBackendError> onError) =>
        Call<HostedLogin>(
            path,
            [],
            login =>
            {
                // Set before the callback, so that code run by onSuccess already sees the player
                // as logged in.
                IsLoggedIn = true;
                onSuccess(login);
            },
            onError
        );

    private void Call<T>(
        string path,
        Dictionary<string, string> fields,
        Action<T> onSuccess,
        Action<HostedBackendError> onError
    ) =>
        server.MakeServiceCallAsync(
            path,
            fields,
            reply =>
            {
                // A missing result and one that doesn't fit T end alike, as MalformedData.
                if (reply.TryGetProperty("result", out var data) && data.TryRead(out T? result))
                    onSuccess(result);
                else
                    onError(new(nameof(BackendResponseError.MalformedData), $"The reply to {path} can't be read"));
            },
            (error, message) => onError(new(error.ToString(), message))
        );
}
