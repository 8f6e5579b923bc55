using Tessaro.Engine;

namespace Vantor;

/// <summary>The player at the social network: the profile, and whether the game may ask for friends.</summary>
public sealed class FacebookService(ISocialNetwork network) : IFirstPartyService
{
    public const string FriendsPermission = "user_friends";

    private static readonly string[] ReadPermissions = ["public_profile", "email", FriendsPermission];

    public event Action<FacebookUserData>? onFBUserDataCreatedSuccess;

    public event Action? onFBUserDataCreatedError;

    /// <summary>How many friends the player has invited.</summary>
    public event Action<int>? onInviteAppRequestResponse;

    /// <summary>The profile as it was last read.</summary>
    public FacebookUserData? facebookUserData { get; private set; }

    public bool IsActive { get; private set; }

    public bool IsPlayerAuthenticated => network.IsLoggedIn;

    public bool IsActiveAndAuthenticated => IsPlayerAuthenticated && IsActive;

    /// <summary>Proves to the hosted backend who the player is; empty while signed out.</summary>
    public string AccessToken => network.AccessToken?.Token ?? "";

    public string GetUserId() => IsActiveAndAuthenticated ? network.AccessToken?.UserId ?? "" : "";

    public string GetServiceName() => IsActiveAndAuthenticated ? "facebook" : "";

    public void Initialize()
    {
        if (network.IsInitialized)
            network.ActivateApp();
        else
            network.Initialize(InitCallback);
        IsActive = true;
    }

    public void Activate() => IsActive = true;

    public void Deactivate() => IsActive = false;

    public void SignIn(Action<bool>? onLogin, bool silent) => network.LogIn(ReadPermissions, () =>
        {
            IsActive = network.IsLoggedIn;
            onLogin?.Invoke(IsActive);
        });

    public void SignOut(Action<bool>? onLogOut)
    {
        network.LogOut();
        IsActive = false;
        onLogOut?.Invoke(true);
    }

    public bool IsFriendsPermissionsActive()
    {
        if (!IsActiveAndAuthenticated || network.AccessToken is not { } token)
        {
            Log.Warning("Nobody is signed in at the social network: there is no permission to ask for friends.");
            return false;
        }

        network.RefreshAccessToken();
        return token.Permissions.Contains(FriendsPermission);
    }

    /// <summary>Reads name and picture; one of the profile events tells the end.</summary>
    public void RetrievePlayerInfo()
    {
        if (!IsActiveAndAuthenticated)
            return;

        var avatarUrl = network.GetPictureUrl(GetUserId());
        network.GetProfile(["first_name", "last_name"], profile =>
        {
            if (profile is null)
            {
                Log.Warning("The social network doesn't tell the player's profile.");
                onFBUserDataCreatedError?.Invoke();
                return;
            }

            facebookUserData = new(NameOf(profile), avatarUrl);
            onFBUserDataCreatedSuccess?.Invoke(facebookUserData);
        });
    }

    public void SendInviteAppRequestNonUsers(string message) =>
        network.InviteFriends(message, invited => onInviteAppRequestResponse?.Invoke(invited));

    private static string NameOf(IReadOnlyDictionary<string, string> profile) =>
        profile.GetValueOrDefault("first_name", "") + (profile.TryGetValue("last_name", out var lastName) ? " " + lastName : "");

    private void InitCallback()
    {
        if (!network.IsInitialized)
        {
            Log.Warning("The social network can't be reached.");
            return;
        }

        network.ActivateApp();
        if (network.IsLoggedIn)
            ValidateAccessTokenOnInit();
    }

    /// <summary>The network may have ended a sign-in that this device still remembers.</summary>
    private void ValidateAccessTokenOnInit() => network.GetProfile(["first_name"], profile =>
        {
            if (profile is null || !profile.ContainsKey("first_name"))
                SignOut(null);
        });
}

public static class FacebookAudienceSettings
{
    /// <summary>Only one platform asks its players; on this one there is nothing to tell the network.</summary>
    public static void SetAdvertiserTrackingEnabled(bool isEnabled) { }
}
