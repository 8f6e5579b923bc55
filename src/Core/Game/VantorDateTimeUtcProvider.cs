using System.Collections;
using Tessaro.Core;
using Tessaro.Engine;
using Tessaro.Services.Time;

namespace Vantor;

/// <summary>
/// The game's clock: the device's time, corrected by what the game server says. The first correction counts at once, later
/// small ones are blended in, so that countdowns don't jump. Setting the device's clock doesn't move it.
/// </summary>
public sealed class VantorDateTimeUtcProvider : DateTimeUtcProvider
{
    private const float TARGET_FPS = 30;
    private const float TIME_OFFSET_LERP_SECONDS = 2;

    private static readonly TimeSpan LongestBlended = TimeSpan.FromMinutes(2);

    private TaskManager.TaskState? blend;
    private TimeSpan offset;
    private bool hasDeviceJumped;
    private bool expectsJump;

    public override DateTime now => DeviceTime.SteadyUtcNow + offset;

    public override long GetUnixTimeStampInSeconds() => now.ToUnixSeconds();

    public override long GetUnixTimeStampInMilliseconds() => now.ToUnixMilliseconds();

    /// <summary>The server's clock has been put forward on purpose: the next correction forward counts at once.</summary>
    public void ExpectJump() => expectsJump = true;

    /// <param name="serverTime">Unix milliseconds.</param>
    public void UpdateServerTime(long serverTime)
    {
        var target = DateTime.UnixEpoch.AddMilliseconds(serverTime) - DeviceTime.SteadyUtcNow;
        if (blend is { Running: true })
            blend.Stop();

        // Minutes count at once, forward and back. In the middle of a blend, actions would have times that the server doesn't accept.
        // It would pay them by others, without a video's bonus that has ended meanwhile, or with other cards.
        var step = target - offset;
        var isLong = step.Duration() > LongestBlended;

        // The time asleep counts at once, too, since the welcome back needs it. A reply that was on its way during the sleep tells
        // only a part of it, and the next one the rest. So after the first jump, every step forward counts at once.
        hasDeviceJumped |= DeviceTime.HasJumpedSince(TimeSpan.Zero);
        var isExpected = step.TotalSeconds > TIME_OFFSET_LERP_SECONDS && (expectsJump || hasDeviceJumped);
        if (offset == TimeSpan.Zero || isLong || isExpected)
        {
            (offset, expectsJump) = (target, false);
            return;
        }

        blend = TaskManager.CreateTask(Blend(target, TIME_OFFSET_LERP_SECONDS), persistent: true);
        blend.Start();
    }

    /// <summary>In the device's time zone.</summary>
    public DateTime UnixTimeStampToDateTime(long unixTimeStamp) =>
        DateTime.UnixEpoch.AddMilliseconds(unixTimeStamp).ToLocalTime();

    private IEnumerator Blend(TimeSpan target, float seconds)
    {
        seconds = Math.Max(seconds, Stage.Current.Clock.Delta);
        var end = DeviceTime.SteadyUtcNow.AddSeconds(seconds);
        var frameTime = 1 / seconds / TARGET_FPS;
        var step = new TimeSpan((long)((target - offset).Ticks * frameTime));

        // It stops just before the target and never passes it: a clock that goes back would pay schemes twice for the same time.
        // What nobody could see is set at once.
        var least = Math.Max(step.Duration().TotalSeconds, frameTime);
        while (DeviceTime.SteadyUtcNow < end && (target - offset).Duration().TotalSeconds > least)
        {
            offset += step;
            yield return new RealSeconds(frameTime * 0.9f); // a frame may come slightly early
        }

        offset = target;
        yield return null;
    }
}
