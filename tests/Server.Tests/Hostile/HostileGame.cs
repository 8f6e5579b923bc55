using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server.Tests;

/// <summary>
/// A changed game with a server of the real content. Its player is rich and has a scheme, so that rules get far. It notes
/// each request at which the server fails, answers too much, or has come to keep too much.
/// </summary>
internal sealed class HostileGame : IDisposable
{
    /// <summary>The state of a player who has everything takes a quarter of it.</summary>
    private const int MostBytes = 2 << 20;

    private readonly Database database = new(null);
    private readonly GameServer server;
    private readonly Dictionary<string, string> faults = [];
    private Dictionary<string, string> identity = [];
    private long bytesAtSignIn;

    public HostileGame() =>
        server = new GameServer(new ServerSettings { Content = HostileValues.ContentFolder }, new Random(1), database);

    public DateTime Now { get; private set; } = new(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public IEnumerable<string> Paths => server.Paths;

    /// <summary>The first request for each kind of fault.</summary>
    public IEnumerable<string> Faults => faults.Select(fault => $"{fault.Key}: {fault.Value}");

    private long KeptBytes =>
        database.Read(connection => (long)connection.Find("PRAGMA page_count")! * (long)connection.Find("PRAGMA page_size")!);

    public static bool IsSuccess(JsonObject reply) => reply["error"] is null;

    public static string Action(string name, IEnumerable<KeyValuePair<string, string>> fields) =>
        $$"""{"name":"{{name}}","requiresResponse":true,"data":{ {{string.Join(',', fields.Select(field => $"\"{field.Key}\":{field.Value}"))}} } }""";

    /// <summary>A new player who has finished the first seasons and not begun the next, so that every feature is open.</summary>
    public void SignInBetweenSeasons()
    {
        SignInAnew();
        server.WithPlayerOf(identity["platformId"], player =>
        {
            foreach (var key in player.State.Tell("VantorContent1").Select(entry => entry.Key))
                if (key.EndsWith(ContentSavedData.HAS_STARTED, StringComparison.Ordinal))
                    player.State[key] = null;
            for (var season = 0; season < 3; season++)
                player.State[$"VantorContent1.{ContentSavedData.PLAYTHROUGH_AMOUNT}.{season}"] = "1";
            player.State[$"VantorContent1.{ContentSavedData.CURRENT_SEASON_INDEX}"] = "3";
        });
    }

    /// <returns>The new player's state.</returns>
    public Dictionary<string, string> SignInAnew()
    {
        bytesAtSignIn = KeptBytes;
        identity = new() { ["platformId"] = Guid.NewGuid().ToString(), ["sessionKey"] = "" };
        identity["sessionKey"] = (string)Call("service/loadUser", [])["user"]!["sessionKey"]!;
        Begin();
        server.WithPlayerOf(identity["platformId"], player =>
        {
            foreach (
                var currency in new[]
                {
                    "VantorContent1.Currency101",
                    "Currency1",
                    "Currency2",
                    "Currency3",
                    "VantorContent1.Currency3",
                }
            )
                player.State[$"{currency}.amount"] = "1000000";
        });
        Assert.True(IsSuccess(Save([Action(nameof(BuyBusinessAction), [new("businessId", "\"VantorScheme1\"")])])));
        return Begin()["results"]!["actionData"]![0]!
            .AsObject()
            .ToDictionary(entry => entry.Key, entry => entry.Value!.ToString());
    }

    public JsonObject Begin() => Save([Action(nameof(VantorBeginContentAction), [new("contentId", "\"VantorContent1\"")])]);

    public JsonObject Save(IEnumerable<string> actions, Dictionary<string, string>? state = null)
    {
        var text = JsonSerializer.Serialize(state ?? []);
        return Call(
            "service/saveUser",
            new()
            {
                ["actions"] = $"[{string.Join(',', actions)}]",
                ["userDelta"] = text,
                ["checksum"] = GameClient.Checksum(text),
            }
        );
    }

    /// <param name="askedFor">gets the names of the fields that the server reads</param>
    public JsonObject Call(string path, Dictionary<string, string> given, ISet<string>? askedFor = null)
    {
        var fields = new InventedFields(given.UnionBy(identity, field => field.Key).ToDictionary());
        var reply = server.Answer(path, fields, Now += TimeSpan.FromSeconds(1));
        askedFor?.UnionWith(fields.AskedFor);

        var fault =
            (string?)reply["error"] == "SERVER_ERROR" ? "the server fails"
            : reply.ToJsonString().Length > MostBytes ? "the reply is too long"
            : KeptBytes - bytesAtSignIn > MostBytes ? "the server keeps too much"
            : null;
        if (fault is not null)
        {
            var request = string.Join(
                ' ',
                given.Select(field => $"{field.Key}={field.Value[..Math.Min(field.Value.Length, 300)]}")
            );
            faults.TryAdd($"{path} {request[..Math.Min(request.Length, 50)]}, {fault}", request);
        }

        return reply;
    }

    public void Dispose() => database.Dispose();
}
