namespace yxMobile;

/// <summary>Switches where the player's input goes.</summary>
public sealed partial class GameDataSet
{
    /// <summary>One of the CTRLMODE constants.</summary>
    public int m_controlMode { get; private set; }

    /// <summary>Who has fallen stays in the menu of the fallen until the server helps.</summary>
    public void changeControlMode(int newMode)
    {
        int before = m_controlMode;
        if (newMode == CTRLMODE_NORMAL && m_deadProc)
        {
            m_updateDeadMenu = true;
            newMode = CTRLMODE_PLDEAD;
        }
        m_controlMode = newMode;
        if (before == CTRLMODE_QUEST_WARP && newMode != before)
        {
            _questWarp.End();
            Walker.enableCharacterMove = true; // also when a talk or a fall comes in its place
        }
        switch (newMode)
        {
            case CTRLMODE_PLDEAD:
                MainGame.m_DeadTime_MenuOpen = false;
                m_gameMenu.mainMenuButton?.OnClick.Set(OpenMenuOfFallen);
                break;
            case CTRLMODE_NPC_EVENT when before == CTRLMODE_MENU:
                m_gameMenu.m_mainMenuController?.OnMenuOff();
                break;
            case CTRLMODE_QUEST_WARP:
                HoldCharacter();
                break;
        }
        if (newMode == CTRLMODE_NORMAL)
        {
            m_gameMenu.DestroyMainMenu(); // who gives the keys back to the field need not know whether the menu is open
        }
        checkMiniMapMode();
        if (newMode == CTRLMODE_MENU)
        {
            m_MainUI.expBarFlag(false);
        }
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().setAppFooter(newMode == CTRLMODE_MENU && m_gameMenu.getMenuRoot() == 0);
        }
        if (newMode == CTRLMODE_NORMAL)
        {
            MainGame.SetJoyconInfoCtrlModeNormal();
        }
        else
        {
            MainGame.HideJoyconInfoCtrlModeNormal();
        }
    }

    private void OpenMenuOfFallen()
    {
        if (!m_deadProc)
        {
            return;
        }
        m_gameMenu.CreateMainMenu();
        if (MainGame.m_ReviveDlgBack is { } message && message.Live())
        {
            message.SetMeasseageEnable(false);
        }
    }

    private void HoldCharacter()
    {
        Walker.enableCharacterMove = false;
        Walker.setAutoRun(false);
        Stage.ChangeMiniMap(MiniMapType.None);
        Attacks.stopAutoRun();
    }
}
