namespace yxMobile;

/// <summary>Notices that the machine shows while the game is closed.</summary>
public sealed partial class NotificationManager
{
    public static void Initialize() => NotBuilt.Yet();

    /// <summary>Push notices are off on every platform.</summary>
    public static bool IsEnabledPlatform() => false;
}
