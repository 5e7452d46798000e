namespace yxMobile;

/// <summary>What lies over everything in the world, and comes before the open window.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Somebody is talking to the player.</summary>
    public bool isOpen_EventWindow() => m_exclusiveLayer?.getType() == CTRLMODE_NPC_EVENT;

    public bool isOpen_ExclusiveWindow() =>
        m_ottOpenWeb.isOpened || m_InfoDlgMan.isOpenDialog() || m_ScreenShotControl.isOpen() || m_autoEquipDialog.isOpen()
        || m_collectionWindow.isOpenItemWindow() || m_mirelAdsManager.IsShowAd
        || (AdNetwork.IsShowing && m_exclusiveLayer is null); // a window that began the ad waits for its end

    /// <summary>Ads close by themselves.</summary>
    public void close_ExclusiveWindow()
    {
        if (m_ottOpenWeb.isOpened)
        {
            m_ottOpenWeb.Close();
        }
        if (m_InfoDlgMan.isOpenDialog())
        {
            m_InfoDlgMan.closeDialog();
        }
        if (m_ScreenShotControl.isOpen())
        {
            m_ScreenShotControl.closeWindow();
        }
        if (m_autoEquipDialog.isOpen())
        {
            m_autoEquipDialog.exit();
        }
        if (m_collectionWindow.isOpenItemWindow())
        {
            m_collectionWindow.closeItemWindow();
        }
    }

    /// <summary>Only one of them gets the keys.</summary>
    public void keyEventProceed_ExclusiveWindow(MultiKeyInput keys)
    {
        if (m_ottOpenWeb.isOpened)
        {
            return;
        }
        if (m_ScreenShotControl.isOpen())
        {
            m_ScreenShotControl.keyEventProceed(keys);
        }
        else if (m_AreaWarpInfo.isOpen())
        {
            m_AreaWarpInfo.keyEventProceed(keys);
        }
        else if (m_autoEquipDialog.isOpen())
        {
            m_autoEquipDialog.keyEventProceed(keys);
        }
        else
        {
            m_InfoDlgMan.keyEventProceed(keys);
        }
    }

    public void draw_AreaWarpAndExclusiveWindow(Graphics g, int glock)
    {
        if (m_AreaWarpInfo.isOpen())
        {
            m_AreaWarpInfo.draw(g);
        }
        else
        {
            m_InfoDlgMan.draw(g, glock);
        }
    }

    public bool isWindowBusy_WithoutExclusiveLayer() => m_AreaWarpInfo.isOpen() || isOpen_ExclusiveWindow() || isMyDead() || m_controlMode == CTRLMODE_PLDEAD;

    /// <summary>The field has to wait for the player.</summary>
    public bool isWindowBusy() => m_exclusiveLayer is not null || isWindowBusy_WithoutExclusiveLayer();
}
