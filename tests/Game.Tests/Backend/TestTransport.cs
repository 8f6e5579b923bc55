/*
 * Hands each request straight to the test's function and returns its answer as a finished task, so
 * code that awaits the network runs on without waiting.
 */
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Tests;

/// <summary>A network on which the test answers every request at once.</summary>
internal sealed class TestTransport(Func<HttpRequest, HttpReply> server) : HttpTransport
{
    public List<HttpRequest> Requests { get; } = [];

    public static HttpReply Reply(string json, int status = 200) => new(status, Encoding.UTF8.GetBytes(json));

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        // Noted before the function runs, so a request is listed even if the function throws.
        Requests.Add(request);
        return Task.FromResult(server(request));
    }
}
