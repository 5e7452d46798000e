namespace yxMobile;

/// <summary>The mode that the game is in. One runs at a time.</summary>
public sealed partial class GameDataSet
{
    public GAMEMODE m_nowGameMode;

    /// <summary>Asked for; NONE except during a change.</summary>
    private GAMEMODE m_nextGameMode;

    public IMainMode? iMainMode;
    public bool iMainModeStarted;

    /// <summary>The running mode is left for an error.</summary>
    public bool m_ErrorEndFlag { get; private set; }

    /// <summary>The options may still say that the game ended in the world.</summary>
    public bool m_lastGameState_First { get; private set; }

    /// <summary>The news look for a new version.</summary>
    public bool m_versionCheckStatus { get; private set; }

    public enum GAMEMODE
    {
        NONE = 0,
        LOGIN = 2,
        CHARSERECT = 3,
        GRAPHICTITLE = 5,
        TITLE = 8,
        MAIN = 16,
        ZONEINITIALIZE = 17,
        ZONELOGIN = 18,
        CHARASEL = 32,
        NEWS = 33,
        CHARASEL2 = 34,
        ERRMESSAGE = 65537,
        LEFTSAVERESOUCE = 65538,
        GO_PLAYDIARY = 65539,
        CONNECT_ACCOUNT = 65542,
        USER_POLICY = 65543,
        NOCONTROL_ERROR = 65568,
        GO_SITE = 65569,
        APP_EXIT = 131073,
        START_ROTATE = 131074,
    }

    public void setLastGameStateSent() => m_lastGameState_First = true;

    public void setVersionCheckStatus(bool isGood) => m_versionCheckStatus = isGood;

    public GAMEMODE getGameMode() => m_nowGameMode;

    /// <summary>Changes at once; the new mode starts with its first frame.</summary>
    /// <param name="from">Who asks; a label for readers.</param>
    public void setGameMode(GAMEMODE newGameMode, string from)
    {
        m_nextGameMode = newGameMode;
        changeGameMode();
    }

    public void changeGameMode()
    {
        GAMEMODE next = m_nextGameMode;
        if (next == GAMEMODE.NONE)
        {
            return;
        }
        m_nextGameMode = GAMEMODE.NONE;
        LeaveMode(next);
        m_nowGameMode = next;
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().setAppFooter(false);
        }
        if (next != GAMEMODE.MAIN)
        {
            clearCheckLastGameState();
        }
        if (KeyOf(next) is not { } key)
        {
            iMainMode = null;
            return;
        }
        iMainMode = Services.Find<IMainMode>(key);
        if (next == GAMEMODE.GRAPHICTITLE)
        {
            Util.changeScene(1, "GameDataSet.changeGameMode");
        }
        else if (next == GAMEMODE.GO_PLAYDIARY)
        {
            DownloadResourceInfoManager.getInstance().fastAllReleaseDownloadResourceInfo();
            m_phoneInfo?.ShowInfoUI(false);
        }
        iMainModeStarted = false;
        iMainMode?.cleanUp();
        PlayMusicOf(next);
    }

    /// <summary>Every frame.</summary>
    public void mainModeProceed()
    {
        m_phoneInfo?.proceed();
        StartedMode()?.proceed();
        proceedResume();
    }

    /// <summary>Every frame. What goes wrong here also stands in the error log.</summary>
    public void mainModeDraw()
    {
        try
        {
            StartedMode()?.draw();
        }
        catch (Exception e)
        {
            Utilzq3d.logException(e);
            addErrLogException($"GameDataSet.mainModeDraw({m_nowGameMode})", e);
            throw;
        }
    }

    public void keyEventProceed() => iMainMode?.keyEventProceed();

    [Spare]
    public void resumeEventProceed() => iMainMode?.resumeEventProceed();

    /// <summary>Forgets, away from the world, that the game ended in it.</summary>
    public void clearCheckLastGameState()
    {
        if (m_lastGameState_First && Options.getLastGameState() == 1)
        {
            Options.setLastGameState(0);
            Options.save(true);
        }
    }

    private static string? KeyOf(GAMEMODE mode) => mode switch
    {
        GAMEMODE.GRAPHICTITLE => INSTANCEID.GAMEMODE_GRAPHICTITLE,
        GAMEMODE.TITLE => INSTANCEID.GAMEMODE_TITLE,
        GAMEMODE.MAIN => INSTANCEID.GAMEMODE_GAMEMAIN,
        GAMEMODE.ZONEINITIALIZE => INSTANCEID.GAMEMODE_ZONEINITIALIZE,
        GAMEMODE.ZONELOGIN => INSTANCEID.GAMEMODE_ZONELOGIN,
        GAMEMODE.NEWS => INSTANCEID.GAMEMODE_NEWS,
        GAMEMODE.CHARASEL2 => INSTANCEID.GAMEMODE_CHARASEL2,
        GAMEMODE.CONNECT_ACCOUNT => INSTANCEID.GAMEMODE_CONNECT_ACCOUNT,
        GAMEMODE.USER_POLICY => INSTANCEID.GAMEMODE_USER_POLICY,
        GAMEMODE.APP_EXIT => INSTANCEID.GAMEMODE_APP_EXIT,
        GAMEMODE.START_ROTATE => INSTANCEID.GAMEMODE_START_ROTATE,
        GAMEMODE.LOGIN or GAMEMODE.CHARSERECT or GAMEMODE.ERRMESSAGE or GAMEMODE.LEFTSAVERESOUCE or GAMEMODE.GO_PLAYDIARY or
            GAMEMODE.NOCONTROL_ERROR or GAMEMODE.GO_SITE => INSTANCEID.GAMEMODE_OTHER,
        _ => null,
    };

    private void LeaveMode(GAMEMODE next)
    {
        if (iMainMode is null)
        {
            return;
        }
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().CancelTyping();
        }
        m_ErrorEndFlag = next is GAMEMODE.NOCONTROL_ERROR or GAMEMODE.ERRMESSAGE;
        Leave(mode => mode.exitDraw(next));
        Leave(static mode => mode.exit());
        m_ErrorEndFlag = false;
        updateLastKeyTouch();
    }

    /// <summary>One step. What goes wrong in it neither holds the game in the mode nor keeps the next step from its work.</summary>
    private void Leave(Action<IMainMode> step)
    {
        try
        {
            step(iMainMode!);
        }
        catch (Exception e)
        {
            Log.Exception($"Leaving {m_nowGameMode}", e);
            addErrLogException("GameDataSet.changeGameMode", e);
        }
    }

    /// <returns>Null when none runs, and when its start led on to a mode that has not started yet.</returns>
    private IMainMode? StartedMode()
    {
        if (iMainMode is not null && !iMainModeStarted)
        {
            iMainModeStarted = true;
            iMainMode.start();
        }
        return iMainModeStarted ? iMainMode : null;
    }
}
