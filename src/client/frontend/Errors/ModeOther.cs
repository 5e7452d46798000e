namespace mainMode;

/// <summary>Shows what went wrong, and leads back. It also holds the player's diary of the day.</summary>
public sealed partial class ModeOther : IMainMode
{
    private readonly MultiKeyInput m_multiKeyInput = new();
    private OtherModeMessage? m_otherMessage;

    public void cleanUp()
    {
        InstanceManager im = InstanceManager.getInstance();
        Game.setKeyTimeOutLength(GameDataSet.KEYTIMEOUT_NORMAL_ERROR);
        switch (Game.m_nowGameMode)
        {
            case GameDataSet.GAMEMODE.ERRMESSAGE or GameDataSet.GAMEMODE.NOCONTROL_ERROR:
                Game.m_autoGreeting.deleteObject(); // it would hide the message
                ShowLandscape(Game);
                break;
            case GameDataSet.GAMEMODE.GO_PLAYDIARY:
                Game.m_playDiaryWindow.open();
                break;
        }
        ChangeMusic(Game, im.getInstance<MusicManager>(INSTANCEID.MUSIC_MANAGER));
    }

    public void start()
    {
        ZQUITools.DestroyUI("CachedPrefabs");
        Game.clearQlmrLoginSession();
        Game.joyconInfo?.Hide();
    }

    public void proceed()
    {
        switch (Game.m_nowGameMode)
        {
            case GameDataSet.GAMEMODE.ERRMESSAGE:
                modeErrorMessage(Game);
                break;
            case GameDataSet.GAMEMODE.GO_PLAYDIARY:
                Game.m_playDiaryWindow.proceed();
                break;
            case GameDataSet.GAMEMODE.NOCONTROL_ERROR:
                modeNoControlError(Game);
                break;
        }
    }

    public void keyEventProceed()
    {
        if (Game is { m_nowGameMode: GameDataSet.GAMEMODE.GO_PLAYDIARY })
        {
            Game.m_playDiaryWindow.keyEventProceed(m_multiKeyInput);
        }
    }

    /// <summary>A finger that was steering when the world went leaves no trace on the screen.</summary>
    public void draw() => Walker.draw(null, drawType: 0, dcFlags: 0);

    public void exit()
    {
        CloseMessage();
        Game.setErrMessageNoWaitMode(false);
        Game.m_playDiaryWindow.close();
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

    /// <summary>The world is gone by now.</summary>
    private static void ShowLandscape(GameDataSet game)
    {
        if (!game.m_errMessageNoWaitMode)
        {
            StartBackground.loadBgImage();
        }
    }

    /// <summary>Who left in the middle of the opening film hears the usual music again.</summary>
    private static void ChangeMusic(GameDataSet game, MusicManager? music)
    {
        if (game.m_opening is not { } film || !film.isOpeningEnable(game.m_myCharacterId))
        {
            return;
        }
        if (film.isPlaying())
        {
            if (game.m_nowGameMode != GameDataSet.GAMEMODE.LEFTSAVERESOUCE)
            {
                film.doEndProc();
            }
        }
        else if (music is not null && music.getPlayingMusicId(0) != SoundData.MUSIC_ERRMESSAGE)
        {
            music.play(SoundData.MUSIC_ERRMESSAGE, 0, -1, -1, 0);
        }
    }

    private void CloseMessage()
    {
        if (m_otherMessage.Live())
        {
            m_otherMessage.Close();
        }
        m_otherMessage = null;
    }

    /// <summary>The first text stays.</summary>
    /// <param name="text">With "@n" or a line break between its lines.</param>
    private void ShowMessage(string text)
    {
        if (!m_otherMessage.Live())
        {
            m_otherMessage = OtherModeMessage.CreateWindow();
            m_otherMessage?.SetMeasseage(text.Replace("@n", "\n"));
        }
    }
}
