using System.Text.Json;

namespace Vantor;

/// <summary>Makes it seem that the player was away. All players share the server's clock, so this player's times are moved back.</summary>
/// <param name="onSkipped">Restarts the game.</param>
public sealed class TimeSkipCheatAction(long timeskip, bool isInEvent, ITimerService timerService, Action onSkipped)
    : CheatAction(timerService),
        IBackendAction
{
    /// <summary>In milliseconds.</summary>
    public long timeskip = timeskip;

    public bool requiresResponse => true;

    public override void Do() =>
        VantorPlayerPrefs.SetApplicationLastViewedTime(DateTime.UnixEpoch.AddMilliseconds(timestamp - timeskip), isInEvent);

    public void HandleRemoteResponse(JsonElement response) => onSkipped();
}
