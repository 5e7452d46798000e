/*
 * Waits on the start background until the resolution settings have been live for a few proceed
 * calls, then switches the game mode to CONNECT_ACCOUNT.
 */
namespace mainMode;

/// <summary>Gives the screen some frames to turn, then lets the player sign in.</summary>
public sealed class ModeStartRotate : IMainMode
{
    private ZQResolutionSettings? _settings;
    private int m_seq;

    public void cleanUp()
    {
        StartBackground.cleanUp();
        m_seq = 0;
    }

    public void start()
    {
        GameMain.getInstance().setAppFooter(false);
        _settings = ZQUITools.FindResolutionSettings();
    }

    public void proceed()
    {
        // Frames without live settings do not count, because the left test fails before the
        // increment. The third counted frame switches the mode, and equality keeps later frames
        // from asking again.
        if (_settings.Live() && ++m_seq == 3)
        {
            Game.setGameMode(GameDataSet.GAMEMODE.CONNECT_ACCOUNT, "ModeStartRotate.proceed()");
        }
    }

    public void draw() => StartBackground.draw(nameof(ModeStartRotate));

    public void resumeEventProceed()
    {
    }

    public void keyEventProceed()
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
