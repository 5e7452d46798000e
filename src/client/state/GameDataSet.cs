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
        clearTarget();
        RestoreConnectSession();
    }

    private static GameOptionDataSet? Options => Services.Find<GameOptionDataSet>(INSTANCEID.GAMEOPTIONDATASET);

    private static SendMessage? Sender => Services.Find<SendMessage>(INSTANCEID.SENDMESSAGE);

    public static void setSuspendIntervalCheckMSec(long msec) => m_lSuspendCheckMSec = msec < 1000 ? m_lSuspendCheckMSec : msec;

    public static long getSuspendIntervalCheckMSec() => m_lSuspendCheckMSec;

    /// <summary>The start of the program may be told to the portal again.</summary>
    public static bool isAppStartLogTimeout() => m_appStartLogTime == 0 || JavaSystem.currentTimeMillisStatic() - m_appStartLogTime >= APP_START_LOG_INTERVAL;

    /// <summary>The scene is about to be replaced.</summary>
    public void onSceneChange()
    {
    }

    /// <summary>Nobody is chosen.</summary>
    public void clearTarget()
    {
        updateTarget(null, true, false, false, false);
        clearSubTarget();
    }
}
