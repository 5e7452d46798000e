using System.Globalization;

namespace yxMobile;

/// <summary>
/// Notifications that the machine shows for the game. Each message has a name and is there once; what belongs to which name is kept for the
/// next start. Main thread.
/// </summary>
public sealed partial class NotificationManager : Behaviour
{
    private const string LOCAL_TITLE = "FERNHOLLOW", LOCAL_CANNEL_ID = "1", LOCAL_ID_PREFIX = "notification_id_";
    private const int HighImportance = 4, FirstSystemThatAsks = 33;

    private static NotificationManager? s_instance;

    private Savedata m_saveData = new();

    /// <summary>It has changed and is written at the end of the frame.</summary>
    private bool m_isSaveFile;

    private static string SavePath => System.IO.Path.Combine(App.DataFolder, nameof(NotificationManager));

    /// <summary>Makes the one that lives as long as the program.</summary>
    public static void Initialize()
    {
        if (!s_instance.Live())
        {
            s_instance = new Node(nameof(NotificationManager)).Add<NotificationManager>();
            Scene.Keep(s_instance.Node);
        }
    }

    /// <param name="elapsedSec">Seconds from now.</param>
    public static void AddLocalSchedule(string messageId, string message, long elapsedSec)
    {
        if (s_instance.Live())
        {
            s_instance.SetAndroidLocalNotification(messageId, message, elapsedSec);
        }
    }

    [Spare]
    public static void ClearLocalNotification(string messageId)
    {
        if (s_instance.Live())
        {
            s_instance.ClearLocalNotificationById(LOCAL_ID_PREFIX + messageId);
        }
    }

    /// <summary>Also those that the player can see.</summary>
    public static void ClearNotificationAll()
    {
        Log.Info("[NotificationManager]ClearLocalNotificationAll");
        JavaNativeInterface.cancelAllNotifications();
        if (s_instance.Live())
        {
            s_instance.ClearLocalNotificationKeys();
        }
    }

    [Spare]
    public static void RegisterLocalChannel(string channelId, string channelName)
    {
        JavaNativeInterface.registerNotificationChannel(channelId, channelName, HighImportance, description: channelName);
        ClearNotificationAll();
    }

    /// <returns>-1 where there is none.</returns>
    public static int GetAndroidSdkInt() => -1;

    /// <summary>The system asks the player whether the game may send any.</summary>
    [Spare]
    public static bool IsShowNotificationDialog() => GetAndroidSdkInt() >= FirstSystemThatAsks;

    public void SetAndroidLocalNotification(string messageId, string message, long elapsedSec)
    {
        string registerId = LOCAL_ID_PREFIX + messageId;
        ClearLocalNotificationById(registerId);
        string id = JavaNativeInterface.sendNotification(LOCAL_CANNEL_ID, LOCAL_TITLE, message, elapsedSec).ToString(CultureInfo.InvariantCulture);
        m_saveData.Add(registerId, id);
        m_isSaveFile = true;
        Log.Info($"[NotificationManager]SetAndroidLocalNotification,id={id},message={message},sec={elapsedSec}");
    }

    /// <param name="registerId">The message's name with its prefix.</param>
    public void ClearLocalNotificationById(string registerId)
    {
        if (m_saveData.HasKey(registerId))
        {
            bool isNumber = int.TryParse(m_saveData.Get(registerId), NumberStyles.Integer, CultureInfo.InvariantCulture, out int id);
            m_saveData.Remove(registerId);
            if (isNumber && id >= 0 && JavaNativeInterface.getNotificationStatus(id) is 1 or 2)
            {
                JavaNativeInterface.cancelNotification(id);
                Log.Info($"[NotificationManager]ClearLocalNotificationById, id={id}");
            }
        }
        m_isSaveFile = true;
    }

    public void ClearLocalNotificationKeys()
    {
        m_saveData.RemoveContains(LOCAL_ID_PREFIX);
        m_isSaveFile = true;
    }

    protected override void Created() => LoadDataFile();

    protected override void Frame()
    {
        if (m_isSaveFile)
        {
            m_isSaveFile = false;
            SaveDataFile();
        }
    }

    protected override void Destroyed() => s_instance = s_instance == this ? null : s_instance;
}
