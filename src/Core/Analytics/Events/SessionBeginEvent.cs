/*
 * Starts the session clock when the event's table is built, not when the event is constructed.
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
