/*
 * Runs the start-up mode that loads the news and then hands over to GRAPHICTITLE. The task in
 * m_nTaskIndex decides what each callback does: proceed starts the load and drives the request,
 * whose outcome either opens the news window through setModeNews or puts up a dialog. While the
 * window opens, draw waits and then fills in the text; after that keyEventProceed passes keys to
 * it and goes on once it is closed. The window comes from start, so that has to run before the
 * answer is decided.
 */
namespace mainMode;

/// <summary>Asks the portal who the player is, fetches all that the next screens need, and shows the news.</summary>
public sealed partial class ModeNews : IMainMode
{
    /// <summary>Milliseconds that the news window takes to open; its text comes afterwards.</summary>
    private const int OpeningTime = 499;

    private readonly MultiKeyInput m_multiKeyInput = new();
    private DialogNewsWindow? m_newsAuthObj;
    /// <summary>
    /// Begins at 0, which is none of the named tasks and makes proceed fall to its default branch.
    /// The load starts only after cleanUp or reloadNews has set TASK_NEWS_LOAD_INIT.
    /// </summary>
    private Task m_nTaskIndex;

    /// <summary>The same news are not shown twice.</summary>
    private string m_newsText = "", m_oldText = "";

    private bool m_fromReload;

    /// <summary>When the news window was first drawn; 0 before.</summary>
    private long m_newsOpenAnimeTimer;

    private enum Task
    {
        TASK_NEWS_LOAD_INIT = 1, TASK_NEWS_LOAD = 3, TASK_NEWS_INIT = 4, TASK_NEWS = 5, TASK_ERROR_TO_WEB = 8, TASK_ERROR_TO_MARKET = 9,
        TASK_ERROR_EXIT = 10, TASK_ERROR_TO_RETRY = 13, TASK_WARN_TO_NEWS = 14, TASK_ERROR_TO_MIREL_SITE = 15
    }

    public void initialize() => Util.httpRequestDispose();

    public void cleanUp()
    {
        // The sign-in count is left out of this reset on purpose of its use: it has to last while
        // the player is sent to the sign-in mode and back.
        Game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        m_multiKeyInput.cleanup();
        m_newsText = "";
        (ResolutionSetting.m_freezeRotate, ResolutionSetting.m_freezeRotateFirst) = (false, false);
        m_nTaskIndex = Task.TASK_NEWS_LOAD_INIT;
        Game.m_autoGreeting.deleteObject();
        StartBackground.loadBgImage();
    }

    public void start()
    {
        // A window that is still live is kept. If no root or prefab is found the field stays
        // empty, and setModeNews then skips the news.
        if (!m_newsAuthObj.Live() && ZQUITools.FindUIRoot(true) is { } root)
        {
            m_newsAuthObj = ZQUITools.OpenPrefab(root, ZQResources.Load<Template>(DialogNewsWindow.Path), once: true)?.Get<DialogNewsWindow>();
            m_newsAuthObj?.initialize(false);
        }
    }

    /// <summary>Asks again, and shows the news even when they are known.</summary>
    [Spare]
    public void reloadNews()
    {
        StartBackground.cleanUp();
        (m_nTaskIndex, m_fromReload) = (Task.TASK_NEWS_LOAD_INIT, true);
    }

    public void proceed()
    {
        switch (m_nTaskIndex)
        {
            case Task.TASK_NEWS_LOAD_INIT:
                m_newsText = "";
                StartBackground.showConnectInfo(true);
                GameMain.getInstance().setAppFooter(false);
                m_httpCase = Step.Build;
                m_nTaskIndex = Task.TASK_NEWS_LOAD;
                break;
            case Task.TASK_NEWS_LOAD:
                if (!Music.isInitialized())
                {
                    Music.initialize();
                }
                ProceedRequest(Game);
                break;
            default:
                GameMain.forceGuiManagerUIInit();
                break;
        }
    }

    public void draw()
    {
        StartBackground.draw(nameof(ModeNews));
        if (m_nTaskIndex != Task.TASK_NEWS_INIT)
        {
            return;
        }
        long now = JavaSystem.currentTimeMillisStatic();
        // The first draw only notes the time, and the text follows once more than 499 ms have
        // passed: noted at 1000, it is set from 1500 on. Setting it also moves to TASK_NEWS, so
        // this happens once for each opening.
        if (m_newsOpenAnimeTimer == 0)
        {
            m_newsOpenAnimeTimer = now;
        }
        else if (now - m_newsOpenAnimeTimer > OpeningTime)
        {
            m_newsAuthObj?.SetString(m_newsText);
            m_nTaskIndex = Task.TASK_NEWS;
        }
    }

    public void keyEventProceed()
    {
        if (m_nTaskIndex is Task.TASK_ERROR_TO_WEB or Task.TASK_ERROR_TO_MARKET or Task.TASK_ERROR_TO_RETRY
            && GameDataSet.checkAndSet_SoftKey2(m_multiKeyInput))
        {
            Util.ApplicationQuit(true);
        }
        else if (m_nTaskIndex == Task.TASK_NEWS_LOAD && m_httpCase is Step.Pause or Step.Receive && m_multiKeyInput.oneCheckBack())
        {
            // Back ends the wait only while a try runs or is paused; in WaitForModels the result
            // is already taken.
            GiveUp();
        }
        else if (m_nTaskIndex == Task.TASK_NEWS && m_newsAuthObj is { } news)
        {
            // Keys go in before the check, so a press that closes the window leads on in the same
            // call.
            news.KeyInput(m_multiKeyInput);
            if (!news.IsOpen)
            {
                GoOn();
            }
        }
    }

    public void exit()
    {
        Util.httpRequestDispose();
        StartBackground.showConnectInfo(false);
        CloseWindows();
    }

    public void resumeEventProceed()
    {
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void rotateSetting()
    {
    }

    private void CloseWindows()
    {
        // Only live windows give their node. Clearing both fields lets start build a new window.
        Scene.Destroy(m_newsAuthObj.Live() ? m_newsAuthObj.Node : null);
        Scene.Destroy(m_errorDialog.Live() ? m_errorDialog.Node : null);
        (m_newsAuthObj, m_errorDialog) = (null, null);
    }

    private void setModeNews()
    {
        // With no text or no window there is nothing to show, so the mode is left at once.
        if (m_newsText.Length == 0 || m_newsAuthObj is not { } news)
        {
            GoOn();
            return;
        }
        StartBackground.showConnectInfo(false);
        news.open(null);
        (m_nTaskIndex, m_newsOpenAnimeTimer) = (Task.TASK_NEWS_INIT, 0);
    }

    private void GoOn() => Game.setGameMode(GameDataSet.GAMEMODE.GRAPHICTITLE, nameof(ModeNews));
}
