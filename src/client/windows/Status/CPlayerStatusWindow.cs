namespace yxMobile;

/// <summary>Everything about one character.</summary>
public sealed partial class CPlayerStatusWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ST_WINDOW, "PlayerStatusWindow")
{
    public void cleanup(bool isMyCharacter) => NotBuilt.Yet();

    public void clearBackupSelectEquipIndex() => NotBuilt.Yet();

    /// <summary>Selects what was selected when the window closed.</summary>
    public void selectBackupEquipIndex() => NotBuilt.Yet();

    /// <summary>The next opening shows a character that is not in the world.</summary>
    public void setForcedOfflineOnce() => NotBuilt.Yet();

    public void setForcedOfflineOnce(string platformAccountId, string platformViewId) => NotBuilt.Yet();

    /// <summary>Opened from the party window.</summary>
    public bool m_fPartyWindow;

    public void resetAvatarData() => NotBuilt.Yet();

    public void exit() => NotBuilt.Yet();

    public void registerRecvMessage(RecvMessage rm) => NotBuilt.Yet();

    public void recvReportViolatorResultNotify(int result) => NotBuilt.Yet();

    public void recvUpdatePlayerCommentResult(BinaryAdapter body) => NotBuilt.Yet();

    /// <summary>What the own character wears has changed. Its figure in this window needs no notice of that.</summary>
    public void renewCharaModelEquip()
    {
    }
}
