using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Answers one call of a player; the time is the server's.</summary>
internal delegate JsonObject ServerCall(Player player, CallFields fields, DateTime now);

/// <summary>
/// The game's online services. Its calls are plain methods: who carries them, a network or the same process, doesn't matter
/// here. One call of a player runs at a time.
/// </summary>
public sealed class GameServer
{
    /// <summary>What a game may ask before it has signed in.</summary>
    private static readonly HashSet<string> OpenCalls = ["service/getGameSettings", "service/loadUser"];

    private readonly Dictionary<string, ServerCall> calls;
    private readonly ContentLibrary content;
    private readonly PlayerList players = new();

    /// <param name="contentFolder">holds the content files</param>
    /// <param name="random">rolls the crates</param>
    public GameServer(string contentFolder, Random random)
    {
        content = new ContentLibrary(contentFolder);
        calls = new()
        {
            ["service/getGameSettings"] = new SettingsCalls(content).GetGameSettings,
            ["service/loadUser"] = AccountCalls.LoadUser,
            ["service/getServerTime"] = ClockCalls.GetServerTime,
            ["service/saveUser"] = new SaveCalls(content).SaveUser,
            ["gacha/getDiceBag"] = new CrateCalls(content, random).GetDiceBag,
        };
    }

    public Player GetPlayer(string platformId) => players.GetOrAdd(platformId);

    /// <summary>The reply in the form that every call has: success and the server's time, or what went wrong.</summary>
    /// <param name="path">names the call</param>
    /// <param name="fields">those of the call, and who makes it: "platformId" and "sessionKey"</param>
    /// <param name="now">the server's time</param>
    public JsonObject Answer(string path, IReadOnlyDictionary<string, string> fields, DateTime now)
    {
        try
        {
            if (!calls.TryGetValue(path, out var call)) throw new RefusedException("PATH_NOT_FOUND", $"There is no call {path}");

            var reply = WithPlayer(path, new CallFields(fields), (player, given) => call(player, given, now));
            reply["success"] = 1;
            reply["serverTime"] ??= Milliseconds(now);
            reply["updateServerTime"] = true;
            return reply;
        }
        catch (RefusedException refusal)
        {
            return refusal.ToReply();
        }
        catch (Exception problem) when (problem is JsonException or FormatException or InvalidOperationException or KeyNotFoundException)
        {
            return new RefusedException("MALFORMED_DATA", problem.Message).ToReply();
        }
    }

    /// <summary>Whether the call is answered with a content file instead of a reply.</summary>
    public bool IsContentCall(string path) => content.IsContentCall(path);

    /// <summary>A content file as the game reads it; empty where there is none.</summary>
    /// <exception cref="RefusedException">The player isn't signed in, or asks for what can't be a content.</exception>
    public byte[] GetContentFile(string path, IReadOnlyDictionary<string, string> fields) =>
        WithPlayer(path, new CallFields(fields), (_, given) => content.Read(path, given.Get("id")));

    internal static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;

    private T WithPlayer<T>(string path, CallFields fields, Func<Player, CallFields, T> call)
    {
        var player = GetPlayer(fields["platformId"]);
        lock (player)
        {
            if (!OpenCalls.Contains(path) && !player.IsSignedInWith(fields.Get("sessionKey")))
                throw new RefusedException("INVALID_SESSION_KEY", "The player has signed in anew, or not at all");

            return call(player, fields);
        }
    }
}
