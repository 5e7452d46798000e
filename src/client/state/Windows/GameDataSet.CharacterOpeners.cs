namespace yxMobile;

/// <summary>Opens windows about characters: their values, skills and classes.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Flag for the window of passing on skills; the flag 1 is that of the event.</summary>
    private const int FromOtherWindow = 2;

    /// <param name="nCharacterID">0 for the player's own.</param>
    /// <param name="forcedOffline">Shows the character as it is stored, not as it stands in the world.</param>
    public void openPlayerStatusWindow(int nCharacterID, bool forcedOffline)
    {
        m_PlayerStatusWindow.clearBackupSelectEquipIndex();
        m_PlayerStatusWindow.cleanup(nCharacterID == 0);
        if (forcedOffline)
        {
            m_PlayerStatusWindow.SetForcedOfflineModeOnce();
        }
        Open(m_PlayerStatusWindow, nCharacterID);
    }

    public void openPlayerStatusWindowOffline(string platformAccountId, string platformViewId)
    {
        m_PlayerStatusWindow.clearBackupSelectEquipIndex();
        m_PlayerStatusWindow.cleanup(false);
        m_PlayerStatusWindow.SetForcedOfflineModeOnce(platformAccountId, platformViewId);
        Open(m_PlayerStatusWindow, CPlayerStatusWindow.OPEN_LAYER_PARAM_OFFLINE_PLATFORM_VIEW);
    }

    /// <summary>Back from the repair, with the same item selected.</summary>
    [Spare]
    public void openPlayerStatusWindowFromRepairWindow()
    {
        m_PlayerStatusWindow.cleanup(true);
        Open(m_PlayerStatusWindow);
        m_PlayerStatusWindow.selectEquipIndexFromBackup();
    }

    public void openSkillWindow() => Open(m_skillWindow, -1);

    public void openSkillTreeWindow() => Open(m_skillTreeWindow, -1);

    public void openPassiveSkillWindow()
    {
        if (!isWindowBusy())
        {
            Open(m_passiveWindow);
        }
    }

    public void openSuccessionSkillWindow(int npcId, int eventChangeMode, bool fromOtherOpen)
    {
        m_successionSkillWindow.setSuccessionSkillParameter(npcId);
        Open(m_successionSkillWindow, fromOtherOpen ? eventChangeMode | FromOtherWindow : eventChangeMode);
    }

    public void openJobChangeWindow(int npcId, int eventChangeMode)
    {
        m_jobChangeWindow.setJobChangeParameter(npcId);
        Open(m_jobChangeWindow, eventChangeMode);
    }
}
