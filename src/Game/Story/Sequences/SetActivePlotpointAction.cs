namespace Vantor;

/// <summary>Notes the scene that plays, so that it plays again if the game ends meanwhile. An empty id says that none does.</summary>
public readonly struct SetActivePlotpointAction(ITimerService timerService, string plotpointId, VantorUserData userData) : IAction
{
    public readonly long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public readonly string plotpointId = plotpointId;

    public bool requiresResponse => false;

    public void Do() => userData.activePlotpointId = plotpointId;
}
