namespace Vantor;

/// <summary>Notes that the player has seen a scene to its end.</summary>
public readonly struct SetPlotpointAsViewedAction(ITimerService timerService, string plotpointId, VantorUserData userData)
    : IAction
{
    public readonly long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public readonly string plotpointId = plotpointId;

    public bool requiresResponse => false;

    public void Do() => userData.SetPlotpointAsViewed(plotpointId);
}
