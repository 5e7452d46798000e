namespace yxMobile;

/// <summary>Who has the screen: the one window that is open in the world, and what comes back when it ends.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Of the open window; null when it leads to the menu or into the field.</summary>
    private WayBack? _wayBack;

    /// <summary>Of the window that is about to open.</summary>
    private WayBack? _nextWayBack;

    public IExclusiveLayer? m_exclusiveLayer { get; private set; }

    /// <summary>The open window leads back to another one. It is known when the window opens.</summary>
    public bool HasWayBack => _wayBack is not null;

    /// <summary>A key opened the window, so closing it does not lead to the menu.</summary>
    public bool shortcutMoveFlag { get; private set; }

    /// <summary>The way to a quest shows; the menu stays as it is.</summary>
    public bool registerQuestNavi { get; set; }

    public void setShortcutMoveFlag(bool byKey) => shortcutMoveFlag = byKey;

    public IExclusiveLayer? getCurrentExclusiveLayer() => m_exclusiveLayer;

    /// <summary>
    /// Opens a window out of the open one, which closes. When the new one has ended, <paramref name="back"/> runs once.
    /// It is forgotten when something else takes the screen: a fall, a window of the server, another zone.
    /// </summary>
    /// <param name="open">Calls an opener, or <see cref="changeExclusiveLayer"/>.</param>
    /// <param name="back">Opens again what the player came from, in the same way.</param>
    /// <param name="onlyByBack">The close button leads into the field; otherwise every way out of the window leads back.</param>
    public void OpenFrom(Action open, Action back, bool onlyByBack = true)
    {
        string page = m_gameMenu.m_mainMenuCurrentRootMenuID;
        Open(open, new(back, onlyByBack, _wayBack));
        m_gameMenu.m_mainMenuCurrentRootMenuID = page; // closing the old window forgets it, but the way back may lead on to the menu
    }

    /// <summary>Closes the open window and opens another.</summary>
    /// <param name="layer">Null only closes.</param>
    /// <param name="modeChange">The input goes to <paramref name="CtrlMode"/> too.</param>
    /// <param name="forceChange">Also when a window of the same kind is open.</param>
    /// <returns>False when the other one did not open.</returns>
    public bool changeExclusiveLayer(IExclusiveLayer? layer, int CtrlMode, bool modeChange, int param, bool forceChange = false)
    {
        WayBack? wayBack = _nextWayBack;
        _nextWayBack = null;
        if (m_exclusiveLayer is { } open)
        {
            if (!forceChange && CtrlMode == open.getType())
            {
                return false;
            }
            if (modeChange && m_controlMode == open.getType())
            {
                LeaveLayer(isReplaced: layer is not null || CtrlMode != CTRLMODE_NORMAL);
            }
            open.closeLayer();
            LogClosed(open, 0);
        }
        (m_exclusiveLayer, _wayBack) = (layer, wayBack);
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

    /// <summary>Follows the way back of a window that has closed itself.</summary>
    public void observateExclusiveLayer()
    {
        if (m_exclusiveLayer is not { } layer || layer.isOpenLayer())
        {
            return;
        }
        LogClosed(layer, 1);
        bool hadInput = m_controlMode == layer.getType();
        if (_wayBack is { } way && (!way.OnlyByBack || layer.isReturnMenu()))
        {
            (m_exclusiveLayer, _wayBack) = (null, null);
            if (hadInput)
            {
                changeControlMode(CTRLMODE_NORMAL);
            }
            Open(way.Back, way.Before);
            return;
        }
        if (hadInput)
        {
            ExitExclusiveLayer();
        }
        (m_exclusiveLayer, _wayBack) = (null, null);
        shortcutMoveFlag = false; // it was about this window, which may have given the input back by itself
    }

    /// <summary>Leads back from a window: to the menu that it came from, or into the field.</summary>
    public void ExitExclusiveLayer() => LeaveLayer(isReplaced: false);

    /// <param name="isReplaced">Something else follows: the menu would lie below or above it.</param>
    private void LeaveLayer(bool isReplaced)
    {
        if (m_exclusiveLayer?.isReturnMenu() == true && !shortcutMoveFlag)
        {
            m_gameMenu.SetMenuWindowDisp(true, true, true);
            if (!isReplaced && !registerQuestNavi)
            {
                m_gameMenu.CreateMainMenu();
            }
        }
        else
        {
            m_gameMenu.cleanup();
            Walker.resetControl(false);
            changeControlMode(CTRLMODE_NORMAL);
            shortcutMoveFlag = false;
        }
    }

    private void Open(Action open, WayBack? wayBack)
    {
        _nextWayBack = wayBack;
        open();
        _nextWayBack = null; // it may have opened nothing
    }

    /// <param name="byItself">1 when nobody asked it to.</param>
    private void LogClosed(IExclusiveLayer layer, int byItself) =>
        m_userActionLog.addUserActionLog(UserActionLog.ActionType.CLOSE, layer.getType(), byItself, 0, "close: " + layer.getTypeName());

    /// <param name="Back">Opens again what the player came from.</param>
    /// <param name="OnlyByBack">Not by the close button.</param>
    /// <param name="Before">The way back from there.</param>
    private sealed record WayBack(Action Back, bool OnlyByBack, WayBack? Before);
}
