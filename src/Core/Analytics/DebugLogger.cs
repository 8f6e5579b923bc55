namespace Tessaro.Services.Trackwell;

/// <summary>Is given every event and keeps none: a place for a breakpoint.</summary>
public sealed class DebugLogger : Logger
{
    public override void LogEvent(TrackwellEvent trackwellEvent) { }

    public override void LogBatchEvents(List<TrackwellEvent> trackwellEvents) => trackwellEvents.ForEach(LogEvent);
}
