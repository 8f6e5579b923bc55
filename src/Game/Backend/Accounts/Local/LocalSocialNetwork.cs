namespace Vantor;

/// <summary>A social network of one: the player at this computer, without friends.</summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    public StandInAnswer Answer { get; set; }

    /// <summary>What the player doesn't allow when he signs in.</summary>
    public HashSet<string> DeclinedPermissions { get; } = [];

    /// <summary>What the network tells of the player.</summary>
    public Dictionary<string, string> Profile { get; } = new() { ["first_name"] = Environment.UserName };

    public string UserId { get; set; } = "local";

    public int InvitedFriends { get; set; }

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => AccessToken is not null;

    public SocialAccessToken? AccessToken { get; private set; }

    public void Initialize(Action onEnded) =>
        Answer.Give(
            () =>
            {
                IsInitialized = true;
                onEnded();
            },
            onEnded
        );

    public void ActivateApp() { }

    public void LogIn(IReadOnlyList<string> permissions, Action onEnded) =>
        Answer.Give(
            () =>
            {
                AccessToken = new(UserId, Guid.NewGuid().ToString("N"), [.. permissions.Except(DeclinedPermissions)]);
                onEnded();
            },
            onEnded
        );

    public void LogOut() => AccessToken = null;

    public void RefreshAccessToken() { }

    public void GetProfile(IReadOnlyList<string> fields, Action<IReadOnlyDictionary<string, string>?> onAnswer) =>
        Answer.Give(() => onAnswer(Profile.Where(entry => fields.Contains(entry.Key)).ToDictionary()), () => onAnswer(null));

    /// <summary>There is none.</summary>
    public string GetPictureUrl(string userId) => "";

    public void InviteFriends(string message, Action<int> onAnswer) =>
        Answer.Give(() => onAnswer(InvitedFriends), () => onAnswer(0));
}
