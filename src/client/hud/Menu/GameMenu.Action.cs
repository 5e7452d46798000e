namespace drawLib;

/// <summary>The action button, and what every press on the main screen does to the own character's control.</summary>
public sealed partial class GameMenu
{
    public static void characterController_touchEventclear() => Walker.clearTouchEvent();

    public static void characterController_cancelMove(int frame) => Walker.cancelMove(frame);

    /// <summary>Keeps a press on the main screen from also acting on the world.</summary>
    public static void resetCharacterControllerEvent()
    {
        characterController_touchEventclear();
        characterController_cancelMove(frame: 3);
        Walker.setTouchMoveInvalidTime(0.5f);
    }

    /// <returns>False when the press did not reach the character.</returns>
    public bool OnClickActionButton()
    {
        if (m_menuNavi.enable && m_menuNavi.m_mode is MenuNavi.Mode.MenuTop or MenuNavi.Mode.Achievement)
        {
            return false;
        }
        resetCharacterControllerEvent();
        if (m_flagTutorialEnable && m_tutorialType == TUTORIAL_TYPE_ATTACK)
        {
            SetTutorialEnable(TUTORIAL_TYPE_ATTACK, false, true);
        }
        CAreaWarpInfo warpInfo = Game.m_AreaWarpInfo;
        if (warpInfo.isKeyInterrupt())
        {
            warpInfo.closeInfo(0);
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);
            return false;
        }
        if (Controls.startAction())
        {
            Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Select);
        }
        return true;
    }
}
