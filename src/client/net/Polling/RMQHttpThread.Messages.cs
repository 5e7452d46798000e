using Wire;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>Game messages on their way out, which wait for the next POST, and those that have arrived.</summary>
public sealed partial class RMQHttpThread
{
    /// <summary>Bytes of game frames that go out together, unless a single one is longer.</summary>
    private const int ONE_SEND_BUFFER_SIZE = 1024;

    // Places in the statistics
    public const int LASTSENDSIZE = 0;
    public const int LASTRECVSIZE = 1;
    public const int NONETWORK_TIME = 2;
    public const int LASTCONNNECT_DATE = 3;
    public const int SENDINFOMATION = 4;
    public const int SENDCOUNT = 5;

    /// <summary>The message that is being written.</summary>
    private readonly RingBuff m_currentWriteRingBuff = new();

    /// <summary>Frames for the next POST.</summary>
    private readonly RingBuff m_sendBuff = new();

    /// <summary>Frames for the game.</summary>
    private readonly RingBuff m_toClientRecvBuff = new();
    private readonly Queue<byte[]> m_oneWriteVectorBuff = new();

    /// <summary>Goes out before the messages of the other queue.</summary>
    private readonly Queue<byte[]> m_oneWriteResBuff = new();
    private readonly int[] m_info = new int[6];
    private byte[] m_tmpSendBuf = [];

    /// <summary>The game reads, so nothing new is put before it.</summary>
    private bool m_keepFlag;

    /// <summary>A part of the message found no room. The server would misread the rest.</summary>
    public bool IsIncomplete { get; private set; }

    private bool HasMessages => m_oneWriteVectorBuff.Count + m_oneWriteResBuff.Count + m_sendBuff.stackSize() > 0;

    /// <returns>The statistics themselves; see the places.</returns>
    public int[] getInfo() => m_info;

    public void APIWriteBegin()
    {
        m_currentWriteRingBuff.cleanup();
        IsIncomplete = false;
    }

    public bool APIWriteInt64(long v) => Check(m_currentWriteRingBuff.writeInt64(v));

    public bool APIWriteInt32(int v) => Check(m_currentWriteRingBuff.writeInt32(v));

    public bool APIWriteByte(byte v) => Check(m_currentWriteRingBuff.writeByte(v));

    public bool APIWriteData(byte[] data, int size) => Check(size <= data.Length && m_currentWriteRingBuff.write(data, size));

    /// <returns>False when nothing was written.</returns>
    public bool APIWriteEnd() => End(m_oneWriteVectorBuff);

    /// <summary>The message goes out before those of <see cref="APIWriteEnd"/>.</summary>
    [Spare]
    public bool APIWriteResEnd() => End(m_oneWriteResBuff);

    public bool APIReadBegin()
    {
        if (m_keepFlag)
        {
            return false;
        }
        return m_keepFlag = m_toClientRecvBuff.stackSize() > 0;
    }

    public int APIReadInt32() => m_toClientRecvBuff.readInt32();

    public int APIReadData(byte[] data, int size) => size <= data.Length ? m_toClientRecvBuff.read(data, size) : 0;

    public bool APIReadEnd()
    {
        m_keepFlag = false;
        return true;
    }

    /// <returns>How many bytes at the front go out together, whole frames only; -1 when they are no frames.</returns>
    public static int CutFrames(ReadOnlySpan<byte> queued)
    {
        if (queued.Length <= ONE_SEND_BUFFER_SIZE)
        {
            return queued.Length;
        }
        var from = new ByteReader(queued);
        int cut = 0;
        while (from.Left > 0)
        {
            from.Bytes(from.I32());
            if (from.Failed)
            {
                return -1;
            }
            int end = queued.Length - from.Left;
            cut = cut == 0 || end < ONE_SEND_BUFFER_SIZE ? end : cut;
        }
        return cut;
    }

    /// <summary>The send ring has to take the whole message with its length.</summary>
    private bool Check(bool written)
    {
        IsIncomplete |= !written || m_currentWriteRingBuff.stackSize() + sizeof(int) > m_sendBuff.size();
        return !IsIncomplete;
    }

    private bool End(Queue<byte[]> queue)
    {
        byte[] message = new byte[m_currentWriteRingBuff.stackSize()];
        m_currentWriteRingBuff.read(message, message.Length);
        if (message.Length == 0 || IsIncomplete)
        {
            return false;
        }
        queue.Enqueue(message);
        return true;
    }

    /// <summary>One answer at a time goes ahead of everything; other messages only when all before them have gone out.</summary>
    private void oneSendBuffToSendBuffProceed()
    {
        if (MoveFirst(m_oneWriteResBuff) || m_sendBuff.stackSize() > 0)
        {
            return;
        }
        while (MoveFirst(m_oneWriteVectorBuff))
        {
        }
    }

    private bool MoveFirst(Queue<byte[]> queue)
    {
        if (!queue.TryPeek(out byte[]? message) || message.Length + sizeof(int) > m_sendBuff.freeSize())
        {
            return false;
        }
        m_sendBuff.writeInt32(message.Length);
        m_sendBuff.write(message);
        queue.Dequeue();
        return true;
    }

    private void SendData()
    {
        oneSendBuffToSendBuffProceed();
        if (m_tmpSendBuf.Length < m_sendBuff.stackSize())
        {
            m_tmpSendBuf = new byte[m_sendBuff.size()];
        }
        ReadOnlySpan<byte> queued = m_tmpSendBuf.AsSpan(0, m_sendBuff.read_noClear(m_tmpSendBuf, m_sendBuff.stackSize()));
        if (queued.Length == 0)
        {
            return;
        }
        int cut = CutFrames(queued);
        if (cut < 0)
        {
            FailSession(IRMQState.ERROR_REASON.SEND_PROCEED_READ_SIZE2);
            return;
        }
        m_sendBuff.Skip(cut);
        ms_lastSendTime = Now;
        m_info[SENDINFOMATION] = 1;
        m_info[SENDCOUNT]++;
        MakePacket(DPOH_CLIENT_SENDDATA, queued[..cut]);
        methodPOSTAccess(".cmd", HTTP_GAMECASE_LOADCOM2);
    }

    private void MakePacket(uint code, ReadOnlySpan<byte> frames) =>
        new GamePacket(_asked.m_gsId, code, m_sessionId, m_sessionPass, frames).Write(_request.Clear(), m_sid);

    private void EndSendData()
    {
        if (!HasEnded())
        {
            return;
        }
        int results = LoadFlag ? 0 : methodPOSTLoading();
        LoadFlag = false;
        if (results > 0)
        {
            int now = unchecked((int)Now);
            m_info[LASTRECVSIZE] = results;
            m_info[LASTSENDSIZE] = _request.Length;
            m_info[NONETWORK_TIME] = unchecked(now - m_info[LASTCONNNECT_DATE]);
            m_info[LASTCONNNECT_DATE] = now;
        }
        updateCycleHeartBeat();
        m_info[SENDINFOMATION] = 0;
    }
}
