namespace yxMobile;

/// <summary>Notices that the machine shows while the game is closed.</summary>
public sealed partial class NotificationManager
{
    public static void Initialize() => NotBuilt.Yet();

    /// <returns>-1 where there is none.</returns>
    public static int GetAndroidSdkInt() => -1;

    /// <summary>Push notices are off on every platform.</summary>
    public static bool IsEnabledPlatform() => false;
}
