namespace yxMobile;

/// <summary>What the error screen shows, and whether the player may try again.</summary>
public sealed partial class GameDataSet
{
    public string m_errMessage1 = "";

    /// <summary>The screen leaves by itself some seconds after this, in milliseconds of the client's clock.</summary>
    public long m_errMessageStartTime;

    public bool m_serverErrorRetryOFF;

    public CAutoGreeting? m_autoGreeting;

    /// <summary>Tells of a lost connection and offers to connect again.</summary>
    /// <param name="state">One of the IRMQ_STATE constants.</param>
    public void startServerErrorRetryDialog(int state) => NotBuilt.Yet();

    /// <summary>The connection could not be opened.</summary>
    public void serverErrorSocketCon() => NotBuilt.Yet();

    public string getMaintenanceMessage(int charaNum, DateTime startDate, DateTime endDate, bool isLUMO) => NotBuilt.Yet<string>();
}
