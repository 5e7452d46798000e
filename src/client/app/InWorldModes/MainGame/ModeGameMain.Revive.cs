/*
 * Leads the fallen player from the message to getting up, as a small state machine whose state is
 * the game's control mode. AskToRevive serves the message and opens the question or the offer of
 * points, TakeReviveAnswer and TakePointAnswer read the reply, and both go on to
 * CTRLMODE_PL_REVIVE or back to CTRLMODE_PLDEAD. ProceedRevive moves on from the waiting state
 * when the resume phase finishes or the payment fails. Each change of mode is followed by
 * updatePlayerDeadMenuWindowDisp, so that the display fits the new mode.
 */
namespace mainMode;

/// <summary>Asks whether to get up again.</summary>
public sealed partial class ModeGameMain
{
    /// <summary>
    /// Sent as the group and id of the client action when the player answers the question with yes.
    /// </summary>
    public const int HOMEPOINTWARP_GESTURE_GROUP_ID = 0x10010001, HOMEPOINTWARP_GESTURE_ID = 256;

    // What the player chose; which of them there are depends on the dialog.
    public const int REVIVE_DIALOG_SELECT_YES = 0, REVIVE_DIALOG_SELECT_NO = 1, REVIVE_DIALOG_SELECT_POINT = 1, REVIVE_DIALOG_SELECT_ITEM = 2;

    /// <summary>The open dialog over the message; one at a time.</summary>
    private ReviveDlg_Base? m_ReviveDlgBase;

    /// <summary>
    /// The question's node and its result part are set together when it opens and cleared together
    /// in DestroyReviveQuestion.
    /// </summary>
    private Node? m_reviveConfirmDlgObj;
    private ZQDialogResult? m_reviveConfirmDlgWindow;

    /// <summary>The frame in which the question closed: the touch that closed it must not open it again.</summary>
    private long m_reviveConfirmClosedFrameCount = -2;

    /// <summary>
    /// Runs from the moment a request to get up went out; see WaitToRise.
    /// </summary>
    private readonly AnswerWait _rising = new();

    public enum REVIVE_DIALOG_TYPE
    {
        /// <summary>
        /// NORMAL_CONFIRM is the one kind that does not become m_ReviveDlgBase: it opens the
        /// separate question.
        /// </summary>
        NORMAL, POINT, POINT_BUY, POINT_ERROR, POINT_RECV, NORMAL_CONFIRM
    }

    /// <summary>Ends the dialog over the message.</summary>
    public void CloseExpandedWindow()
    {
        FadeAway(m_ReviveDlgBase);
        m_ReviveDlgBase = null;
    }

    /// <summary>Keys while the message shows.</summary>
    private void AskToRevive(GameDataSet game)
    {
        // Set anew on each call, so the message comes back by itself once the menu's close action
        // has cleared the flag.
        if (m_ReviveDlgBack.Live())
        {
            m_ReviveDlgBack.SetMeasseageEnable(!m_DeadTime_MenuOpen);
        }
        if (!m_DeadTime_MenuOpen && m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_MENU))
        {
            OpenMenuOfFallen(game);
        }
        if (m_ReviveDlgBase.Live())
        {
            int chosen = m_ReviveDlgBase.GetSelectIndex();
            // The value 1 means points here, while in TakePointAnswer the same 1 means no.
            if (chosen == REVIVE_DIALOG_SELECT_POINT)
            {
                OpenRevive(game, REVIVE_DIALOG_TYPE.POINT, GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW);
            }
            else if (chosen == REVIVE_DIALOG_SELECT_YES)
            {
                OpenRevive(game, REVIVE_DIALOG_TYPE.NORMAL_CONFIRM, GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
            }
            // While a dialog lies over the message, touches and the select key do not reach the
            // code below, whether or not something was chosen.
            return;
        }
        bool inMenu = game.m_gameMenu.isTabFocus;
        bool busy = inMenu || game.m_MainUI.touchCheck() || game.isImeOn();
        bool touched = m_ReviveDlgBack is ReviveDeadMessage message && message.Live() && message.isOnTouched;
        // A touch has to pass all the checks, the select key just the one for the menu. If the
        // question closed in frame 100, a touch in 101 gives 1 and is ignored, and one in 102
        // gives 2 and counts. The starting value of -2 lets even frame 0 pass.
        if (touched && !busy && FrameTime.Count - m_reviveConfirmClosedFrameCount > 1 || !inMenu && m_multiKeyInput.oneCheckKey(DisplayKeyCode.KEY_SELECT))
        {
            Sounds.PlaySE(PlaySE_ID.Select);
            OpenRevive(game, REVIVE_DIALOG_TYPE.NORMAL_CONFIRM, GameDataSet.CTRLMODE_PLDEAD_CONFIRM);
        }
        else if (game.isEnableDeadChat())
        {
            Controls.onDeadControl();
        }
    }

    private void OpenMenuOfFallen(GameDataSet game)
    {
        game.m_gameMenu.CreateMainMenu();
        if (game.m_gameMenu.m_mainMenuController is { } menu)
        {
            // Added to the actions already there, not put in their place.
            menu.m_closeAction += () => m_DeadTime_MenuOpen = false;
        }
        if (m_ReviveDlgBack.Live())
        {
            m_ReviveDlgBack.SetMeasseageEnable(false);
        }
        m_DeadTime_MenuOpen = true;
    }

    private void OpenRevive(GameDataSet game, REVIVE_DIALOG_TYPE type, int controlMode)
    {
        // The dialog comes before the mode, as opening it also clears the old dialog and the
        // network status.
        openReviveDialog(type);
        game.changeControlMode(controlMode);
        updatePlayerDeadMenuWindowDisp();
    }

    /// <summary>Keys while the question stands.</summary>
    private void TakeReviveAnswer(GameDataSet game)
    {
        // Goes on waiting only while the question exists and is open. If it vanished or has no
        // result part, the code below treats that as a no.
        if (m_reviveConfirmDlgObj.Live() && m_reviveConfirmDlgWindow?.m_isOpen == true)
        {
            return;
        }
        int next = GameDataSet.CTRLMODE_PLDEAD;
        if (m_reviveConfirmDlgWindow is { m_isOpen: false, m_result: ZQDialogResult.ResultCode.Yes })
        {
            Requests.clientActionCommandNotify(game.m_myPos, game.getJumpCounter(), HOMEPOINTWARP_GESTURE_GROUP_ID, HOMEPOINTWARP_GESTURE_ID, 0, "");
            next = GameDataSet.CTRLMODE_PL_REVIVE;
            WaitToRise(game);
        }
        game.changeControlMode(next);
        updatePlayerDeadMenuWindowDisp();
        // Read by AskToRevive to tell the closing touch from a new one.
        m_reviveConfirmClosedFrameCount = FrameTime.Count;
        DestroyReviveQuestion();
    }

    /// <summary>Keys while points are offered. Without a dialog the player is back at the message.</summary>
    private void TakePointAnswer(GameDataSet game)
    {
        // Any value other than yes or no means that nothing is chosen yet, and the dialog stays.
        int chosen = m_ReviveDlgBase.Live() ? m_ReviveDlgBase.GetSelectIndex() : REVIVE_DIALOG_SELECT_NO;
        if (chosen is not (REVIVE_DIALOG_SELECT_YES or REVIVE_DIALOG_SELECT_NO))
        {
            return;
        }
        // The request goes out only in the points mode, because && stops before it otherwise. A
        // yes in another mode, or a request that returns false, leads back to the message.
        bool pays = chosen == REVIVE_DIALOG_SELECT_YES && game.m_controlMode == GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW
            && Requests.clientBuyReviveCommandNotify();
        if (pays)
        {
            WaitToRise(game);
        }
        CloseExpandedWindow();
        game.changeControlMode(pays ? GameDataSet.CTRLMODE_PL_REVIVE : GameDataSet.CTRLMODE_PLDEAD);
        updatePlayerDeadMenuWindowDisp();
    }

    /// <summary>Getting up ends the wait. Without an answer the player can ask again.</summary>
    private void WaitToRise(GameDataSet game) => _rising.Begin(late: () =>
    {
        // The mode may have moved on by then, for example to the points dialog, and that must not
        // be overturned.
        if (game.m_controlMode == GameDataSet.CTRLMODE_PL_REVIVE)
        {
            game.changeControlMode(GameDataSet.CTRLMODE_PLDEAD);
            updatePlayerDeadMenuWindowDisp();
        }
    });

    private void ProceedRevive(GameDataSet game)
    {
        if (game.m_controlMode == GameDataSet.CTRLMODE_PL_REVIVE && game.getResumePhase() == GameDataSet.ResumePhase.FINISH)
        {
            OpenRevive(game, REVIVE_DIALOG_TYPE.POINT, GameDataSet.CTRLMODE_PLDEAD_POINT_WINDOW);
        }
        else if (game.m_controlMode == GameDataSet.CTRLMODE_PL_REVIVE && m_networkStatus == NETWORK_STATUS_ERROR)
        {
            OpenRevive(game, REVIVE_DIALOG_TYPE.POINT_ERROR, GameDataSet.CTRLMODE_PLDEAD_POINT_ERROR);
        }
        // Whatever path led away from the question, it does not outlive its mode.
        if (game.m_controlMode != GameDataSet.CTRLMODE_PLDEAD_CONFIRM)
        {
            DestroyReviveQuestion();
        }
    }

    private void DestroyReviveQuestion()
    {
        if (m_reviveConfirmDlgObj is not null)
        {
            Scene.Destroy(m_reviveConfirmDlgObj);
            (m_reviveConfirmDlgObj, m_reviveConfirmDlgWindow) = (null, null);
        }
    }
}
