using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class SignInCalls(Accounts accounts, PlayerList players)
{
    private const int LongestId = 100;

    public JsonObject LoadUser(CallFields fields, DateTime now)
    {
        var device = fields["platformId"];
        if (device.Length is 0 or > LongestId)
            throw new RefusedException("INVALID_USER", "The device has no usable id");

        return players.Use(accounts.FindOrAdd(device), now, player => new JsonObject
        {
            ["user"] = new JsonObject
            {
                ["uid"] = player.Uid,
                ["sessionKey"] = player.SignIn(device, fields.ToString(), now),
                ["contentId"] = player.ContentId,
                ["isNew"] = player.ContentId is null,
                ["seedToken"] = 0,
                ["playfabData"] = new JsonObject
                {
                    ["eventName"] = "",
                    ["statisticName"] = "",
                    ["leaderboardVersion"] = null,
                },
            },
            ["playfabMetaData"] = new JsonObject { ["leaderboardStatisticName"] = "" },
        });
    }
}
