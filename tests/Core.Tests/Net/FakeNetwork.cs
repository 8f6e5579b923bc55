using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Tessaro.Core.Tests;

/// <summary>Holds every request until the test answers it.</summary>
internal sealed class FakeNetwork : HttpTransport
{
    private readonly List<TaskCompletionSource<HttpReply>> replies = [];

    public List<HttpRequest> Requests { get; } = [];

    /// <summary>Answers at once what it can; null leaves the request waiting.</summary>
    public Func<HttpRequest, HttpReply?> Server { get; set; } = static _ => null;

    public int Aborted { get; private set; }

    public static HttpReply Reply(int status, string body = "") => new(status, Encoding.UTF8.GetBytes(body));

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        var reply = new TaskCompletionSource<HttpReply>();
        replies.Add(reply);
        Requests.Add(request);
        stop.Register(() => Aborted++);
        if (Server(request) is { } answer)
            reply.SetResult(answer);
        return reply.Task;
    }

    public void Answer(int request, int status, string body = "")
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null); // with one, the reply would travel by another thread
        replies[request].SetResult(Reply(status, body));
        SynchronizationContext.SetSynchronizationContext(context);
    }
}
