using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A connection that now and then loses a call on its way to the server, or the answer on its way back.</summary>
internal sealed class LossyTransport(HttpTransport inner, Random random) : HttpTransport
{
    /// <summary>On average one call in this many is lost; 0 loses none.</summary>
    public int LosesOneCallIn { get; set; }

    public int Losses { get; private set; }

    /// <summary>Whether the last call got to the server.</summary>
    public bool HasReachedServer { get; private set; }

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        HasReachedServer = !IsLost();
        if (!HasReachedServer)
            return Cut();

        var answer = inner.Send(request, stop);
        return IsLost() ? Cut() : answer;
    }

    private static Task<HttpReply> Cut() =>
        System.Threading.Tasks.Task.FromException<HttpReply>(new HttpRequestException("The connection broke"));

    private bool IsLost()
    {
        if (LosesOneCallIn == 0 || random.Next(LosesOneCallIn) > 0)
            return false;

        Losses++;
        return true;
    }
}
