namespace Vantor;

/// <summary>Adds one video's time to the multiplier.</summary>
public struct ActivateVideoAdMultiplierAction(
    ITimerService timerService,
    VantorContent content,
    IVideoAdMultiplierData data,
    AdMultiplierAwardReason reason
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();
    public int reason = (int)reason;

    public readonly void Do() => content.SetVideoAdMultiplierTime(timestamp, data.duration * 1000, data.maxDuration * 1000);
}
