/*
 * Opens the quest, adventure note, book and tower windows, each through Open. One window often
 * serves several entrances, and the parameter tells it which one was used. The tower windows also
 * receive the NPC now targeted, read at the moment of opening.
 */
namespace yxMobile;

/// <summary>Opens windows of quests, books and towers.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Who stands behind the window; 0 for nobody.</summary>
    private int TalkingNpcId => m_nowTargetGroup == OBJECT_GROUP_NPC ? m_nowTargetId : 0;

    public void openQuestWindow() => Open(m_QuestWindow);

    public void openQuestWindowFromMainMenu() => Open(m_QuestWindow, CQuestWindow.QUESTWINDOW_OPENPARAM_MAINMENU);

    public void openQuestDetailsWindow() => Open(m_QuestWindow, CQuestWindow.QUESTWINDOW_OPENPARAM_DETAILS);

    public void openAdventureNoteWindow(int open_layer_params = 0) => Open(m_adventureNoteWindow, open_layer_params);

    public void openAdventureNoteWindowFromMainMenu() => Open(m_adventureNoteWindow, CAdventureNoteWindow.OLP_HIDE_CLOSE_BUTTON);

    public void openTutorialAdventureNoteWindow()
    {
        // Set before opening, so that the window already has the flag when it comes up.
        m_adventureNoteWindow.setNavigationFlag(true);
        Open(m_adventureNoteWindow);
    }

    public void openBookWindow(int param = 0) => Open(m_BookWindow, param);

    /// <summary>
    /// From the main menu the parameter is 2 in MenuBook mode and 1 in others; openBookWindow
    /// passes 0 by default.
    /// </summary>
    public void openBookWindowFromMainMenu() => Open(m_BookWindow, m_gameMenu.m_menuNavi.m_mode == MenuNavi.Mode.MenuBook ? 2 : 1);

    public void openCMTowerInfoWindow(int towerId)
    {
        // Without a targeted NPC the window gets 0 together with the tower's id.
        m_cmTowerInfoWindow.setTowerId(TalkingNpcId, towerId);
        Open(m_cmTowerInfoWindow);
    }

    public void openCMTowerEnterWindow(int towerId)
    {
        m_cmTowerEnterWindow.setTowerId(TalkingNpcId, towerId);
        Open(m_cmTowerEnterWindow);
    }
}
