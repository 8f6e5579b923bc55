/*
 * Signs the player in at the game server and takes the reply into the save. Load asks for the
 * advertising ID, then sends the request; the reply goes through ReadPlayer, and only if that
 * succeeds does the session key reach the backend manager and the callback run. A failed call or
 * an unreadable reply ends in Fail instead. ForgetSignIn undoes the subscription and clears what
 * was read.
 */
using System.Text.Json;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.PlayerID;
using Tessaro.Services.Trackwell;

namespace Vantor;

/// <summary>Signing in at the game server, and what its reply says of the player.</summary>
public sealed partial class VantorUserData
{
    private Action<IUserData>? onLoadCallback;

    public void Load(IGlobalUpdateManager globalUpdateManager, Action<IUserData>? callback)
    {
        onLoadCallback = callback;
        backendManager.onSeedTokenChange -= HandleSeedTokenUpdate; // of an earlier start
        backendManager.onSeedTokenChange += HandleSeedTokenUpdate;
        // The request waits for the advertising ID: "0" is sent if it could not be cached, an
        // empty text if it was cached but is null.
        PlayerID.CacheAdvertisingID(isCached =>
            backendManager.MakeServiceCallAsync(
                "service/loadUser",
                SignInFields(isCached ? PlayerID.GetAdvertisingID() ?? "" : "0"),
                HandleUserLoadSuccess,
                Fail
            )
        );
    }

    private static Dictionary<string, string> SignInFields(string advertisingId)
    {
        var language = SystemLanguage.Of(Stage.Current.Get<Device>().Language);
        return new()
        {
            ["email"] = "",
            ["advertisingId"] = advertisingId,
            ["facebookId"] = "",
            ["deviceModel"] = ThisDevice.Model,
            ["deviceOs"] = ThisDevice.System,
            ["ipAddress"] = IPManager.GetIP(IPType.IPv4) ?? "",
            ["language"] = language.Name,
            ["country"] = "",
            ["locale"] = language.Locale,
            ["token"] = Guid.NewGuid().ToString(), // so that an attempt which arrives late doesn't end this very session
        };
    }

    /// <summary>
    /// The parameter hides the property, so "this." is what makes the new token reach the save.
    /// </summary>
    private void HandleSeedTokenUpdate(int seedToken) => this.seedToken = seedToken;

    private void HandleUserLoadSuccess(JsonElement reply)
    {
        try
        {
            ReadPlayer(reply);
        }
        catch (Exception exception) when (exception is KeyNotFoundException or InvalidOperationException or FormatException)
        {
            Fail(BackendResponseError.MalformedData, exception.Message); // otherwise the start would wait forever
            return;
        }

        // Set before the callback runs, so that the key is in place for whatever the callback
        // starts.
        backendManager.SetSessionKey(sessionKey);
        onLoadCallback?.Invoke(this);
    }

    private static JsonElement Require(JsonElement data, string key) =>
        data.TryGetProperty(key, out var value)
            ? value
            : throw new KeyNotFoundException($"[VantorUserData] Could not find '{key}' key");

    /// <summary>
    /// Missing keys and a foreign session are rejected before anything is stored. A value of the
    /// wrong kind further down still throws, but leaves the earlier ones in the save.
    /// </summary>
    private void ReadPlayer(JsonElement reply)
    {
        var user = Require(reply, "user");
        foreach (var key in new[] { "sessionKey", "uid", "contentId", "isNew" })
            Require(user, key);

        var session = user.GetProperty("sessionKey").GetString()
            ?? throw new FormatException("[VantorUserData] The session has no key");
        // An empty stored key accepts any session; otherwise the reply must repeat the stored one.
        if (sessionKey.Length > 0 && session != sessionKey)
            throw new FormatException("[VantorUserData] Another session would get the state of the running game");

        sessionKey = session;
        userID = (int)user.GetProperty("uid").GetInt64();
        isNew = user.GetProperty("isNew").GetBoolean();
        seedToken = (int)user.GetProperty("seedToken").GetInt64();
        ReadLeaderboard(reply);

        if (user.TryGetArray(out var claimed, "claimedSocialRewards"))
            foreach (var id in claimed)
                SetSocialRewardClaimed("SocialReward" + id.GetString());
        // Written straight to the save, so onContentChanged is not raised as the contentId
        // property would do.
        if (user.TryGetString(out var content, "contentId"))
            gameSave.SetString("contentId", content);
        // The mere presence of "contentIdUpdated" drops the player's choice, whatever its value.
        TakeContentOverride(isOutdated: user.TryGetProperty("contentIdUpdated", out _));
    }

    /// <summary>Takes the content that the player chose before the restart. It counts for this start only.</summary>
    private void TakeContentOverride(bool isOutdated)
    {
        var chosen = VantorLoadUtility.GetLocalContentOverride();
        overrideContentId = isOutdated ? null : chosen;
        if (!VantorLoadUtility.HasContentOverride())
            return;

        Trackwell.Instance.SendEvent(new VantorActionEvent(VantorActionEvent.CONTENT_SWITCH, chosen));
        VantorLoadUtility.DeleteContentOverride();
    }

    private void ForgetSignIn()
    {
        // An empty element has none of the keys, so texts become null, numbers 0 and the version
        // -1.
        ReadLeaderboard(default);
        onLoadCallback = null;
        backendManager.onSeedTokenChange -= HandleSeedTokenUpdate;
        ForgetLink();
    }
}
