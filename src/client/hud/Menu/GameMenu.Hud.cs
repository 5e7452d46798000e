namespace drawLib;

/// <summary>Owns the main screen, and decides which of its parts are shown and can be used.</summary>
public sealed partial class GameMenu
{
    private static readonly Vector3 ms_uiNormalScale = Vector3.One, ms_uiSmallScale = new(0.7f, 0.7f, 0);

    private MainScreen? m_mainScreen;

    /// <summary>The size of the main screen.</summary>
    public enum MainScreenShowMode
    {
        Normal, Small
    }

    public enum ActionButtonType
    {
        NORMAL, ELEMENTAL_BURST, AUTO_SKILL, ACTION, NO_ANIMATION
    }

    public ActionButtonControl? m_actionButtonControl => Hud?.actionButtonControl;

    public ShortcutControl? m_shortcutControl => Hud?.shortcutControl;

    public ShortcutMenuControl? m_shortcutMenuControl => Hud?.shortcutMenuControl;

    public AutoRunControl? m_autoRunControl => Hud?.autoRunControl;

    public ChatMenuController? m_chatMenuControl => Hud?.chatMenuControl;

    public TabFocusControl? m_tabFocusControl => Hud?.tabFocusControl;

    public Button? mainMenuButton => Hud?.mainMenuButton;

    public Node? mainMenuButtonForUI_HIDE => Hud?.mainMenuButtonForUI_HIDE;

    public Node? spriteForUI_HIDE_PORTION => Hud?.spriteForUI_HIDE_PORTION;

    /// <summary>A region of the main screen has the keys.</summary>
    public bool isTabFocus => m_tabFocusControl?.isTabFocus == true;

    private MainScreen? Hud => m_mainScreen.Live() ? m_mainScreen : null;

    /// <summary>Tells the application whether its footer may show.</summary>
    public static void appFooterSet(bool footer)
    {
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().setAppFooter(footer);
        }
    }

    /// <returns>False while there is no interface to put it on.</returns>
    public bool loadMainScreen()
    {
        if (Hud is null && ZQUITools.FindUIRoot(safearea: true) is { } root)
        {
            m_mainScreen = Template.Find(MainScreen.Path)?.Open(root).Get<MainScreen>();
            Hud?.InitScaleAndAnchors();
        }
        return Hud is not null;
    }

    public void release()
    {
        if (Hud is { } screen)
        {
            Scene.DestroyNow(screen.Node); // the next one may be loaded in the same frame
        }
        m_mainScreen = null;
    }

    /// <summary>Shows or hides the field display. Most frames call it.</summary>
    public void SetMenuWindowDisp(bool bDisp, bool bDispMenu, bool bDispChat)
    {
        if (Stage.isWorldMapOpened() || Game.isUIHide())
        {
            bDisp = bDispChat = false;
        }
        dispActionButton(bDisp);
        dispAutoRunButton(bDisp);
        CMainUI.ShowExpBars(bDisp);
        if (Hud is { } screen)
        {
            screen.statusBar.Node.Active = screen.partyStatusRoot.Active = bDisp || TargetInfoDisplay.HasSubTarget(Game);
            screen.LogEnable(bDispChat);
        }
        Game.m_MainUI.m_shortcutManager2.enable(bDisp);
        Game.m_MainUI.freeChatIconEnable(bDispChat && !m_GuiShortCutCtlWiedView);
    }

    public void dispActionButton(bool shown) => m_actionButtonControl?.dispFlag = shown;

    public void dispAutoRunButton(bool shown) => m_autoRunControl?.dispFlag = shown;

    /// <summary>The attack tutorial needs the button, so it stays usable there.</summary>
    public void EnableActionButton(bool bEnable) =>
        m_actionButtonControl?.enabelFlag = bEnable || m_flagTutorialEnable && m_tutorialType == TUTORIAL_TYPE_ATTACK;

    /// <summary>The button works out its look by itself.</summary>
    public void SetActionButtonType(ActionButtonType nType)
    {
    }

    [Spare]
    public bool isActionButtonDisp() => m_actionButtonControl?.dispFlag == true;

    [Spare]
    public bool isActionButtonEnable() => m_actionButtonControl?.enabelFlag == true;

    public void EnableMainMenu(bool enable)
    {
        mainMenuButton?.IsEnabled = enable;
        mainMenuButtonForUI_HIDE?.Get<Button>()!.IsEnabled = enable;
    }

    public void EnableShortcutButton(bool bEnable, bool bAlpha)
    {
        m_shortcutMenuControl?.dispFlag = bEnable && bAlpha;
        if (m_actionButtonControl is not null)
        {
            bEnable &= !Game.isUIHide();
            EnableActionButton(bEnable);
            Game.m_MainUI.expBarFlag(bEnable);
            Game.m_MainUI.m_shortcutManager2.enable(bEnable);
        }
    }

    /// <summary>A window of the menu has closed.</summary>
    public void subWindowDelete()
    {
        Game.m_MainUI.m_shortcutManager2.save(saveServerMode: true);
        subTypeChange(-1);
    }

    /// <param name="num">-1 when no window of the menu is open.</param>
    public void subTypeChange(int num) => appFooterSet(num == -1 && m_nowMenuRoot == 0 && Game.m_controlMode == GameDataSet.CTRLMODE_MENU);

    /// <summary>The shortcuts have no dialog that could take the keys.</summary>
    public bool shortcutDialogPlay(MultiKeyInput keys) => false;

    public void rotateSetting()
    {
        m_actionButtonControl?.rotateSetting();
        m_shortcutMenuControl?.rotateSetting();
    }

    public void ChangeMainScreenShowMode() =>
        SetMainScreenShowMode(Game.mainScreenShowMode == MainScreenShowMode.Small ? MainScreenShowMode.Normal : MainScreenShowMode.Small);

    public void SetMainScreenShowMode(MainScreenShowMode mode)
    {
        Game.mainScreenShowMode = mode;
        Vector3 scale = mode == MainScreenShowMode.Small ? ms_uiSmallScale : ms_uiNormalScale;
        if (Hud is { } screen && screen.mainScreenScale != scale.X)
        {
            screen.mainScreenScale = scale.X;
            screen.InitScaleAndAnchors();
        }
        Stage.SetMiniMapNewControlScale(scale, ms_uiNormalScale);
    }
}
