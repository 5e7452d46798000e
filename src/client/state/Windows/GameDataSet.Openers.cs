/*
 * Opens the windows that need little preparation and holds the two helpers, Open and Reopen, that
 * the other openers share. Both end in changeExclusiveLayer with the window's own type; Reopen
 * adds a last true so that a window already open is accepted. Openers that check isWindowBusy give
 * up without a message when another window is there. Values that a window needs are written into
 * it before it opens.
 */
namespace yxMobile;

/// <summary>Opens windows. Those that answer a bool tell whether the window opened.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Nothing else may be open.</summary>
    public bool openDialogLV30()
    {
        if (isWindowBusy())
        {
            return false;
        }
        Open(m_notifyLV30Window);
        return true;
    }

    public void openWorldMapWindow() => Open(m_worldMapWindow, -1);

    [Spare]
    public void openQuestRoadMapWindow() => Open(m_questRoadMapWindow, -1);

    public void openCollectionWindow() => Open(m_collectionWindow, -1);

    [Spare]
    public void openEventJoinWindow() => Open(m_eventJoinWindow, -1);

    public void openBuffDetailsWindow() => Open(m_buffDetailsWindow);

    public void openDegreeWindow() => Open(m_degreeWindow);

    public void openHelpMenuWindow() => Open(m_helpMenuWindow);

    public void openHDREditWindow() => Open(m_hdrEditWindow);

    public void openDevelopTalkWindow() => Open(m_developTalkWindow);

    public void openMapEscapeWindow() => Open(m_mapEscapeWindow);

    public void openStatAllocateWindow() => Open(m_statAllocateExclusiveLayer);

    public void openOreSearchingWindow() => Open(m_oreSearchingWindow);

    public void openItemViewerWindow() => Open(m_itemViewerWindow);

    public bool openOperationNaviWindow() => Reopen(m_operationNaviWindow);

    public bool openScreenShotMode() => Reopen(m_screenShot);

    public void openAreaWarpSelectListWindow(int areaWarpDataIndex)
    {
        // The window is reused, so without this it would still hold the index of the previous
        // opening.
        m_areaWarpSelectListWindow.SetAreaWarpIndex(areaWarpDataIndex);
        Open(m_areaWarpSelectListWindow);
    }

    public void openAchievementWindow()
    {
        if (!isWindowBusy())
        {
            // The parameter is 1 when the menu is in Achievement mode and 0 otherwise.
            Open(m_achievementWindow, m_gameMenu.m_menuNavi.m_mode == MenuNavi.Mode.Achievement ? 1 : 0);
        }
    }

    /// <summary>A fighter stops to leave.</summary>
    public void openLogoutWindow()
    {
        // Open comes first in the condition: if the window is refused, the fighter keeps
        // attacking.
        if (Open(m_LogoutWindow) && m_battleMode)
        {
            stopAutoAttack();
        }
        // Stands outside the condition, so the camera settings are saved even when the window did
        // not open.
        Walker.saveCameraConfig();
    }

    /// <param name="displayNo">Of the board that plays the same film.</param>
    public void openFullscreenVideo(string url, bool mute, int displayNo, string adUrl, int adUrlType, string adTypeStr, string adBtnText,
        float volume, Action? onClose, string from)
    {
        m_fullscreenVideo.closeLayer(); // one that still plays tells its own opener
        m_fullscreenVideo.InitVideo(url, volume, mute, adUrl, adUrlType, adTypeStr, adBtnText);
        // Must follow closeLayer: set earlier, it would replace the callback of the film still
        // playing, and the new opener would be told of the wrong end.
        m_fullscreenVideo.m_onClose = onClose;
        Reopen(m_fullscreenVideo);
        m_userActionLog.addUserActionLog(UserActionLog.ActionType.FULLSCREEN_VIDEO, displayNo, 0, 0, $"url={url} from={from}");
    }

    /// <summary>
    /// The true sends the input to the window as well; openRepairWindow, which lets its caller
    /// decide that, does not use this helper.
    /// </summary>
    private bool Open(IExclusiveLayer layer, int param = 0) => changeExclusiveLayer(layer, layer.getType(), true, param);

    /// <summary>Also when it is open already.</summary>
    private bool Reopen(IExclusiveLayer layer, int param = 0) => changeExclusiveLayer(layer, layer.getType(), true, param, true);
}
