namespace Vantor;

/// <summary>The social network at which the game is registered.</summary>
public interface ISocialNetwork
{
    bool IsInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>Null while nobody is signed in.</summary>
    SocialAccessToken? AccessToken { get; }

    /// <summary>Also calls back after a failure. The network isn't initialised then.</summary>
    void Initialize(Action onEnded);

    void ActivateApp();

    /// <param name="onEnded">whether the player signed in, <see cref="IsLoggedIn"/> says</param>
    void LogIn(IReadOnlyList<string> permissions, Action onEnded);

    void LogOut();

    void RefreshAccessToken();

    /// <summary>Fields of the player's own profile; null where the network doesn't answer with any.</summary>
    void GetProfile(IReadOnlyList<string> fields, Action<IReadOnlyDictionary<string, string>?> onAnswer);

    string GetPictureUrl(string userId);

    /// <summary>Lets the player invite friends who don't play yet.</summary>
    /// <param name="onAnswer">told how many were invited</param>
    void InviteFriends(string message, Action<int> onAnswer);
}

/// <summary>Proves to others who the player is at the social network. Never logged.</summary>
public sealed record SocialAccessToken(string UserId, string Token, IReadOnlyCollection<string> Permissions)
{
    public override string ToString() => $"token of {UserId}";
}
