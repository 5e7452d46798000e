namespace cutscene;

/// <summary>The way from the world into the cut-scene.</summary>
public sealed partial class CutsceneManager
{
    // Opacity of a mask, as its effect counts it
    private const int Opaque = 255, MaskStep = 19;

    private const string SkipButtonTemplate = "prefabs/orvLUMO/MovieSkipButton";

    /// <summary>Null while the settings of the world are in force.</summary>
    private SaveParams? m_saveparams;

    /// <summary>The zone's, which is off while a cut-scene shows its own sky.</summary>
    private Camera? m_skycamera;

    /// <returns>False while another one plays.</returns>
    public bool Play(int id)
    {
        if (m_mode >= Step.FADEOUT_START)
        {
            return false;
        }
        bool isDark = _announced.End();
        TakeDown(destroyEffectFade: false);
        (m_play_id, m_mode) = (id, Step.FADEOUT_START);
        DarkenScreen(atOnce: isDark);
        m_effectFadeDrawExtendTime = 0; // what it still covers stays covered until the screen is dark
        ShowProgressBar(20);
        m_beginSkipButtonTime = 0;
        LogAction(UserActionLog.ActionType.CUTSCENE_START);
        return true;
    }

    /// <summary>The player sees a cut-scene before the map.</summary>
    /// <param name="flag">False when there is none, or none any more.</param>
    public void OnMapMapInCutscene(bool flag)
    {
        SetDisableCharaMove(flag);
        if (flag)
        {
            ScreenMaskOn();
            m_mode = Step.WAITING_PLAY_COMMAND;
            _announced.Begin(late: GiveUpWaiting);
        }
        else
        {
            _announced.End();
            ScreenMaskOff();
            CloseProgressBar();
            m_mode = m_mode == Step.WAITING_PLAY_COMMAND ? Step.IDLE : m_mode;
        }
    }

    public bool IsMapInCutsceneWaiting() => _announced.IsOn;

    /// <summary>The one that was announced does not come.</summary>
    public void CancelMapInCutsceneWaiting()
    {
        if (IsMapInCutsceneWaiting())
        {
            OnMapMapInCutscene(false);
        }
    }

    public void SaveMainGameSetting()
    {
        m_saveparams = new(Camera.Main, Camera.Main?.Mask ?? 0);
        SetDisableCharaMove(true);
    }

    public void RestoreMainGameSetting()
    {
        if (m_saveparams is not { } saved)
        {
            return;
        }
        if (saved.Camera.Live())
        {
            saved.Camera.Mask = saved.cullingMask;
        }
        if (m_skycamera.Live())
        {
            m_skycamera.Node.Active = true;
        }
        m_skycamera = null;
        SetDisableCharaMove(false);
        m_saveparams = null;
    }

    /// <summary>Afterwards the character stands for a moment more: the key that skipped the cut-scene moves nobody.</summary>
    public void SetDisableCharaMove(bool disable)
    {
        const float DISABLE_CHARA_MOVE_OFF_TIME = 0.5f;
        Walker.SetDisableCharaMoveForCutscene(disable, disable ? 0 : DISABLE_CHARA_MOVE_OFF_TIME);
    }

    private void LeaveWorld()
    {
        Uncover(m_effectFadeInOut, destroy: false);
        SaveMainGameSetting();
        Init();
        m_saveparams!.Camera?.Mask = 0;
        Attacks.stopAutoRun();
        Walker.stopWalk();
        Emotions.AllStop();
        m_mode = Step.LOAD_START;
    }

    private void GiveUpWaiting()
    {
        if (Npcs.isActiveEvent())
        {
            _announced.Begin(late: GiveUpWaiting); // the talk before it goes on
        }
        else
        {
            OnMapMapInCutscene(false);
        }
    }

    private void Init()
    {
        m_effectLtterBox = Open<CutsceneLetterBoxControl>(CutsceneLetterBoxControl.Path);
        m_scriptSkipButton = Open<CutsceneSkipButton>(CutsceneSkipButton.Path);
        m_scriptSkipButton?.delegateOnClick = OnClickSkipButton;
        MakeMovieSkipButton();
        m_effectFadeScreen = Open<CutsceneFadeScreenControl>(CutsceneFadeScreenControl.Path);
        m_effectFadeScreen2 = Open<CutsceneFadeScreenControl>(CutsceneFadeScreenControl.Path);
        m_effectFadeScreen2?.LowerBy(1);
        m_message = new();
        HookClips();
        if (MainCameraUtil.getSkyCameraObject() is { } sky)
        {
            m_skycamera = sky.Get<Camera>();
            CSCameraAssistant.OnStartDelegate = GiveSky;
            sky.Active = false;
        }
    }

    /// <summary>They arrange and hide themselves.</summary>
    private static T? Open<T>(string path) where T : Component =>
        ZQUITools.OpenPrefab(ZQUITools.FindUIRoot(false), ZQResources.Load<Template>(path, true), relayDepth: false)?.Get<T>();

    private void MakeMovieSkipButton()
    {
        if (m_movieSkipButton.Live() || ZQUITools.FindUIRoot(true) is not { } area)
        {
            return;
        }
        m_movieSkipButton = ZQUITools.OpenPrefab(area, ZQResources.Load<Template>(SkipButtonTemplate, true), relayDepth: false); // over the talk
        if (m_movieSkipButton?.GetBelow<Button>(true) is { } button)
        {
            Widget ground = button.Node.Get<Widget>()!;
            ground.Left = new(area, 1, -167);
            ground.Right = new(area, 1, -135);
            ground.Bottom = new(area, 0, 9);
            ground.Top = new(area, 0, 41);
            button.OnClick.Set(() => OnClickSkipButton(m_scriptSkipButton));
        }
        ZQUITools.SetObjActive(m_movieSkipButton, false);
    }

    /// <summary>A camera of the cut-scene sees the zone's sky, unless it has one of its own.</summary>
    private void GiveSky(Node camera)
    {
        if (camera.Child(CSCameraAssistant.SkyName) is not null || !m_skycamera.Live())
        {
            return;
        }
        Camera zone = m_skycamera;
        new Node(CSCameraAssistant.SkyName, camera).Add(new Camera
        {
            Clear = zone.Clear,
            Background = zone.Background,
            Mask = zone.Mask,
            Depth = zone.Depth,
            Fov = zone.Fov,
            Near = zone.Near,
            Far = zone.Far,
        });
    }

    private void LogAction(UserActionLog.ActionType type) => Game.m_userActionLog.addUserActionLog(type, m_play_id, 0, 0, "");

    /// <summary>What the world had before.</summary>
    private sealed record SaveParams(Camera? Camera, uint cullingMask);
}
