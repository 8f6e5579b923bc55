using System.Text.Json.Nodes;
using System.Threading;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// Lets each device into the game of its player. On a shared server, new players wait while far more of them arrive than friends
/// would bring, or while the disk is nearly full: a program that invents players would take all the room.
/// </summary>
internal sealed class SignInCalls : IServerFeature
{
    public const string Path = "service/loadUser";

    private const int LongestId = 100;

    private const int NewPlayersAnHour = 500;
    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    private readonly Lock arriving = new();
    private TimeSpan lastPlace = TimeSpan.MinValue;
    private bool isClosed;

    public void Register(FeatureRegistry server) => server.Calls.AddOpen(Path, (fields, now) => LoadUser(server, fields, now));

    private JsonObject LoadUser(FeatureRegistry server, CallFields fields, DateTime now)
    {
        var device = fields["platformId"];
        if (device.Length is 0 or > LongestId)
            throw new RefusedException("INVALID_USER", "The device has no usable id");

        if (server.Database.IsShared && server.Accounts.Find(Accounts.Device, device) is null)
            TakePlace(server);
        return server.Players.Answer(server.Accounts.FindOrAdd(device), now, player =>
        {
            if (player.SeedToken == 0)
                player.SeedToken = server.Roll(random => random.Next(1, int.MaxValue));
            return server.Calls.Complete(Path, Describe(player, player.SignIn(device, fields, now)), player, now);
        });
    }

    /// <summary>A place for a new player comes up every few seconds, and can be taken for an hour.</summary>
    /// <exception cref="RefusedException">There is none now.</exception>
    private void TakePlace(FeatureRegistry server)
    {
        lock (arriving)
        {
            var now = server.Players.SteadyTime();
            var place = (lastPlace > now - Hour ? lastPlace : now - Hour) + Hour / NewPlayersAnHour;
            var wasClosed = isClosed;
            isClosed = place > now || !server.Database.HasRoomForNewPlayers;
            if (!isClosed)
            {
                lastPlace = place;
                return;
            }

            if (!wasClosed)
                Log.Warning("New players have to wait: very many have come within an hour, or the disk is nearly full.");
        }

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
