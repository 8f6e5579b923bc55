using System.Text.Json;

namespace Vantor;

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
