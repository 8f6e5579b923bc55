using System.Text.Json.Nodes;

namespace Vantor.Server;

internal sealed class SignInCalls : IServerFeature
{
    public const string Path = "service/loadUser";

    private const int LongestId = 100;

    public void Register(FeatureRegistry server) => server.Calls.AddOpen(Path, (fields, now) => LoadUser(server, fields, now));

    private static JsonObject LoadUser(FeatureRegistry server, CallFields fields, DateTime now)
    {
        var device = fields["platformId"];
        if (device.Length is 0 or > LongestId)
            throw new RefusedException("INVALID_USER", "The device has no usable id");

        return server.Players.Answer(server.Accounts.FindOrAdd(device), now, player =>
        {
            if (player.SeedToken == 0)
                player.SeedToken = server.Roll(random => random.Next(1, int.MaxValue));
            return server.Calls.Complete(Path, Describe(player, player.SignIn(device, fields, now)), player, now);
        });
    }

    private static JsonObject Describe(Player player, string sessionKey) =>
        new()
        {
            ["user"] = new JsonObject
            {
                ["uid"] = player.Uid,
                ["sessionKey"] = sessionKey,
                ["contentId"] = player.ContentId,
                ["isNew"] = player.ContentId is null,
                ["seedToken"] = player.SeedToken,
                ["playfabData"] = new JsonObject
                {
                    ["eventName"] = "",
                    ["statisticName"] = "",
                    ["leaderboardVersion"] = null,
                },
            },
            ["playfabMetaData"] = new JsonObject { ["leaderboardStatisticName"] = "" },
        };
}
