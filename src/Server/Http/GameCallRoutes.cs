using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vantor.Server;

internal static class GameCallRoutes
{
    /// <summary>The game may put its version before the call.</summary>
    public static void MapGameCalls(
        this IEndpointRouteBuilder server,
        GameServer game,
        string secret,
        Uploads uploads,
        Func<DateTime> clock
    )
    {
        var calls = new GameCalls(game, secret);
        server.MapPost("/{group}/{name}", (HttpContext call, string group, string name) => Answer(call, $"{group}/{name}"));
        server.MapPost("/{version}/{group}/{name}", (HttpContext call, string group, string name) =>
            Answer(call, $"{group}/{name}")
        );

        async Task Answer(HttpContext call, string path)
        {
            var body = await uploads.Receive(call);
            var reply = calls.Answer(path, body, clock());
            call.Response.StatusCode = reply.Status;
            call.Response.ContentLength = reply.Body.Length;
            await call.Response.Body.WriteAsync(reply.Body, call.RequestAborted);
        }
    }
}
