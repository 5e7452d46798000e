/*
 * Starts and stops the hands-free run, whose state is kept in m_controlData.autoRun. The button
 * and the keys both go through setAutoRun, which tests the display and editing conditions for a
 * start but lets a stop through at once.
 */
namespace gameMainParts;

/// <summary>Running straight on without a held key.</summary>
public sealed partial class MyCharacterController
{
    public bool autoRunState() => m_controlData.autoRun;

    public void resetAutoRun() => m_controlData.ResetAutoRun();

    /// <summary>The auto-run button is shown.</summary>
    public bool isAutoRunDisp() =>
        Game.m_controlMode is GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_MENU_NAVI
        && Game.getGameMode() == GameDataSet.GAMEMODE.MAIN
        && !Game.isBattleMode()
        && !Game.m_nowCasting
        && Game.m_gameMenu.m_menuNavi.m_mode is not (MenuNavi.Mode.PopRaidBoss or MenuNavi.Mode.DefensiveWar)
        && !Game.m_ScreenShotControl.isOpen()
        && Game.m_viewMode != GameDataSet.VIEWMODE_EVENT
        && !Game.isMenuLimit(GameMenu.MID_AUTORUNBUTTON)
        && !Stage.isWorldMapOpened();

    /// <summary>False while the player edits the shortcuts.</summary>
    public bool isAutoRunEnable() => Game.m_gameMenu.m_GuiShortCutControlProc_Mode == 0 && !Game.m_gameMenu.m_GuiShortCutCtlWiedView;

    /// <summary>It starts only where the auto-run button could start it.</summary>
    public void setAutoRun(bool autoRun)
    {
        // A run has to end even when a battle or menu has meanwhile hidden the button.
        if (!autoRun || (isAutoRunDisp() && isAutoRunEnable()))
        {
            m_controlData.autoRun = autoRun;
        }
    }

    public void OnClickAutoRun()
    {
        // Comes before the mode check, so the reset happens even where the click is otherwise
        // ignored.
        GameMenu.resetCharacterControllerEvent();
        if (Game.m_gameMenu.m_menuNavi.m_mode != MenuNavi.Mode.DefensiveWar)
        {
            setAutoRun(!autoRunState());
        }
    }

    private void ReadAutoRunKeys()
    {
        // While the character may not move, the value passed is false: a forward double click then
        // ends a run.
        if (SteeringKeys.ForwardDoubleClicked || (SteeringKeys.AutoRunPressed && !autoRunState()))
        {
            setAutoRun(isMyCharaMovable && GameDataSet.m_enableInputMyCharacterControl);
        }
        else if (autoRunState() && (SteeringKeys.AutoRunPressed || SteeringKeys.MoveBackward))
        {
            setAutoRun(false);
        }
    }
}
