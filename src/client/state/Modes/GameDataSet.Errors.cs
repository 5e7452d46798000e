namespace yxMobile;

/// <summary>What the error screen shows.</summary>
public sealed partial class GameDataSet
{
    public string m_errMessage1 { get; private set; } = "";

    /// <summary>The screen leaves by itself some seconds after this, in milliseconds of the client's clock.</summary>
    public long m_errMessageStartTime { get; private set; }

    /// <summary>The screen leaves at once.</summary>
    public bool m_errMessageNoWaitMode { get; private set; }

    /// <param name="extraTime">Milliseconds that the message stays longer than usual.</param>
    public void setErrMessage(string message, long extraTime = 0) =>
        (m_errMessage1, m_errMessageStartTime) = (message, JavaSystem.currentTimeMillisStatic() + extraTime);

    public void setErrMessageNoWaitMode(bool noWait) => m_errMessageNoWaitMode = noWait;

    /// <summary>Leaves for the error screen. It has no way to try again.</summary>
    /// <param name="addErrorTimeMS">How much longer than usual it stays, in milliseconds.</param>
    /// <param name="errorNo">Stands below the message; 0 for none.</param>
    public void setErrorMode1(string message, long addErrorTimeMS, int errorNo, int networkManager_lastGameMode_sub)
    {
        setErrMessage(message.Replace("@n", "\n") + (errorNo == 0 ? "" : $"\n({errorNo})"), addErrorTimeMS);
        m_NetworkManager_lastGameMode_sub = networkManager_lastGameMode_sub;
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
        m_errMessageStartTime = JavaSystem.currentTimeMillisStatic();
        m_serverErrorRetryFlag = m_serverErrorRetryOFF = true;
        m_serverErrorRetryFlagToZoneLogin = m_netConnectionType = false;
        Options.setHttpChangeTime(JavaSystem.wallTimeMillis());
        m_errMessage1 = Texts.CONNECT_FAILED;
    }
}
