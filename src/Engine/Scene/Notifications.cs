namespace Tessaro.Engine;

/// <summary>
/// Notifications that wait for their time: <c>stage.Get&lt;Notifications&gt;()</c>. A desktop can't schedule them, so the
/// minimised window looks after them, and they end with the program.
/// </summary>
public sealed class Notifications
{
    private readonly Dictionary<string, Notification> waiting = [];

    /// <summary>The earliest first.</summary>
    public IEnumerable<Notification> Waiting => waiting.Values.OrderBy(notification => notification.Due);

    /// <summary>Replaces the one that has the same id.</summary>
    /// <exception cref="ArgumentOutOfRangeException">The delay reaches beyond the calendar.</exception>
    public void Schedule(string id, string title, string text, TimeSpan delay) =>
        waiting[id] = new Notification(id, title, text, Stage.Current.Clock.UtcNow + delay);

    public void Cancel(string id) => waiting.Remove(id);

    public void CancelAll() => waiting.Clear();

    /// <summary>Hands those whose time has come to the stage's <see cref="Device"/>, each once.</summary>
    /// <returns>False if the device couldn't show one of them.</returns>
    public bool ShowDue(Stage stage)
    {
        var wereShown = true;
        foreach (var notification in Waiting.TakeWhile(next => next.Due <= stage.Clock.UtcNow).ToArray())
        {
            waiting.Remove(notification.Id);
            wereShown &= stage.Get<Device>().Notify(notification);
        }

        return wereShown;
    }
}

/// <param name="Due">By the device's clock, which goes on while the computer sleeps.</param>
public sealed record Notification(string Id, string Title, string Text, DateTime Due);
