/*
 * Marks the two ends of a session, which share the client's sessionStartTime: building the table
 * of the first event sets it, and building that of the second reads it to work out the duration.
 */
using Tessaro.Core;

namespace Tessaro.Services.Trackwell;

public sealed class SessionBeginEvent() : TrackwellEvent("sessionBegin")
{
    public override void AddEventData(Dictionary<string, object> data)
    {
        base.AddEventData(data);
        Trackwell.Instance.sessionStartTime = TimeUtils.GetUnixTimeStampInSeconds();
    }
}

public sealed class SessionEndEvent(string? stackTrace, string? exception, string? reason) : TrackwellEvent("sessionEnd")
{
    public override void AddEventData(Dictionary<string, object> data)
    {
        base.AddEventData(data);
        var client = Trackwell.Instance;
        // Start 1000 and now 1090 give 90 seconds. Without a start the field holds -1, which would
        // count as a time, so the duration is 0 instead.
        data["duration"] = client.isSessionStarted ? TimeUtils.GetUnixTimeStampInSeconds() - client.sessionStartTime : 0L;
        data["callStack"] = stackTrace ?? "";
        data["exception"] = exception ?? "";
        data["reason"] = reason ?? "";
    }
}
