namespace yxMobile;

/// <summary>The server that the player has chosen, and how quickly it answers. Times are milliseconds.</summary>
public sealed partial class GameDataSet
{
    private const int PingInterval = 10000;

    public static string m_GameServerName = "";
    public int m_worldId, m_channelId, m_gsId;

    /// <summary>The usual connection works.</summary>
    private bool m_netConnectionType = true;
    private bool m_enableFuseFree;

    /// <summary>As the client, and as the server measured it.</summary>
    public int m_clLastPingTime { get; private set; }
    private long m_lastSendPingTime;

    public bool isNetConnectionType() => m_netConnectionType;

    public void setNetConnectionType(bool type) => m_netConnectionType = type;

    public bool isFuseFree() => m_enableFuseFree;

    public void setEnableFuseFree(bool enable) => m_enableFuseFree = enable;

    public void updatePingTime(int cl, int sv, int ave) => m_clLastPingTime = cl;

    /// <summary>Every frame in the world.</summary>
    public void sendPingProceed()
    {
        long now = JavaSystem.currentTimeMillisStatic();
        if (now - m_lastSendPingTime >= PingInterval)
        {
            m_lastSendPingTime = now;
            Requests.sendClPingRequest(m_clLastPingTime);
        }
    }

    /// <param name="type">One of the ACCOUNT_ACTION_TYPE constants.</param>
    public static void clientAccountActionNotify(int type, int param2, int param3, int param4, string paramS1, string memo) =>
        clientAccountActionNotify(type, 0, "", param2, param3, param4, paramS1, memo);

    [Spare]
    public static void clientAccountActionNotify(int type, string name, int param2, int param3, int param4, string paramS1, string memo) =>
        clientAccountActionNotify(type, 0, name, param2, param3, param4, paramS1, memo);

    public static void clientAccountActionNotify(int type, int characterId, string name, int param2, int param3, int param4, string paramS1, string memo) =>
        Requests.clientAccountActionNotify(type, characterId, name, param2, param3, param4, paramS1, memo);
}
