/*
 * Locks and frees the field display while a tutorial hint is up, and tells the player what to do
 * through a log line or a dialog. SetTutorialEnable is the switch: it records the state, sets the
 * menu, shortcut and action buttons the opposite way, then picks the means of telling. Walking and
 * camera hints go to the log, while other types open a dialog with m_tutorialDialogMsg. That text
 * has to be set through setTutorialMessage first, since a lock with an empty text opens no dialog.
 */
namespace drawLib;

/// <summary>The first hints of the game lock the field display, so that the player does one thing at a time.</summary>
public sealed partial class GameMenu
{
    public const int TUTORIAL_TYPE_ATTACK = 1, TUTORIAL_TYPE_MOVE = 2, TUTORIAL_TYPE_CAMERA_L = 3, TUTORIAL_TYPE_CAMERA_R = 4, TUTORIAL_TYPE_QUEST = 5;

    /// <summary>A hint locks the display.</summary>
    public bool m_flagTutorialEnable { get; private set; }

    /// <summary>The hint lets the player act.</summary>
    private bool m_flagTutorialActionEnable = true;
    public int m_tutorialType { get; private set; } = -1;

    private CommonMessageDialog? m_messageDialog;
    private string m_tutorialDialogMsg = "";

    public bool IsTutorialActionEnable() => m_flagTutorialActionEnable;

    /// <summary>
    /// With bEnable false the dialog closes whatever nType is, and nType still stays behind in
    /// m_tutorialType.
    /// </summary>
    public void SetTutorialEnable(int nType, bool bEnable, bool bAction)
    {
        (m_tutorialType, m_flagTutorialEnable, m_flagTutorialActionEnable) = (nType, bEnable, bAction);
        EnableMainMenu(!bEnable);
        EnableShortcutButton(!bEnable, bAlpha: false);
        EnableActionButton(!bEnable);
        if (!bEnable)
        {
            CloseTutorialDialog();
        }
        else if (nType is TUTORIAL_TYPE_MOVE or TUTORIAL_TYPE_CAMERA_L or TUTORIAL_TYPE_CAMERA_R)
        {
            TellHowToSteer(walking: nType == TUTORIAL_TYPE_MOVE);
        }
        else if (m_tutorialDialogMsg.Length > 0)
        {
            OpenTutorialDialog(nType);
        }
    }

    public void setTutorialMessage(string message)
    {
        m_tutorialDialogMsg = message;
        // A dialog that is already up takes the new text at once; otherwise the text waits for the
        // next lock.
        if (m_messageDialog.Live())
        {
            m_messageDialog.SetMessage(message);
        }
    }

    private static void TellHowToSteer(bool walking)
    {
        Walker.resetAutoRun();
        CMainUI.addOneLineLogNotify(walking ? Texts.GUIDE_DRAG_TO_WALK : Texts.GUIDE_DRAG_TO_LOOK, type: 0, iconId: -1);
        if (walking && Game.m_targetClearMode)
        {
            CMainUI.setTargetClearMode(false);
            Objects.setSelect(0, 0, userSelect: false);
        }
    }

    private void OpenTutorialDialog(int type)
    {
        const int IconX = -150, IconY = 10, TalkIcon = 0, FightIcon = 1;
        // The old dialog goes first, because m_messageDialog holds one reference and overwriting
        // it would leave the old window open.
        CloseTutorialDialog();
        m_messageDialog = CommonMessageDialog.CreateWindow();
        m_messageDialog.SetFrameType(CommonMessageDialog.FrameType.window_diag0300);
        m_messageDialog.enableClick = false;
        m_messageDialog.enableScreenMask = false;
        m_messageDialog.SetMessage(m_tutorialDialogMsg);
        // Both modes belong to one pattern, so the attack type is required for either; otherwise
        // the dialog has no icon.
        if (type == TUTORIAL_TYPE_ATTACK && Game.m_tgtActMode is GameDataSet.TGTACT_MODE_TALK_NPC or GameDataSet.TGTACT_MODE_BATTLE)
        {
            m_messageDialog.SetIcon(Game.m_tgtActMode == GameDataSet.TGTACT_MODE_TALK_NPC ? TalkIcon : FightIcon, IconX, IconY);
        }
    }

    private void CloseTutorialDialog()
    {
        if (m_messageDialog.Live())
        {
            m_messageDialog.Close();
        }
        m_messageDialog = null;
    }
}
