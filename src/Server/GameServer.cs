using System.Text.Json.Nodes;

namespace Vantor.Server;

/// <summary>Answers one call of a player; the time is the server's.</summary>
internal delegate JsonObject ServerCall(Player player, IReadOnlyDictionary<string, string> fields, DateTime now);

/// <summary>
/// The game's online services. Its calls are plain methods: who carries them, a network or the same process, doesn't matter
/// here. One call of a player runs at a time.
/// </summary>
public sealed class GameServer
{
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
    public JsonObject Answer(string path, string platformId, IReadOnlyDictionary<string, string> fields, DateTime now)
    {
        var player = GetPlayer(platformId);
        lock (player)
        {
            try
            {
                if (!calls.TryGetValue(path, out var call)) throw new RefusedException("PATH_NOT_FOUND", $"There is no call {path}");

                var reply = call(player, fields, now);
                reply["success"] = 1;
                reply["serverTime"] ??= Milliseconds(now);
                reply["updateServerTime"] = true;
                return reply;
            }
            catch (RefusedException refusal)
            {
                return new() { ["success"] = 0, ["error"] = refusal.Error, ["message"] = refusal.Message };
            }
        }
    }

    /// <summary>A content file as the game reads it; empty where there is none.</summary>
    public byte[] GetContentFile(string path, IReadOnlyDictionary<string, string> fields) =>
        content.Read(path, fields.GetValueOrDefault("id", ""));

    internal static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;
}
