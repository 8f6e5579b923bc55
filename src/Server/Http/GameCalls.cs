using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>
/// The game's signed calls, from the network or from the same process. A refusal has the status of a success, too, since the game
/// reads no other replies.
/// </summary>
internal sealed class GameCalls(GameServer game, string secret)
{
    private const int Arrived = 200;
    private const int Forbidden = 403;
    private const int LongestField = 8 << 10;

    private static readonly JsonSerializerOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly SignedForm form = new(secret);

    /// <param name="visitor">null for a game in the same process</param>
    public HttpReply Answer(string path, byte[] body, DateTime now, Visitor? visitor = null)
    {
        if (path == RuntimeDataCacheUtility.IdListPath && game.Paths.Contains(path))
            return Reply(game.Answer(path, new Dictionary<string, string>(), now)); // a debug server's only call without a signature

        var isFile = game.IsContentCall(path);
        try
        {
            var fields = form.Read(body);
            CheckLengths(fields);
            CheckVersion(path, fields);
            return isFile
                ? new(Arrived, game.GetContentFile(path, fields))
                : Reply(game.Answer(path, new CallFields(fields, visitor), now));
        }
        catch (RefusedException refusal)
        {
            return isFile ? new(Forbidden, Encoding.UTF8.GetBytes(refusal.Message)) : Reply(refusal.ToReply()); // a file has no place for it
        }
    }

    /// <summary>Only a batch's actions and state are long. Any other field may be kept or answered as it is.</summary>
    private static void CheckLengths(Dictionary<string, string> fields)
    {
        if (
            fields.Any(field =>
                field.Key.Length + field.Value.Length > LongestField && field.Key is not ("actions" or "userDelta")
            )
        )
            throw RefusedException.MalformedData("A field of the call is too long");
    }

    /// <summary>A game that loaded its content before an update would be replayed with other prices than it has shown.</summary>
    private void CheckVersion(string path, Dictionary<string, string> fields)
    {
        var version = fields.GetValueOrDefault("assetVersion", DataVersion.None);
        if (version != game.DataVersion && version != DataVersion.None && path != SettingsCalls.Path)
            throw new RefusedException("DATA_OUT_OF_DATE", "The server has newer content");
    }

    private static HttpReply Reply(JsonObject reply) => new(Arrived, Encoding.UTF8.GetBytes(reply.ToJsonString(Compact)));
}
