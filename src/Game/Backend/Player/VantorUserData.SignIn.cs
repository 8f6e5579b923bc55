using System.Text.Json;
using Tessaro.Core;

namespace Vantor;

/// <summary>Signing in at the game server, and what its reply says of the player.</summary>
public sealed partial class VantorUserData
{
    private Action<IUserData>? onLoadCallback;

    public void Load(IGlobalUpdateManager globalUpdateManager, Action<IUserData>? callback)
    {
        onLoadCallback = callback;
        backendManager.MakeServiceCallAsync("service/loadUser", SignInFields(), HandleUserLoadSuccess, Fail);
    }

    private static Dictionary<string, string> SignInFields() => new()
    {
        ["email"] = "",
        ["advertisingId"] = "0",
        ["facebookId"] = "",
        ["deviceModel"] = "Desktop",
        ["deviceOs"] = System.Runtime.InteropServices.RuntimeInformation.OSDescription,
        ["ipAddress"] = "",
        ["language"] = "English",
        ["country"] = "",
        ["locale"] = "eng",
    };

    private void HandleUserLoadSuccess(JsonElement reply)
    {
        if (!reply.TryGetProperty("user", out var user))
        {
            Fail(BackendResponseError.MalformedData, "[VantorUserData] Could not find 'user' key");
            return;
        }

        foreach (var key in new[] { "sessionKey", "uid", "contentId", "isNew" })
        {
            if (user.TryGetProperty(key, out _)) continue;

            Fail(BackendResponseError.MalformedData, $"[VantorUserData] Could not find '{key}' key");
            return;
        }

        userID = (int)user.GetProperty("uid").GetInt64();
        sessionKey = user.GetProperty("sessionKey").GetString()!;
        isNew = user.GetProperty("isNew").GetBoolean();
        seedToken = (int)user.GetProperty("seedToken").GetInt64();
        ReadLeaderboard(reply);

        if (user.TryGetArray(out var claimed, "claimedSocialRewards"))
            foreach (var id in claimed) SetSocialRewardClaimed("SocialReward" + id.GetString());
        if (user.TryGetString(out var content, "contentId")) gameSave.SetString("contentId", content);
        if (user.TryGetProperty("contentIdUpdated", out _)) overrideContentId = null;

        backendManager.SetSessionKey(sessionKey);
        onLoadCallback?.Invoke(this);
    }

    private void ForgetSignIn()
    {
        ReadLeaderboard(default);
        onLoadCallback = null;
    }
}
