using Tessaro.Core;

namespace Vantor;

/// <summary>A reminder. Each kind works out its <see cref="Time"/>, and then calls <see cref="ValidateAndSchedule"/>.</summary>
public abstract class LocalNotification
{
    private ILocalNotificationsManager? manager;

    /// <summary>The delay from now, in milliseconds.</summary>
    public long Time { get; protected set; }

    public string Title { get; private set; } = "";

    public string Text { get; private set; } = "";

    public int ID { get; init; }

    public string Key { get; init; } = "";

    /// <summary>It won't be shown.</summary>
    public bool Error { get; private set; }

    /// <summary>Null if the lookup has no texts for the key.</summary>
    public LocalNotificationData? Data { get; init; }

    public void Connect(ILocalNotificationsManager manager) => this.manager = manager;

    protected void ValidateAndSchedule()
    {
        Error |= manager is not { Initialized: true } || Data is null || Time <= 0;
        if (Time <= 0)
            Debug.Log("LOCAL NOTIFICATION PAST:: " + Title); // nothing unusual: the free crate may be ready already
        if (Error)
            return;

        (Title, Text) = (Data!.Title, Data.Text);
        manager!.Schedule(this);
    }
}
