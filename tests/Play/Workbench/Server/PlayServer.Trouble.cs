using System.Net.Http;
using System.Text;
using System.Threading;
using System.Threading.Tasks;
using Tessaro.Engine;
using Tasks = System.Threading.Tasks.Task;

namespace Vantor.Play;

// Trouble on the way to the server. A call is named by a part of its address, such as "saveUser"; "" is every request.
// The game tries a failed request again, so trouble lasts until Recover, unless it is limited to a number of requests. Several
// troubles of a call come one after the other.
public sealed partial class PlayServer
{
    private const int UntilRecovered = int.MaxValue;

    private readonly List<Trouble> troubles = [];
    private readonly HashSet<string> troubledCalls = [];
    private readonly Dictionary<string, int> requestCounts = [];
    private readonly HashSet<string> unheardPaths = [];

    /// <param name="send">Takes the request to the server.</param>
    private delegate Task<HttpReply> Handling(Func<HttpReply> send);

    /// <summary>The request doesn't reach the server, and the game gets a network error at once.</summary>
    public PlayServer Fail(string call, int times = UntilRecovered) => Add(call, times, _ => NetworkError());

    /// <summary>The server handles the request, but the game gets a network error.</summary>
    public PlayServer LoseReply(string call, int times = UntilRecovered) => Add(call, times, send =>
        {
            send();
            return NetworkError();
        });

    /// <summary>The server does nothing and answers with this error.</summary>
    public PlayServer Refuse(
        string call,
        BackendResponseError error = BackendResponseError.ServerError,
        int times = UntilRecovered
    ) => Reply(call, $$"""{"success":0,"error":"{{BackendErrorTexts.TextOf(error)}}","message":"Refused by the play"}""", times);

    /// <summary>The server does nothing and answers with this text.</summary>
    public PlayServer Reply(string call, string body, int times = UntilRecovered) =>
        Reply(call, Encoding.UTF8.GetBytes(body), times);

    /// <summary>The server does nothing and answers with this file.</summary>
    public PlayServer Reply(string call, byte[] body, int times = UntilRecovered) =>
        Add(call, times, _ => Tasks.FromResult(new HttpReply(200, body)));

    /// <summary>The request doesn't reach the server, and nothing ever comes back.</summary>
    public PlayServer Silence(string call, int times = UntilRecovered) =>
        Add(call, times, _ => new TaskCompletionSource<HttpReply>().Task);

    /// <summary>The server handles the request at once, but its reply takes this long.</summary>
    public PlayServer Delay(string call, float seconds, int times = UntilRecovered) =>
        Add(call, times, send => Later(send(), seconds));

    /// <summary>Ends all trouble for the requests that are still to come.</summary>
    public void Recover() => troubles.Clear();

    /// <summary>Whether trouble waits for requests that are still to come.</summary>
    internal bool HasTrouble => troubles.Exists(trouble => trouble.TimesLeft > 0);

    /// <summary>How many requests of this name the game has sent in this play, retries included.</summary>
    public int CountOf(string call) => requestCounts.Where(path => IsNamed(path.Key, call)).Sum(path => path.Value);

    /// <summary>Whether the last request of this name has got to the server.</summary>
    internal bool HasHeard(string call) => !unheardPaths.Any(path => IsNamed(path, call));

    internal Task<HttpReply> Carry(string path, Func<HttpReply> send)
    {
        requestCounts[path] = requestCounts.GetValueOrDefault(path) + 1;
        unheardPaths.Add(path);
        if (troubles.Find(trouble => trouble.TimesLeft > 0 && IsNamed(path, trouble.Call)) is not { } met)
            return Tasks.FromResult(Send());

        met.TimesLeft--;
        return met.Handle(Send);

        HttpReply Send()
        {
            unheardPaths.Remove(path);
            return send();
        }
    }

    /// <summary>With a misspelt name a play would pass without ever meeting its trouble.</summary>
    internal void CheckCallNames()
    {
        if (troubledCalls.FirstOrDefault(call => CountOf(call) == 0) is { } unused)
            throw new PlayFailedException(
                $"The game never called \"{unused}\". It called: {string.Join(", ", requestCounts.Keys)}."
            );
    }

    private static bool IsNamed(string path, string call) => path.Contains(call, StringComparison.Ordinal);

    private static Task<HttpReply> NetworkError() =>
        Tasks.FromException<HttpReply>(new HttpRequestException("The connection broke"));

    private static Task<HttpReply> Later(HttpReply reply, float seconds)
    {
        var stage = Stage.Current;
        var due = stage.Clock.SteadyUtcNow.AddSeconds(seconds);
        var arrival = new TaskCompletionSource<HttpReply>();
        stage.Stepping += ArriveWhenDue;
        return arrival.Task;

        void ArriveWhenDue()
        {
            if (stage.Clock.SteadyUtcNow < due)
                return;

            stage.Stepping -= ArriveWhenDue;
            CompleteOnThisThread(arrival, reply);
        }
    }

    /// <summary>Under the test runner's synchronization context the reply would go on in the thread pool, some frames later.</summary>
    private static void CompleteOnThisThread(TaskCompletionSource<HttpReply> arrival, HttpReply reply)
    {
        var context = SynchronizationContext.Current;
        SynchronizationContext.SetSynchronizationContext(null);
        arrival.SetResult(reply);
        SynchronizationContext.SetSynchronizationContext(context);
    }

    private PlayServer Add(string call, int times, Handling handle)
    {
        troubles.Add(new Trouble(call, handle) { TimesLeft = times });
        troubledCalls.Add(call);
        return this;
    }

    private sealed record Trouble(string Call, Handling Handle)
    {
        public int TimesLeft { get; set; }
    }
}
