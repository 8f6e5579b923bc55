using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vantor.Server;

/// <summary>The game's signed calls. A refusal is a reply like any other: the game reads only replies that arrived well.</summary>
internal static class GameCalls
{
    private static readonly JsonSerializerOptions Compact = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>The game may put its version before the call.</summary>
    public static void MapGameCalls(this IEndpointRouteBuilder server, GameServer game, string secret)
    {
        var form = new SignedForm(secret);
        server.MapPost("/{group}/{name}", (HttpContext call, string group, string name) => Answer(call, $"{group}/{name}"));
        server.MapPost("/{version}/{group}/{name}", (HttpContext call, string group, string name) => Answer(call, $"{group}/{name}"));

        async Task<IResult> Answer(HttpContext call, string path)
        {
            var body = new MemoryStream();
            await call.Request.Body.CopyToAsync(body, call.RequestAborted);
            return game.IsContentCall(path) ? AnswerWithFile(path, body.ToArray()) : AnswerWithReply(path, body.ToArray());
        }

        IResult AnswerWithReply(string path, byte[] body)
        {
            try
            {
                return Results.Text(game.Answer(path, form.Read(body), DateTime.UtcNow).ToJsonString(Compact), "application/json", Encoding.UTF8);
            }
            catch (RefusedException refusal)
            {
                return Results.Text(refusal.ToReply().ToJsonString(Compact), "application/json", Encoding.UTF8);
            }
        }

        // There is no place for a reply in a file: the status says it.
        IResult AnswerWithFile(string path, byte[] body)
        {
            try
            {
                return Results.Bytes(game.GetContentFile(path, form.Read(body), DateTime.UtcNow));
            }
            catch (RefusedException refusal)
            {
                return Results.Text(refusal.Message, statusCode: StatusCodes.Status403Forbidden);
            }
        }
    }
}
