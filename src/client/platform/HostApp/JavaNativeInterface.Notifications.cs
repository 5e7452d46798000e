namespace wrap;

/// <summary>The game's own notifications.</summary>
public static partial class JavaNativeInterface
{
    public static bool registerNotificationChannel(string id, string name, int importance, string description) =>
        Ask(h => h.registerNotificationChannel(id, name, importance, description), false);

    /// <returns>The id under which it can be called off; -1 where none can be shown.</returns>
    public static int sendNotification(string channelId, string title, string text, long seconds) =>
        Ask(h => h.sendNotification(channelId, title, text, seconds), -1);

    /// <returns>0 none, 1 still to come, 2 the player can see it.</returns>
    public static int getNotificationStatus(int id) => Ask(h => h.getNotificationStatus(id), 0);

    public static bool cancelNotification(int id) => Ask(h => h.cancelNotification(id), false);

    public static bool cancelAllNotifications() => Ask(static h => h.cancelAllNotifications(), false);
}
