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

    /// <summary>The limit: up to this level the note says what it is for.</summary>
    public const int HELP_MSG_LIMT_LEVEL = 10;

    /// <summary>By an event of the tutorial: keys do not turn to other windows.</summary>
    private const int ByTutorial = 64;

    private const int FadeDepth = 90;
    private const float FadeIn = 0.2f;

    /// <summary>The list is out of date: the next opening asks for it.</summary>
    private bool m_reload;

    private QuestWindowControl? m_questWindow;
    private QuestRoadMapControl? m_roadMap;
    private QuestWindowMode m_questWindowMode;
    private Mode m_mode;
    private int m_openParam;

    /// <summary>What the server or an event has told of the next opening, in bits of its parameter.</summary>
    private int _announced;

    public enum QuestWindowMode
    {
        AdventureNote, QuestRoadMap
    }

    /// <summary>What a new player is to press: the way to where a quest is received, or the quest.</summary>
    public enum NavigationType
    {
        Warp, Tracking
    }

    /// <summary>
    /// <list type="table">
    /// <item><term>Closed</term><description>becomes Loading or Ready when it opens, and follows all others</description></item>
    /// <item><term>Loading</term><description>lists are on their way; becomes Ready with the last of them, or Failed</description></item>
    /// <item><term>Ready</term><description>becomes Loading when the player comes back from a quest that has changed</description></item>
    /// <item><term>Failed</term><description>no answer; the next opening asks again</description></item>
    /// </list>
    /// </summary>
    private enum Mode
    {
        Closed, Loading, Ready, Failed
    }

    public bool m_bOpenFlag => m_mode != Mode.Closed;

    public bool IsLoading => m_mode == Mode.Loading;

    /// <summary>All lists are there.</summary>
    public bool IsReady => m_mode == Mode.Ready;

    public NavigationType m_navigationType { get; private set; }

    /// <summary>It closes into the field, not to the menu.</summary>
    public bool m_flagCloseButton { get; private set; }

    private static CQuestWindow Details => Game.m_QuestWindow;

    public QuestWindowMode getQuestWindowMode() => m_questWindowMode;

    public bool isNavigationMode() => Has(OLP_OPEN_NAVIGATION);

    public bool isStoryQuestMode() => Has(OLP_STORY_QUEST);

    public bool isShowBackButton() => Has(OLP_HIDE_CLOSE_BUTTON);

    public void setReload(bool reload) => m_reload = reload;

    public bool isReload() => m_reload;

    /// <summary>An event of the tutorial opens it next.</summary>
    public void setTutorialFlag(bool flag) => Announce(ByTutorial, flag);

    /// <summary>The next opening leads a new player to the first quest.</summary>
    public void setNavigationFlag(bool flag) => Announce(OLP_OPEN_NAVIGATION, flag);

    /// <summary>The details lead into the field, and the note closes with them.</summary>
    public void LeaveForField() => m_flagCloseButton = true;

    /// <summary>The player comes into the world.</summary>
    public void cleanup()
    {
        (m_mode, _announced) = (Mode.Closed, 0);
        StopWaiting();
        _askedTexts.Clear();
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

    public override bool isReturnMenu() => Has(OLP_HIDE_CLOSE_BUTTON) && !m_flagCloseButton;

    public override void rotateSetting() => Details.rotateSetting();

    public override bool openLayer(int param)
    {
        if (m_bOpenFlag)
        {
            return false;
        }
        bool leads = isNavigationMode() || (_announced & OLP_OPEN_NAVIGATION) != 0; // until the player has followed
        m_openParam = (leads ? OLP_OPEN_NAVIGATION | OLP_STORY_QUEST : param) | (_announced & ByTutorial);
        _announced = 0;
        if (!OpenViews())
        {
            return false;
        }
        MainCameraUtil.EnableUI3D(false);
        Game.m_gameMenu.SetMenuWindowDisp(bDisp: false, bDispMenu: false, bDispChat: false);
        m_flagCloseButton = false;
        m_questWindowMode = QuestWindowMode.AdventureNote;
        m_roadMap!.dispEnable = false;
        Load();
        return true;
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
        (m_mode, _announced) = (Mode.Closed, 0);
        StopWaiting();
        Game.m_AdventureNotifier.forceRemoveAdventureNoteNotify();
    }

    public void CloseQuestWindow(int param)
    {
        _ = param;
        CloseIntoField();
    }

    /// <summary>Shows the list.</summary>
    public void openQuestMenu()
    {
        ForgetAwaitedText();
        m_questWindowMode = QuestWindowMode.AdventureNote;
        m_roadMap?.dispEnable = false;
        if (m_mode == Mode.Ready)
        {
            makeList(QuestFooterIcon.FooterIndex.All);
        }
    }

    /// <summary>Shows the road map.</summary>
    public void closeQuestMenu()
    {
        ForgetAwaitedText();
        PlayCancel();
        m_questWindowMode = QuestWindowMode.QuestRoadMap;
        m_roadMap?.dispEnable = true;
    }

    private static void PlayCancel() => Sounds.PlaySEJoyCon(CSEManager.JoyConSE.Cancel);

    private bool Has(int openFlag) => (m_openParam & openFlag) != 0;

    private void Announce(int openFlag, bool flag) => _announced = flag ? _announced | openFlag : _announced & ~openFlag;

    private void CloseIntoField()
    {
        LeaveForField();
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
}
