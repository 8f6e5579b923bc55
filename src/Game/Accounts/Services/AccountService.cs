using Tessaro.Engine;

namespace Vantor;

/// <summary>Brings the player's accounts together: social network, hosted backend and game server.</summary>
public sealed class AccountService
{
    public event Action? onPlayFabFacebookLinkSuccess;

    public event Action? onPlayFabFacebookLinkError;

    public event Action? onSignInPlayFabWithFacebookSuccess;

    public event Action? onSignInPlayFabWithFacebookError;

    public event Action? onFacebookPlayFabSignOutSuccess;

    public event Action? onFacebookPlayFabSignOutError;

    public bool isInitialized { get; private set; }

    public void Initialize() => isInitialized = true;

    /// <summary>Signs in at the hosted backend as the player of the social network, and tells the game server of both.</summary>
    public void LinkFacebookAndPlayFab(VantorUserData userData)
    {
        SignIn(LinkFacebook, () => onPlayFabFacebookLinkError?.Invoke());

        void LinkFacebook() => userData.LinkFacebookAccount(_ => LinkPlayFab(), Fail);

        void LinkPlayFab() => userData.LinkPlayFabAccount(_ => onPlayFabFacebookLinkSuccess?.Invoke(), Fail);

        void Fail(BackendResponseError error, string message)
        {
            Log.Warning($"The game server doesn't link the accounts: {message}");
            onPlayFabFacebookLinkError?.Invoke();
        }
    }

    public void SignInPlayFabWithFacebook() =>
        SignIn(() => onSignInPlayFabWithFacebookSuccess?.Invoke(), () => onSignInPlayFabWithFacebookError?.Invoke());

    public void FacebookAndPlayFabSignOut()
    {
        if (FindServices() is not var (social, hosted))
        {
            onFacebookPlayFabSignOutError?.Invoke();
            return;
        }

        social.SignOut(hasSignedOut =>
        {
            if (!hasSignedOut)
            {
                onFacebookPlayFabSignOutError?.Invoke();
                return;
            }

            onFacebookPlayFabSignOutSuccess?.Invoke();
            if (hosted.isSignedIn)
                hosted.SignOut();
        });
    }

    private static (FacebookService Social, PlayFabService Hosted)? FindServices()
    {
        if (ServiceLocator.Get<FacebookService>() is { } social && ServiceLocator.Get<PlayFabService>() is { } hosted)
            return (social, hosted);

        Log.Warning("The social network or the hosted backend hasn't been started.");
        return null;
    }

    private static void SignIn(Action onSuccess, Action onError)
    {
        if (FindServices() is not var (social, hosted))
            onError();
        else if (social.IsActiveAndAuthenticated)
            hosted.SignInWithFacebook(social.AccessToken, onSuccess, onError);
        else
        {
            Log.Warning("Nobody is signed in at the social network.");
            onError();
        }
    }
}
