namespace yxMobile;

/// <summary>What this object does about a broken connection, and what it leaves to the main loop.</summary>
public sealed partial class AutoConnect
{
    private int m_lastErrorState;
    private DateTime m_mainteStartTime;
    private DateTime m_mainteEndTime;

    /// <summary>A connection that breaks while it is in use is this object's business, not the main loop's.</summary>
    private bool m_connectedConnectFailTrapMode;

    /// <returns>One of the IRMQ_STATE constants, 0 without an error.</returns>
    public int getLastErrorState() => m_lastErrorState;

    public bool isNoGsError() => m_lastErrorState == IRMQState.IRMQ_STATE_NO_SERVER;

    public bool isMaintenance() => m_lastErrorState == IRMQState.IRMQ_STATE_MEAINTENANCE;

    public DateTime getMainteStartTime() => m_mainteStartTime;

    public DateTime getMainteEndTime() => m_mainteEndTime;

    public void setConnectedConnectFailTrapMode(bool on) => m_connectedConnectFailTrapMode = on;

    public bool RMQStateError(int state)
    {
        m_lastErrorState = state;
        switch (state)
        {
            case IRMQState.IRMQ_STATE_INTERRUPTEDIO:
                Connection.resumeReqTcp(); // the connection of the other kind refuses
                Connection.resumeReqWebSocket();
                return false;
            case IRMQState.IRMQ_STATE_MEAINTENANCE:
                (m_mainteStartTime, m_mainteEndTime) = (Connection.getMainteStartTime(), Connection.getMainteEndTime());
                return FailIn(CONNECT_PHASE.CONNECT_WAIT);
            case IRMQState.IRMQ_STATE_CONGESTION or IRMQState.IRMQ_STATE_SESSION_FAILED or IRMQState.IRMQ_STATE_SOCKETCON or IRMQState.IRMQ_STATE_GSWAIT:
                return FailIn(CONNECT_PHASE.CONNECT_WAIT);
            case IRMQState.IRMQ_STATE_SESSION_PER_SEC_MAX:
                return !Game.m_serverErrorRetryFlagToZoneLogin && Break();
            case IRMQState.IRMQ_STATE_NO_SERVER or IRMQState.IRMQ_STATE_CONNECTFAIL or IRMQState.IRMQ_STATE_CONNECTFAIL_CODE or IRMQState.IRMQ_STATE_CONNECTDOWN or IRMQState.IRMQ_STATE_CONNECTDOWN30:
                return Break();
            default:
                return false;
        }
    }

    /// <summary>Gives up and leaves for the error screen.</summary>
    [Spare]
    public void toGameErrorMode()
    {
        int state = m_lastErrorState;
        Connection.cleanup();
        cleanup();
        Game.m_NetworkManager_lastGameMode_sub = GameDataSet.LASTGAMEMODESUB_ERROR_WAIT;
        Game.setGameMode(GameDataSet.GAMEMODE.ERRMESSAGE, "AutoConnect.toGameErrorMode()");
        Game.setErrMessage($"{Texts.CONNECT_SERVER_PROBLEM}({state})");
        Game.serverErrorRetryDialogOpen(false);
        Game.m_autoGreeting.deleteObject();
    }

    private bool Break()
    {
        switch (ConnectPhase)
        {
            case CONNECT_PHASE.CONNECTED_ERROR:
                Connection.cleanup();
                return true;
            case CONNECT_PHASE.CONNECTED when m_connectedConnectFailTrapMode:
                Connection.cleanup();
                Go(CONNECT_PHASE.CONNECTED_ERROR, CONNECT_STATE.CONNECTED_ERROR);
                return true;
            default:
                return FailIn(CONNECT_PHASE.CONNECT_WAIT);
        }
    }

    private bool FailIn(CONNECT_PHASE phase)
    {
        if (ConnectPhase != phase)
        {
            return false;
        }
        Connection.cleanup();
        Go(CONNECT_PHASE.CONNECT_ERROR, CONNECT_STATE.CONNECT_ERROR);
        return true;
    }
}
