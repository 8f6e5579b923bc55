using Tessaro.Engine;

namespace Vantor;

/// <summary>A social network of one: the player at this computer, without friends.</summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    /// <summary>What the player has allowed; there as long as the player is signed in.</summary>
    private const string PermissionsKey = "LocalSocialNetwork.permissions";

    public StandInAnswer Answer { get; set; }

    /// <summary>What the player doesn't allow when he signs in.</summary>
    public HashSet<string> DeclinedPermissions { get; } = [];

    /// <summary>What the network tells of the player. Other players see the name, so it is a made-up one.</summary>
    public Dictionary<string, string> Profile { get; } = new() { ["first_name"] = "Alley Boss" };

    public string UserId { get; set; } = "local";

    public int InvitedFriends { get; set; }

    public bool IsInitialized { get; private set; }

    public bool IsLoggedIn => AccessToken is not null;

    public SocialAccessToken? AccessToken { get; private set; }

    private static Preferences Preferences => Stage.Current.Get<Preferences>();

    public void Initialize(Action onEnded) =>
        Answer.Give(
            () =>
            {
                IsInitialized = true;
                if (Preferences.Has(PermissionsKey))
                    IssueToken(Preferences.GetString(PermissionsKey).Split(',', StringSplitOptions.RemoveEmptyEntries));
                onEnded();
            },
            onEnded
        );

    public void ActivateApp() { }

    public void LogIn(IReadOnlyList<string> permissions, Action onEnded) =>
        Answer.Give(
            () =>
            {
                string[] allowed = [.. permissions.Except(DeclinedPermissions)];
                IssueToken(allowed);
                Preferences.SetString(PermissionsKey, string.Join(',', allowed));
                Preferences.Save();
                onEnded();
            },
            onEnded
        );

    public void LogOut()
    {
        AccessToken = null;
        Preferences.Delete(PermissionsKey);
        Preferences.Save();
    }

    public void RefreshAccessToken() { }

    public void GetProfile(IReadOnlyList<string> fields, Action<IReadOnlyDictionary<string, string>?> onAnswer) =>
        Answer.Give(() => onAnswer(Profile.Where(entry => fields.Contains(entry.Key)).ToDictionary()), () => onAnswer(null));

    /// <summary>There is none.</summary>
    public string GetPictureUrl(string userId) => "";

    public void InviteFriends(string message, Action<int> onAnswer) =>
        Answer.Give(() => onAnswer(InvitedFriends), () => onAnswer(0));

    /// <summary>Each start has a new one, so that none is ever stored.</summary>
    private void IssueToken(string[] permissions) => AccessToken = new(UserId, Guid.NewGuid().ToString("N"), permissions);
}
