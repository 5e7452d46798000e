namespace yxMobile;

/// <summary>The reminder to come back.</summary>
public static partial class AppNotificationManager
{
    public static void Initialize() => NotBuilt.Yet();
}
