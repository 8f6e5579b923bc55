using System.Text.Json.Nodes;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// The game's online services. Its calls are plain methods, whether they come over a network or from the same process.
/// </summary>
public sealed class GameServer
{
    /// <param name="random">rolls the crates</param>
    /// <param name="database">Without one, the server forgets its players when it ends, whatever file the settings name.</param>
    internal GameServer(ServerSettings settings, Random random, Database? database = null) =>
        Features = new FeatureRegistry(settings, random, database ?? new Database(null));

    /// <summary>Those of all calls that are answered with a reply.</summary>
    public IEnumerable<string> Paths => Features.Calls.Paths;

    internal FeatureRegistry Features { get; }

    /// <summary>The reply in the form that every call has: success and the server's time, or what went wrong.</summary>
    /// <param name="path">names the call</param>
    /// <param name="fields">those of the call, with "platformId" and "sessionKey" to say who makes it</param>
    /// <param name="now">the server's time</param>
    public JsonObject Answer(string path, IReadOnlyDictionary<string, string> fields, DateTime now) =>
        Answer(path, new CallFields(fields), now);

    internal JsonObject Answer(string path, CallFields fields, DateTime now)
    {
        now += Features.SkippedTime.Total;
        try
        {
            var reply = Call(path, fields, now);
            reply["success"] = 1;
            reply["serverTime"] ??= now.ToUnixMilliseconds();
            reply["updateServerTime"] = true;
            return reply;
        }
        catch (RefusedException refusal)
        {
            return refusal.ToReply();
        }
        catch (Exception problem)
        {
            Log.Exception($"The server failed to answer {path}", problem);
            return new RefusedException("SERVER_ERROR", "The server failed").ToReply();
        }
    }

    /// <summary>Changes with the content's numbers.</summary>
    public string DataVersion => Features.Content.Version;

    /// <summary>Whether the call is answered with a content file instead of a reply.</summary>
    public bool IsContentCall(string path) => Features.Content.IsContentCall(path);

    /// <summary>
    /// A content file as the game reads it; empty where there is none. All players get the same ones, so it takes no session: the
    /// game's next call tells it more clearly than a missing file that its session has ended.
    /// </summary>
    /// <exception cref="RefusedException">No content can have that id.</exception>
    public byte[] GetContentFile(string path, IReadOnlyDictionary<string, string> fields) =>
        Features.Content.Read(path, new CallFields(fields).Get("id"));

    /// <summary>Looks at a player, or changes one, as if the game had called.</summary>
    public void WithPlayerOf(string platformId, Action<Player> use) =>
        Features.Players.Use(Features.Accounts.FindOrAdd(platformId), DateTime.UtcNow, player =>
        {
            use(player);
            return true;
        });

    private JsonObject Call(string path, CallFields fields, DateTime now)
    {
        if (Features.Calls.IsOpen(path))
            return Features.Calls.AnswerOpen(path, fields, now);
        if (!Features.Calls.NeedsPlayer(path))
            throw new RefusedException("PATH_NOT_FOUND", $"There is no call {path}");

        var (device, key) = (fields["platformId"], fields.Get("sessionKey"));
        return Features.Players.Answer(Session.ReadPlayer(key), now, player =>
        {
            player.Session.Check(device, key);
            return player.IsOver ? AnsweredBatches.EmptyReply() : Features.Calls.Answer(path, player, fields, now);
        });
    }
}
