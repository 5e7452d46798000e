namespace yxMobile;

/// <summary>Sends a request again until its answer comes, a few times; then those who listen hear that it failed. Main thread.</summary>
public sealed partial class PacketAnswerManager
{
    /// <summary>Milliseconds to wait for an answer.</summary>
    private const int m_retryTime = 30000;
    private const int m_retryCountMax = 3;

    /// <summary>Bytes that one request may have.</summary>
    private const int Room = 10240;

    /// <summary>Holds the request that is being written.</summary>
    private readonly RingBuff m_oneSendBuff = new();

    /// <summary>Sent and not answered, oldest first.</summary>
    private readonly List<PacketElm> m_packetList = [];
    private readonly List<IPacketAnswerObserver> m_obsList = [];
    private int m_packetId;
    private long m_nextRequestNo = 1;

    /// <summary>Those who listen stay.</summary>
    public void cleanup()
    {
        m_oneSendBuff.init(Room);
        m_packetId = 0;
        m_packetList.Clear();
    }

    public void addObserver(IPacketAnswerObserver? obs)
    {
        if (obs is not null && !m_obsList.Contains(obs))
        {
            m_obsList.Add(obs);
        }
    }

    [Spare]
    public bool isNowAnswerWaitPacket(int packetId) => m_packetList.Exists(packet => packet.m_packetId == packetId);

    /// <param name="notSamePacket">Not while another of this kind waits for its answer.</param>
    /// <returns>False while another request is being written.</returns>
    [Spare]
    public bool writeBegin(int packetId, bool notSamePacket)
    {
        if (m_oneSendBuff.stackSize() > 0 || notSamePacket && isNowAnswerWaitPacket(packetId) || !m_oneSendBuff.writeInt32(packetId))
        {
            return false;
        }
        m_packetId = packetId;
        return true;
    }

    [Spare]
    public bool writeInt32(int v) => m_oneSendBuff.writeInt32(v);

    [Spare]
    public bool writeByte(byte v) => m_oneSendBuff.writeByte(v);

    [Spare]
    public bool writeData(byte[] data, int size) => m_oneSendBuff.write(data.AsSpan(0, size));

    /// <returns>The number of the request; 0 when it could not be sent.</returns>
    [Spare]
    public long writeEnd()
    {
        if (m_oneSendBuff.stackSize() == 0 || m_packetId == 0)
        {
            return 0;
        }
        byte[] data = new byte[m_oneSendBuff.stackSize()];
        m_oneSendBuff.read(data, data.Length);
        var packet = new PacketElm(m_packetId, m_nextRequestNo++, data) { m_lastSendTime = JavaSystem.currentTimeMillisStatic() };
        if (!Send(packet))
        {
            return 0;
        }
        m_packetList.Add(packet);
        return packet.m_requestId;
    }

    /// <summary>The answer came: the oldest request of this kind is done.</summary>
    /// <returns>Its number; 0 when none waits.</returns>
    [Spare]
    public long completeAnswer(int packetId)
    {
        int at = m_packetList.FindIndex(packet => packet.m_packetId == packetId);
        if (at < 0)
        {
            return 0;
        }
        long number = m_packetList[at].m_requestId;
        m_packetList.RemoveAt(at);
        return number;
    }

    /// <summary>Every frame.</summary>
    public void proceed()
    {
        if (m_packetList.Count == 0)
        {
            return;
        }
        long now = JavaSystem.currentTimeMillisStatic();
        foreach (PacketElm packet in m_packetList.ToArray()) // who hears of an error may send again
        {
            if (now - packet.m_lastSendTime < m_retryTime)
            {
                continue;
            }
            if (packet.m_retryCount == m_retryCountMax)
            {
                m_packetList.Remove(packet);
                onError(packet.m_packetId, packet.m_requestId);
                continue;
            }
            packet.m_retryCount++;
            if (Send(packet))
            {
                packet.m_lastSendTime = now;
            }
        }
    }

    public void onError(int packetId, long requestId)
    {
        foreach (IPacketAnswerObserver observer in m_obsList)
        {
            observer.onError(packetId, requestId);
        }
    }

    private bool Send(PacketElm packet)
    {
        if (!Connection.writeBegin())
        {
            return false;
        }
        Connection.writeData(packet.m_data, packet.m_data.Length);
        return Connection.writeEnd();
    }

    /// <param name="data">Id and body.</param>
    private sealed class PacketElm(int id, long number, byte[] data)
    {
        public readonly int m_packetId = id;
        public readonly long m_requestId = number;
        public readonly byte[] m_data = data;
        public int m_retryCount;

        /// <summary>Milliseconds of the client's clock.</summary>
        public long m_lastSendTime;
    }
}
