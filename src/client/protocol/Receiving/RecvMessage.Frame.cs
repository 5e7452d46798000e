namespace yxMobile;

/// <summary>Reading, every frame for a short time.</summary>
public sealed partial class RecvMessage
{
    /// <summary>Milliseconds after which no further message is begun in this frame.</summary>
    private const int READBEGIN_BREAKTIME = 10;

    private readonly BinaryAdapter m_binAdp = new();

    /// <summary>Takes the body of each message in turn; larger ones get an array of their own.</summary>
    private byte[]? m_tmpRecvData;

    /// <summary>Bytes at its front that the last message filled. All behind them are 0, which is what the missing fields of a short message read as.</summary>
    private int _filled;

    /// <summary>Frames to leave out after one that took too long.</summary>
    private int m_waitCount;

    public void setTempRecvDataSize(int size)
    {
        if (m_tmpRecvData?.Length == size)
        {
            return;
        }
        try
        {
            (m_tmpRecvData, _filled) = (new byte[size], 0);
        }
        catch (OutOfMemoryException)
        {
            m_tmpRecvData = null;
        }
    }

    /// <returns>False when nothing was read, because the connection is not up or the frame before took too long.</returns>
    public bool proceed()
    {
        long start = JavaSystem.currentTimeMillisStatic();
        if (Connection.getState() != IRMQState.IRMQ_STATE_UP)
        {
            return false;
        }
        if (m_waitCount > 0)
        {
            m_waitCount--;
            return false;
        }
        procRecvQueue();
        while (Connection.readBegin())
        {
            long begin = JavaSystem.currentTimeMillisStatic();
            int id = TakeNext(Connection, out ProtocolCheck check);
            Deliver(id);
            long end = JavaSystem.currentTimeMillisStatic();
            check.Count((int)(end - begin));
            if (end - start > READBEGIN_BREAKTIME)
            {
                m_waitCount = 1;
                if (BootOption.getDispRecvProceedTimeMode())
                {
                    Game.addSystemMessage($"lastProto: {id:x}");
                }
                break;
            }
        }
        return true;
    }

    /// <summary>Takes a message as if it had just arrived.</summary>
    [Spare]
    public void Receive(int id, ReadOnlySpan<byte> body)
    {
        byte[] room = RoomFor(body.Length);
        body.CopyTo(room);
        m_binAdp.attach(room, 0, body.Length);
        Deliver(id);
    }

    /// <summary>Leaves the reader on the body, or on nothing when there is none.</summary>
    private int TakeNext(IRMQ connection, out ProtocolCheck check)
    {
        int size = Math.Max(0, connection.readInt32() - sizeof(int));
        int id = connection.readInt32();
        check = CountBytes(id, size);
        m_binAdp.detach();
        if (size > 0)
        {
            byte[] body = RoomFor(size);
            if (connection.readData(body, size) > 0)
            {
                m_binAdp.attach(body, 0, size);
            }
        }
        connection.readEnd();
        return id;
    }

    private byte[] RoomFor(int size)
    {
        if (m_tmpRecvData is not { } shared || shared.Length < size)
        {
            return new byte[size];
        }
        shared.AsSpan(size, Math.Max(0, _filled - size)).Clear();
        _filled = size;
        return shared;
    }

    private void Deliver(int id)
    {
        if (m_recvProcMap.TryGetValue(id, out RecvProcElmGroup? group))
        {
            GameDataSet.GAMEMODE mode = Mode;
            if (group.checkFilterMode(mode))
            {
                group.recvMessage(id, m_binAdp);
                if (Mode != mode)
                {
                    procRecvQueue(); // what waited for the new mode is older than what comes next
                }
            }
            else
            {
                Keep(id);
            }
        }
        m_binAdp.detach();
    }
}
