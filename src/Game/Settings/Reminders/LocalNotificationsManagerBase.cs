using Tessaro.Engine;

namespace Vantor;

/// <summary>Queues reminders and hands them to the desktop. Before <see cref="Initialize"/> it does nothing.</summary>
public abstract class LocalNotificationsManagerBase : ILocalNotificationsManager
{
    private readonly List<LocalNotification> notificationsToBeScheduled = [];
    private LocalNotificationsLookupConfig? notificationsLookup;

    public bool Initialized { get; private set; }

    protected ITimerService? timerService { get; set; }

    private static Notifications Platform => Stage.Current.Get<Notifications>();

    public void Load(
        ITimerService timerService,
        LocalNotificationsLookupConfig notificationsLookupConfig,
        Action<ILocalNotificationsManager>? loadSuccessCallback
    )
    {
        (this.timerService, notificationsLookup) = (timerService, notificationsLookupConfig);
        var isAllowed = Stage.Current.Get<Device>().RequestNotificationPermission();
        Log.Info("Notification access status: " + (isAllowed ? "Authorized" : "Denied"));
        Initialize();
        loadSuccessCallback?.Invoke(this);
    }

    public void Initialize()
    {
        if (Initialized)
            return;

        Initialized = true;
        CancelAll();
    }

    public T CreateNotification<T>(string key)
        where T : LocalNotification, new()
    {
        var notification = new T
        {
            Key = key,
            Data = notificationsLookup?.Get(key),
            ID = notificationsToBeScheduled.Count,
        };
        notification.Connect(this);
        return notification;
    }

    public void Schedule(LocalNotification notification)
    {
        if (!Initialized)
            return;

        Cancel(notification.Key);
        notificationsToBeScheduled.Add(notification);
    }

    public void Schedule()
    {
        foreach (var notification in notificationsToBeScheduled)
            Schedule(notification.Time, notification.Title, notification.Text, notification.ID);
    }

    /// <param name="time">The delay in milliseconds. Only its whole seconds count.</param>
    public void Schedule(long time, string title, string text, int id)
    {
        try
        {
            Platform.Schedule($"{id}", title, text, TimeSpan.FromSeconds(time / 1000));
            Log.Info($"Request to schedule notification {title} finished successfully.");
        }
        catch (ArgumentOutOfRangeException exception) // a poor scheme may need longer than the calendar lasts
        {
            Log.Info($"Request to schedule notification failed with error. Error: {exception.Message}");
        }
    }

    public void Cancel(string key)
    {
        if (notificationsToBeScheduled.Find(queued => queued.Key == key) is not { } notification)
            return;

        Cancel(notification.ID);
        notificationsToBeScheduled.Remove(notification);
    }

    public void Cancel(int id) => Platform.Cancel($"{id}");

    public void CancelAll()
    {
        if (!Initialized)
            return;

        Platform.CancelAll();
        notificationsToBeScheduled.Clear();
    }
}

[Authored]
public sealed class LocalNotificationsLookupConfig : DataAsset
{
    public LocalNotificationData[] notifications = [];

    public LocalNotificationData? Get(string key) => Array.Find(notifications, notification => notification.key == key);
}
