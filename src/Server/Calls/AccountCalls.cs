using System.Text.Json.Nodes;

namespace Vantor.Server;

internal static class AccountCalls
{
    public static JsonObject LoadUser(Player player, CallFields fields, DateTime now) => new()
    {
        ["user"] = new JsonObject
        {
            ["uid"] = player.Uid,
            ["sessionKey"] = player.BeginSession(),
            ["contentId"] = player.ContentId,
            ["isNew"] = player.ContentId is null,
            ["seedToken"] = 0,
            ["playfabData"] = new JsonObject { ["eventName"] = "", ["statisticName"] = "", ["leaderboardVersion"] = null },
        },
        ["playfabMetaData"] = new JsonObject { ["leaderboardStatisticName"] = "" },
    };
}
