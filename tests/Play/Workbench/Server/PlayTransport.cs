using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// Takes the requests of one start of the game to the play's server. Each reply is there at the start of the next frame,
/// so a play runs the same every time.
/// </summary>
internal sealed class PlayTransport(PlayServer server) : HttpTransport
{
    private const int NoContent = 204;

    /// <summary>False once the program has ended: what it sends while its stage is torn down must not arrive.</summary>
    public bool IsConnected { get; set; } = true;

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        if (!IsConnected)
            return new TaskCompletionSource<HttpReply>().Task;

        var isOurs = request.Url.StartsWith(server.Address, StringComparison.Ordinal);
        var path = isOurs ? request.Url[server.Address.Length..] : request.Url;
        return server.Carry(path, () => Answer(path, request, stop));
    }

    /// <summary>The frequent requests skip the network. Pages, pictures and analytics take the server's real routes.</summary>
    private HttpReply Answer(string path, HttpRequest request, CancellationToken stop) =>
        path.Split('/') switch
        {
            ["probe", _] => new HttpReply(NoContent, []),
            [_, _] when request.Upload is { } form => server.Answer(path, form.Bytes),
            _ => base.Send(request, stop).GetAwaiter().GetResult(),
        };
}
