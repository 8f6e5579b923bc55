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
    private CallStart newestAsked;

    /// <summary>The next reply counts, however late it is.</summary>
    public void Reset() => offset = null;

    /// <param name="serverTime">Unix milliseconds.</param>
    /// <returns>What the server's clock shows now, if the game's has to follow it.</returns>
    public long? Read(long serverTime, CallStart asked)
    {
        var wait = asked.LongestWait.TotalMilliseconds;
        var leastOffset = (double)serverTime - DeviceTime.SteadyUtcNow.ToUnixMilliseconds();
        if (offset is { } known)
        {
            // An older call may have been repeated after a sleep, and be the first to tell of it.
            var tellsOfSleep = newestAsked.MayHaveSlept && leastOffset > known + ToleranceMilliseconds;
            var isOvertaken = asked.Time < newestAsked.Time && !tellsOfSleep;
            var isPossible = known >= leastOffset && known <= leastOffset + wait + ToleranceMilliseconds;
            if (isOvertaken || (wait > PromptMilliseconds && isPossible))
                return null;

            // The server's clock was set back. A reply that has waited for a minimised window would set it back by hours more.
            if (known > leastOffset + wait && wait > PromptMilliseconds)
                serverTime += (long)wait;
        }

        if (offset is null || asked.Time >= newestAsked.Time)
            newestAsked = asked;
        offset = (double)serverTime - DeviceTime.SteadyUtcNow.ToUnixMilliseconds();
        return serverTime;
    }
}
