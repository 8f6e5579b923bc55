/*
 * Measures the server's work on a save without the game's share of it. The constructor plays a
 * hundred minutes against a transport that keeps the save requests and answers them itself. Each
 * run then hands one kept request to the server's own transport and looks for a mark of success in
 * the reply.
 */
using System.Text.Json;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor.Bench;

/// <summary>The game plays first while its batches are held back; then the server gets them one by one.</summary>
public sealed class ServerSave : IComparison, IDisposable
{
    private const int Minutes = 100;

    private readonly LastSeason season = new();
    /// <summary>
    /// Taken after the season is made, which brings the stage, and before the constructor body puts
    /// the held transport in its place.
    /// </summary>
    private readonly HttpTransport server = Stage.Current.Get<HttpTransport>();
    private readonly HeldBatches held = new();
    private int next;

    public ServerSave()
    {
        season.PassMinute(); // the schemes' first collect is for decades
        Stage.Current.Set<HttpTransport>(held);
        for (var minute = 0; minute < Minutes; minute++)
            season.PassMinute();
    }

    public string What => "the server checks and stores a batch of the fullest season, against a millisecond of the processor";

    public void Ours()
    {
        // Starts again with the first request after the last. If none were held, the remainder
        // would throw a DivideByZeroException.
        var reply = server.Send(held.Requests[next++ % held.Requests.Count], CancellationToken.None).Result;
        if (reply.Body.AsSpan().IndexOf("\"overflow\""u8) < 0)
            throw new InvalidOperationException("The server didn't take the batch.");
    }

    public void Plain() => Stopwatches.PassMillisecond();

    public void Dispose() => season.Dispose();

    private sealed class HeldBatches : HttpTransport
    {
        public List<HttpRequest> Requests { get; } = [];

        public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
        {
            // Other calls get the same successful answer but aren't kept, so a run measures saves
            // only.
            if (request.Url.EndsWith("saveUser", StringComparison.Ordinal))
                Requests.Add(request);
            var reply = new
            {
                success = 1,
                updateServerTime = false,
                serverTime = UnixTime.ToMilliseconds(DeviceTime.UtcNow),
                results = new { },
            };
            return System.Threading.Tasks.Task.FromResult(new HttpReply(200, JsonSerializer.SerializeToUtf8Bytes(reply)));
        }
    }
}
