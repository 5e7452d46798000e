/*
 * Turns clicks in the main menu into a chosen action, another menu level or a separate window.
 * Icon clicks pass through Choose, which refuses unusable icons and records the entry in
 * m_selectedMenuExecID and m_isSelected. An execId of 0 or more is an action and is only recorded
 * here; a negative one marks an entry that opens a level or, for the screenshot entry, its own
 * mode. While guidance runs, only the icon it points at reacts.
 */
namespace drawLib;

/// <summary>What a click on an icon or a button does.</summary>
public sealed partial class MainMenuController
{
    private GMMenuWindow? m_gmMenuWindow;
    private GameMenu.MenuData[] m_menuGMData = [];

    /// <summary>
    /// A developer gets both kinds of entries, isGMBotKill alone gets those for game masters, and
    /// with neither flag the list is empty.
    /// </summary>
    public void UpdateGMData(GameMenu.MenuData[] data, bool isGMDev, bool isGMBotKill) => m_menuGMData = Array.FindAll(data, entry =>
        entry.modeFilter == GameMenu.MenuData.ForDevelopers && isGMDev || entry.modeFilter == GameMenu.MenuData.ForGameMasters && (isGMDev || isGMBotKill));

    private void OnClickedMenuIcon(MainMenuIcon icon)
    {
        // Clicks are dropped while the list is being rebuilt. The pattern then lets only negative
        // execIds through to the branches below.
        if (m_isUpdatingMainMenuList || Choose(icon) is not { execId: < 0 } entry)
        {
            return;
        }
        if (entry.id == MenuIds.Screenshot)
        {
            OpenScreenshotMenu();
        }
        else
        {
            UpdateMainMenuList(icon.m_setting.menuID);
        }
    }

    private void OnClickedSubMenuIcon(MainMenuIcon icon) => Choose(icon);

    /// <returns>Null when the click is refused.</returns>
    private GameMenu.MenuData? Choose(MainMenuIcon icon)
    {
        // The && binds first: guidance blocks other icons, and even its target must be enabled and
        // have an entry.
        if (m_checkTutorial && !icon.IsNaviTarget || !icon.m_enabled || GetMenuData(icon.m_setting) is not { } entry)
        {
            return null;
        }
        m_selectedMenuExecID = entry.execId;
        m_isSelected = entry.execId >= 0;
        return entry;
    }

    private void OnClickedGmIcon(MainMenuIcon icon)
    {
        if (m_gmMenuWindow.Live() || m_checkTutorial)
        {
            return;
        }
        // The rebuild comes before m_menuGMData is read for the window.
        Game.m_gameMenu.buildMenu();
        m_gmMenuWindow = GMMenuWindow.CreateWindow(m_multiKeyInput, m_menuGMData, icon.MenuID, ReturnFromGmMenu, OnMenuOff);
        // The menu is made transparent rather than closed, so ReturnFromGmMenu can bring it back.
        // If no window was created, it stays visible.
        Node.Get<Panel>()!.Alpha = m_gmMenuWindow is null ? 1 : 0;
    }

    private void ReturnFromGmMenu()
    {
        Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);
        Game.m_gameMenu.buildMenu();
        Node.Get<Panel>()!.Alpha = 1;
    }

    private void OnClickedBackButton()
    {
        if (!m_checkTutorial)
        {
            UpdateMainMenuList(m_currentMenuParentID);
        }
    }

    private void OnClickedCloseButton()
    {
        if (!m_checkTutorial)
        {
            OnMenuOff();
        }
    }

    private void OpenScreenshotMenu()
    {
        const int Quality = 2;
        InputPoller.Reset();
        // The menu closes before cleanup resets its level and rebuilds the entries, and both
        // precede the screenshot mode.
        OnMenuOff();
        Game.m_gameMenu.cleanup();
        if (!InputPoller.IsPadMode)
        {
            Game.openScreenShotMode();
            return;
        }
        // The window's mode numbers don't follow the order of the constants, so the mapping is
        // written out; other modes give 0.
        int mode = Game.m_GmSSMode switch
        {
            GameDataSet.GMSS_MODE_UI => 1,
            GameDataSet.GMSS_MODE_UI_NOMYCHARA => 3,
            GameDataSet.GMSS_MODE_NOUI_NOMAYCHARA => 2,
            _ => 0,
        };
        bool showLogo = Game.m_GmSSMode == GameDataSet.GMSS_MODE_NONE;
        Game.m_ScreenShotControl.openWindow(mode, Quality, showLogo);
    }
}
