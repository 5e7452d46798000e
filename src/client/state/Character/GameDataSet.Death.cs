namespace yxMobile;

/// <summary>The fallen character. Texts are null where the server sent none.</summary>
public sealed partial class GameDataSet
{
    /// <summary>The player sees that the character has fallen.</summary>
    public bool m_deadProc;

    /// <summary>Milliseconds of the client's clock.</summary>
    public long m_deadStartTime;

    /// <summary>Seconds that the offer to go on lasts.</summary>
    public int m_continueSec = 30, m_continueLeftSec;
    public bool m_updateDeadMenu;
    public bool m_enableDeadChat;

    /// <summary>A shop is open that the fallen may use.</summary>
    public bool m_deathShopFlag;
    public bool m_bossBattleLose;

    public string? m_playerDeadMessage, m_playerContinueLeftSecMessage, m_playerReviveDlgMessage, m_playerReviveConfirmDlgMessage;
    public string? m_playerReviveDlgBtnText1, m_playerReviveDlgBtnText2, m_playerReviveStartMessage, m_playerReviveDlgHintSub1, m_playerReviveDlgHintSub2, m_playerReviveDlgHintSubNoRing;

    public bool isMyDead() => NotBuilt.Yet<bool>();

    public void setPlayerDeadMessage(string? deadMessage, string? continueLeftSecMessage, string? reviveDlgMessage, string? reviveDlgBtnText1, string? reviveDlgBtnText2, string? reviveStartMessage,
        string? reviveDlgHintSub1, string? reviveDlgHintSub2, string? playerReviveDlgHintSubNoRing, string? reviveConfirmDlgMessage)
    {
        (m_playerDeadMessage, m_playerContinueLeftSecMessage) = (deadMessage, continueLeftSecMessage);
        (m_playerReviveDlgMessage, m_playerReviveConfirmDlgMessage, m_playerReviveStartMessage) = (reviveDlgMessage, reviveConfirmDlgMessage, reviveStartMessage);
        (m_playerReviveDlgBtnText1, m_playerReviveDlgBtnText2) = (reviveDlgBtnText1, reviveDlgBtnText2);
        (m_playerReviveDlgHintSub1, m_playerReviveDlgHintSub2, m_playerReviveDlgHintSubNoRing) = (reviveDlgHintSub1, reviveDlgHintSub2, playerReviveDlgHintSubNoRing);
    }

    public void startDeadProc() => NotBuilt.Yet();

    public void clearDeadProc() => m_deadProc = false;

    /// <summary>The character gets up.</summary>
    public void revivePlayer() => NotBuilt.Yet();
}
