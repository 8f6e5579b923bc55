using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// Lets each device into the game of its player. On a shared server, new players wait while their visitor brings far more of them
/// than friends would be, or while the disk is nearly full: a program that invents players would take all the room.
/// </summary>
internal sealed class SignInCalls : IServerFeature
{
    public const string Path = "service/loadUser";

    private const int LongestId = 100;

    private readonly Visitor unknown = new();
    private bool isClosed;

    public void Register(FeatureRegistry server) => server.Calls.AddOpen(Path, (fields, now) => LoadUser(server, fields, now));

    private JsonObject LoadUser(FeatureRegistry server, CallFields fields, DateTime now)
    {
        var device = fields["platformId"];
        if (device.Length is 0 or > LongestId)
            throw new RefusedException("INVALID_USER", "The device has no usable id");

        return server.Players.Answer(FindPlayer(server, fields), now, player =>
        {
            if (player.SeedToken == 0)
                player.SeedToken = server.Roll(random => random.Next(1, int.MaxValue));
            return server.Calls.Complete(Path, Describe(player, player.SignIn(device, fields)), player, now);
        });
    }

    /// <summary>A running game that signs in again keeps its player, though the device may lead to another one from the next start on.</summary>
    private int FindPlayer(FeatureRegistry server, CallFields fields)
    {
        if (fields.Get("sessionKey") is { Length: > 0 } running)
            return Session.ReadPlayer(running);

        if (server.Database.IsShared && server.Accounts.Find(Accounts.Device, fields["platformId"]) is null)
            TakePlace(server, fields.Visitor ?? unknown);
        return server.Accounts.FindOrAdd(fields["platformId"]);
    }

    /// <exception cref="RefusedException">There is no place for a new player now.</exception>
    private void TakePlace(FeatureRegistry server, Visitor visitor)
    {
        if (visitor.TakePlace(server.Players.SteadyTime()) && server.Database.HasRoomForNewPlayers)
        {
            isClosed = false;
            return;
        }

        if (!isClosed)
            Log.Warning(
                "New players have to wait: one address has brought very many within an hour, or the disk is nearly full."
            );
        isClosed = true;
        throw new RefusedException("SERVER_MAINTENANCE", "There is no room for a new player now");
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
