namespace Vantor;

/// <summary>Ends an offer of currency for a video. The next one follows from the timestamp, so game and server agree on it.</summary>
public abstract class VantorCollectCurrencyFromVideoAdActionBase(
    VantorContent content,
    IVideoAdCurrencyData data,
    ITimerService timerService
) : IAction
{
    public long timestamp = timerService.GetUnixTimeStampInMilliseconds();

    public virtual void Do()
    {
        var seconds = (long)VantorRandomizer.Randomize((double)data.minDuration, data.maxDuration, timestamp);
        content.vantorContentSavedData.SetNextCurrencyAdTime(timestamp + seconds * 1000);
    }
}
