using System.Threading;

namespace Tessaro.Engine;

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
