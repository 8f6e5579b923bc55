/*
 * Passes calls on to another transport, but draws for each whether it goes through at once or
 * meets trouble. A troubled call is cut before or after the server has handled it, or is held back
 * on its way there or back. What is held back waits in a list that the stage's Stepping event
 * works through, so late messages arrive only while the stage is stepped.
 */
using System.Net.Http;
using System.Security.Cryptography;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// A connection on which any call may be lost or come late, and so may its reply. It checks every reply of
/// the server, also those that the game never hears.
/// </summary>
internal sealed class UnreliableTransport : HttpTransport
{
    /// <summary>The game tries six times, and gives a try five seconds.</summary>
    private const int MostTroublesOfACall = 2;
    /// <summary>
    /// More than the five seconds of a try, so a late reply can reach a game that has given up on
    /// it: a draw of 0.75 gives 9 seconds.
    /// </summary>
    private const double LongestDelaySeconds = 12;

    private readonly HttpTransport inner;
    private readonly Stage stage;
    private readonly Random random;
    private readonly ReplyCheck check;
    private readonly double troubledShare;
    private readonly Dictionary<string, int> troublesInARow = [];
    private readonly List<(DateTime Due, Action Arrive)> underWay = [];

    public UnreliableTransport(HttpTransport inner, Stage stage, Random random, ReplyCheck check, double troubledShare)
    {
        (this.inner, this.stage, this.random, this.check, this.troubledShare) = (inner, stage, random, check, troubledShare);
        stage.Stepping += Deliver;
    }

    public int Troubles { get; private set; }

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        // Retries with the same address and body share one count. After two troubles in a row the
        // third try goes through, which sets the count back to 0.
        var call = request.Url + Convert.ToHexString(SHA256.HashData(request.Upload?.Bytes ?? []));
        var isTroubled = random.NextDouble() < troubledShare && troublesInARow.GetValueOrDefault(call) < MostTroublesOfACall;
        troublesInARow[call] = isTroubled ? troublesInARow.GetValueOrDefault(call) + 1 : 0;
        if (!isTroubled)
            return System.Threading.Tasks.Task.FromResult(Ask(request, stop));

        Troubles++;
        var arrival = new TaskCompletionSource<HttpReply>();
        switch (random.Next(4))
        {
            case 0:
                Lose();
                break;
            // The server has acted but the game doesn't know it, so a retry brings the same
            // request twice.
            case 1:
                Ask(request, stop);
                Lose();
                break;
            case 2:
                var reply = Ask(request, stop);
                Delay(() => arrival.SetResult(reply));
                break;
            // The request itself is late: the server handles it on arrival, perhaps after calls
            // that were sent later.
            default:
                Delay(() => arrival.SetResult(Ask(request, stop)));
                break;
        }

        return arrival.Task;

        void Lose() => arrival.SetException(new HttpRequestException("The connection was cut"));
    }

    /// <summary>As the end of the program does.</summary>
    public void DropAll() => underWay.Clear();

    private void Delay(Action arrive) =>
        underWay.Add((stage.Clock.SteadyUtcNow.AddSeconds(random.NextDouble() * LongestDelaySeconds), arrive));

    private void Deliver()
    {
        // FindAll returns a new list, so an arrival may put further messages under way without
        // disturbing the loop.
        foreach (var message in underWay.FindAll(message => message.Due <= stage.Clock.SteadyUtcNow))
        {
            underWay.Remove(message);
            message.Arrive();
        }
    }

    private HttpReply Ask(HttpRequest request, CancellationToken stop)
    {
        // The game's token isn't passed on: a request that arrives is handled even if the game has
        // stopped waiting.
        var reply = inner.Send(request, CancellationToken.None).Result;
        // Once the game has cancelled a call, a refusal is to be expected and isn't checked. A
        // good reply still is.
        var isOfEndedSession =
            stop.IsCancellationRequested && (reply.Status != 200 || reply.Body.AsSpan().IndexOf("INVALID_SESSION_KEY"u8) >= 0);
        if (!isOfEndedSession)
            check.Run(request.Url, reply, isFile: !reply.Body.AsSpan().StartsWith("{\""u8));
        return reply;
    }
}
