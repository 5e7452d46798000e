/*
 * Keeps the state of the death screen from the fall to the revival. startDeadProc marks the fall
 * and notes the time, CountContinueTime derives the seconds left from that time, and revivePlayer
 * closes the windows, returns to the normal mode and forgets the server's texts. Whether the
 * character is dead comes from the condition bits in m_myStatus, while m_deadProc only says that
 * the death has been presented, so the two can differ for a while.
 */
namespace yxMobile;

/// <summary>The fallen character. Texts are null where the server sent none.</summary>
public sealed partial class GameDataSet
{
    private const int ConditionDead = 1;

    /// <summary>The player sees that the character has fallen.</summary>
    public bool m_deadProc { get; private set; }

    /// <summary>Milliseconds of the client's clock.</summary>
    public long m_deadStartTime { get; private set; }

    /// <summary>Seconds that the offer to go on lasts.</summary>
    public int m_continueSec { get; private set; } = 30;
    /// <summary>
    /// CountContinueTime computes it anew from the start time instead of counting it down, so it
    /// does not matter how often that is called. With 30 seconds offered and 12.7 gone, 30 - 12 =
    /// 18 are left; it stops at 0.
    /// </summary>
    public int m_continueLeftSec { get; private set; }
    private bool m_updateDeadMenu;
    private bool m_enableDeadChat;

    /// <summary>A shop is open that the fallen may use.</summary>
    public bool m_deathShopFlag { get; }
    /// <summary>
    /// revivePlayer leaves it as it is; setBossBattleLose changes it.
    /// </summary>
    public bool m_bossBattleLose { get; private set; }

    private string? m_playerDeadMessage, m_playerContinueLeftSecMessage, m_playerReviveDlgMessage, m_playerReviveConfirmDlgMessage;
    private string? m_playerReviveDlgBtnText1;
    private string? m_playerReviveDlgHintSub1, m_playerReviveDlgHintSub2, m_playerReviveDlgHintSubNoRing;

    /// <summary>
    /// Tests one bit, since the condition can hold several at once.
    /// </summary>
    public bool isMyDead() => (m_myStatus.GetCondition() & ConditionDead) != 0;

    public bool isMyFeignDeath() => (m_myStatus.GetCondition() & PlayerDataSet.PARAM_CONDITION_FEIGN_DEATH) != 0;

    /// <summary>The character fell while a window was open, and the death screen has not taken over yet.</summary>
    public bool deadCheck() => isMyDead() && m_controlMode is not (CTRLMODE_PLDEAD or CTRLMODE_PL_REVIVE or CTRLMODE_AREAWARP);

    public void startDeadProc()
    {
        m_deadProc = true;
        // CountContinueTime measures from here, so it gives a sensible result only after this
        // method has run.
        m_deadStartTime = JavaSystem.currentTimeMillisStatic();
        m_continueLeftSec = m_continueSec;
        int windowOpen = m_exclusiveLayer is null ? 0 : 1;
        // Two facts packed into one number for the log: 4 for an open input method, 1 for a pushed
        // main window, so 5 means both.
        int input = (m_imeOn ? 4 : 0) + (isPushingMainUI() ? 1 : 0);
        m_userActionLog.addUserActionLog(UserActionLog.ActionType.START_DEAD_PROC, m_controlMode, windowOpen, input, "");
    }

    /// <summary>
    /// Also changes an offer that is already running, because the next count subtracts from the new
    /// value.
    /// </summary>
    public void setContinueSec(int seconds) => m_continueSec = seconds;

    /// <summary>Counts the offer down.</summary>
    public void CountContinueTime() =>
        m_continueLeftSec = Math.Max(0, m_continueSec - (int)((JavaSystem.currentTimeMillisStatic() - m_deadStartTime) / 1000));

    public void setBossBattleLose(bool lose) => m_bossBattleLose = lose;

    /// <summary>
    /// Drops just the mark. Windows, control mode and texts stay, unlike in revivePlayer.
    /// </summary>
    public void clearDeadProc() => m_deadProc = false;

    /// <summary>The character gets up.</summary>
    public void revivePlayer()
    {
        // Cleared before the windows close and the mode changes, so that code called from there no
        // longer finds the death marked.
        m_deadProc = false;
        close_ExclusiveWindow();
        changeExclusiveLayer(null, CTRLMODE_NORMAL, modeChange: true, 0);
        m_gameMenu.subWindowDelete();
        m_gameMenu.cleanup();
        m_gameMenu.SetMenuWindowDisp(bDisp: true, bDispMenu: true, bDispChat: true);
        // Without a new motion the model would keep the one it had when it fell.
        RepeatMyMotion(IdleMotion);
        m_myAttackMotionGo = false;
        clearPlayerDeadMessage();
        clearSubTarget();
    }

    public bool isUpdateDeadMenu() => m_updateDeadMenu;

    public void setUpdateDeadMenu(bool update) => m_updateDeadMenu = update;

    public bool isEnableDeadChat() => m_enableDeadChat;

    public void setEnableDeadChat(bool enable) => m_enableDeadChat = enable;

    /// <summary>
    /// Replaces all eight texts together, so a null wipes the text of an earlier death instead of
    /// leaving it.
    /// </summary>
    public void setPlayerDeadMessage(string? deadMessage, string? continueLeftSecMessage, string? reviveDlgMessage, string? reviveDlgBtnText1,
        string? reviveDlgHintSub1, string? reviveDlgHintSub2,
        string? playerReviveDlgHintSubNoRing, string? reviveConfirmDlgMessage)
    {
        m_playerDeadMessage = deadMessage;
        m_playerContinueLeftSecMessage = continueLeftSecMessage;
        m_playerReviveDlgMessage = reviveDlgMessage;
        m_playerReviveDlgBtnText1 = reviveDlgBtnText1;
        m_playerReviveDlgHintSub1 = reviveDlgHintSub1;
        m_playerReviveDlgHintSub2 = reviveDlgHintSub2;
        m_playerReviveDlgHintSubNoRing = playerReviveDlgHintSubNoRing;
        m_playerReviveConfirmDlgMessage = reviveConfirmDlgMessage;
    }

    public void clearPlayerDeadMessage() => setPlayerDeadMessage(null, null, null, null, null, null, null, null);

    public string? getPlayerDeadMessage() => m_playerDeadMessage;

    public string? getPlayerContinueLeftSecMessage() => m_playerContinueLeftSecMessage;

    public string? getPlayerReviveDlgMessage() => m_playerReviveDlgMessage;

    public string? getPlayerReviveDlgBtnText1() => m_playerReviveDlgBtnText1;

    public string? getReviveDlgHintSub1() => m_playerReviveDlgHintSub1;

    public string? getReviveDlgHintSub2() => m_playerReviveDlgHintSub2;

    public string? getReviveDlgHintSubNoRing() => m_playerReviveDlgHintSubNoRing;

    public string? getPlayerReviveConfirmDlgMessage() => m_playerReviveConfirmDlgMessage;
}
