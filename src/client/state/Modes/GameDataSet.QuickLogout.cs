namespace yxMobile;

/// <summary>Leaving for a page outside the game: the server is told, and the title follows once it has closed the connection.</summary>
public sealed partial class GameDataSet
{
    /// <summary>Milliseconds that the server may take.</summary>
    private const int LongestQuickLogout = 30000;

    /// <summary>Milliseconds of the client's clock; 0 while nobody leaves.</summary>
    public long m_quickLogoutTimer;

    /// <summary>Only these devices end the game when a page opens; all others keep it.</summary>
    private static bool EndsForPages => Util.isIPhone() && Util.isiPodTouch();

    public void quickLogout(string from)
    {
        if (isQuickLogout() || !EndsForPages || m_nowGameMode is GAMEMODE.GRAPHICTITLE or GAMEMODE.TITLE or GAMEMODE.NEWS or GAMEMODE.CHARASEL2
            or GAMEMODE.CONNECT_ACCOUNT or GAMEMODE.USER_POLICY or GAMEMODE.APP_EXIT)
        {
            return;
        }
        if (IsConnected)
        {
            Requests.logoutRequest("qck", from);
        }
        m_quickLogoutTimer = JavaSystem.currentTimeMillisStatic();
    }

    public bool isQuickLogout() => m_quickLogoutTimer != 0;

    private bool IsConnected => Connection.getState() is IRMQState.IRMQ_STATE_UP or IRMQState.IRMQ_STATE_INTERRUPTEDIO;

    private void ProceedQuickLogout()
    {
        if (isQuickLogout() && (!IsConnected || JavaSystem.currentTimeMillisStatic() - m_quickLogoutTimer > LongestQuickLogout))
        {
            m_quickLogoutTimer = 0;
            setGameMode(GAMEMODE.GRAPHICTITLE, "GameDataSet.quickLogout");
        }
    }
}
