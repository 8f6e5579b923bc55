using Tessaro.Engine;

namespace Vantor;

/// <summary>The player at the hosted backend, with its leaderboards and news.</summary>
public sealed class PlayFabService(IHostedBackend backend)
{
    private PlayFabServiceConfig? config;
    private object? newestLogin;

    public event Action<IReadOnlyList<HostedLeaderboardEntry>>? onLeaderboardResults;

    public event Action<HostedBackendError>? onLeaderboardError;

    public event Action<IReadOnlyList<HostedNewsItem>>? onTitleNewsResults;

    public event Action? onTitleNewsError;

    public bool isInitialized => config is not null;

    public bool isSignedIn => backend.IsLoggedIn;

    public string playfabId { get; private set; } = "";

    public void Initialize(PlayFabServiceConfig config) => this.config = config;

    public bool IsServiceInitialized() => isInitialized;

    public string GetServiceName() => isInitialized && isSignedIn ? "playFab" : "";

    public string GetTitleNewsImagesLocation() => config?.titleNewsImagesLocation ?? "";

    public void SignInWithCustomId(string customId, Action? onSuccess, Action? onError) =>
        SignIn((succeed, fail) => backend.LogInWithCustomId(customId, succeed, fail), (_, done) => done(), onSuccess, onError);

    /// <summary>A new account also gets the player's name and picture of the social network.</summary>
    public void SignInWithFacebook(string accessToken, Action? onSuccess, Action? onError) =>
        SignIn(
            (succeed, fail) => backend.LogInWithSocialToken(accessToken, succeed, fail),
            (login, done) =>
            {
                if (login.IsNewlyCreated)
                    CopyProfile(done);
                else
                    done();
            },
            onSuccess,
            onError
        );

    public void SignOut() => backend.ForgetCredentials();

    public void GetLeaderboard(string leaderboardId, int startingRank)
    {
        if (config is null)
            return;

        backend.GetLeaderboard(
            leaderboardId,
            startingRank,
            config.maxLeaderboardResults,
            entries => onLeaderboardResults?.Invoke(entries),
            error => onLeaderboardError?.Invoke(error)
        );
    }

    public void GetFacebookFriendLeaderboard(string leaderboardId, int? version)
    {
        if (config is null)
            return;

        backend.GetFriendLeaderboard(
            leaderboardId,
            version,
            config.maxLeaderboardResults,
            entries => onLeaderboardResults?.Invoke(entries),
            error => onLeaderboardError?.Invoke(error)
        );
    }

    /// <summary>News are for everybody: players who aren't signed in read them as a guest.</summary>
    public void LoadTitleNews(int numberOfNewsItems)
    {
        if (isSignedIn)
            RequestTitleNews(numberOfNewsItems, isAnonymous: false);
        else
        {
            SignInWithCustomId(
                config?.anonymousNewsUser ?? "",
                () => RequestTitleNews(numberOfNewsItems, isAnonymous: true),
                () => onTitleNewsError?.Invoke()
            );
        }
    }

    private void SignIn(
        Action<Action<HostedLogin>, Action<HostedBackendError>> logIn,
        Action<HostedLogin, Action> complete,
        Action? onSuccess,
        Action? onError
    )
    {
        if (!isInitialized)
            return;

        var thisLogin = newestLogin = new object(); // another one takes its place
        logIn(
            login =>
            {
                if (thisLogin != newestLogin)
                    return;

                playfabId = login.PlayerId;
                complete(login, () => onSuccess?.Invoke());
            },
            _ =>
            {
                if (thisLogin == newestLogin)
                    onError?.Invoke();
            }
        );
    }

    /// <summary>A profile is nice to have: the player is signed in without it, too.</summary>
    private void CopyProfile(Action onEnded)
    {
        if (ServiceLocator.Get<FacebookService>() is not { IsActiveAndAuthenticated: true } social)
        {
            Log.Error("Nobody is signed in at the social network: the new account stays without name and picture.");
            onEnded();
            return;
        }

        social.onFBUserDataCreatedSuccess += HandleProfile;
        social.onFBUserDataCreatedError += HandleError;
        social.RetrievePlayerInfo();

        void HandleProfile(FacebookUserData profile)
        {
            StopListening();
            var name = profile.name.Length > config!.maxUserNameLength ? profile.name[..config.maxUserNameLength] : profile.name;
            backend.SetDisplayName(name, SetAvatar, _ => SetAvatar());

            void SetAvatar() => backend.SetAvatarUrl(profile.avatarURL, onEnded, _ => onEnded());
        }

        void HandleError()
        {
            StopListening();
            onEnded();
        }

        void StopListening()
        {
            social.onFBUserDataCreatedSuccess -= HandleProfile;
            social.onFBUserDataCreatedError -= HandleError;
        }
    }

    /// <summary>The newest item alone is picked out of two.</summary>
    private void RequestTitleNews(int numberOfNewsItems, bool isAnonymous)
    {
        var login = newestLogin;
        var isNewestOnly = numberOfNewsItems == 1;
        backend.GetTitleNews(isNewestOnly ? 2 : numberOfNewsItems, HandleNews, _ => HandleError());

        void HandleNews(IReadOnlyList<HostedNewsItem> news)
        {
            EndAnonymousLogin();
            onTitleNewsResults?.Invoke(isNewestOnly ? [.. news.Take(1)] : news);
        }

        void HandleError()
        {
            EndAnonymousLogin();
            onTitleNewsError?.Invoke();
        }

        void EndAnonymousLogin()
        {
            if (isAnonymous && login == newestLogin)
                SignOut(); // or the player has signed in meanwhile
        }
    }
}

/// <summary>How the game uses the hosted backend.</summary>
[Authored]
public sealed class PlayFabServiceConfig : DataAsset
{
    /// <summary>The login of players who read the news without being signed in.</summary>
    [Authored]
    public string anonymousNewsUser { get; private set; } = "";

    [Authored]
    public int maxLeaderboardResults { get; private set; } = 100;

    [Authored]
    public int maxUserNameLength { get; private set; } = 25;

    /// <summary>Where the pictures of the news are.</summary>
    [Authored]
    public string titleNewsImagesLocation { get; private set; } = "";
}

/// <summary>What the social network tells of the player.</summary>
public sealed record FacebookUserData(string name, string avatarURL);
