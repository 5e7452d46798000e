/*
 * Counts proceed calls up to a limit and then calls Util.ApplicationQuit; the remaining handlers
 * do nothing.
 */
namespace mainMode;

/// <summary>Ends the program after a few frames.</summary>
public sealed class ModeAppExit : IMainMode
{
    private const int Frames = 6;

    private int m_exitWaitCount;

    public void cleanUp() => m_exitWaitCount = 0;

    public void start() => GameMain.getInstance().setAppFooter(false);

    public void proceed()
    {
        // The test sees the count before it is raised, so the seventh call after cleanUp quits,
        // and later calls no longer match.
        if (m_exitWaitCount++ == Frames)
        {
            Util.ApplicationQuit(true);
        }
    }

    public void resumeEventProceed()
    {
    }

    public void keyEventProceed()
    {
    }

    public void draw()
    {
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public void exit()
    {
    }

    public void rotateSetting()
    {
    }
}
