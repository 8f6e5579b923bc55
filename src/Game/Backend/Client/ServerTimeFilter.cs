using Tessaro.Core;

namespace Vantor;

/// <summary>
/// Decides which replies may set the game's clock. The time in a late reply is stale by an unknown part of the wait, and
/// following it would pull the clock back and forth, so that schemes pay their cycles twice.
/// </summary>
internal sealed class ServerTimeFilter
{
    private const double PromptMilliseconds = 150;
    private const double ToleranceMilliseconds = 1000;

    /// <summary>The server's time minus the steady time, in milliseconds; null before the first reply.</summary>
    private double? offset;
    private DateTime newestAsked;

    /// <summary>The next reply counts, however late it is.</summary>
    public void Reset() => offset = null;

    /// <param name="serverTime">Unix milliseconds.</param>
    public bool Accepts(long serverTime, CallStart asked)
    {
        var wait = asked.LongestWait.TotalMilliseconds;
        var leastOffset = (double)serverTime - DeviceTime.SteadyUtcNow.ToUnixMilliseconds();
        if (offset is { } known)
        {
            var isOvertaken = asked.Time < newestAsked;
            var isPossible = known >= leastOffset && known <= leastOffset + wait + ToleranceMilliseconds;
            if (isOvertaken || (wait > PromptMilliseconds && isPossible))
                return false;
        }

        (offset, newestAsked) = (leastOffset, asked.Time);
        return true;
    }
}
