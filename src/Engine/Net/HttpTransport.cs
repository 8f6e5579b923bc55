using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;

namespace Tessaro.Engine;

/// <summary>
/// Carries the requests of a stage over the network. A run that talks to a server in its own process sets one
/// that answers by itself: an answer given at once still arrives at the start of the next frame.
/// </summary>
public class HttpTransport : IDisposable
{
    private readonly Lazy<HttpClient> client = new(MakeClient);

    /// <summary>Any exception ends the call with a network error.</summary>
    public virtual Task<HttpReply> Send(HttpRequest request, CancellationToken stop) =>
        Task.Run(() => Carry(request, stop), stop); // opening the first connection would hold up the calling thread

    public virtual void Dispose()
    {
        if (client.IsValueCreated)
            client.Value.Dispose();
        GC.SuppressFinalize(this);
    }

    private static HttpClient MakeClient()
    {
        var handler = new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseCookies = false,
            Proxy = new OutsideProxy(HttpClient.DefaultProxy),
            PooledConnectionLifetime = TimeSpan.FromMinutes(5), // follow a server that moves
        };
        return new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan }; // callers have their own deadlines
    }

    private async Task<HttpReply> Carry(HttpRequest request, CancellationToken stop)
    {
        var address = ReadAddress(request.Url);
        for (var redirects = 0; ; redirects++)
        {
            using var message = MakeMessage(request, address, withHeaders: IsSameServer(address, ReadAddress(request.Url)));
            using var answer = await client
                .Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop)
                .ConfigureAwait(false);
            if (redirects < request.MostRedirects && RedirectOf(request, address, answer) is { } next)
            {
                address = next;
                continue;
            }

            return new HttpReply((int)answer.StatusCode, await ReadBody(request, answer, stop).ConfigureAwait(false))
            {
                Reason = answer.ReasonPhrase ?? "",
                Headers =
                [
                    .. answer
                        .Headers.Concat(answer.Content.Headers)
                        .Select(header => new KeyValuePair<string, string>(header.Key, string.Join(", ", header.Value))),
                ],
            };
        }
    }

    private static Uri ReadAddress(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address
            : throw new HttpRequestException($"\"{url}\" is no http or https address.");

    /// <summary>Headers may hold keys: another server than the one asked gets none.</summary>
    private static bool IsSameServer(Uri one, Uri other) => one.Scheme == other.Scheme && one.Authority == other.Authority;

    private static Uri? RedirectOf(HttpRequest request, Uri from, HttpResponseMessage answer)
    {
        if (request.Method != "GET" || (int)answer.StatusCode is not (301 or 302 or 303 or 307 or 308))
            return null;
        if (answer.Headers.Location is not { } location)
            return null;

        var next = new Uri(from, location);
        return next.Scheme == "https" || next.Scheme == from.Scheme ? next : null;
    }

    private static HttpRequestMessage MakeMessage(HttpRequest request, Uri address, bool withHeaders)
    {
        var message = new HttpRequestMessage(new HttpMethod(request.Method), address);
        if (request.Upload is { } upload)
        {
            message.Content = new CountedContent(upload.Bytes, request.Progress);
            message.Content.Headers.TryAddWithoutValidation("Content-Type", upload.ContentType);
        }

        if (!withHeaders)
            return message;

        foreach (var (name, value) in request.Headers)
        {
            if (message.Headers.TryAddWithoutValidation(name, value))
                continue;

            message.Content?.Headers.Remove(name);
            message.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        return message;
    }

    private static async Task<byte[]> ReadBody(HttpRequest request, HttpResponseMessage answer, CancellationToken stop)
    {
        if (request.Method == "HEAD")
            return [];

        var expected = answer.Content.Headers.ContentLength ?? 0;
        CheckSize(expected, request);
        request.Progress.Expected = expected;

        using var body = new MemoryStream((int)Math.Min(expected, 1 << 20));
        await using var source = await answer.Content.ReadAsStreamAsync(stop).ConfigureAwait(false);
        var buffer = new byte[32 * 1024];
        while (await source.ReadAsync(buffer, stop).ConfigureAwait(false) is > 0 and var count)
        {
            body.Write(buffer, 0, count);
            CheckSize(body.Length, request);
            request.Progress.Received = body.Length;
        }

        return body.ToArray();
    }

    private static void CheckSize(long size, HttpRequest request)
    {
        if (size > request.MostBytes)
            throw new HttpRequestException($"The reply is larger than the {request.MostBytes} bytes that are allowed.");
    }

    /// <summary>The system's proxy for everything but this machine's own servers.</summary>
    private sealed class OutsideProxy(IWebProxy system) : IWebProxy
    {
        public ICredentials? Credentials
        {
            get => system.Credentials;
            set => system.Credentials = value;
        }

        public Uri? GetProxy(Uri destination) => IsBypassed(destination) ? null : system.GetProxy(destination);

        public bool IsBypassed(Uri host) => host.IsLoopback || system.IsBypassed(host);
    }

    private sealed class CountedContent(byte[] bytes, HttpProgress progress) : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            const int Piece = 32 * 1024;
            for (var start = 0; start < bytes.Length; start += Piece)
            {
                await stream.WriteAsync(bytes.AsMemory(start, Math.Min(Piece, bytes.Length - start))).ConfigureAwait(false);
                progress.Sent = Math.Min(start + Piece, bytes.Length);
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = bytes.Length;
            return true;
        }
    }
}
