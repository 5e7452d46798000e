/*
 * Runs one step of the open menu per call of onMenuControl: it takes the chosen entry, carries it
 * out through gestureMenuExec, and goes back to normal control when the menu reports Close.
 */
namespace mainMode;

/// <summary>The main menu while it is open.</summary>
public sealed partial class ModeGameMain
{
    public void onMenuControl()
    {
        GameMenu menu = Game.m_gameMenu;
        MenuResult result = menu.proceed();
        bool fromController = menu.m_mainMenuController is { m_isSelected: true };
        // A positive result of the menu wins over the controller's selection; -1 means that
        // nothing was chosen, so 0 from the controller still counts as an entry.
        int code = result.m_result > 0 ? result.m_result : fromController ? menu.m_mainMenuController!.GetCurrentSelectMenuExecId() : -1;
        if (code >= 0)
        {
            ForgetInput(Game);
            if (result.m_result <= 0)
            {
                menu.SaveSelectMenuAndIconNum();
            }
            menu.DestroyMainMenu();
            gestureMenuExec(code, result.m_execParam, result.m_execName);
        }
        if (result.m_result == MenuResult.Close)
        {
            ForgetInput(Game);
            // If a target is being chosen by now, that mode outlives the menu.
            if (Game.m_controlMode != GameDataSet.CTRLMODE_SUBTARGET_WINDOW)
            {
                Game.changeControlMode(GameDataSet.CTRLMODE_NORMAL);
            }
            menu.cleanup();
            if (result.m_isNextSkillTreeWindow)
            {
                Game.openSkillTreeWindow();
            }
        }
    }

    /// <summary>What chose an entry does not steer the character.</summary>
    private void ForgetInput(GameDataSet game)
    {
        InputPoller.Reset();
        m_multiKeyInput.cleanup();
        game.resetInputMyCharacterControl();
    }
}
