namespace yxMobile;

/// <summary>The state of the running game. One file for each subject. Main thread.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Milliseconds. The news bring another time.</summary>
    private static long m_lSuspendCheckMSec;

    /// <summary>Milliseconds of the client's clock; 0 when the start was not told yet.</summary>
    public static long m_appStartLogTime;

    private const int APP_START_LOG_INTERVAL = 3600000;

    /// <summary>The usual time between two looks for a suspended account. Milliseconds.</summary>
    public const int SUSPEND_INTERVAL = 1200000;

    public GameDataSet()
    {
        m_progBar.initialize();
        RestoreConnectSession();
    }

    private static DrawObjectManagerObject? FindObject(int groupId, int characterId) => Objects.getObject(groupId, characterId);

    public static void setSuspendIntervalCheckMSec(long msec) => m_lSuspendCheckMSec = msec < 1000 ? m_lSuspendCheckMSec : msec;

    /// <summary>The start of the program may be told to the portal again.</summary>
    [Spare]
    public static bool isAppStartLogTimeout() => m_appStartLogTime == 0 || JavaSystem.currentTimeMillisStatic() - m_appStartLogTime >= APP_START_LOG_INTERVAL;

    /// <summary>The scene is about to be replaced.</summary>
    public void onSceneChange()
    {
    }
}
