using System.Collections;

namespace drawLib;

/// <summary>Guidance that leads the player to an entry of the main menu. It ends by itself when the entry is not there or the menu closes.</summary>
public sealed partial class MenuNavi
{
    private const int MES_INDEX_SKILL_RANK = 706, MES_INDEX_OPEN_MENU = 707, MES_INDEX_OPEN_MENU_PAD = 708;
    private const int MES_INDEX_BOOK = 714, MES_INDEX_POINTS = 3120, MES_INDEX_POINTS_PAD = 3121;

    /// <summary>What shows over the character's head when its skill rank rises.</summary>
    private const int RankUpEmotion = 29;

    private static bool IsMenuOpen => Game.m_controlMode == GameDataSet.CTRLMODE_MENU && Menu.m_mainMenuController is not null;

    public void registerBookMenuNavi() =>
        addAction(Guidance(Mode.MenuBook, delay: 2, LeadThroughMenu([MenuIds.Book], MES_INDEX_BOOK, MES_INDEX_OPEN_MENU_PAD)));

    public void registerSkillRankNavi()
    {
        IEnumerable steps = LeadThroughMenu([MenuIds.Character, MenuIds.SkillTree], MES_INDEX_SKILL_RANK, MES_INDEX_OPEN_MENU_PAD);
        addAction(Guidance(Mode.SkillRank, delay: 2, steps, Seen.Menu)).isStart = static () =>
            Emotions.getEmotionOne(GameDataSet.OBJECT_GROUP_PC,
                Game.m_myCharacterId) != RankUpEmotion;
    }

    /// <summary>The menu's button is locked until it runs, so that the player does not get there first.</summary>
    public void registerStatAllocationNavi()
    {
        IEnumerable steps = LeadThroughMenu([MenuIds.Character, MenuIds.StatAllocation], MES_INDEX_POINTS, MES_INDEX_POINTS_PAD);
        MenuNaviAction action = Guidance(Mode.StatAllocation, delay: 1.5f, steps);
        Func<Mode> start = action.onStart;
        action.onStart = () =>
        {
            Menu.EnableMainMenu(true); // not among the steps: a fall or a cut-scene may end it before the first one
            if (Menu.m_flagTutorialEnable)
            {
                SwitchTutorialOff();
            }
            return start();
        };
        Menu.EnableMainMenu(false);
        addAction(action).tag = TagOf(Mode.StatAllocation);
    }

    [Spare]
    public void registerAchievementNavi() =>
        AddOnce(TagOf(Mode.Achievement), Guidance(Mode.Achievement, delay: 0, LeadThroughMenu([MenuIds.Achievements], null, MES_INDEX_OPEN_MENU_PAD)));

    /// <summary>Opens the menu itself, and leaves the choice to the player.</summary>
    public void registerAdvNoteNavi()
    {
        IEnumerable Steps()
        {
            openMenu();
            setScreenMask(true);
            openDialog(Texts.GUIDE_NOTE, change_mode: false);
            while (IsMenuOpen)
            {
                m_enableDialogKeyEvent = IsDialogOpen;
                yield return null;
            }
            Menu.cleanup();
        }

        addAction(Guidance(Mode.MenuAdvNote, delay: 2, Steps(), Seen.AdventureNote));
    }

    private static void openMenu()
    {
        Menu.m_mainMenuSelecting = 1;
        Menu.cleanup();
        Menu.CreateMainMenu();
    }

    /// <param name="way">The menu ids from the top level down to the entry.</param>
    /// <param name="introduction">Null for a mask in place of a dialog.</param>
    /// <param name="padHint">Tells which button of a pad opens the menu.</param>
    private IEnumerable LeadThroughMenu(int[] way, int? introduction, int padHint)
    {
        Menu.buildMenu();
        if (way.Any(static id => Menu.Find(id) is null) || Menu.mainMenuButton is null)
        {
            yield break;
        }
        Mode feature = m_mode;
        foreach (object? frame in LeadToMenuButton(introduction, padHint))
        {
            yield return frame;
        }
        if (!IsMenuOpen)
        {
            m_mode = Mode.None; // a talk or another window came first: it starts anew when the field is quiet again
            yield break;
        }
        m_mode = feature;
        for (int i = 0; i < way.Length && IsMenuOpen; i++)
        {
            foreach (object? frame in PointInMenu(way[i]))
            {
                yield return frame;
            }
        }
    }

    private IEnumerable LeadToMenuButton(int? introduction, int padHint)
    {
        if (introduction is { } message)
        {
            openDialog(Util.getGameMessage(message), change_mode: true, dims: false);
        }
        else
        {
            setScreenMask(true);
        }
        bool isRead = false, hasSecondDialog = m_mode == Mode.SkillRank && !RawInput.UsesPad;
        for (float time = 0; Game.m_controlMode is GameDataSet.CTRLMODE_MENU_NAVI or GameDataSet.CTRLMODE_NORMAL; time += FrameTime.Delta)
        {
            if (time > ShortGuard && !m_enableDialogKeyEvent)
            {
                m_enableDialogKeyEvent = true;
                PointAtMenuButton();
            }
            if (hasSecondDialog && !IsDialogOpen)
            {
                hasSecondDialog = false;
                m_mode = Mode.MenuTop;
                openDialog(Texts.GUIDE_OPEN_MENU, change_mode: true, dims: false);
            }
            else if (!isRead && !IsDialogOpen)
            {
                isRead = true;
                m_mode = introduction is null ? m_mode : Mode.MenuTop;
                setScreenMask(true, Tones.Dimmer with { A = 0 });
                m_ScreenMask!.SetText(GPadBtnBadge.ReplaceString(Util.getGameMessage(RawInput.UsesPad ? padHint : MES_INDEX_OPEN_MENU)));
            }
            yield return null;
        }
        m_enableDialogKeyEvent = false; // they belong to the menu now
        CloseDialog();
        cleanupGui();
        setScreenMask(false);
    }

    /// <summary>From below: the button stands at the upper edge.</summary>
    private void PointAtMenuButton()
    {
        m_gameObj = NaviCursorController.Create()?.Node;
        if (m_gameObj is not null && MainScreen.Instance is { } screen)
        {
            m_gameObj.Position = screen.statusBar.naviCursorPos;
            m_gameObj.LocalPosition -= new Vector3(0, Sizes.Button / 2, 0);
            m_gameObj.LocalScale = new(1, -1, 1);
        }
    }

    /// <summary>Until the entry is chosen: its level shows, or the menu has closed.</summary>
    private static IEnumerable PointInMenu(int menuId)
    {
        MainMenuController screen = Menu.m_mainMenuController!;
        string level = screen.CurrentRootMenuID;
        screen.SetNaviCursor(menuId);
        try
        {
            while (IsMenuOpen && !screen.IsNaviTargetMissing && screen.CurrentRootMenuID == level)
            {
                yield return null;
            }
        }
        finally
        {
            Menu.m_mainMenuController?.DisableNaviCursor();
        }
        InputPoller.Reset();
    }
}
