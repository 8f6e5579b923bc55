using Tessaro.Engine;

namespace Vantor;

/// <summary>Stands in for a social network. It knows only this player; the friends are kept by the hosted backend.</summary>
public sealed class LocalSocialNetwork : ISocialNetwork
{
    /// <summary>What the player has allowed; there as long as the player is signed in.</summary>
    private const string PermissionsKey = "LocalSocialNetwork.permissions";

    private const string NameKey = "LocalSocialNetwork.name";
    private const string IdKey = "LocalSocialNetwork.id";
    private const string FirstName = "first_name";

    public StandInAnswer Answer { get; set; }

    /// <summary>Seconds until a sign-in is answered.</summary>
    public float Delay { get; set; }

    /// <summary>Shows the sheet with the last name; answers null if it is cancelled. Unset while the game has no screens.</summary>
    public Action<string, Action<SocialProfileChoice?>>? AskForProfile { get; set; }

    /// <summary>What the player doesn't allow when no sheet asks.</summary>
    public HashSet<string> DeclinedPermissions { get; } = [];

    /// <summary>What the network tells of the player. Other players see the name, so it is a made-up one.</summary>
    public Dictionary<string, string> Profile { get; } = new() { [FirstName] = "Alley Boss" };

    /// <summary>Made up at the first sign-in, so that no two players of a server share one.</summary>
    public string UserId
    {
        get
        {
            if (!Preferences.Has(IdKey))
                Preferences.SetString(IdKey, Guid.NewGuid().ToString("N"));
            return Preferences.GetString(IdKey);
        }
    }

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
                if (Preferences.Has(NameKey))
                    Profile[FirstName] = Preferences.GetString(NameKey);
                if (Preferences.Has(PermissionsKey))
                    IssueToken(Preferences.GetString(PermissionsKey).Split(',', StringSplitOptions.RemoveEmptyEntries));
                onEnded();
            },
            onEnded
        );

    public void ActivateApp() { }

    public void LogIn(IReadOnlyList<string> permissions, Action onEnded)
    {
        if (AskForProfile is not { } ask)
        {
            Join(permissions.Except(DeclinedPermissions), onEnded);
            return;
        }

        ask(Preferences.GetString(NameKey), choice =>
        {
            if (choice is null)
            {
                onEnded();
                return;
            }

            Profile[FirstName] = choice.Name;
            Join(
                permissions.Where(permission => choice.FindsFriends || permission != FacebookService.FriendsPermission),
                onEnded
            );
        });
    }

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

    private void Join(IEnumerable<string> permissions, Action onEnded) =>
        Answer.Give(
            () =>
            {
                IssueToken([.. permissions]);
                Preferences.SetString(PermissionsKey, string.Join(',', permissions));
                Preferences.SetString(NameKey, Profile.GetValueOrDefault(FirstName, ""));
                Preferences.Save();
                onEnded();
            },
            onEnded,
            Delay
        );

    /// <summary>Each start has a new one, so that none is ever stored.</summary>
    private void IssueToken(string[] permissions) => AccessToken = new(UserId, Guid.NewGuid().ToString("N"), permissions);
}

/// <summary>What the player has entered to join the social network.</summary>
public sealed record SocialProfileChoice(string Name, bool FindsFriends);
