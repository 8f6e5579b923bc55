using System.Net.Http;
using System.Text.Json;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;

namespace Vantor.Play;

/// <summary>
/// A connection on which any call may be lost or come late, and so may its reply. It notes every refusal and correction of
/// the server, also those that the game never hears.
/// </summary>
internal sealed class UnreliableTransport : HttpTransport
{
    /// <summary>The game tries four times, and gives a try five seconds.</summary>
    private const int MostTroublesOfACall = 2;
    private const double LongestDelaySeconds = 12;

    private readonly HttpTransport inner;
    private readonly Stage stage;
    private readonly Random random;
    private readonly Dictionary<string, int> troublesInARow = [];
    private readonly List<(DateTime Due, Action Arrive)> underWay = [];

    public UnreliableTransport(HttpTransport inner, Stage stage, Random random)
    {
        (this.inner, this.stage, this.random) = (inner, stage, random);
        stage.Stepping += Deliver;
    }

    public int Troubles { get; private set; }

    public bool IsEmpty => underWay.Count == 0;

    public List<string> Complaints { get; } = [];

    public override Task<HttpReply> Send(HttpRequest request, CancellationToken stop)
    {
        var isTroubled = random.Next(4) == 0 && troublesInARow.GetValueOrDefault(request.Url) < MostTroublesOfACall;
        troublesInARow[request.Url] = isTroubled ? troublesInARow.GetValueOrDefault(request.Url) + 1 : 0;
        if (!isTroubled)
            return System.Threading.Tasks.Task.FromResult(Ask(request));

        Troubles++;
        var arrival = new TaskCompletionSource<HttpReply>();
        switch (random.Next(4))
        {
            case 0:
                Lose();
                break;
            case 1:
                Ask(request);
                Lose();
                break;
            case 2:
                var reply = Ask(request);
                Delay(() => arrival.SetResult(reply));
                break;
            default:
                Delay(() => arrival.SetResult(Ask(request)));
                break;
        }

        return arrival.Task;

        void Lose() => arrival.SetException(new HttpRequestException("The connection was cut"));
    }

    /// <summary>As the end of the program does.</summary>
    public void DropAll() => underWay.Clear();

    private void Delay(Action arrive) => underWay.Add((stage.Clock.SteadyUtcNow.AddSeconds(random.NextDouble() * LongestDelaySeconds), arrive));

    private void Deliver()
    {
        foreach (var message in underWay.FindAll(message => message.Due <= stage.Clock.SteadyUtcNow))
        {
            underWay.Remove(message);
            message.Arrive();
        }
    }

    private HttpReply Ask(HttpRequest request)
    {
        var reply = inner.Send(request, CancellationToken.None).Result;
        if (reply.Body is [(byte)'{', (byte)'"', ..] && ComplaintIn(JsonElement.Parse(reply.Body)) is { } complaint)
            Complaints.Add($"{request.Url}: {complaint}");
        return reply;
    }

    private static string? ComplaintIn(JsonElement reply)
    {
        if (reply.TryGetProperty("error", out _))
            return reply.GetRawText();

        return
            reply.TryGetProperty("results", out var results)
            && results.TryGetProperty("overflow", out var corrections)
            && corrections.EnumerateObject().Any()
            ? corrections.GetRawText()
            : null;
    }
}
