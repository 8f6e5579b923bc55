namespace Tessaro.Services.Trackwell;

/// <summary>Takes the events that the client is given.</summary>
public abstract class Logger
{
    protected static bool deferSendingEvents => Client.deferSendingEvents;

    private static ILoggerDelegate Client => Trackwell.Instance;

    public abstract void LogEvent(TrackwellEvent trackwellEvent);

    public abstract void LogBatchEvents(List<TrackwellEvent> trackwellEvents);

    protected static void BeforeSendEventData(Dictionary<string, object> eventData) => Client.BeforeSendEventData(eventData);
}
