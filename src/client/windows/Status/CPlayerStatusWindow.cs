namespace yxMobile;

/// <summary>Everything about one character.</summary>
public sealed partial class CPlayerStatusWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ST_WINDOW, "PlayerStatusWindow")
{
    /// <summary>The next opening shows a character that is not in the world.</summary>
    public void setForcedOfflineOnce() => NotBuilt.Yet();

    public void setForcedOfflineOnce(string platformAccountId, string platformViewId) => NotBuilt.Yet();

    /// <summary>Opened from the party window.</summary>
    public bool m_fPartyWindow;

    public void recvReportViolatorResultNotify(int result) => NotBuilt.Yet();

    public void recvUpdatePlayerCommentResult(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>The own character's id while the window is set up for it, else 0. It outlasts the closing.</summary>
    private int m_AutoUpdateOK;

    /// <summary>Sets the window up for the own character or for another player.</summary>
    public void cleanup(bool bMyStatus)
    {
        GameDataSet game = Services.Get<GameDataSet>(INSTANCEID.GAMEDATASET);
        m_AutoUpdateOK = bMyStatus ? game.m_myCharacterId : 0;
        if (bMyStatus)
        {
            game.m_StatusShow.Clear();
            ShowOwnStatus(game);
            closeLayer();
        }
    }

    public void exit() => closeLayer();

    // The window has no model and keeps no selection, so these have nothing to do.

    public void renewCharaModelEquip()
    {
    }

    public void resetAvatarData()
    {
    }

    public void clearBackupSelectEquipIndex()
    {
    }

    public void selectEquipIndexFromBackup()
    {
    }

    /// <summary>The answer to a request for another player's values.</summary>
    private void TakeOtherStatus(int protocolType, BinaryAdapter body) => NotBuilt.Yet();
}
