using Tessaro.Core;
using Tessaro.Engine;

namespace Vantor;

/// <summary>
/// Asks the server for the time when the device's clock jumps. The game's clock doesn't follow such a jump by itself: only the
/// server can tell a computer that slept from one whose clock was changed.
/// </summary>
public sealed class DeviceClockWatch(IBackendManager backendManager)
{
    private static readonly TimeSpan PauseAfterFailure = TimeSpan.FromSeconds(10);

    /// <summary>An answer that was under way for longer tells too little: the game's clock may still be behind by as much.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(1);

    private Stage? stage;
    private TimeSpan settledShift;
    private DateTime nextTry;
    private bool isAsking;

    private bool HasJumped => DeviceTime.HasJumpedSince(settledShift);

    public void Start()
    {
        Stop();
        stage = Stage.Current;
        stage.Stepping += Check;
        settledShift = DeviceTime.Shift;
    }

    public void Stop()
    {
        stage?.Stepping -= Check;
        (stage, isAsking) = (null, false);
    }

    private void Check()
    {
        if (!HasJumped)
            return;

        // Minimising switches this off. Any reply must do now: the server takes only so many batches with an old time.
        backendManager.allowServerTimeUpdates = true;
        if (isAsking || DeviceTime.SteadyUtcNow < nextTry)
            return;

        var asked = CallStart.Now;
        isAsking = true;
        backendManager.MakeServiceCallAsync(
            ServerClockCheck.GET_SERVERTIME_SERVICE_CALL,
            ServerClockCheck.MakeFields(),
            _ =>
            {
                if (asked.LongestWait < LongestWait)
                    settledShift = asked.Shift;
                isAsking = false;
            },
            (_, _) =>
            {
                nextTry = DeviceTime.SteadyUtcNow + PauseAfterFailure; // the network often wakes later than the computer
                isAsking = false;
            }
        );
    }
}
