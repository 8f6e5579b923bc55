/*
 * Adds a new EventNotificationController to the hub's left notification stack.
 */
namespace Vantor;

public sealed partial class NotificationHubView
{
    private void AddEventController() => AddController(new EventNotificationController(), notificationStackLeft);
}
