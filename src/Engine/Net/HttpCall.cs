using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Tessaro.Engine;

/// <summary>
/// One HTTP request. The transfer runs in the background; its result shows at the start of a frame, so nothing
/// changes while game code looks at it. Yield what <see cref="Send"/> returns to wait for the end.
/// </summary>
/// <remarks>A failure is never thrown: read <see cref="IsNetworkError"/>, <see cref="IsHttpError"/> and <see cref="Error"/>.</remarks>
public sealed class HttpCall(string url, string method = "GET") : IPending, IDisposable
{
    private readonly List<KeyValuePair<string, string>> headers = [];
    private readonly CancellationTokenSource stop = new();
    private HttpReply? reply;
    private HttpProgress progress = new();
    private bool sent;

    /// <summary>The call is done, whatever came of it; not after <see cref="Abort"/>.</summary>
    public event Action? Finished;

    public string Url => url;

    public string Method => method;

    /// <summary>What the request carries; null sends no body.</summary>
    public UploadBuffer? Upload { get; set; }

    /// <summary>Takes the reply's body; null drops it.</summary>
    public DownloadBuffer? Download { get; set; } = new();

    /// <summary>How many redirections a GET follows. With 0 a redirection is an <see cref="IsHttpError"/>.</summary>
    public int MostRedirects { get; set; }

    public bool IsDone { get; private set; }

    /// <summary>No complete reply arrived: unreachable, cut off, too large, aborted, or an address that isn't one.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>The server answered with a status other than success.</summary>
    public bool IsHttpError { get; private set; }

    /// <summary>What went wrong; null when nothing did.</summary>
    public string? Error { get; private set; }

    /// <summary>The reply's status code, -1 until there is one, 0 after a network error.</summary>
    public long Status { get; private set; } = -1;

    public IReadOnlyList<KeyValuePair<string, string>> ResponseHeaders => reply?.Headers ?? [];

    public ulong UploadedBytes => (ulong)progress.Sent;

    public ulong DownloadedBytes => (ulong)progress.Received;

    public float UploadProgress => IsDone && !IsNetworkError ? 1 : Share(progress.Sent, Upload?.Bytes.Length ?? 0);

    public float DownloadProgress => IsDone && !IsNetworkError ? 1 : Share(progress.Received, progress.Expected);

    public static HttpCall Post(string url, HttpForm form) =>
        new(url, "POST") { Upload = new UploadBuffer(form.Data, form.ContentType) };

    public static HttpCall Put(string url, byte[] body) => new(url, "PUT") { Upload = new UploadBuffer(body) };

    /// <summary>Sets a request header, in place of an earlier one of that name.</summary>
    public void SetHeader(string name, string value)
    {
        headers.RemoveAll(header => header.Key.Equals(name, StringComparison.OrdinalIgnoreCase));
        headers.Add(new KeyValuePair<string, string>(name, value));
    }

    /// <summary>The reply's header of this name in any case; null when absent or not there yet.</summary>
    public string? ResponseHeader(string name)
    {
        foreach (var header in ResponseHeaders)
        {
            if (header.Key.Equals(name, StringComparison.OrdinalIgnoreCase))
                return header.Value;
        }

        return null;
    }

    public IPending Send()
    {
        if (sent)
            throw new InvalidOperationException($"{method} {url} was already sent: make a new call.");

        sent = true;
        var request = new HttpRequest(
            method,
            url,
            [.. headers],
            Upload,
            Download?.MostBytes ?? DownloadBuffer.Limit,
            MostRedirects,
            progress
        );
        _ = Transfer(Stage.Current, Stage.Current.Get<HttpTransport>(), request);
        return this;
    }

    /// <summary>Stops a transfer that still runs; the call is then done with a network error.</summary>
    public void Abort()
    {
        if (IsDone)
            return;

        stop.Cancel();
        Fail("The request was aborted.");
        IsDone = true;
    }

    public void Dispose() => Abort();

    public override string ToString() => $"{method} {url}";

    private static float Share(long part, long whole) => whole > 0 ? Math.Min(1, (float)part / whole) : 0;

    private async Task Transfer(Stage stage, HttpTransport transport, HttpRequest request)
    {
        try
        {
            var answer = await transport.Send(request, stop.Token).ConfigureAwait(false);
            stage.Post(() => Finish(() => Take(answer)));
        }
        catch (Exception exception)
        {
            stage.Post(() => Finish(() => Fail(Reason(exception))));
        }
    }

    /// <summary>Of a certificate that isn't trusted, for instance, only the inner exception tells.</summary>
    private static string Reason(Exception problem) =>
        problem is HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError, InnerException: { } cause }
            ? cause.Message
            : problem.Message;

    private void Finish(Action takeResult)
    {
        if (IsDone)
            return; // aborted meanwhile

        takeResult();
        IsDone = true;
        Finished?.Invoke();
    }

    private void Take(HttpReply answer)
    {
        reply = answer;
        Status = answer.Status;
        IsHttpError = answer.Status is < 200 or >= 300;
        if (IsHttpError)
            Error = $"{answer.Status} {answer.Reason}".TrimEnd();
        if (Download is not null)
            Download.Bytes = answer.Body;
    }

    private void Fail(string reason)
    {
        Status = 0;
        IsNetworkError = true;
        Error = reason;
    }
}
