using System.Text.Json;
using Tessaro.Engine;

namespace Vantor;

/// <summary>Makes the free crate ready. The cheat screen has no button for it.</summary>
public sealed class ResetTimerGachaCheatAction(VantorContent content, IUserData userData, ITimerService timerService)
    : CheatAction(timerService),
        IBackendAction
{
    public bool requiresResponse => false;

    public override void Do()
    {
        Log.Info("making sure this is  actually called.............");
        content.SetTimerGachaLastOpenedTime(0);
        userData.ForceSave();
        ServiceLocator.Get<TimerGachaService>()?.ToggleState(true);
    }

    public void HandleRemoteResponse(JsonElement response) { }
}
