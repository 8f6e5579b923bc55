namespace Vantor;

public interface ILocalNotificationsManager
{
    bool Initialized { get; }

    void Load(
        ITimerService timerService,
        LocalNotificationsLookupConfig notificationsLookupConfig,
        Action<ILocalNotificationsManager>? loadSuccessCallback
    );

    void Initialize();

    /// <summary>The notification isn't queued yet.</summary>
    T CreateNotification<T>(string key)
        where T : LocalNotification, new();

    /// <summary>Queues it, in place of one with the same key.</summary>
    void Schedule(LocalNotification notification);

    void Cancel(string key);

    void CancelAll();

    /// <summary>Hands all that are queued to the platform.</summary>
    void Schedule();
}
