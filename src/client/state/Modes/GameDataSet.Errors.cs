namespace yxMobile;

/// <summary>What the error screen shows.</summary>
public sealed partial class GameDataSet
{
    public string m_errMessage1 = "";

    /// <summary>The screen leaves by itself some seconds after this, in milliseconds of the client's clock.</summary>
    public long m_errMessageStartTime;

    /// <summary>The screen leaves at once.</summary>
    public bool m_errMessageNoWaitMode;

    /// <summary>The program ends with the screen.</summary>
    public bool m_errorGameEnd;

    public bool isErrorGameEnd() => m_errorGameEnd;

    /// <summary>Leaves for the error screen. It has no way to try again.</summary>
    /// <param name="addErrorTimeMS">How much longer than usual it stays, in milliseconds.</param>
    /// <param name="errorNo">Stands below the message; 0 for none.</param>
    public void setErrorMode1(string message, long addErrorTimeMS, int errorNo, int networkManager_lastGameMode_sub)
    {
        m_errMessage1 = message.Replace("@n", "\n") + (errorNo == 0 ? "" : $"\n({errorNo})");
        m_NetworkManager_lastGameMode_sub = networkManager_lastGameMode_sub;
        m_errMessageStartTime = JavaSystem.currentTimeMillisStatic() + addErrorTimeMS;
        m_serverErrorRetryOFF = true;
        try
        {
            setGameMode(GAMEMODE.ERRMESSAGE, "GameDataSet.setErrorMode1");
        }
        catch (Exception e)
        {
            Log.Exception("Setting up the error screen", e);
        }
    }

    /// <summary>The connection could not be opened.</summary>
    public void serverErrorSocketCon()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        m_errMessageStartTime = now;
        m_serverErrorRetryFlag = m_serverErrorRetryOFF = true;
        m_serverErrorRetryFlagToZoneLogin = m_netConnectionType = false;
        Options.setHttpChangeTime(now);
        m_errMessage1 = Texts.CONNECT_FAILED;
    }
}
