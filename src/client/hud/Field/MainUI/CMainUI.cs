/*
 * Runs the field display frame by frame. proceed advances the chat icon, the shortcut palettes and
 * the item effects; keyEventProceed passes input to target changing and to the palettes; draw
 * gathers the frame's values and pushes them to the widgets of MainScreen. How much of this
 * happens depends on Game: its control mode, open windows and whether the interface is hidden.
 * exit deletes the shared shortcut manager, so cleanup has to run before the display is used
 * again, because it fetches and creates a new one.
 */
namespace gameMainParts;

/// <summary>The controller of the field display: it fills the main screen, and owns the shortcut palettes and the chat mode.</summary>
public sealed partial class CMainUI : ITouchCheckMessage, IModeGameMainObserver, IBattleEffectObserver
{
    /// <summary>
    /// Any one of these bits is enough for draw to stop early, as it tests the whole mask against
    /// zero.
    /// </summary>
    private const int Filming = IModeGameMainObserverDCF.DCF_GM_MOVIE | IModeGameMainObserverDCF.DCF_CUTSCENE | IModeGameMainObserverDCF.DCF_CUTSCENE_FADE;

    /// <summary>The easy pad's camera button and its drag handles. The main screen binds none of them, so they stay null.</summary>
    public Node? m_cameraButton;
    public CameraDrag? m_cameraDrag, m_zoomDrag;

    /// <summary>The keys go to a region of the main screen instead of the field.</summary>
    public bool m_mainScreenHUDFocus;

    /// <summary>
    /// Refers to a shared instance that unuse deletes. cleanup must fetch it again, or this field
    /// would go on pointing to the deleted manager.
    /// </summary>
    public ShortcutManager2 m_shortcutManager2 = ShortcutManager2.getInstance();
    public readonly ItemDropGetManager m_itemDropGetEffect = new();

    /// <summary>
    /// draw calls collectDrawData before it uses these values. Enable and isPartyLeader read them
    /// as they stand, so after a clear there is no party until they are filled again.
    /// </summary>
    private readonly DrawData m_drawData = new();
    private MultiKeyInput? m_mkeyInp;

    /// <summary>
    /// Without a handle the left side is null, and null == true is false, so a missing handle
    /// counts as not dragged.
    /// </summary>
    public bool IsCameraDrag => m_cameraDrag?.IsDrag == true;

    public bool IsZoomDrag => m_zoomDrag?.IsDrag == true;

    /// <summary>Nothing lies between the player and the field.</summary>
    private static bool IsFieldFree => Game is { m_exclusiveLayer: null, m_controlMode: GameDataSet.CTRLMODE_NORMAL };

    /// <summary>The point that collected items fly to.</summary>
    public static RectF getItemMenuButtonRect() => new(Screen.Width, 0, 1, 1);

    public static void setTargetClearMode(bool mode) => Game.setTargetClearMode(mode);

    public bool initialize()
    {
        m_drawData.clear();
        return true;
    }

    /// <summary>Its widgets get their touches from the toolkit.</summary>
    public bool touchCheck() => false;

    public bool isPushing() => false;

    public bool isPartyLeader() => m_drawData is { m_ptyEnable: true, m_ptyLeaderMe: true };

    public void cleanup()
    {
        // Has to come first: it deletes the shortcut manager and drops the chat menu's binding,
        // and would undo the steps below if it ran after them.
        unuse();
        m_drawData.clear();
        m_shortcutManager2 = ShortcutManager2.getInstance();
        m_shortcutManager2.create();
        Game.setTargetClearMode(false);
        m_mainScreenHUDFocus = false;
        Array.Clear(m_assistData);
        freeChatIconEnable(false);
        m_itemDropGetEffect.Init();
        OpenBurstBanner();
        BindChatMenu();
    }

    public void exit() => unuse();

    public void proceed(float flameTime)
    {
        setFreeChat(forced: false);
        updateAssistData();
        m_shortcutManager2.update(flameTime);
        // Item effects advance only in the normal control mode with no event window open and no
        // busy window. Otherwise disable is called in each frame, not just once on the change.
        if (Game.isOpen_EventWindow() || Game.isWindowBusy() || Game.m_controlMode != GameDataSet.CTRLMODE_NORMAL)
        {
            m_itemDropGetEffect.disable();
        }
        else
        {
            m_itemDropGetEffect.proceed();
        }
        // Comes after setFreeChat so that hiding the icon has the last word here, whatever that
        // call decided.
        if (Game.isTutorialZone() || GuidanceHidesChat)
        {
            freeChatIconEnable(false);
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
        m_mkeyInp = mkeyInp;
        // Input changes the target only if nothing else claims it: a layer, another control mode,
        // the sub-target window, the tutorial, a focused region of the main screen or PAD_L1. The
        // palettes below get the input in each of these cases.
        if (IsFieldFree && !Game.isOpenSubTargetWindow() && Game.m_gameMenu.IsTutorialActionEnable()
            && !m_mainScreenHUDFocus && !mkeyInp.checkKey(DisplayKeyCode.PAD_L1))
        {
            MainScreen.Instance?.changeTargetController.ReceiveMultiKeyInput(mkeyInp);
        }
        m_shortcutManager2.keyEventProceed(mkeyInp, mCtrl);
    }

    public void draw(Graphics g, int drawType, int dcFlags)
    {
        MainScreen? screen = MainScreen.Instance;
        // Filming takes precedence over a hidden interface and switches off the status bar alone,
        // leaving the gauges to themselves. Both exits come before collectDrawData, so m_drawData
        // is not refreshed by draw in the meantime.
        if ((dcFlags & Filming) != 0)
        {
            screen?.statusBar.Node.Active = false;
            return;
        }
        if (Game.isUIHide())
        {
            HideGauges(from: 0);
            screen?.statusBar.Node.Active = false;
            screen?.ShowHateEffect(false);
            return;
        }
        // This branch only switches the effect on; in this method it goes off in the exit for a
        // hidden interface.
        if (Game.TakeHateEffect())
        {
            screen?.ShowHateEffect(true);
        }
        collectDrawData();
        screen?.statusBar.SetBadge(MenuBadge());
        m_shortcutManager2.draw(g);
        DrawParty();
        if (Game.m_controlMode != GameDataSet.CTRLMODE_MENU)
        {
            DrawExpBar(MainScreen.eExpBarType.TYPE_LEVEL_EXP, m_drawData.m_myExp, m_drawData.m_myExpMax);
            DrawExpBar(MainScreen.eExpBarType.TYPE_SKILL_EXP, m_drawData.m_mySkillExp, m_drawData.m_mySkillExpMax);
        }
        if (!m_itemDropGetEffect.empty() && !Game.isOpen_EventWindow() && !Game.isWindowBusy())
        {
            m_itemDropGetEffect.draw();
        }
    }

    public void Enable(bool enable)
    {
        // Bounded by both counts, because a slice past the end throws. If there were 5 members and
        // 4 gauges, it would take 4; with 2 members it takes the first 2.
        foreach (MainScreenPartyStatus gauge in Gauges[..Math.Min(m_drawData.m_ptyMemberNum, Gauges.Length)])
        {
            gauge.SetAssistButton(enable);
        }
        freeChatIconEnable(enable);
        m_shortcutManager2.enable(enable);
    }

    public void expBarFlag(bool flag)
    {
        ShowExpBars(flag);
        freeChatIconEnable(flag);
    }

    /// <summary>The experience bars alone, for a caller that decides about the chat icon itself.</summary>
    internal static void ShowExpBars(bool shown)
    {
        MainScreen.Instance?.GetExpBar(MainScreen.eExpBarType.TYPE_LEVEL_EXP)?.Active = shown;
        MainScreen.Instance?.GetExpBar(MainScreen.eExpBarType.TYPE_SKILL_EXP)?.Active = shown;
    }

    private static StatusBar.eBadgeKind MenuBadge()
    {
        // News counts only if the menu entry that shows it is not limited: new arms behind a
        // limited Equipment entry give no badge by themselves. Power-up points outrank news, so
        // both together give ALERT.
        bool hasNews = Game.HasCompleteBook() && !Game.isMenuLimit(MenuIds.Book)
            || Game.HasNewArms(isDressup: false) && !Game.isMenuLimit(MenuIds.Equipment)
            || Game.HasNewArms(isDressup: true) && !Game.isMenuLimit(MenuIds.DressUp);
        return Game.isPowerupPoint() ? StatusBar.eBadgeKind.ALERT : hasNews ? StatusBar.eBadgeKind.NORMAL : StatusBar.eBadgeKind.NONE;
    }

    private static void DrawExpBar(MainScreen.eExpBarType type, int value, int max)
    {
        // A maximum of zero or less leaves the bar and its labels as they were, and keeps Share
        // from getting it as a divisor. Inactive gauges are found too, so a bar hidden by
        // ShowExpBars keeps its value up to date.
        if (max > 0 && MainScreen.Instance is { } screen && screen.GetExpBar(type)?.GetBelow<Gauge>(inactiveToo: true) is { } bar)
        {
            bar.Set(FieldControls.Share(value, max));
            screen.GetCurrentExpLabel(type)?.Show(value);
            screen.GetMaxExpLabel(type)?.Show(max);
        }
    }

    private void unuse()
    {
        m_itemDropGetEffect.clear();
        ShortcutManager2.deleteInstance();
        (m_chatMenuController, _boundScreen) = (null, null);
        // The reference is dropped right after the node is destroyed, so that exit followed by
        // cleanup does not destroy the same node twice.
        Scene.Destroy(m_effectBurstControl?.Node);
        m_effectBurstControl = null;
    }
}
