namespace yxMobile;

/// <summary>
/// The player's quests, with two faces: a list, and the road map of the story. It keeps what the server tells of the quests, and opens the details
/// of one over itself.
/// </summary>
public sealed partial class CAdventureNoteWindow() : ExclusiveLayer(GameDataSet.CTRLMODE_ADVENTURE_NOTE_WINDOW, "AdventureNoteWindow")
{
    // How it opens: bits of the open parameter.
    public const int OLP_NONE = 0;

    /// <summary>From the main menu, to which it then leads back.</summary>
    public const int OLP_HIDE_CLOSE_BUTTON = 1;
    public const int OLP_OPEN_TRACKING_QUEST = 2, OLP_OPEN_TRACKING_WARP = 4;

    /// <summary>Leads a new player to the first quest: nothing else reacts.</summary>
    public const int OLP_OPEN_NAVIGATION = 8;

    /// <summary>With the road map.</summary>
    public const int OLP_STORY_QUEST = 16;

    /// <summary>By itself, so it asks whether it should.</summary>
    public const int OLP_AUTO_OPEN = 32;

    public const int DRAW_TAB_INDEX_TOP = 0, DRAW_TAB_INDEX_BOOK_COMPLETE = 1, DRAW_TAB_INDEX_MAX = 2;
    public const int MODE_NORMAL = 0, MODE_WAIT = 1, MODE_WAIT_DETAIL = 2, MODE_WAIT_TRACKING = 3, MODE_ERROR = 4;

    /// <summary>The list; the details of a quest that is not accepted; those of one about which the server was asked.</summary>
    public const int SUB_MODE_NORMAL = 0, SUB_MODE_DETAIL = 1, SUB_MODE_DETAIL_ACTIVE = 2;

    /// <summary>Milliseconds.</summary>
    public const int NETWORK_TIME_OUT = 30000;

    /// <summary>The limit: up to this level the note says what it is for.</summary>
    public const int HELP_MSG_LIMT_LEVEL = 10;

    private const int FadeDepth = 90;
    private const float FadeIn = 0.2f;

    public bool m_bOpenFlag;

    /// <summary>The list is out of date: the next opening asks for it.</summary>
    private bool m_reload;

    /// <summary>An event of the tutorial has opened it: keys do not turn to other windows.</summary>
    private bool m_tutorialFlg;

    /// <summary>The next opening leads a new player to the first quest.</summary>
    public bool m_navigationFlag { get; private set; }
    public NavigationType m_navigationType;

    /// <summary>It closes into the field, not to the menu.</summary>
    public bool m_flagCloseButton;

    private QuestWindowControl? m_questWindow;
    private QuestRoadMapControl? m_roadMap;
    private QuestWindowMode m_questWindowMode;
    private int m_openParam, m_mode = MODE_WAIT, m_subMode, m_drawTabIndex, m_cursorListIndex;
    private bool m_questListNetStat, m_isReturnMenu = true, m_bTrackingDialogOpenFlag;

    /// <summary>When the wait began, in milliseconds of the client's clock; 0 for none.</summary>
    private long m_waitTimeoutTimer;

    public enum QuestWindowMode
    {
        AdventureNote, QuestRoadMap
    }

    /// <summary>What a new player is to press: the way to where a quest is received, or the quest.</summary>
    public enum NavigationType
    {
        Warp, Tracking
    }

    private static CQuestWindow Details => Game.m_QuestWindow;

    public QuestWindowMode getQuestWindowMode() => m_questWindowMode;

    public bool isNavigationMode() => Has(OLP_OPEN_NAVIGATION);

    public bool isStoryQuestMode() => Has(OLP_STORY_QUEST);

    public bool isShowBackButton() => m_subMode != SUB_MODE_NORMAL || Has(OLP_HIDE_CLOSE_BUTTON);

    public void setReload(bool reload) => m_reload = reload;

    public bool isReload() => m_reload;

    public void setTutorialFlag(bool flag) => m_tutorialFlg = flag;

    public void setNavigationFlag(bool flag) => m_navigationFlag = flag;

    /// <summary>The player comes into the world.</summary>
    public void cleanup()
    {
        (m_bOpenFlag, m_cursorListIndex, m_drawTabIndex) = (false, 0, DRAW_TAB_INDEX_TOP);
        (m_mode, m_subMode, m_questListNetStat) = (MODE_WAIT, SUB_MODE_NORMAL, false);
        m_bTrackingDialogOpenFlag = m_navigationFlag = false;
        Game.clearMiniMapBeforeCtrl();
    }

    [Spare]
    public void destroy()
    {
        m_topList.Clear();
        m_bookCompleteList.Clear();
    }

    /// <summary>The first map after the login has all that the list needs.</summary>
    public void onMapBlockEnd() => m_reload = false;

    public override bool isOpenLayer() => m_bOpenFlag;

    public override bool isReturnMenu() => m_isReturnMenu && Has(OLP_HIDE_CLOSE_BUTTON) && !m_flagCloseButton;

    public override void rotateSetting() => Details.rotateSetting();

    public override bool openLayer(int param)
    {
        if (m_bOpenFlag)
        {
            return false;
        }
        m_openParam = m_navigationFlag || isNavigationMode() ? OLP_OPEN_NAVIGATION | OLP_STORY_QUEST : param;
        m_navigationFlag = false;
        if (!OpenViews())
        {
            return false;
        }
        MainCameraUtil.EnableUI3D(false);
        Game.m_gameMenu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        (m_flagCloseButton, m_isReturnMenu, m_waitTimeoutTimer) = (false, true, 0);
        (m_mode, m_subMode, m_drawTabIndex, m_cursorListIndex) = (MODE_NORMAL, SUB_MODE_NORMAL, DRAW_TAB_INDEX_TOP, 0);
        if (m_reload)
        {
            RequestList();
        }
        else
        {
            RequestRecruitCounts();
        }
        if (Details.checkUpdateRequestFinishedList())
        {
            Details.requestFinishedListCommand();
            m_mode = MODE_WAIT;
            m_questWindow!.loadFlag = true;
        }
        if (!m_reload)
        {
            makeList(QuestFooterIcon.FooterIndex.All);
        }
        if (m_mode != MODE_WAIT && isStoryQuestMode())
        {
            closeQuestMenu();
        }
        else
        {
            openQuestMenu();
        }
        return m_bOpenFlag = true;
    }

    public override void closeLayer()
    {
        if (!m_bOpenFlag)
        {
            return;
        }
        if (Details.m_bOpenFlag)
        {
            Details.closeWindow();
        }
        if (m_questWindow.Live())
        {
            m_questWindow.release();
        }
        if (m_roadMap.Live())
        {
            m_roadMap.RestoreCameraMask();
            m_roadMap.Close();
        }
        ZQUITools.DestroyGameObject(m_questWindow);
        ZQUITools.DestroyGameObject(m_roadMap);
        (m_questWindow, m_roadMap) = (null, null);
        MainCameraUtil.EnableUI3D(true);
        closeWindow();
        if (Game.m_ErrorEndFlag && Game.m_BookWindow.m_openFlag)
        {
            Game.m_BookWindow.closeLayer();
        }
    }

    public void CloseQuestWindow(int param)
    {
        _ = param;
        CloseIntoField();
    }

    /// <summary>Shows the list.</summary>
    public void openQuestMenu()
    {
        m_questWindowMode = QuestWindowMode.AdventureNote;
        m_roadMap?.dispEnable = false;
        if (m_mode != MODE_WAIT)
        {
            (m_subMode, m_cursorListIndex, m_drawTabIndex, m_mode) = (SUB_MODE_NORMAL, 0, DRAW_TAB_INDEX_TOP, MODE_NORMAL);
            makeList(QuestFooterIcon.FooterIndex.All);
        }
    }

    /// <summary>Shows the road map.</summary>
    public void closeQuestMenu()
    {
        PlayCancel();
        m_questWindowMode = QuestWindowMode.QuestRoadMap;
        m_roadMap?.dispEnable = true;
    }

    private static void PlayCancel() => Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);

    private bool Has(int openFlag) => (m_openParam & openFlag) != 0;

    private void closeWindow()
    {
        m_bOpenFlag = m_bTrackingDialogOpenFlag = m_tutorialFlg = m_navigationFlag = false;
        (m_mode, m_subMode) = (MODE_WAIT, SUB_MODE_NORMAL);
        Game.m_AdventureNotifier.forceRemoveAdventureNoteNotify();
    }

    private void CloseIntoField()
    {
        m_flagCloseButton = true;
        closeLayer();
    }

    private bool OpenViews()
    {
        m_questWindow = ZQUITools.OpenPrefab(null, Template.Find(QuestWindowControl.Path), addDepth: Sizes.WindowDepth)?.Get<QuestWindowControl>();
        m_roadMap = ZQUITools.OpenPrefab(null, Template.Find(QuestRoadMapControl.Path), addDepth: FadeDepth)?.Get<QuestRoadMapControl>();
        if (m_questWindow is not { } list || m_roadMap is not { } map)
        {
            return false;
        }
        list.listener = new QuestClickReceiver(this);
        list.questItemControl.ClickItemNotice = OnClickItem;
        list.questFooterControl.dispCursor(QuestFooterIcon.FooterIndex.All);
        if (!Has(OLP_OPEN_TRACKING_WARP) && Times.Moves)
        {
            list.windowAnimation.openAnim();
        }
        map.Node.GetOrAdd<Panel>().Alpha = 0;
        FadeTween.Begin(map.Node, FadeIn, 1);
        if (!Game.m_myStatus.IsTrackingQuest() && !isNavigationMode() && Game.getMyMaxCharacterLevel() <= HELP_MSG_LIMT_LEVEL)
        {
            list.tutorialInfoLabel = Texts.NOTE_CHOOSE_QUEST;
        }
        return true;
    }

    private void RequestList()
    {
        resetList();
        (m_mode, m_questListNetStat) = (MODE_WAIT, false);
        m_questWindow?.loadFlag = true;
        Requests.clientAdventureNoteQuestRequest();
        RequestRecruitCounts();
    }

    private static void RequestRecruitCounts()
    {
        if (Game.m_enablePartyRecruit)
        {
            Game.m_partyRecruitManager.recruitCountMapRequest(PartyRecruitManager.RecruitType.RECRUIT_TYPE_QUEST);
        }
    }

    private void clearWait()
    {
        if (m_mode is MODE_WAIT or MODE_WAIT_DETAIL or MODE_WAIT_TRACKING)
        {
            m_waitTimeoutTimer = 0;
            m_questWindow?.loadFlag = false;
        }
    }
}
