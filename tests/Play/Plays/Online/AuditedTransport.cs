using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Shows each batch and its reply to the auditor, and can kill the server during a save.</summary>
internal sealed class AuditedTransport(SaveAuditor auditor, ServerProcess server) : HttpTransport
{
    private const int LongestSave = 12;

    /// <summary>The number of the save during which the server is killed. It is running again before the game retries.</summary>
    public int FatalSave { get; init; }

    public int Saves { get; private set; }

    public int ServerDeaths { get; private set; }

    public bool IsServerDead { get; private set; }

    public override async Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        if (!request.Url.EndsWith("/saveUser", StringComparison.Ordinal))
            return await base.Send(request, stop);

        var sent = auditor.OnRequest(request.Upload!.Bytes);
        var answer = base.Send(request, stop);
        if (Saves++ == FatalSave)
            await KillServer();

        var reply = await answer;
        auditor.OnReply(sent, reply.Body);
        return reply;
    }

    private async System.Threading.Tasks.Task KillServer()
    {
        IsServerDead = true;
        await System.Threading.Tasks.Task.Delay(Random.Shared.Next(LongestSave), CancellationToken.None);
        server.Kill();
        server.Start();
        ServerDeaths++;
        IsServerDead = false;
    }
}
