using System.Net;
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
        Visitors visitors,
        Func<DateTime> clock
    )
    {
        var calls = new GameCalls(game, secret);
        server.MapPost("/{group}/{name}", (HttpContext call, string group, string name) => Answer(call, $"{group}/{name}"));
        server.MapPost("/{version}/{group}/{name}", (HttpContext call, string group, string name) =>
            Answer(call, $"{group}/{name}")
        );

        Task Answer(HttpContext call, string path)
        {
            var visitor = visitors[call.Connection.RemoteIpAddress ?? IPAddress.None];
            var isLong =
                path == DeleteAccountPendingDialog.DELETE_USER_SERVICE_CALL || call.Request.ContentLength is not < 1 << 20;
            var turns = isLong ? visitor.LongTurns : visitor.Turns;
            return uploads.Answer(call, turns, body => calls.Answer(path, body, clock(), visitor));
        }
    }
}
