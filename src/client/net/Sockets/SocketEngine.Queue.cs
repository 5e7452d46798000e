using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>Game messages wait here until the line is free; then all of them leave together.</summary>
public abstract partial class SocketEngine
{
    /// <summary>Milliseconds that the ring may stay nearly full.</summary>
    private const int LongestOverfill = 60000;

    private byte[] m_tmpSendBuf = [];

    /// <summary>When the ring became nearly full; 0 while it is not.</summary>
    private long m_sendBufferLotTimer;

    /// <summary>Queues one game message and sends at once when the line is free.</summary>
    /// <returns>False when there is no room for it and its length.</returns>
    public bool writeData(byte[] data, int size) => Queue(m_DPOPSendBuff, data, size);

    /// <summary>Goes out before the messages of <see cref="writeData"/>.</summary>
    [Spare]
    public bool writeResData(byte[] data, int size) => Queue(m_DPOPSendResBuff, data, size);

    public int sendFreeSize() => m_DPOPSendBuff.freeSize();

    [Spare]
    public int sendFreeResSize() => m_DPOPSendResBuff.freeSize();

    /// <returns>Bytes of game frames that have arrived.</returns>
    public int stackSize() => m_convertedRecvBuff.stackSize();

    /// <summary>Moves game frames that have arrived.</summary>
    public bool readData(RingBuff to, int length) => m_convertedRecvBuff.moveTo(to, length);

    private bool Queue(RingBuff ring, byte[] data, int size)
    {
        if (ring.freeSize() < size + 4)
        {
            _report?.LogError("m_DPOPSendBuffの空きが足りない");
            return false;
        }
        ring.writeInt32(size);
        ring.write(data, size);
        sendProceed();
        return true;
    }

    private void sendProceed()
    {
        if (m_threadState != THREADST_SESSION_UP)
        {
            return;
        }
        if (m_upState == UPST_CONNECT_GS_WAIT)
        {
            sendHeartBeat(force: false);
            if (m_lastEchoTime >= 0 && Now - m_lastSendEchoTime >= EchoPause)
            {
                sendFsEchoReq();
            }
        }
        else if (m_upState == UPST_CONNECTED && !IsSending)
        {
            RingBuff ring = m_DPOPSendResBuff.stackSize() > 0 ? m_DPOPSendResBuff : m_DPOPSendBuff;
            int waiting = ring.stackSize();
            if (waiting > 0)
            {
                SendQueued(ring);
            }
            else
            {
                sendHeartBeat(force: false);
            }
            WatchOverfill(waiting, ring.size());
        }
    }

    /// <summary>The bytes leave the ring even when the sending fails: a part of a message is worth nothing to the server.</summary>
    private void SendQueued(RingBuff ring)
    {
        if (m_tmpSendBuf.Length < ring.size())
        {
            m_tmpSendBuf = new byte[ring.size()];
        }
        int count = ring.read(m_tmpSendBuf, ring.stackSize());
        try
        {
            SendPacket(DPOH_CLIENT_SENDDATA, m_tmpSendBuf.AsSpan(0, count), nameof(sendProceed));
        }
        catch (Exception e)
        {
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SEND_PROCEED, e.Message);
        }
    }

    private void WatchOverfill(int waiting, int room)
    {
        if (waiting < room / 10 * 7)
        {
            m_sendBufferLotTimer = 0;
        }
        else if (m_sendBufferLotTimer == 0)
        {
            _report?.LogWarn("送信ﾊﾞｯﾌｧ過多タイマー起動");
            m_sendBufferLotTimer = Now;
        }
        else if (Now - m_sendBufferLotTimer >= LongestOverfill)
        {
            _report?.LogError("送信ﾊﾞｯﾌｧ過多が１分続いたので切断");
            errorDisconnect(IRMQState.ERROR_REASON.SEND_PROCEED_BUFFER_OVER_TIME, $"diff={Now - m_sendBufferLotTimer}");
        }
    }
}
