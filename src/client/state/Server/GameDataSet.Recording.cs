namespace yxMobile;

/// <summary>Whose first steps are recorded, and what advertisers count.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Only characters up to this level are recorded; 0 for none.</summary>
    private int m_reproRecordingLimitLevel = 8;
    private bool m_reproForceRecordingUser;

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
