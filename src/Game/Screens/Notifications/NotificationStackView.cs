using System.Numerics;
using Tessaro.Engine;
using Tessaro.Services.Localization;

namespace Vantor;

/// <summary>A row of bubbles. Any bubble made as its child joins it; those that don't fit wait for a place, and are counted in the last one.</summary>
public sealed class NotificationStackView : LivingComponent, IView
{
    [Authored]
    private LayerableComponentSet _layerableNotificationButtons = new();

    [Authored]
    private AdvancedLayoutGroup advancedLayoutGroup = null!;

    /// <summary>Takes the last place when not all bubbles fit.</summary>
    [Authored]
    private TzoButton? moreButton;

    [Authored]
    private Label? moreCount;

    [Authored]
    private LocalizableString? moreLocId;

    private readonly List<Notification> allNotificationViews = [];
    private readonly List<Notification> eventNotificationViews = [];
    private IViewManager viewManager = null!;

    public event Action? onBubblesChanged;

    /// <summary>The player asks for the bubbles that found no place.</summary>
    public event Action? onMorePress;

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
        moreButton?.onClick += () => onMorePress?.Invoke();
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
        var all = bubbles.Object.Children.ToArray();
        var isFull = all.Length > maxNotificationsToShow;
        var shown = isFull && moreButton is not null ? maxNotificationsToShow - 1 : maxNotificationsToShow;
        foreach (var (place, bubble) in all.Index())
            bubble.IsActiveSelf = place < shown;

        moreButton?.Object.IsActiveSelf = isFull;
        moreCount?.Text = moreLocId!.FormatLocalized(all.Length - shown);
        moreButton?.Transform.Offset = new Vector2(all.Take(shown).Sum(bubble => bubble.Transform.Size.X), 0);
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
