namespace mainMode;

/// <summary>What the modes on the way into a zone show: the opening film, which can be skipped, or the greeting and a loading bar.</summary>
public abstract class ZoneEntryMode : IMainMode
{
    private readonly MultiKeyInput m_multiKeyInput = new();

    private protected LoadingText Loading { get; } = new();

    public abstract void cleanUp();

    public void start()
    {
    }

    public abstract void proceed();

    public void resumeEventProceed()
    {
    }

    public void keyEventProceed() => Game.m_opening?.checkUserSkipOpening_Soft1OrSelect(m_multiKeyInput);

    public void draw()
    {
        if (Game.m_opening?.isPlaying() == true)
        {
            Game.m_opening.draw(Canvas);
            return;
        }
        Game.m_autoGreeting.draw();
        ShowProgress(Game);
        Game.m_progBar.draw(Canvas, Utilzq3d.DISPLAY_COFS_X, Utilzq3d.DISPLAY_COFS_Y, true);
    }

    public void exitDraw(GameDataSet.GAMEMODE nextGameMode)
    {
    }

    public abstract void exit();

    public void rotateSetting()
    {
    }

    /// <summary>False also while a broken line is opened again. What was on its way then never arrives, neither a request nor its answer.</summary>
    private protected static bool IsUp(IRMQ rmq) => rmq.getState() == IRMQState.IRMQ_STATE_UP && !rmq.isInterruptedIO();

    /// <summary>Brings the loading bar up to date, right before it is drawn.</summary>
    protected virtual void ShowProgress(GameDataSet game)
    {
    }
}
