namespace RMQ;

/// <summary>What all kinds of connections do alike. Each kind accepts its own connect requests and refuses those of the others.</summary>
public abstract class GameConnection : IRMQState
{
    private readonly List<IRMQObserver> m_obsList = [];

    /// <summary>Other threads read it too.</summary>
    protected volatile int m_state = IRMQ_STATE_UNKNOWN;

    /// <summary>How far the change to another game server is.</summary>
    protected int m_secondConnectCase { get; set; }

    public virtual bool connectReqHttp(ConnectParameters parameters) => false;

    public virtual bool connectReqTcp(ConnectParameters parameters) => false;

    public virtual bool connectReqWebSocket(ConnectParameters parameters) => false;

    public virtual bool secondConnectReqHttp(int nextGSID) => false;

    public virtual bool secondConnectReqTcp(int nextGSID) => false;

    public virtual bool secondConnectReqWebSocket(int nextGSID) => false;

    public virtual bool resumeReqTcp() => false;

    public virtual bool resumeReqWebSocket() => false;

    public virtual SessionType getSessionType() => SessionType.Normal;

    public virtual bool isNowResourceDownloading() => false;

    public virtual void setNowResourceDownloading(bool downloading)
    {
    }

    public virtual void updateResourceRecvTime()
    {
    }

    public virtual int getStopResourceDownloadTime() => 0;

    public virtual string getErrorReasonMemo() => "";

    public virtual string getErrorDate() => "";

    public virtual string getConnectReqData() => "";

    public virtual void setErrCheckRate(int ms)
    {
    }

    public void addObserver(IRMQObserver? obs)
    {
        if (obs is not null && !m_obsList.Contains(obs))
        {
            m_obsList.Add(obs);
        }
    }

    public void removeObserver(IRMQObserver? obs)
    {
        if (obs is not null)
        {
            m_obsList.Remove(obs);
        }
    }

    public bool execErrorObserver(int state)
    {
        bool handled = false;
        foreach (IRMQObserver obs in m_obsList.ToArray()) // one may leave, or start to connect again
        {
            handled |= obs.RMQStateError(state);
        }
        return handled;
    }
}
