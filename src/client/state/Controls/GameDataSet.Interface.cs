namespace yxMobile;

/// <summary>What of the interface shows.</summary>
public sealed partial class GameDataSet
{
    private bool m_mainMenuDebugMode;

    /// <summary>Only for those who make the game.</summary>
    public bool mainMenuDebugMode
    {
        get => m_mainMenuDebugMode;
        set
        {
            if (isMyPermissionDev)
            {
                m_mainMenuDebugMode = value;
            }
        }
    }

    public GameMenu.MainScreenShowMode mainScreenShowMode { get; set; }

    public bool IsScreenShotMode => m_ScreenShotControl.isOpen() || m_screenShot.isOpenLayer();

    /// <summary>The player's level does not open this part of the menu yet.</summary>
    public bool isMenuLimit(int menu_id) => m_myStatus.GetMenuLevel() != -1 && m_gameMenu.m_menuLimitInfo?[menu_id] is { } limit
        && MenuNavi.compareMenuLevel(m_myStatus.GetMenuLevel(), m_myStatus.GetMenuSubLevel(), limit.limitLv, limit.limitSubLv) < 0;

    public bool isPushingMainUI() => m_MainUI.isPushing();

    public bool touchCheckMainUI() => m_MainUI.touchCheck();

    /// <summary>The wheel belongs to what the mouse points at, or to the large map. Masks and buttons leave it to the camera.</summary>
    public bool IsHoverOnUI() => EventCamera.TakesWheel || (m_nowGameMode == GAMEMODE.MAIN && Stage.isMinimapOpened());

    public int getHUDType() => Options.getHUDType();

    /// <summary>A hint or a guide brings the interface back.</summary>
    public bool isUIHide() => !m_gameMenu.m_flagTutorialEnable && !m_gameMenu.m_menuNavi.enable
        && (m_GmSSMode is GMSS_MODE_MOVIE or GMSS_MODE_MOVIE_WITH_NAME || getHUDType() > 0);

    public bool isMainMenuBtnForUIHide() => isUIHide() && m_controlMode is CTRLMODE_NORMAL or CTRLMODE_PLDEAD;

    public bool isMainMenuBtnLogoForUIHide() => getHUDType() == 1;

    /// <summary>The screen was turned.</summary>
    public void rotateSetting()
    {
        iMainMode?.rotateSetting();
        m_exclusiveLayer?.rotateSetting();
        changedDisplayStyle();
        m_gameMenu.rotateSetting();
        m_opening?.rotateSetting();
        Stage.rotateSetting();
        m_autoGreeting.rotateSetting();
    }

}
