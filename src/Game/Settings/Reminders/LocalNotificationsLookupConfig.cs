/*
 * Finds the texts of a reminder by its key; the first exact match wins, and an unknown key gives
 * null.
 */
using Tessaro.Engine;

namespace Vantor;

[Authored]
public sealed class LocalNotificationsLookupConfig : DataAsset
{
    public LocalNotificationData[] notifications = [];

    public LocalNotificationData? Get(string key) => Array.Find(notifications, notification => notification.key == key);
}
