namespace yxMobile;

/// <summary>The one window that is open in the world.</summary>
public sealed partial class GameDataSet
{
    // Menus that open when the window closes; -1 for none.
    private const int MenuTop = 0x80000, MenuSub = 0x80001, MenuList = 0x80003, MenuListOfParam = 0x80009;

    public IExclusiveLayer? m_exclusiveLayer { get; private set; }

    /// <summary>A key opened the window, so closing it does not lead to the menu.</summary>
    public bool shortcutMoveFlag, m_shortcutEndFlag;
    public int m_specialMove = -1, m_specialSubParam;

    /// <summary>The way to a quest shows; the menu stays as it is.</summary>
    public bool registerQuestNavi { get; set; }

    public IExclusiveLayer? getCurrentExclusiveLayer() => m_exclusiveLayer;

    /// <summary>Closes the open window and opens another.</summary>
    /// <param name="layer">Null only closes.</param>
    /// <param name="modeChange">The input goes to <paramref name="CtrlMode"/> too.</param>
    /// <param name="forceChange">Also when a window of the same kind is open.</param>
    /// <returns>False when the other one did not open.</returns>
    public bool changeExclusiveLayer(IExclusiveLayer? layer, int CtrlMode, bool modeChange, int param, bool forceChange = false)
    {
        if (m_exclusiveLayer is { } open)
        {
            if (!forceChange && CtrlMode == open.getType())
            {
                return false;
            }
            if (modeChange && m_controlMode == open.getType())
            {
                LeaveLayer(isReplaced: layer is not null);
            }
            open.closeLayer();
            LogClosed(open, 0);
        }
        m_exclusiveLayer = layer;
        if (modeChange)
        {
            changeControlMode(CtrlMode);
        }
        if (layer is null)
        {
            return true;
        }
        m_userActionLog.addUserActionLog(UserActionLog.ActionType.OPEN, layer.getType(), param, 0, "open: " + layer.getTypeName());
        return layer.openLayer(param);
    }

    /// <summary>Forgets a window that has closed itself.</summary>
    public void observateExclusiveLayer()
    {
        if (m_exclusiveLayer is not { } layer || layer.isOpenLayer())
        {
            return;
        }
        LogClosed(layer, 1);
        if (m_controlMode == layer.getType())
        {
            ExitExclusiveLayer();
        }
        m_exclusiveLayer = null;
    }

    /// <summary>Leads back from a window: to the menu that it came from, or into the field.</summary>
    public void ExitExclusiveLayer() => LeaveLayer(isReplaced: false);

    /// <param name="isReplaced">Another window follows: the menu would stay below it.</param>
    private void LeaveLayer(bool isReplaced)
    {
        if (m_exclusiveLayer?.isReturnMenu() == true && !shortcutMoveFlag || m_specialMove != -1)
        {
            ReturnToMenu(showsMenu: !isReplaced);
        }
        else
        {
            m_gameMenu.cleanup();
            Walker.resetControl(false);
            changeControlMode(CTRLMODE_NORMAL);
            shortcutMoveFlag = m_shortcutEndFlag = false;
        }
    }

    private void ReturnToMenu(bool showsMenu)
    {
        m_gameMenu.SetMenuWindowDisp(true, true, true);
        if (showsMenu && !registerQuestNavi)
        {
            m_gameMenu.CreateMainMenu();
        }
        if (m_specialMove == MenuList)
        {
            (m_specialMove, m_specialSubParam) = (m_specialSubParam != 0 ? MenuListOfParam : MenuSub, 0);
        }
        else if (m_specialMove == MenuTop)
        {
            changeControlMode(CTRLMODE_MENU);
            m_gameMenu.directOpenMenu(MenuTop);
            (m_specialMove, m_specialSubParam) = (-1, 0);
        }
    }

    /// <param name="byItself">1 when nobody asked it to.</param>
    private void LogClosed(IExclusiveLayer layer, int byItself) =>
        m_userActionLog.addUserActionLog(UserActionLog.ActionType.CLOSE, layer.getType(), byItself, 0, "close: " + layer.getTypeName());
}
