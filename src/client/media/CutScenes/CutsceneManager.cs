namespace cutscene;

/// <summary>
/// Plays one cut-scene at a time: the screen darkens, the package is fetched, characters take their places in it, and its timeline runs.
/// Afterwards camera, control and display are as before. Main thread.
/// </summary>
/// <remarks>Whatever goes wrong ends the cut-scene without a word, and whoever waits for <see cref="IsPlaying"/> goes on.</remarks>
public sealed partial class CutsceneManager : IModeGameMainObserver
{
    private const int MODE_IDLE = 0, MODE_FADEOUT_START = 1, MODE_LOAD = 2, MODE_PLAY = 3, MODE_WAITING_PLAY_COMMAND = 5;
    private const int STATE_IDLE = 0, STATE_PLAY = 1;
    private const int NoMessage = -1;
    private const int HidesWorld = IModeGameMainObserverDCF.DCF_UI_HIDE | IModeGameMainObserverDCF.DCF_NOMYCHARA | IModeGameMainObserverDCF.DCF_NONAME
        | IModeGameMainObserverDCF.DCF_GM_MOVIE | IModeGameMainObserverDCF.DCF_CUTSCENE;

    /// <summary>What the bar gains in a frame, in the milliseconds that it counts.</summary>
    private const int ProgressStep = 40;

    /// <summary>Milliseconds in which the actors' models may load in a frame.</summary>
    private const int ActorTimeLimit = 100;

    private readonly UI_ProgressBar m_progBar = new(useLoading2: false);

    private int m_mode, m_submode, m_status, m_play_id;

    /// <summary>The message that is shown, by its number within the cut-scene.</summary>
    private int m_messageEventId = NoMessage;

    /// <summary>The server has announced a cut-scene for the moment in which the map appears.</summary>
    private bool flagMapInCutsceneWaiting;

    private static long Now => JavaSystem.currentTimeMillisStatic();

    public bool IsPlaying() => m_status == STATE_PLAY || IsMapInCutsceneWaiting();

    /// <summary>There is a timeline.</summary>
    public bool IsEnable() => m_sequencer.Live();

    /// <summary>One of its messages shows.</summary>
    public bool IsSpeakEvent() => m_messageEventId >= 0;

    public int GetDCF() => m_mode switch
    {
        MODE_FADEOUT_START => IModeGameMainObserverDCF.DCF_CUTSCENE_FADE,
        MODE_IDLE => 0,
        _ => HidesWorld,
    };

    public void cleanup()
    {
    }

    public void exit()
    {
    }

    public void proceed(float flameTime)
    {
        switch (m_mode)
        {
            case MODE_IDLE when flagMapInCutsceneWaiting:
                ScreenMaskOn();
                ShowProgressBar(10);
                (m_mode, m_submode) = (MODE_WAITING_PLAY_COMMAND, 0);
                break;
            case MODE_FADEOUT_START when !m_effectScreenMask.IsEffectRun():
                LeaveWorld();
                break;
            case MODE_LOAD:
                ProceedLoad();
                break;
            case MODE_PLAY:
                ProceedPlay();
                break;
        }
        foreach (CutsceneCharacter actor in m_objectList)
        {
            actor.m_chara.proceed(Game.m_oneFlameSpeed, ActorTimeLimit, Now, loadModel: true);
            actor.m_chara.draw();
        }
        if (m_progBar.IsShowProgressBar())
        {
            m_progBar.procceed(ProgressStep);
            m_progBar.getLoadingControl()?.enableProgressBar(true);
        }
        if ((m_mode != MODE_IDLE || flagMapInCutsceneWaiting) && Game is { m_controlMode: GameDataSet.CTRLMODE_MENU_NAVI })
        {
            Game.m_gameMenu.m_menuNavi.cleanup();
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
        if (IsEnableSkipButton() && mkeyInp.oneCheckKey(DisplayKeyCode.KEY_MOVIE_SKIP))
        {
            OnClickSkipButton(m_scriptSkipButton);
        }
    }

    private void ShowProgressBar(int percent)
    {
        if (!m_progBar.IsShowProgressBar())
        {
            m_progBar.cleanup();
            m_progBar.loadPrefab();
            m_progBar.showProgressBar(true);
        }
        m_progBar.setRealProgress(percent);
    }

    private void CloseProgressBar()
    {
        m_progBar.showProgressBar(false);
        m_progBar.exit();
    }
}
