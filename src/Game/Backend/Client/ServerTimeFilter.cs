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
        // The reply has been on its way for a part of the wait, so the server's clock shows at least its time by now.
        var now = DeviceTime.SteadyUtcNow.ToUnixMilliseconds();
        var wait = asked.LongestWait.TotalMilliseconds;
        var least = (double)serverTime - now;
        var most = wait > PromptMilliseconds ? least + wait : least;
        if (offset is { } known)
        {
            // An older call may have been repeated after a sleep, and be the first to tell of it.
            var tellsOfSleep = newestAsked.MayHaveSlept && least > known + ToleranceMilliseconds;
            var isOvertaken = asked.Time < newestAsked.Time && !tellsOfSleep;
            var tellsNothingNew = most > least && known >= least && known <= most + ToleranceMilliseconds;
            if (isOvertaken || tellsNothingNew)
                return null;
        }

        if (offset is null || asked.Time >= newestAsked.Time)
            newestAsked = asked;
        offset = Math.Clamp(offset ?? least, least, most);
        return now + (long)offset;
    }
}
