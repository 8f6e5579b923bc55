/*
 * Signs the player in or out from one button, depending on whether they are already authenticated.
 * Signing in waits for the service's answer, links the account on the game server and, if the wait
 * was still on, shows a notice. Signing out begins only once the player confirms it, and has the
 * server forget the link after it succeeds. Listeners on AccountService hang on nested lifetimes,
 * so they go with the operation or with the dialog.
 */
using Tessaro.Engine;

namespace Vantor;

/// <summary>What the settings' button for the social network does: joins it, or asks whether to leave it.</summary>
/// <param name="lifetime">That of the dialog with the button.</param>
public sealed class SocialConnection(ScreenServices services, Lifetime lifetime)
{
    private const string Subsource = "settings";

    /// <summary>The player has joined or left.</summary>
    public event Action? onChanged;

    /// <summary>
    /// Raised on leaving only, right after onChanged.
    /// </summary>
    public event Action? onSignedOut;

    private static FacebookService? Social => ServiceLocator.Get<FacebookService>();

    /// <summary>
    /// A service that is registered but not yet initialized counts as missing, so callers have just
    /// null to handle.
    /// </summary>
    private static AccountService? Accounts =>
        ServiceLocator.Get<AccountService>() is { isInitialized: true } accounts ? accounts : null;

    public void HandleFacebookButtonPressed()
    {
        if (Social is not { } social)
            Log.Warning("Settings Dialog - Facebook Service is null!");
        else if (social.IsActiveAndAuthenticated)
            Confirm(isLogIn: false, SignOut);
        else
            SignIn(social);
    }

    private static void WithAccounts(Action<AccountService> use)
    {
        if (Accounts is { } accounts)
            use(accounts);
        else
            Log.Error("Service Locator cannot retrieve AccountService.");
    }

    private void SignIn(FacebookService social)
    {
        var waiting = lifetime.WaitForService(services, null, FacebookLoginDialog.FACEBOOK_TIMEOUT, HandleError);
        Report(UIEventTypes.FACEBOOK_CONNECT);
        social.SignIn(HandleAnswer, silent: false);

        void HandleAnswer(bool hasSignedIn)
        {
            // Must be read before End, after which the wait has ended in any case. Once the wait
            // has timed out, HandleError has already run: a late failure then isn't reported
            // twice, and a late success is still linked but brings up no notice.
            var isAwaited = !waiting.HasEnded;
            waiting.End();
            if (hasSignedIn)
                HandleSignedIn(isAwaited);
            else if (isAwaited && !Stage.Current.Get<SheetState>().WasCancelled)
                HandleError();
        }
    }

    private void HandleSignedIn(bool isAwaited)
    {
        WithAccounts(Link);
        // Linking goes ahead even if the dialog has gone, but its handlers must not be called any
        // more.
        if (!lifetime.HasEnded)
            onChanged?.Invoke();
        if (isAwaited)
            Confirm(isLogIn: true, null);
    }

    /// <summary>Until the game server knows of the sign-in no friend sees the player, so a failure is worth telling.</summary>
    private void Link(AccountService accounts)
    {
        // The listeners are added before the call below, so that an answer given at once isn't
        // missed. Without the dialog the link is still made, but nobody is told of a failure.
        if (!lifetime.HasEnded)
        {
            // Holds both listeners, so that whichever answer comes first removes the two together.
            var linking = lifetime.Nested();
            linking.Follow(accounts, nameof(accounts.onPlayFabFacebookLinkSuccess), linking.End);
            linking.Follow(accounts, nameof(accounts.onPlayFabFacebookLinkError), () =>
            {
                linking.End();
                services.ShowServerError();
            });
        }

        accounts.LinkFacebookAndPlayFab(services.userData);
    }

    private void SignOut() =>
        WithAccounts(accounts =>
        {
            // Listens just for the length of the call: End follows it directly, so only a result
            // raised before FacebookAndPlayFabSignOut returns is heard.
            var signingOut = lifetime.Nested();
            signingOut.Follow(accounts, nameof(accounts.onFacebookPlayFabSignOutSuccess), HandleSignedOut);
            signingOut.Follow(accounts, nameof(accounts.onFacebookPlayFabSignOutError), HandleError);
            accounts.FacebookAndPlayFabSignOut();
            signingOut.End();
        });

    private void HandleSignedOut()
    {
        Report(UIEventTypes.FACEBOOK_DISCONNECT);
        // The player counts as signed out whatever the server replies. A failure is logged and
        // shown, and the events below don't wait for it.
        services.userData.UnlinkFacebookAccount(null, (_, message) =>
        {
            Log.Warning($"The game server still knows the player's social name: {message}");
            services.ShowServerError();
        });
        onChanged?.Invoke();
        onSignedOut?.Invoke();
    }

    private void HandleError()
    {
        Report(UIEventTypes.FACEBOOK_CONNECT_ERROR);
        services.ShowServiceError(services.shared.localizedFacebookService);
    }

    private void Confirm(bool isLogIn, Action? onContinue) =>
        services.OpenDialog<FacebookConfirmationDialog>(dialog =>
        {
            dialog.Init(services, isLogIn);
            // Adding null changes nothing, so the notice after a login closes without a next step.
            dialog.onFacebookLogOutContinue += onContinue;
        });

    /// <summary>
    /// Names the place of the press: with an event showing whose id is 12 it is "_12_", otherwise
    /// "_".
    /// </summary>
    private void Report(string eventType) =>
        UIEvent.Send(
            eventType,
            services.screenController.content.vantorContentData is { isEvent: true } fair ? $"_{fair.vantorEventId}_" : "_",
            Subsource
        );
}
