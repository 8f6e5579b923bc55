using System.Text.Json;

namespace Vantor;

/// <summary>Tells the player's record that schemes can be automated, so that the screens hint at it.</summary>
public sealed class EnableAutomationAction(bool isEnabled, ITimerService timerService, VantorContent content) : IBackendAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public bool requiresResponse => false;

    public void Do() => content.vantorContentSavedData.SetAutomationEnabled(isEnabled);

    public void HandleRemoteResponse(JsonElement response) { }
}
