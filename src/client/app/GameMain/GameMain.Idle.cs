/*
 * Logs out a player whose last touch is too long ago. run calls noControlCheck in each frame; it
 * vibrates once as a warning, and after the timeout sends the logout and shows the error mode.
 */
namespace yxMobile;

/// <summary>Players who do nothing for long make room for others.</summary>
public sealed partial class GameMain
{
    // Milliseconds.
    private const int WarningBefore = 60000;
    private const int MessageTime = 20000;

    /// <summary>
    /// True while the warning is still to come; a new touch sets it again through the smaller idle
    /// time.
    /// </summary>
    private bool m_noControlWarningVibration = true;

    private void noControlCheck()
    {
        if (!BootOption.getNoControlToDisconnectMode() || Game.isEnableGMMenu || Connection.getState() != IRMQState.IRMQ_STATE_UP
            || Game.m_nowGameMode is GameDataSet.GAMEMODE.CHARASEL2 or GameDataSet.GAMEMODE.ERRMESSAGE)
        {
            return;
        }
        long now = JavaSystem.currentTimeMillisStatic();
        long idle = now - Game.getLastKeyTouch();
        int timeout = Game.m_currentKeyTimeout;
        // With a timeout of 300000, the warning comes at 240000 idle milliseconds and the logout
        // above 300000.
        if (idle < timeout - WarningBefore)
        {
            m_noControlWarningVibration = true;
        }
        else if (m_noControlWarningVibration)
        {
            m_noControlWarningVibration = false;
            Vibration.startVibration(CVibration.SHORT_TIME);
        }
        if (idle <= timeout)
        {
            return;
        }
        Game.addErrLogDisconnectReason($"noControlCheck({idle}, {timeout}");
        Requests.logoutRequest_NoCtrl((int)(idle / 1000), "noControlCheck");
        // Only after the logout request has been handed over, since that one still has to be
        // written.
        Connection.setWriteOkMode(false);
        // In this step LogIn sends nothing.
        Game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_ERROR_WAIT;
        Game.setErrMessage(Texts.LOGOUT_AWAY, extraTime: MessageTime);
        try
        {
            Game.setGameMode(GameDataSet.GAMEMODE.NOCONTROL_ERROR, "GameMain.noControlCheck()");
        }
        catch (Exception e)
        {
            Log.Exception("Leaving for doing nothing", e);
            Game.addErrLogException("GameMain.noControlCheck", e);
        }
    }
}
