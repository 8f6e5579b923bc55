/*
 * Sends the player's outside accounts to the game server through the backend manager. Most links
 * are a single call, but the Facebook one has two steps: it asks the service for a profile, waits
 * for one of two events, and only then calls the server. The service and both callbacks are kept
 * in fields in between, so only one such link can be under way. LinkUserAccount may instead find
 * that the account has a save, and then reports a preview for the player to choose from.
 */
using System.Globalization;
using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>Telling the game server who the player is elsewhere.</summary>
public sealed partial class VantorUserData
{
    /// <summary>The service that is asked for the player's profile, for a link under way.</summary>
    private FacebookService? facebookService;

    /// <summary>
    /// Held only between asking for the profile and calling the server; ForgetLink clears them.
    /// </summary>
    private OnServiceCallSuccess? onLinkSuccess;
    private OnServiceCallError? onLinkError;

    /// <summary>Told by the server when two games compete for an account, because at an event nothing of the alley is loaded.</summary>
    public int seasonsCompletedInAlley { get; private set; }

    public void SetIncludeGameServiceId(bool option) => backendManager.includeGameServiceId = option;

    /// <summary>Ties the player's save to an account of an outside service.</summary>
    /// <param name="onLinkConflict">the account has a save already: shows it, to let the player choose</param>
    /// <param name="selectedAccount">what the player has chosen</param>
    public void LinkUserAccount(
        Action<bool>? onLinkSuccess,
        Action<UserDataPreview>? onLinkConflict,
        string gameServiceUserId,
        string gameServiceName,
        SelectAccountOption selectedAccount,
        bool forceLink,
        OnServiceCallError? onError = null
    )
    {
        // Since both game service fields are set here, the backend manager leaves them alone and
        // doesn't put in the current account. No choice is sent as "", otherwise the option's own
        // name, such as "platform".
        var fields = new Dictionary<string, string>
        {
            ["forceAccountLink"] = forceLink ? "true" : "false",
            ["selectedAccount"] = selectedAccount == SelectAccountOption.none ? "" : selectedAccount.ToString(),
            ["gameServiceId"] = gameServiceUserId,
            ["gameServiceName"] = gameServiceName,
        };
        backendManager.MakeServiceCallAsync(
            "service/linkGameServiceId",
            fields,
            reply =>
            {
                // A forced link takes the reply as success without looking for a conflict, and
                // leaves includeGameServiceId as it is.
                if (forceLink)
                    onLinkSuccess?.Invoke(true);
                else
                    HandleLinkUserAccountResponse(reply, onLinkSuccess, onLinkConflict);
            },
            onError ?? Fail
        );
    }

    public void IsUidLinked(
        string gameServiceName,
        string gameServiceUid,
        OnServiceCallSuccess? onSuccess,
        OnServiceCallError? onError
    ) =>
        backendManager.MakeServiceCallAsync(
            "service/isUIDLinked",
            new()
            {
                ["uid"] = userID.ToString(CultureInfo.InvariantCulture),
                ["gameServiceName"] = gameServiceName,
                ["gameServiceId"] = gameServiceUid,
            },
            onSuccess,
            onError
        );

    /// <summary>Also tells name and picture, where the social network tells them.</summary>
    public void LinkFacebookAccount(OnServiceCallSuccess? onLinkSuccess, OnServiceCallError? onLinkError)
    {
        // A link still waiting for its profile is dropped: its handlers are removed, so the coming
        // profile is sent once, and its callbacks are not called.
        ForgetLink();
        if (ServiceLocator.Get<FacebookService>() is not { IsActiveAndAuthenticated: true } service)
        {
            // Unlike a server failure, this one is reported before the method returns.
            onLinkError?.Invoke(BackendResponseError.ClientError, "Nobody is signed in at the social network");
            return;
        }

        (facebookService, this.onLinkSuccess, this.onLinkError) = (service, onLinkSuccess, onLinkError);
        // Fields and handlers are in place before the profile is requested, so that even an answer
        // given within RetrievePlayerInfo is caught.
        service.onFBUserDataCreatedSuccess += SendFacebookAccount;
        service.onFBUserDataCreatedError += SendFacebookAccountWithoutProfile;
        service.RetrievePlayerInfo();
    }

    public void LinkPlayFabAccount(OnServiceCallSuccess? onLinkSuccess, OnServiceCallError? onLinkError)
    {
        // Without the service the call is still made, with both fields empty.
        var service = ServiceLocator.Get<PlayFabService>();
        backendManager.MakeServiceCallAsync(
            "service/updateUserPlayFabId",
            new() { ["playFabId"] = service?.playfabId ?? "", ["playFabName"] = service?.GetServiceName() ?? "" },
            onLinkSuccess,
            onLinkError
        );
    }

    public void UnlinkFacebookAccount(OnServiceCallSuccess? onLinkSuccess, OnServiceCallError? onLinkError) =>
        backendManager.MakeServiceCallAsync("service/facebookLogout", null, onLinkSuccess, onLinkError);

    private void HandleLinkUserAccountResponse(
        JsonElement reply,
        Action<bool>? onLinkSuccess,
        Action<UserDataPreview>? onLinkConflict
    )
    {
        // Details of another user in the reply mean a conflict. The link isn't finished then, so
        // success isn't reported and includeGameServiceId stays unchanged.
        if (reply.TryGetProperty("gameServiceUserDetails", out var other) && other.IsInitialized())
        {
            // This count is read from the reply itself, while the preview below is read from the
            // other save. The preview's level is the season being played, so 4 completed seasons
            // show as level 5.
            seasonsCompletedInAlley = (int)Number(reply, "totalSeasonsCompleted");
            onLinkConflict?.Invoke(
                new(
                    (int)Number(other, "uid"),
                    (int)Number(other, "totalSeasonsCompleted") + 1,
                    Number(other, "lastPlayed"),
                    (int)Number(other, "eggs"),
                    (int)Number(other, "beer")
                )
            );
            return;
        }

        // With the account linked, later calls may name the game service again.
        backendManager.includeGameServiceId = true;
        onLinkSuccess?.Invoke(true);
    }

    /// <summary>
    /// A failed profile request doesn't stop the link; it goes out with id and service name only.
    /// </summary>
    private void SendFacebookAccountWithoutProfile() => SendFacebookAccount(null);

    /// <summary>
    /// Runs only as a handler of the profile events, which are subscribed just while
    /// facebookService is set.
    /// </summary>
    private void SendFacebookAccount(FacebookUserData? profile)
    {
        var fields = new Dictionary<string, string>
        {
            ["facebookId"] = facebookService!.GetUserId(),
            ["facebookServiceName"] = facebookService.GetServiceName(),
        };
        if (profile is not null)
            (fields["facebookName"], fields["facebookAvatar"]) = (profile.name, profile.avatarURL);

        // The callbacks are copied first because ForgetLink clears them. Forgetting before the
        // call also removes the handlers, so a further profile event doesn't send the account
        // again.
        var (onSuccess, onError) = (onLinkSuccess, onLinkError);
        ForgetLink();
        backendManager.MakeServiceCallAsync("service/updateUserFacebookId", fields, onSuccess, onError);
    }

    private void ForgetLink()
    {
        // With no link under way there is nothing to unsubscribe, so this can be called at any
        // time.
        if (facebookService is not null)
        {
            facebookService.onFBUserDataCreatedSuccess -= SendFacebookAccount;
            facebookService.onFBUserDataCreatedError -= SendFacebookAccountWithoutProfile;
        }

        facebookService = null;
        onLinkSuccess = null;
        onLinkError = null;
    }
}
