namespace QuestRoadMap;

/// <summary>The story's quests, chapter by chapter, as markers over a view of the land.</summary>
public sealed partial class QuestRoadMapControl : BaseFrameBehaviour, IMapView
{
    public const string Path = "QuestRoadMap/QuestRoadMapWindow";

    private const float LandscapeView = 60, PortraitView = 90;

    private RoadMapBackground? m_mapObject;
    private CameraEffectUtil.CameraEffectStore? m_cameraStore;
    private int m_backgroundId = -1;

    private Task m_taskOld;

    /// <summary>The step inside a task, and the seconds since it began.</summary>
    private int m_ctask;
    private float m_workf;

    private bool m_isClose, m_isLandscape = true, m_tmpFlareFlag;

    public enum Task
    {
        Init, Introduction, Main, ChangeAct, HelpDialog, Error, ModalMessage, ShowChapterList, ShowLegacy, Closing, Effect_ClearChapter, Effect_NewChapter,
        GetPrize
    }

    public Task m_task { get; private set; }

    public bool IsClose => m_isClose;

    public ScrollView ScrollView { get; }

    /// <summary>The open quest: on a narrow screen it stands in the middle.</summary>
    public Vector3 TargetItemPos { get; set; }

    public bool dispEnable
    {
        set
        {
            bool comes = value && !_screen.Active;
            _screen.Active = value;
            if (comes && m_task == Task.Main)
            {
                SetFocusRoadMapItemKeyNavigationFromLastQuestId();
            }
            else if (comes && m_task == Task.ShowChapterList)
            {
                SetFocusChapterKeyNavigationFromCurrentChapterId();
            }
        }
    }

    private static CAdventureNoteWindow Note => Game.m_adventureNoteWindow;

    /// <summary>Empty before the server has told the story.</summary>
    private static List<RoadMapData.RoadMapChapterData> Chapters => Game.m_roadMapData?.m_roadMapChapterList ?? [];

    private static float OpenTime => Times.Moves ? 0.2f : 0;

    private static float CloseTime => Times.Moves ? 0.1f : 0;

    public void ChangeTask(Task task)
    {
        (m_taskOld, m_task) = (m_task, task);
        if (task == Task.Main)
        {
            SetFocusRoadMapItemKeyNavigationFromLastQuestId();
        }
    }

    public void TapCloseButton()
    {
        m_isClose = true;
        RestoreCameraMask();
        Close();
        Note.CloseQuestWindow(0);
        Game.registerQuestNavi = false;
    }

    /// <summary>Shows the quests as a list.</summary>
    public void TapQuestMenu() => Note.openQuestMenu();

    public void RestoreCameraMask()
    {
        m_cameraStore?.Resume();
        m_cameraStore = null;
        m_task = Task.Closing;
    }

    public void Close()
    {
        Scene.Destroy(m_mapObject?.Node);
        m_mapObject = null;
        if (m_tmpFlareFlag)
        {
            m_tmpFlareFlag = false;
            MainCameraUtil.SetEnableFlareLayerForMainCamera(enable: true, add: false);
        }
    }

    protected override void Started()
    {
        if (m_task == Task.Closing)
        {
            m_task = Task.Closing;
            return;
        }
        m_currentChapterId = getStartRoadMapChapterId();
        m_cameraStore = CameraEffectUtil.CreateCameraEffectStore();
        m_cameraStore.Suspend();
        InitData(first: true);
        if (MainCameraUtil.flareEnable)
        {
            MainCameraUtil.SetEnableFlareLayerForMainCamera(enable: false, add: false);
            m_tmpFlareFlag = true;
        }
    }

    protected override void Frame()
    {
        CheckRotateScreen(initial: false);
        m_workf += FrameTime.Delta;
        switch (m_task)
        {
            case Task.Init when !Note.isReload():
                ChangeTask(Task.Introduction);
                break;
            case Task.Introduction:
                Introduce();
                break;
            case Task.ChangeAct:
                ProceedChange();
                break;
            case Task.ShowLegacy:
                WaitForDetail();
                break;
            case Task.Effect_ClearChapter:
                ProceedClearChapter();
                break;
            case Task.Effect_NewChapter:
                ProceedNewChapter();
                break;
            case Task.GetPrize:
                ProceedPrize();
                break;
        }
    }

    /// <summary>Also when the interface is taken down under it, the field must be drawn again.</summary>
    protected override void Destroyed()
    {
        RestoreCameraMask();
        Close();
    }

    private void Introduce()
    {
        if (Game.m_roadMapData is not { m_clearEffectRequest: true } story)
        {
            ChangeTask(Task.Main);
            return;
        }
        m_roadMapItemList.ForEach(static item => item.SetColliderEnabled(false));
        (EventCamera.Hovered, EventCamera.NavTarget) = (null, null);
        PlayClearChapter();
        story.m_clearEffectRequest = false;
    }

    private void CheckRotateScreen(bool initial)
    {
        bool isLandscape = Screen.Width > Screen.Height;
        if (m_mapObject is not { } land || (!initial && isLandscape == m_isLandscape))
        {
            return;
        }
        m_isLandscape = isLandscape;
        land.Camera.Fov = isLandscape ? LandscapeView : PortraitView;
        ScrollView.Reset();
        ScrollView.Enabled = !isLandscape;
        ScrollView.Node.LocalPosition = isLandscape ? Vector3.Zero : ScrollView.Node.LocalPosition with { X = -TargetItemPos.X };
    }
}
