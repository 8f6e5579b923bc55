using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A connection with one call at a time, so that the server gets them in the same order in every run.</summary>
internal sealed class BlockingTransport(HttpTransport inner) : HttpTransport
{
    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        var answer = inner.Send(request, stop);
        ((IAsyncResult)answer).AsyncWaitHandle.WaitOne(); // waits without throwing: the caller handles a failure
        return answer;
    }
}
