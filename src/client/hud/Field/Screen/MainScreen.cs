/*
 * Holds the one live main screen and decides in every frame what the game state lets it show.
 * Created claims the static slot and applies the scale, Started sizes the party gauges, and
 * Destroyed frees the slot. In between, Refresh runs each frame, while other code calls the Show
 * and Enable methods. Visibility that Refresh sets itself, such as that of the menu button or the
 * target display, is overwritten on its next run.
 */
namespace yxMobile;

/// <summary>The view of the field display. <see cref="GameMenu"/> loads it, and all parts of the HUD reach their views through it.</summary>
public sealed partial class MainScreen : FieldView
{
    public const float MANUAL_WIDTH = 1280, MANUAL_HEIGHT = 720;

    private const int NormalParty = 1, RaidParty = 2;

    /// <summary>By class id.</summary>
    private static readonly string[] m_jobMarkSpriteNames =
    [
        "ICN_JOB_000_FIGHTER", "ICN_JOB_001_WIZARD", "ICN_JOB_002_CLERIC", "ICN_JOB_003_TEST",
        "ICN_JOB_004_THIEF", "ICN_JOB_005_GUARDIAN", "ICN_JOB_009_ASSASSIN", "ICN_JOB_008_BISHOP",
        "ICN_JOB_007_WARLOCK", "ICN_JOB_006_MAGICKNIGHT", "ICN_JOB_010_MONK", "ICN_JOB_012_DGBUSTER",
        "ICN_JOB_011_DGLANCER", "ICN_JOB_013_DGSABER", "ICN_JOB_014_SAMURAI", "ICN_JOB_015_NINJA",
    ];

    private static MainScreen? m_instance;

    private Node? _deviceBar, _lastPartyGauge;
    /// <summary>
    /// One of the two request buttons: the normal one at first, then whichever was chosen last.
    /// </summary>
    private Button _partyRequestButton;

    /// <summary>Null outside the world.</summary>
    public static MainScreen? Instance => m_instance.Live() ? m_instance : null;

    public QuestAutoDisplayNotice? questAutoNotice { get; private set; }

    /// <summary>Of the show mode. <see cref="InitScaleAndAnchors"/> applies it.</summary>
    public float mainScreenScale { get; set; } = 1;

    /// <summary>
    /// X stands for both axes, since SetScale writes the same value to X and Y. The corners divide
    /// their pins by it, so it must not be zero.
    /// </summary>
    public float scalerScale => _scaler.LocalScale.X;

    /// <summary>
    /// The cast turns a negative id into a huge number, so one check covers both ends: -1 and 16
    /// both give the first name.
    /// </summary>
    public static string GetJobClassSpriteName(int jobClass) => m_jobMarkSpriteNames[(uint)jobClass < m_jobMarkSpriteNames.Length ? jobClass : 0];

    public static void OnClickChatSpeakerListButton() => Game.openChatSpeakerListWindow(0);

    public void InitScaleAndAnchors()
    {
        // Either root may be missing, and then only its own step is skipped.
        if (ZQUITools.FindUIRoot(safearea: false)?.Get<ZQUIRootScaleExpand>() is { } expand)
        {
            SetScale(expand);
        }
        if (ZQUITools.FindUIRoot(safearea: true) is { } safeArea)
        {
            screenMask.AnchorTo(safeArea);
        }
    }

    public void SetScale(ZQUIRootScaleExpand expand)
    {
        // With a show mode scale of 1 and a manual height of 1080 this gives 1.5.
        float scale = mainScreenScale * (expand.manualHeight / MANUAL_HEIGHT);
        _scaler.LocalScale = new(scale, scale, 1);
        // Searches by name only while no live node is held; a bar that is not found is tried again
        // at the next call.
        _deviceBar = _deviceBar.Live() ? _deviceBar : Scene.Find(PhoneInfoUI.ObjectName);
        _deviceBar?.LocalScale = _scaler.LocalScale;
    }

    /// <summary>Showing it starts it anew.</summary>
    public void ShowHateEffect(bool show)
    {
        _hateEffect.Node.Active = show;
        if (show)
        {
            _hateEffect.Restart();
            _hateEffect.Play(forward: true);
        }
    }

    /// <param name="type">1 for a normal party, 2 for a raid; any other keeps the button that was used last.</param>
    public void ShowPartyRequestedBtn(int type)
    {
        // The old button is hidden before the field changes, or a switch from normal to raid would
        // leave both in the menu.
        _partyRequestButton.SetShown(false);
        _partyRequestButton = type switch
        {
            NormalParty => _normalPartyRequest,
            RaidParty => _raidPartyRequest,
            _ => _partyRequestButton,
        };
        EnablePartyRequestBtn(true);
    }

    public void EnablePartyRequestBtn(bool enable) => _partyRequestButton.SetShown(enable);

    public void LogEnable(bool b) => CenterMessage?.EnableChange(b);

    public void ImeButtonEnable(bool flag) => CenterMessage?.ImeButtonEnable(flag);

    /// <summary>The party's frame ends with the last gauge that is shown.</summary>
    public void UpdatePartyStatusWidget(Node lastStatusTf)
    {
        // The anchor is set only when the last gauge changes, so repeated calls with the same node
        // do nothing.
        if (_lastPartyGauge != lastStatusTf)
        {
            _lastPartyGauge = lastStatusTf;
            partyStatusWidget.Bottom = new(lastStatusTf, 0, 0);
        }
    }

    /// <returns>Null when its template is missing.</returns>
    public Node? CreateQuestNotice(bool isShowMask, bool isShowIcon)
    {
        Node? notice = ZQUITools.OpenPrefab(Node, Template.Find(QuestAutoDisplayNotice.Path), addDepth: 2);
        // Without a template questAutoNotice keeps its former value.
        if (notice is not null)
        {
            questAutoNotice = notice.Get<QuestAutoDisplayNotice>()!;
            (questAutoNotice.IsShowMask, questAutoNotice.IsShowIcon) = (isShowMask, isShowIcon);
            questAutoNotice.SetMaskAnchor(screenMask.Node);
        }
        return notice;
    }

    protected override void Created()
    {
        // A second screen destroys its own node and leaves before it touches the slot or the
        // scale.
        if (Instance is not null)
        {
            Scene.Destroy(Node);
            return;
        }
        m_instance = this;
        InitScaleAndAnchors();
    }

    protected override void Destroyed()
    {
        // The check keeps a surplus screen, which never took the slot, from clearing it for the
        // one in use.
        if (m_instance == this)
        {
            m_instance = null;
        }
    }

    protected override void Started()
    {
        UpdateExpBarAnchors(forced: true);
        float scale = PartyScale();
        partyStatusRoot.LocalScale = new(scale, scale, 1);
    }

    protected override void Refresh(GameDataSet game)
    {
        bool menuOpen = game.m_gameMenu.m_mainMenuController is { IsOn: true };
        // Set before isActive is read below, so the group that hides at death is updated only
        // while its root is shown.
        m_statusBarSeparatedContentRoot.Node.Active = !menuOpen && statusBar.IsOn;
        if (m_statusBarSeparatedContentRoot.isActive)
        {
            m_statusBarSeparatedContentRoot.SetDispDeadHideGroup(game.isMyDead());
        }
        partyStatusRoot.Active = statusBar.IsOn;
        mainMenuButton.SetShown(statusBar.IsOn);
        // Must follow the menu button's update, because it reads the state just set there.
        m_gameInfoMessageTop.Active = !menuOpen && mainMenuButton.IsOn;

        UpdateExpBarAnchors(forced: false);
        _speakerListButton.SetShown(CenterMessage?.m_RevEnable == true);

        bool givesWay = game.m_controlMode is GameDataSet.CTRLMODE_NPC_EVENT or GameDataSet.CTRLMODE_3D_WORLD_MAP
            or GameDataSet.CTRLMODE_ADVENTURE_NOTE_WINDOW // these have the whole screen
            || game.m_eventCameraId != GameDataSet.EVENTCAMERA_ID_NONE // looks at somebody
            || game.m_gacha2Window.m_gacha2Window is { HidesField: true } || game.m_screenShot.isOpenLayer() || game.m_ScreenShotControl.isHideUI();
        // The quest needs more than a free field: a busy window or a fallen player hides it too,
        // while the target display ignores both.
        QuestPlace.SetShown(!givesWay && !game.isWindowBusy() && !ModeGameMain.IsFallenMode(game.m_controlMode));
        bool hasTarget = !givesWay && (game.isTargetUserSelectTarget() || TargetInfoDisplay.HasSubTarget(game));
        targetInfo.Node.Active = hasTarget;
        changeTargetController.displayButton = hasTarget;
    }

    /// <summary>The gauges give way where the screen is low.</summary>
    private float PartyScale()
    {
        // Gauges shrink only at a show mode scale of exactly 1 and below a UiRoot.
        if (mainScreenScale != 1 || Node.GetAbove<UiRoot>() is not { } root)
        {
            return 1;
        }
        bool isCut = Screen.SafeArea.Height < Screen.Height;
        // A cut safe area wins over a low root: 0.85 even at a height of 720. Uncut, 720 gives
        // 0.95 and 721 gives 1.
        return isCut ? 0.85f : root.ActiveHeight <= MANUAL_HEIGHT ? 0.95f : 1;
    }
}
