namespace yxMobile;

/// <summary>Hooks for services that record how beginners play. Null where no service is.</summary>
public sealed partial class GameDataSet
{
    public static Action? m_reproStartRecording, m_reproStopRecording, m_reproPauseRecording, m_reproMaskFullScreen, m_reproUnmaskFullScreen;
    public static Func<bool>? m_reproIsRecording, m_reproIsPauseRecording;

    /// <summary>Only characters up to this level are recorded; 0 for none.</summary>
    private int m_reproRecordingLimitLevel = 8;
    private bool m_reproForceRecordingUser;

    [Spare]
    public static void ReproStartRecording() => m_reproStartRecording?.Invoke();

    [Spare]
    public static void ReproStopRecording() => m_reproStopRecording?.Invoke();

    [Spare]
    public static void ReproPauseRecording() => m_reproPauseRecording?.Invoke();

    [Spare]
    public static void ReproMaskFullScreen() => m_reproMaskFullScreen?.Invoke();

    [Spare]
    public static void ReproUnmaskFullScreen() => m_reproUnmaskFullScreen?.Invoke();

    [Spare]
    public static bool ReproIsRecording() => m_reproIsRecording?.Invoke() == true;

    [Spare]
    public static bool ReproIsPauseRecording() => m_reproIsPauseRecording?.Invoke() == true;

    public void setReproRecodingLimitLevel(int level) => m_reproRecordingLimitLevel = level;

    public int getReproRecordingLimitLevel() => m_reproRecordingLimitLevel;

    [Spare]
    public bool checkReproRecordingLimitLevel(int level) => m_reproRecordingLimitLevel > 0 && level <= m_reproRecordingLimitLevel;

    public void setReproForceRecordingUser(bool force) => m_reproForceRecordingUser = force;

    public bool isReproForceRecordingUser() => m_reproForceRecordingUser;

    /// <summary>A step that advertisers count. Nobody counts here.</summary>
    public static void sendAdjustEvent(string eventToken)
    {
    }

    public static void sendCharaMakeAdjustEvent(string eventToken) => sendAdjustEvent(eventToken);
}
