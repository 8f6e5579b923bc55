using System.Text;

namespace Tessaro.Engine;

/// <summary>Keeps a reply's body in memory. A body over the limit ends the call with a network error.</summary>
public sealed class DownloadBuffer(long mostBytes = DownloadBuffer.Limit)
{
    public const long Limit = 256L * 1024 * 1024;

    public long MostBytes => mostBytes;

    /// <summary>Empty until the call is done.</summary>
    public byte[] Bytes { get; internal set; } = [];

    public string Text => Encoding.UTF8.GetString(Bytes);
}
