namespace cutscene;

/// <summary>
/// Plays one cut-scene at a time: the screen darkens, the package is fetched, characters take their places in it, and its timeline runs.
/// Afterwards camera, control and display are as before. Main thread.
/// </summary>
/// <remarks>Whatever goes wrong ends the cut-scene without a word, and whoever waits for <see cref="IsPlaying"/> goes on.</remarks>
public sealed partial class CutsceneManager : IModeGameMainObserver
{
    private const int NoMessage = -1;
    private const int HidesWorld = IModeGameMainObserverDCF.DCF_UI_HIDE | IModeGameMainObserverDCF.DCF_NOMYCHARA | IModeGameMainObserverDCF.DCF_NONAME
        | IModeGameMainObserverDCF.DCF_GM_MOVIE | IModeGameMainObserverDCF.DCF_CUTSCENE;

    /// <summary>What the bar gains in a frame, in the milliseconds that it counts.</summary>
    private const int ProgressStep = 40;

    /// <summary>Milliseconds in which the actors' models may load in a frame.</summary>
    private const int ActorTimeLimit = 100;

    /// <summary>A cut-scene has been announced for the moment in which the map appears: the screen is dark until then, but not for ever.</summary>
    private readonly AnswerWait _announced = new();

    private readonly UI_ProgressBar m_progBar = new(useLoading2: false);

    private Step m_mode;
    private int m_play_id;

    /// <summary>The message that is shown, by its number within the cut-scene.</summary>
    private int m_messageEventId = NoMessage;

    /// <summary>
    /// Each step leads to the next one; whatever goes wrong, and the player who skips, to IDLE.
    /// <list type="table">
    /// <item><term>WAITING_PLAY_COMMAND</term><description>announced: the screen is dark, and a talk names the cut-scene soon</description></item>
    /// <item><term>FADEOUT_START</term><description>the screen darkens</description></item>
    /// <item><term>LOAD_START, LOAD_DOWNLOAD, LOAD_LOAD</term><description>the package is asked for as soon as there is room, comes, and is opened</description></item>
    /// <item><term>LOAD_SETUP, LOAD_SETUP_CHARACTER, LOAD_WAITING</term><description>actors are made, dressed one after the other, and placed</description></item>
    /// <item><term>LOAD_PROGRESS</term><description>the progress bar reaches its end</description></item>
    /// <item><term>PLAY_INIT, PLAY_PLAY, PLAY_END</term><description>the timeline begins, runs and is over</description></item>
    /// </list>
    /// </summary>
    private enum Step
    {
        IDLE, WAITING_PLAY_COMMAND, FADEOUT_START, LOAD_START, LOAD_DOWNLOAD, LOAD_LOAD, LOAD_SETUP, LOAD_SETUP_CHARACTER, LOAD_WAITING, LOAD_PROGRESS,
        PLAY_INIT, PLAY_PLAY, PLAY_END
    }

    private static long Now => JavaSystem.currentTimeMillisStatic();

    public bool IsPlaying() => m_mode >= Step.FADEOUT_START || IsMapInCutsceneWaiting();

    /// <summary>There is a timeline.</summary>
    public bool IsEnable() => m_sequencer.Live();

    /// <summary>One of its messages shows.</summary>
    public bool IsSpeakEvent() => m_messageEventId >= 0;

    public int GetDCF() => m_mode switch
    {
        Step.FADEOUT_START => IModeGameMainObserverDCF.DCF_CUTSCENE_FADE,
        Step.IDLE => 0,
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
            case Step.IDLE when IsMapInCutsceneWaiting(): // the end of another talk has taken down what showed
                ScreenMaskOn();
                ShowProgressBar(10);
                m_mode = Step.WAITING_PLAY_COMMAND;
                break;
            case Step.FADEOUT_START when !m_effectScreenMask.IsEffectRun():
                LeaveWorld();
                break;
            case >= Step.PLAY_INIT:
                ProceedPlay();
                break;
            case >= Step.LOAD_START:
                ProceedLoad();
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
        if ((m_mode != Step.IDLE || IsMapInCutsceneWaiting()) && Game is { m_controlMode: GameDataSet.CTRLMODE_MENU_NAVI })
        {
            Game.m_gameMenu.m_menuNavi.cleanup();
        }
    }

    public void keyEventProceed(MultiKeyInput mkeyInp, int mCtrl)
    {
        if (IsEnableSkipButton() && (mkeyInp.oneCheckKey(DisplayKeyCode.KEY_MOVIE_SKIP) || mkeyInp.oneCheckKey(DisplayKeyCode.KEY_ESCAPE)))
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
