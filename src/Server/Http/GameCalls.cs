using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using Tessaro.Engine;

namespace Vantor.Server;

/// <summary>The game's signed calls, whoever carries them. A refusal is a reply like any other: the game reads only replies that arrived well.</summary>
internal sealed class GameCalls(GameServer game, string secret)
{
    private const int Arrived = 200;
    private const int Forbidden = 403;

    private static readonly JsonSerializerOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly SignedForm form = new(secret);

    public HttpReply Answer(string path, byte[] body, DateTime now)
    {
        var isFile = game.IsContentCall(path);
        try
        {
            var fields = form.Read(body);
            return isFile ? new(Arrived, game.GetContentFile(path, fields, now)) : Reply(game.Answer(path, fields, now));
        }
        catch (RefusedException refusal)
        {
            return isFile ? new(Forbidden, Encoding.UTF8.GetBytes(refusal.Message)) : Reply(refusal.ToReply()); // a file has no place for it
        }
    }

    private static HttpReply Reply(JsonObject reply) => new(Arrived, Encoding.UTF8.GetBytes(reply.ToJsonString(Compact)));
}
