using Tessaro.Engine;

namespace Vantor;

/// <summary>A row of bubbles. Any bubble made as its child joins it; those that don't fit wait for a place.</summary>
public sealed class NotificationStackView : LivingComponent, IView
{
    [Authored]
    private LayerableComponentSet _layerableNotificationButtons = new();

    [Authored]
    private AdvancedLayoutGroup advancedLayoutGroup = null!;

    private readonly List<Notification> allNotificationViews = [];
    private readonly List<Notification> eventNotificationViews = [];
    private IViewManager viewManager = null!;

    public event Action? onBubblesChanged;

    [Authored]
    public int maxNotificationsToShow { get; set; } = 6;

    [Authored, Layer]
    public int notificationsLayer { get; private set; }

    public SceneObject gameObject => Object;

    /// <summary>The parent of the bubbles.</summary>
    public Transform bubbles => advancedLayoutGroup.Transform;

    public ILayerable layerableNotificationButtons => _layerableNotificationButtons;

    public void Init(IViewManager viewManager)
    {
        this.viewManager = viewManager;
        lifetime.Follow(advancedLayoutGroup, nameof(advancedLayoutGroup.onChildrenChanged), CullNotificationViews);
    }

    public void AddNotification(NotificationControllerBase notificationController, HomeNotificationViewBase view, int priority)
    {
        var notification = new Notification(priority, view);
        if (notificationController.standsFirst)
            eventNotificationViews.Add(notification);
        allNotificationViews.Add(notification);
        view.lifetime.OnEnd(() => Forget(notification));
        SortNotifications();
    }

    /// <summary>Only the bubbles of events are removed this way; other controllers remove theirs one by one.</summary>
    public void RemoveNotificationsOfType(NotificationControllerBase notificationController)
    {
        if (notificationController.standsFirst)
            Remove(eventNotificationViews);
    }

    public void SortNotifications()
    {
        for (var place = 0; place < eventNotificationViews.Count; place++)
            eventNotificationViews[place].View.Object.Place = place;
    }

    public void CullNotificationViews()
    {
        foreach (var (place, bubble) in bubbles.Object.Children.ToArray().Index())
            bubble.IsActiveSelf = place < maxNotificationsToShow;

        advancedLayoutGroup.UpdateContents(); // some bubbles are visible only now, and have no place yet
        onBubblesChanged?.Invoke();
    }

    public void Cleanup()
    {
        lifetime.End();
        Remove(allNotificationViews);
    }

    private void Remove(List<Notification> notifications)
    {
        foreach (var notification in notifications.ToArray())
            viewManager.Remove(notification.View);
    }

    private void Forget(Notification notification)
    {
        allNotificationViews.Remove(notification);
        eventNotificationViews.Remove(notification);
    }
}

[Authored]
public sealed class NotificationStackViewData : ViewDataTemplate;

/// <summary>A bubble in a stack. The priority has no effect on its place.</summary>
public readonly record struct Notification(int Priority, HomeNotificationViewBase View);
