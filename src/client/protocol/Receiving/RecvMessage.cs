namespace yxMobile;

/// <summary>Takes received messages and hands each to those who asked for its kind, while the game is in the mode that they want it in. Main thread.</summary>
public sealed partial class RecvMessage : PROTOCOL_ID, IPacketAnswerObserver
{
    private readonly RecvMessageAll m_recvMessageAll = new();
    private readonly RecvMessageMainGame m_recvMessageMainGame = new();

    /// <summary>Hear of requests without an answer.</summary>
    private readonly List<IRecvMessageObserver> m_recvMessageObserver = [];

    private GameDataSet.GAMEMODE Mode => Game.m_nowGameMode;

    public bool initialize()
    {
        protocolCountReset();
        return true;
    }

    /// <summary>Who listens and what waits stay.</summary>
    public bool cleanup()
    {
        m_recvMessageObserver.Clear();
        m_waitCount = 0;
        return true;
    }

    /// <summary>Its own receivers; others follow.</summary>
    public void registerRecvMessage()
    {
        m_recvMessageAll.registerRecvMessage(this);
        m_recvMessageMainGame.registerRecvMessage(this);
    }

    [Spare]
    public void addObserver2(IRecvMessageObserver? obs)
    {
        if (obs is not null && !m_recvMessageObserver.Contains(obs))
        {
            m_recvMessageObserver.Add(obs);
        }
    }

    public void onError(int packetId, long requestId)
    {
        foreach (IRecvMessageObserver observer in m_recvMessageObserver)
        {
            observer.recvError(packetId, requestId);
        }
    }
}
