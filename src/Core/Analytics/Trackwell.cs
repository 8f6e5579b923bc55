using Tessaro.Engine;

namespace Tessaro.Services.Trackwell;

/// <summary>Hands what happens in the game, errors included, to the loggers that keep and send it.</summary>
public sealed class Trackwell : ILoggerDelegate, IDisposable
{
    private readonly Stage stage = Stage.Current;
    private List<Logger>? loggers;
    private ITrackwellUserData? userData;

    /// <summary>
    /// The stage disposes of its services in reverse order. The folders are made first here, so they still exist when the last
    /// events are saved.
    /// </summary>
    public Trackwell() => stage.Get<DataFolders>();

    public static Trackwell Instance => Stage.Current.Get<Trackwell>();

    public TrackwellConfig? config { get; private set; }

    /// <summary>While it is on, events are kept and not sent.</summary>
    public bool deferSendingEvents { get; set; }

    /// <summary>Unix seconds; -1 before the first session.</summary>
    public long sessionStartTime { get; internal set; } = -1;

    public bool isSessionStarted => sessionStartTime != -1;

    internal bool IsDiskBusy => loggers?.OfType<TrackwellLogger>().Any(logger => logger.IsFileBusy) ?? false;

    public bool canSendEvents => loggers is { Count: > 0 };

    public void Setup(TrackwellConfig config, ITrackwellUserData userData)
    {
        this.config = config;
        this.userData = userData;
        loggers = config.showDebugEvents ? [new DebugLogger()] : [];
        stage.Logged -= HandleLogged;
        stage.Logged += HandleLogged;
    }

    /// <summary>Adds a logger of this kind unless there is one.</summary>
    public void AddLogger<T>()
        where T : Logger, new()
    {
        if (loggers is null)
            throw new InvalidOperationException("[Trackwell] Call Setup before a logger is added.");

        if (!loggers.OfType<T>().Any())
            loggers.Add(new T());
    }

    public void RemoveLogger<T>()
        where T : Logger
    {
        if (loggers?.OfType<T>().FirstOrDefault() is { } logger)
            loggers.Remove(logger);
    }

    public void SendEvent(TrackwellEvent trackwellEvent)
    {
        trackwellEvent.userData = userData;
        foreach (var logger in loggers ?? [])
            logger.LogEvent(trackwellEvent);
    }

    public void SendBatchEvents(List<TrackwellEvent> trackwellEvents)
    {
        foreach (var trackwellEvent in trackwellEvents)
            trackwellEvent.userData = userData;
        foreach (var logger in loggers ?? [])
            logger.LogBatchEvents(trackwellEvents);
    }

    /// <summary>
    /// Drops all unsent events and records no more: the next start would send them in the name of the new player.
    /// </summary>
    public void ForgetPlayer()
    {
        foreach (var logger in loggers?.OfType<TrackwellLogger>() ?? [])
            logger.DropEvents();
    }

    public void Cleanup()
    {
        stage.Logged -= HandleLogged;
        Dispose();
        loggers = null;
        userData = null;
        config = null;
    }

    public void Dispose()
    {
        foreach (var logger in loggers?.OfType<IDisposable>() ?? [])
            logger.Dispose();
    }

    public static void OnLogMessageReceived(string condition, string stackTrace, LogLevel type)
    {
        if (type is LogLevel.Warning or LogLevel.Log)
            return;

        Instance.SendEvent(new ErrorEvent(stackTrace, type.ToString(), condition, "", "LogMessageReceived", ""));
    }

    void ILoggerDelegate.BeforeSendEventData(Dictionary<string, object> eventData) =>
        config?.onBeforeSendEvent?.Invoke(eventData);

    private static void HandleLogged(LogEntry entry) => OnLogMessageReceived(entry.Text, entry.StackTrace, entry.Level);
}

/// <summary>Describes the player in every event.</summary>
public interface ITrackwellUserData
{
    /// <summary>Holds an "id" and a "level" at least. It may be the same table each time.</summary>
    Dictionary<string, object> GetUserStats();
}
