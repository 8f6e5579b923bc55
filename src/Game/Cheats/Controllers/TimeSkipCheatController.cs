using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

public sealed class TimeSkipCheatController : CheatController
{
    private static readonly TimeSpan LongestSkip = TimeSpan.FromDays(3650);

    [Authored]
    private InputField daysLabel = null!;

    [Authored]
    private InputField hoursLabel = null!;

    [Authored]
    private InputField minutesLabel = null!;

    public override void DoCheat()
    {
        var timeskip = NumberIn(daysLabel) * 86_400_000 + NumberIn(hoursLabel) * 3_600_000 + NumberIn(minutesLabel) * 60_000;
        if (timeskip >= 0 && timeskip <= LongestSkip.TotalMilliseconds)
            Queue(new TimeSkipCheatAction((long)timeskip, cheatScreen.loader.Logic.IsInEvent(), services.timerService, Restart));
    }

    private void Restart()
    {
        services.actionManager.StopProcessing(); // this game still runs on the old time
        (services.timerService as VantorTimerService)?.ExpectJump();
        lifetime.After(0, cheatScreen.DoReset); // not while the queue still reads its reply
    }
}

/// <summary>Puts the server's clock forward, so that it seems that the player was away.</summary>
/// <param name="onSkipped">Restarts the game.</param>
public sealed class TimeSkipCheatAction(long timeskip, bool isInEvent, ITimerService timerService, Action onSkipped)
    : CheatAction(timerService),
        IBackendAction
{
    /// <summary>In milliseconds.</summary>
    public long timeskip = timeskip;

    public bool requiresResponse => true;

    public override void Do() =>
        VantorPlayerPrefs.SetApplicationLastViewedTime(DateTime.UnixEpoch.AddMilliseconds(timestamp), isInEvent);

    public void HandleRemoteResponse(JsonElement response) => onSkipped();
}
