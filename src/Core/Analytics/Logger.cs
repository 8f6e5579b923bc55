using System.Globalization;
using Tessaro.Core;

namespace Tessaro.Services.Trackwell;

/// <summary>Takes the events that the client is given.</summary>
public abstract class Logger
{
    protected static bool deferSendingEvents => Client.deferSendingEvents;

    private static ILoggerDelegate Client => Trackwell.Instance;

    public abstract void LogEvent(TrackwellEvent trackwellEvent);

    public abstract void LogBatchEvents(List<TrackwellEvent> trackwellEvents);

    /// <summary>The event's table, with where and when it happened.</summary>
    public Dictionary<string, object> GetEventData(TrackwellEvent trackwellEvent)
    {
        var data = trackwellEvent.GetEventData();
        AddOrigin(data);
        return data;
    }

    protected static void AddOrigin(Dictionary<string, object> data)
    {
        var config = Trackwell.Instance.config!;
        var now = TimeUtils.GetUnixTimeStampInMilliseconds();
        data["appId"] = config.appId;
        data["platform"] = config.platform;
        data["appVersion"] = config.clientVersion;
        data["timestamp"] = (now / 1000).ToString(CultureInfo.InvariantCulture);
        data["milliseconds"] = (now % 1000).ToString("000", CultureInfo.InvariantCulture);
    }

    /// <summary>Writes nothing: a place for a breakpoint, to watch a logger at work.</summary>
    protected static void LogInternal(string log) { }

    protected static void BeforeSendEventData(Dictionary<string, object> eventData) => Client.BeforeSendEventData(eventData);
}

/// <summary>The part of the analytics client that loggers use.</summary>
public interface ILoggerDelegate
{
    bool deferSendingEvents { get; }

    /// <summary>The last chance to complete an event before it is signed and sent.</summary>
    void BeforeSendEventData(Dictionary<string, object> eventData);
}

/// <summary>Is given every event and keeps none: a place for a breakpoint.</summary>
public sealed class DebugLogger : Logger
{
    public override void LogEvent(TrackwellEvent trackwellEvent) { }

    public override void LogBatchEvents(List<TrackwellEvent> trackwellEvents) => trackwellEvents.ForEach(LogEvent);
}
