using System.Text;
using System.Threading;

namespace Tessaro.Engine;

/// <summary>A request as a transport gets it: complete and unchanging, but for the progress that it reports.</summary>
public sealed record HttpRequest(
    string Method,
    string Url,
    IReadOnlyList<KeyValuePair<string, string>> Headers,
    UploadBuffer? Upload,
    long MostBytes,
    int MostRedirects,
    HttpProgress Progress
);

/// <summary>The body of a request.</summary>
public sealed record UploadBuffer(byte[] Bytes, string ContentType = "application/octet-stream");

/// <summary>A complete reply, whatever its status.</summary>
public sealed record HttpReply(int Status, byte[] Body)
{
    public string Reason { get; init; } = "";

    public IReadOnlyList<KeyValuePair<string, string>> Headers { get; init; } = [];
}

/// <summary>Keeps a reply's body in memory. A body over the limit ends the call with a network error.</summary>
public sealed class DownloadBuffer(long mostBytes = DownloadBuffer.Limit)
{
    public const long Limit = 256L * 1024 * 1024;

    public long MostBytes => mostBytes;

    /// <summary>Empty until the call is done.</summary>
    public byte[] Bytes { get; internal set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);
}

/// <summary>How far a transfer is. The transfer's thread writes, the game reads.</summary>
public sealed class HttpProgress
{
    private long sent;
    private long received;
    private long expected;

    public long Sent
    {
        get => Interlocked.Read(ref sent);
        set => Interlocked.Exchange(ref sent, value);
    }

    public long Received
    {
        get => Interlocked.Read(ref received);
        set => Interlocked.Exchange(ref received, value);
    }

    /// <summary>Size of the reply's body, 0 while unknown.</summary>
    public long Expected
    {
        get => Interlocked.Read(ref expected);
        set => Interlocked.Exchange(ref expected, value);
    }
}
