using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>Waits for each reply and checks it. The server therefore gets the calls in the same order in every run.</summary>
internal sealed class CheckedTransport(HttpTransport inner, ReplyCheck check) : HttpTransport
{
    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        var answer = inner.Send(request, stop);
        var reply = answer.GetAwaiter().GetResult();
        check.Run(request.Url, reply, isFile: reply.Body is not [(byte)'{', (byte)'"', ..]);
        return answer;
    }
}
