/*
 * Wraps another connection and spoils saves in a planned order. Cut, LoseAnswer, Delay and Reply
 * each add one fault to the end of a queue and return the transport, so that a sequence can be
 * chained. Send takes one fault off for each save and hands it the function that does the real
 * sending, so the fault decides whether the server hears of the save. Other calls go straight
 * through and use up no fault.
 */
using System.Net.Http;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>A connection with a queue of faults: each of the next saves meets one, and later ones get through.</summary>
internal sealed class FaultyTransport(HttpTransport inner, Stage stage) : HttpTransport
{
    private readonly Queue<Func<Func<Task<HttpReply>>, Task<HttpReply>>> troubles = [];

    /// <summary>
    /// Turns false as soon as the last fault is taken up, even if the answer that it delays is
    /// still outstanding.
    /// </summary>
    public bool HasTrouble => troubles.Count > 0;

    /// <summary>Whether the server got the last save, at the first try or a later one.</summary>
    public bool HasReachedServer { get; private set; }

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        if (!request.Url.EndsWith("/saveUser", StringComparison.Ordinal))
            return inner.Send(request, stop);

        HasReachedServer = false;
        return troubles.TryDequeue(out var trouble) ? trouble(Send) : Send();

        Task<HttpReply> Send()
        {
            // Set before the call goes out, so a save whose answer is lost or late still counts as
            // received.
            HasReachedServer = true;
            return inner.Send(request, stop);
        }
    }

    public FaultyTransport Cut()
    {
        troubles.Enqueue(_ => Broken());
        return this;
    }

    /// <summary>The server takes the batch, but its reply is lost.</summary>
    public FaultyTransport LoseAnswer()
    {
        troubles.Enqueue(send =>
        {
            send();
            return Broken();
        });
        return this;
    }

    public FaultyTransport Delay(double seconds)
    {
        troubles.Enqueue(async send =>
        {
            var answer = await send();
            // The wait starts when the real answer is there and runs on the stage's clock, so it
            // ends only while the stage is being stepped.
            var due = stage.Clock.UtcNow.AddSeconds(seconds);
            var arrival = new TaskCompletionSource<HttpReply>();
            stage.Stepping += Arrive;
            return await arrival.Task.ConfigureAwait(false);

            void Arrive()
            {
                if (stage.Clock.UtcNow < due)
                    return;

                // Unsubscribes first, since a second SetResult on the same source would throw at
                // the next step.
                stage.Stepping -= Arrive;
                arrival.SetResult(answer);
            }
        });
        return this;
    }

    public FaultyTransport Reply(string json)
    {
        troubles.Enqueue(_ => System.Threading.Tasks.Task.FromResult(new HttpReply(200, Encoding.UTF8.GetBytes(json))));
        return this;
    }

    private static Task<HttpReply> Broken() =>
        System.Threading.Tasks.Task.FromException<HttpReply>(new HttpRequestException("The connection broke"));
}
