using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>Answers one call of a player; the time is the server's.</summary>
internal delegate JsonObject ServerCall(Player player, CallFields fields, DateTime now);

/// <summary>
/// The game's online services. Its calls are plain methods: who carries them, a network or the same process, doesn't matter
/// here.
/// </summary>
public sealed class GameServer
{
    private readonly Dictionary<string, Func<CallFields, DateTime, JsonObject>> openCalls;
    private readonly Dictionary<string, ServerCall> calls;
    private readonly ContentLibrary content;
    private readonly Accounts accounts;
    private readonly PlayerList players;

    /// <summary>A server that forgets its players when it ends.</summary>
    /// <param name="contentFolder">holds the content files</param>
    /// <param name="random">rolls the crates</param>
    public GameServer(string contentFolder, Random random)
        : this(contentFolder, random, new Database(null)) { }

    internal GameServer(string contentFolder, Random random, Database database, bool allowsCheats = false)
    {
        content = new ContentLibrary(contentFolder);
        accounts = new Accounts(database);
        players = new PlayerList(database);

        var signIn = new SignInCalls(accounts, players);
        var account = new AccountCalls(accounts, database);
        openCalls = new()
        {
            ["service/getGameSettings"] = new SettingsCalls(content).GetGameSettings,
            [ServerRemoteConfig.ServiceCall] = new RemoteConfigCalls(contentFolder).GetRemoteConfig,
            ["service/loadUser"] = signIn.LoadUser,
        };
        calls = new()
        {
            ["service/getServerTime"] = ClockCalls.GetServerTime,
            ["service/saveUser"] = new SaveCalls(content, allowsCheats).SaveUser,
            ["gacha/getDiceBag"] = new CrateCalls(content, random).GetDiceBag,
            ["service/linkGameServiceId"] = account.LinkGameServiceId,
            ["service/isUIDLinked"] = account.IsUidLinked,
            ["service/updateUserFacebookId"] = account.UpdateUserFacebookId,
            ["service/updateUserPlayFabId"] = account.UpdateUserPlayFabId,
            ["service/facebookLogout"] = account.FacebookLogout,
            ["service/resetUser"] = AccountCalls.ResetUser,
            ["service/deleteUserData"] = account.DeleteUserData,
        };
    }

    /// <summary>The reply in the form that every call has: success and the server's time, or what went wrong.</summary>
    /// <param name="path">names the call</param>
    /// <param name="fields">those of the call, and who makes it: "platformId" and "sessionKey"</param>
    /// <param name="now">the server's time</param>
    public JsonObject Answer(string path, IReadOnlyDictionary<string, string> fields, DateTime now)
    {
        try
        {
            var reply = Call(path, new CallFields(fields), now);
            reply["success"] = 1;
            reply["serverTime"] ??= Milliseconds(now);
            reply["updateServerTime"] = true;
            return reply;
        }
        catch (RefusedException refusal)
        {
            return refusal.ToReply();
        }
        catch (Exception problem)
            when (problem is JsonException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            return new RefusedException("MALFORMED_DATA", problem.Message).ToReply();
        }
        catch (Exception problem)
        {
            Log.Exception($"The server failed to answer {path}", problem);
            return new RefusedException("SERVER_ERROR", "The server failed").ToReply();
        }
    }

    /// <summary>Changes with the content's numbers.</summary>
    public string DataVersion => content.Version;

    /// <summary>Whether the call is answered with a content file instead of a reply.</summary>
    public bool IsContentCall(string path) => content.IsContentCall(path);

    /// <summary>A content file as the game reads it; empty where there is none.</summary>
    /// <exception cref="RefusedException">The player isn't signed in, or asks for what can't be a content.</exception>
    public byte[] GetContentFile(string path, IReadOnlyDictionary<string, string> fields, DateTime now)
    {
        var given = new CallFields(fields);
        return WithPlayer(given, now, _ => content.Read(path, given.Get("id")));
    }

    /// <summary>Looks at a player, or changes one, as if the game had called.</summary>
    public void WithPlayerOf(string platformId, Action<Player> use) =>
        players.Use(accounts.FindOrAdd(platformId), DateTime.UtcNow, player =>
        {
            use(player);
            return true;
        });

    internal static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;

    private JsonObject Call(string path, CallFields fields, DateTime now)
    {
        if (openCalls.TryGetValue(path, out var openCall))
            return openCall(fields, now);
        if (calls.TryGetValue(path, out var call))
            return WithPlayer(fields, now, player => Call(call, player, fields, now));

        throw new RefusedException("PATH_NOT_FOUND", $"There is no call {path}");
    }

    private static JsonObject Call(ServerCall call, Player player, CallFields fields, DateTime now)
    {
        if (player.IsOver)
            return Nothing();

        var reply = call(player, fields, now);
        player.Inbox.AddTo(reply);
        return reply;
    }

    /// <summary>Satisfies a game that waits for the answer to a batch.</summary>
    private static JsonObject Nothing() => new() { ["results"] = new JsonObject { ["actionData"] = new JsonArray() } };

    private T WithPlayer<T>(CallFields fields, DateTime now, Func<Player, T> call)
    {
        var (device, key) = (fields["platformId"], fields.Get("sessionKey"));
        if (!Session.TryReadPlayer(key, out var uid))
            throw NotSignedIn();

        return players.Use(uid, now, player => player.Session.IsHeldBy(device, key) ? call(player) : throw NotSignedIn());
    }

    private static RefusedException NotSignedIn() => new("INVALID_SESSION_KEY", "The player has signed in anew, or not at all");
}
