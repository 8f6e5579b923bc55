using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <summary>Where events go and who sends them. Without address, app id, secret, version and platform nothing is sent.</summary>
public sealed class TrackwellConfig
{
    public const int MAX_EVENTS_PER_BATCH = 100;

    /// <summary>Address of the analytics service, up to and with "/api/events/".</summary>
    public string endpoint = "";

    /// <summary>Address of the test service, which a development game uses.</summary>
    public string stagingEndpoint = "";
    public bool isDevGame;

    /// <summary>Adds a <see cref="DebugLogger"/>.</summary>
    public bool showDebugEvents;

    /// <summary>Whether each reply is logged, for debugging.</summary>
    public bool showEventResponse;

    /// <summary>Whether the sender's state is logged every two seconds, for debugging.</summary>
    public bool showInternalLogs;
    public string appId = "development";

    /// <summary>Signs every event. Never written to a log.</summary>
    public string appSecret = "";
    public string clientVersion = "INVALID";
    public string platform = "android";

    /// <summary>The store's share of a purchase, from 0 to 1.</summary>
    public float platformRevenueCutPercent;
    public string cachedEventsFilePath = Path.Combine(Stage.Current.Get<DataFolders>().Persistent, "eventCache.dat");

    /// <summary>After how many failures in a row the wait stops doubling.</summary>
    public int maxRetryTimeExponent = 6;

    /// <summary>Seconds until a batch without reply is sent again.</summary>
    public int requestTimeOut = 30;
    public Action<Dictionary<string, object>>? onBeforeSendEvent;

    /// <summary>The player's id on this device, for the events that carry it.</summary>
    public Func<string> getPlayerId = static () => "";
    private int _maxSavedCachedEvents = 100_000;

    /// <summary>At least as many as one batch holds.</summary>
    public int maxSavedCachedEvents
    {
        get => _maxSavedCachedEvents;
        set => _maxSavedCachedEvents = Math.Max(MAX_EVENTS_PER_BATCH, value);
    }

    internal string Url => isDevGame ? stagingEndpoint : endpoint;

    internal bool IsComplete => !new[] { Url, appId, appSecret, clientVersion, platform }.Contains("");
}
