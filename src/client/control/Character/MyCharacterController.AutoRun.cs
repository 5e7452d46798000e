namespace gameMainParts;

/// <summary>Running straight on without a held key.</summary>
public sealed partial class MyCharacterController
{
    public bool autoRunState() => m_controlData.autoRun;

    public void resetAutoRun() => m_controlData.ResetAutoRun();

    /// <summary>The auto-run button is shown.</summary>
    public bool isAutoRunDisp() =>
        m_iGDS.m_controlMode is GameDataSet.CTRLMODE_NORMAL or GameDataSet.CTRLMODE_MENU_NAVI
        && m_iGDS.getGameMode() == GameDataSet.GAMEMODE.MAIN
        && !m_iGDS.m_battleMode
        && !m_iGDS.m_nowCasting
        && m_iGDS.m_gameMenu.m_menuNavi.m_mode is not (MenuNavi.Mode.PopRaidBoss or MenuNavi.Mode.DefensiveWar)
        && !m_iGDS.m_ScreenShotControl.isOpen()
        && m_iGDS.m_viewMode != GameDataSet.VIEWMODE_EVENT
        && !m_iGDS.isMenuLimit(GameMenu.MID_AUTORUNBUTTON)
        && !m_sa.isWorldMapOpened();

    /// <summary>False while the player edits the shortcuts.</summary>
    public bool isAutoRunEnable() => m_iGDS.m_gameMenu.m_GuiShortCutControlProc_Mode == 0 && !m_iGDS.m_gameMenu.m_GuiShortCutCtlWiedView;

    /// <summary>It starts only where the auto-run button could start it.</summary>
    public void setAutoRun(bool autoRun)
    {
        if (!autoRun || (isAutoRunDisp() && isAutoRunEnable()))
        {
            m_controlData.autoRun = autoRun;
        }
    }

    public void OnClickAutoRun()
    {
        GameMenu.resetCharacterControllerEvent();
        if (m_iGDS.m_gameMenu.m_menuNavi.m_mode != MenuNavi.Mode.DefensiveWar)
        {
            setAutoRun(!autoRunState());
        }
    }

    private void ReadAutoRunKeys()
    {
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
