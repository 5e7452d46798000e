namespace yxMobile;

/// <summary>The player looks away, or leaves the program for a while.</summary>
public sealed partial class GameDataSet
{
    public void onApplicationFocus(bool focus)
    {
        updateErrLogAppFocusDate(focus);
        if (focus)
        {
            m_checkResume |= !Device.IsPhone; // a desktop does not pause the game for a page: coming back to its window counts
        }
        else if (m_nowGameMode == GAMEMODE.MAIN)
        {
            Walker.saveCameraConfig();
        }
    }

    public void onApplicationPause(bool pause)
    {
        updateErrLogAppPauseDate(pause);
        if (!pause)
        {
            m_resetLastKeyTouch = m_checkResume = true;
        }
        else if (m_nowGameMode == GAMEMODE.MAIN)
        {
            Attacks.stopAutoRun();
        }
        m_browserControllerSW?.onApplicationPause(pause);
    }

    /// <summary>The program ends.</summary>
    public void onApplicationQuit()
    {
        if (GameMain.HasInstance)
        {
            GameMain.getInstance().setAppFooter(false);
        }
        Gachas.cleanup();
        iMainMode?.exit();
        iMainMode = null;
        m_nowGameMode = m_nextGameMode = GAMEMODE.NONE;
        m_googleAdsManager.OnApplicationQuit();
        m_appLovinMaxManager.OnApplicationQuit();
        m_mirelAdsManager.OnApplicationQuit();
    }
}
