namespace Tessaro.Services.Trackwell;

/// <summary>What a logger knows of the client.</summary>
public interface ILoggerDelegate
{
    bool deferSendingEvents { get; }

    /// <summary>The last chance to complete an event before it is signed and sent.</summary>
    void BeforeSendEventData(Dictionary<string, object> eventData);
}
