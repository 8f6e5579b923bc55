namespace Tessaro.Services.Trackwell;

public sealed class PushNotificationEvent : TrackwellEvent
{
    public PushNotificationEvent(NotificationType notificationType, string? name, string? source)
        : base("pushNotification")
    {
        Add("type", GetNotificationTypeAsString(notificationType), 64);
        Add("name", name, 128);
        Add("source", source, 64);
    }

    public enum NotificationType
    {
        Remote = 0,
        Local = 1,
    }

    public static string GetNotificationTypeAsString(NotificationType notificationType) =>
        notificationType switch
        {
            NotificationType.Remote => "remote",
            NotificationType.Local => "local",
            _ => "",
        };
}
