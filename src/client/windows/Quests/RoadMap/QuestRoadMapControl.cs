/*
 * Runs the road map as a machine of tasks: Started picks the chapter, switches off the field's
 * camera effects and builds the map, and Frame then hands each frame to the method for the current
 * m_task. ChangeTask is the usual way between tasks; it keeps the one before in m_taskOld and
 * restarts m_workf, on which the timed steps depend. Closing ends it all, and RestoreCameraMask
 * must run by then so that the field gets its cameras back.
 */
namespace QuestRoadMap;

/// <summary>The story's quests, chapter by chapter, as markers over a view of the land.</summary>
public sealed partial class QuestRoadMapControl : BaseFrameBehaviour, IMapView
{
    public const string Path = "QuestRoadMap/QuestRoadMapWindow";

    /// <summary>
    /// Fields of view for the camera of the land; the narrow screen gets the wider one.
    /// </summary>
    private const float LandscapeView = 60, PortraitView = 90;

    private RoadMapBackground? m_mapObject;
    /// <summary>
    /// The background that m_mapObject was made for. ShowBackground keeps the object while this
    /// matches and only turns its camera.
    /// </summary>
    private int m_backgroundId = -1;

    /// <summary>Gives the field's cameras back what the road map has switched off; null when there is nothing to give.</summary>
    private Action? _restoreCameras;

    /// <summary>
    /// One step back only: each ChangeTask overwrites it, so read it before the next change.
    /// </summary>
    private Task m_taskOld;

    /// <summary>Seconds since the task, or its step, began.</summary>
    private float m_workf;

    public enum Task
    {
        Init, Introduction, Main, ChangeAct, HelpDialog, Error, ModalMessage, ShowChapterList, ShowLegacy, Closing, Effect_ClearChapter, Effect_NewChapter,
        GetPrize
    }

    public Task m_task { get; private set; }

    public bool IsClose => m_task == Task.Closing;

    public ScrollView ScrollView { get; }

    /// <summary>The open quest: on a narrow screen it stands in the middle.</summary>
    public Vector3 TargetItemPos { get; set; }

    public bool dispEnable
    {
        set
        {
            // This has to be read before the assignment below, as the focus is set only when the
            // screen was hidden and now appears.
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

    /// <summary>
    /// When Times.Moves is false the tweens get no time.
    /// </summary>
    private static float OpenTime => Times.Moves ? 0.2f : 0;

    private static float CloseTime => Times.Moves ? 0.1f : 0;

    /// <summary>
    /// Calling it with the current task also restarts m_workf and makes m_taskOld equal to m_task.
    /// Entering Main gives the focus back to the last marker.
    /// </summary>
    public void ChangeTask(Task task)
    {
        (m_taskOld, m_task, m_workf) = (m_task, task, 0);
        if (task == Task.Main)
        {
            SetFocusRoadMapItemKeyNavigationFromLastQuestId();
        }
    }

    public void TapCloseButton()
    {
        RestoreCameraMask();
        Close();
        Note.CloseQuestWindow(0);
        Game.registerQuestNavi = false;
    }

    /// <summary>Shows the quests as a list.</summary>
    public void TapQuestMenu() => Note.openQuestMenu();

    /// <summary>
    /// Can be called again, as both TapCloseButton and Destroyed do: the action is dropped after
    /// its first run. The task is set directly, so m_taskOld and m_workf stay as they are.
    /// </summary>
    public void RestoreCameraMask()
    {
        _restoreCameras?.Invoke();
        _restoreCameras = null;
        m_task = Task.Closing;
    }

    public void Close()
    {
        Scene.Destroy(m_mapObject?.Node);
        m_mapObject = null;
    }

    protected override void Started()
    {
        // A screen that was closed before it started must not suspend the cameras.
        if (IsClose)
        {
            return;
        }
        // InitData finds its chapter through this id, so it comes first. With no chapters it is 0,
        // and InitData opens the error instead of a map.
        m_currentChapterId = getStartRoadMapChapterId();
        SuspendCameras();
        InitData(first: true);
    }

    protected override void Frame()
    {
        CheckRotateScreen(initial: false);
        // Time is added before the task is handled, so its method sees the seconds including this
        // frame.
        m_workf += FrameTime.Delta;
        switch (m_task)
        {
            // The map already stands, but the introduction waits for the window of notes.
            case Task.Init when Note.IsReady:
                ChangeTask(Task.Introduction);
                break;
            case Task.Introduction:
                Introduce();
                break;
            case Task.ChangeAct:
                ProceedChange();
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
        _prizeAnswer.End();
        RestoreCameraMask();
        Close();
    }

    private void SuspendCameras()
    {
        CameraEffectUtil.CameraEffectStore store = CameraEffectUtil.CreateCameraEffectStore();
        // Remembered so that flares come back only if they were on before.
        bool hadFlares = MainCameraUtil.flareEnable;
        store.Suspend();
        if (hadFlares)
        {
            MainCameraUtil.SetEnableFlareLayerForMainCamera(enable: false, add: false);
        }
        _restoreCameras = () =>
        {
            store.Resume();
            if (hadFlares)
            {
                MainCameraUtil.SetEnableFlareLayerForMainCamera(enable: true, add: false);
            }
        };
    }

    private void Introduce()
    {
        // Without a chapter that was just cleared there is nothing to present, and the map is open
        // at once.
        if (Game.m_roadMapData is not { m_clearEffectRequest: true } story)
        {
            ChangeTask(Task.Main);
            return;
        }
        // The markers must not take the pointer during the effect; PlayNewChapter switches them on
        // again or replaces them.
        m_roadMapItemList.ForEach(static item => item.SetColliderEnabled(false));
        (EventCamera.Hovered, EventCamera.NavTarget) = (null, null);
        PlayClearChapter();
        // Cleared so that the effect plays once. Started needed it still set, to open on the
        // chapter of the quest that was done.
        story.m_clearEffectRequest = false;
    }

    private void CheckRotateScreen(bool initial)
    {
        bool isLandscape = Screen.Width > Screen.Height;
        // Enabled is the opposite of landscape while all is in order. After a turn from 1080 x
        // 1920 to 1920 x 1080 both are true, and the view is set anew; a square screen counts as
        // narrow.
        if (m_mapObject is not { } land || (!initial && isLandscape != ScrollView.Enabled)) // only the narrow map scrolls
        {
            return;
        }
        land.Camera.Fov = isLandscape ? LandscapeView : PortraitView;
        ScrollView.Reset();
        ScrollView.Enabled = !isLandscape;
        // Moves the map against the target to bring it to the middle: a target at X = 300 puts the
        // view at -300. The wide screen shows the map unmoved.
        ScrollView.Node.LocalPosition = isLandscape ? Vector3.Zero : ScrollView.Node.LocalPosition with { X = -TargetItemPos.X };
    }
}
