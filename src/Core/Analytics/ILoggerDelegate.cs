namespace Tessaro.Services.Trackwell;

/// <summary>The part of the analytics client that loggers use.</summary>
public interface ILoggerDelegate
{
    bool deferSendingEvents { get; }

    /// <summary>The last chance to complete an event before it is signed and sent.</summary>
    void BeforeSendEventData(Dictionary<string, object> eventData);
}
