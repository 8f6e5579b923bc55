using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Vantor.Server;

internal static class AccountCalls
{
    public static JsonObject LoadUser(Player player, IReadOnlyDictionary<string, string> fields, DateTime now)
    {
        player.SessionKey = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16));
        return new()
        {
            ["user"] = new JsonObject
            {
                ["uid"] = player.Uid,
                ["sessionKey"] = player.SessionKey,
                ["contentId"] = player.ContentId,
                ["isNew"] = player.ContentId is null,
                ["seedToken"] = 0,
                ["playfabData"] = new JsonObject { ["eventName"] = "", ["statisticName"] = "", ["leaderboardVersion"] = null },
            },
            ["playfabMetaData"] = new JsonObject { ["leaderboardStatisticName"] = "" },
        };
    }
}
