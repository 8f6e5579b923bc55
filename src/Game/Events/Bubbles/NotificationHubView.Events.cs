namespace Vantor;

public sealed partial class NotificationHubView
{
    partial void AddEventController() => AddController(new EventNotificationController(), notificationStackLeft);
}
