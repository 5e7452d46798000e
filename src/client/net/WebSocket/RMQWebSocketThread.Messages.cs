using Wire;

namespace RMQ;

/// <summary>Between frames and the socket: every message is enciphered and signed with the keys of the connection.</summary>
public sealed partial class RMQWebSocketThread
{
    /// <summary>Bytes of a received message. A longer one is never read, and the silence that follows interrupts the session.</summary>
    private const int MostMessage = 1536000;

    private readonly ByteWriter _frame = new();
    private readonly ByteWriter _message = new();

    /// <summary>A message is on its way. The socket's threads clear it.</summary>
    private volatile bool m_sendNetRequesting;

    // Clock of the last one; 0 when there was none
    private long _lastSend;
    private long _lastRecv;

    internal GameSocket? Socket => m_websocket;

    public string getLastSendDate() => DateText(_lastSend);

    public string getLastRecvDate() => DateText(_lastRecv);

    private static string DateText(long time) => time == 0 ? "" : Utilzq3d.makeDateTimeString(time);

    /// <param name="aesSeed">16 bytes that the server has chosen.</param>
    private void MakeDefaultAes(ReadOnlySpan<byte> aesSeed)
    {
        _codec?.Dispose();
        _codec = new(MessageKeys.From(aesSeed, AppInfo.m_messageKeyTexts));
    }

    /// <param name="netType">One of the C2W_TCP_CMD numbers.</param>
    /// <param name="label">Who sends; for the log.</param>
    private bool sendNet(int netType, ReadOnlySpan<byte> sendData, string label)
    {
        try
        {
            GameSocket socket = m_websocket ?? throw new InvalidOperationException("There is no socket.");
            if (socket.State != GameSocket.ReadyState.Open || Util.DEBUG_SENDERROR)
            {
                Util.DEBUG_SENDERROR = false;
                SendOnClosed(socket.State);
                return false;
            }
            if (_codec is null)
            {
                return false;
            }
            ClientFrame.Write(_frame.Clear(), netType, sendData);
            _codec.Seal(_frame.Written, _message.Clear());
            m_sendNetRequesting = true;
            socket.Send(_message.Written);
            RMQWebSocket.addSendBytes(_message.Length);
            _lastSend = m_cycleHeartBeatNotify = Now;
            return true;
        }
        catch (Exception e)
        {
            SendFailed(e, label);
            return false;
        }
    }

    /// <summary>The first time the game goes on, if it may be resumed.</summary>
    private void SendOnClosed(GameSocket.ReadyState state)
    {
        LogError($"[{m_threadControl}]WEBSOCKET接続が閉じられました。 ReadyStatus={(int)state} errCount={m_errCount}");
        if (MayTryAgain(tellPlayer: true) && m_errorResumeMode)
        {
            m_errorDate = Utilzq3d.makeNowDateTimeString();
            return;
        }
        m_errorMsg = null;
        m_waitStartTime = 0;
        m_threadControl = THREADCTRL_READY;
        IRMQState.ERROR_REASON reason = Util.isNetworkEnable()
            ? IRMQState.ERROR_REASON.SOCKET_CLOSED_ERR_COUNT
            : IRMQState.ERROR_REASON.SOCKET_CLOSED_NET_DISABLED;
        Fail(THREADST_ERR_CONNECTFAIL, reason, $"ReadyStatus={(int)state} errCount={m_errCount} errorResumeMode={m_errorResumeMode}");
    }

    private void SendFailed(Exception e, string label)
    {
        LogError($"sendNet: error: lastRecvHeartBeat {Now - m_lastRecvTime} ms e={e.Message} errorResumeMode={m_errorResumeMode} netEnable={Util.isNetworkEnable()} {label}");
        if (!m_errorResumeMode)
        {
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SEND_NET, "sendNet: e=" + e.Message);
        }
        else if (m_errCount < m_errCountLimit)
        {
            m_errCount++;
            m_threadState = THREADST_ERR_INTERRUPTEDIO;
        }
    }

    /// <summary>Puts what has arrived into the receive ring, as long as there is room.</summary>
    /// <returns>False when the connection has failed.</returns>
    private bool TakeMessages()
    {
        if (m_resetLastRecvTime)
        {
            m_lastRecvTime = Now;
            m_resetLastRecvTime = false;
        }
        while (m_websocket is { } socket && socket.TryPeek(out int length) && length <= m_DPOPRecvBuff.freeSize() && socket.TryTake(out SocketMessage taken))
        {
            using SocketMessage message = taken;
            if (message.IsBinary && !TakeMessage(message.Bytes))
            {
                return false;
            }
        }
        return true;
    }

    private bool TakeMessage(ReadOnlySpan<byte> message)
    {
        ReadOnlySpan<byte> frame = message; // before the seed nothing is enciphered
        OpenResult result = _codec?.Open(message, m_DPOPRecvBuff.size(), out frame) ?? OpenResult.Opened;
        switch (result)
        {
            case OpenResult.Refused:
                LogError(message is [MessageCodec.Deflated, ..] ? "[recvProceed]DecodeToBinary" : "[recvProceed]DecodeError");
                return true;
            case OpenResult.Damaged:
                throw new InvalidDataException("The content of a message is damaged.");
            case OpenResult.TooLong:
                return RefuseBytes(message.Length);
        }
        if (frame.Length == 0)
        {
            return true;
        }
        RMQWebSocket.addRecvBytes(frame.Length);
        if (!m_DPOPRecvBuff.write(frame))
        {
            return RefuseBytes(frame.Length);
        }
        _lastRecv = m_lastRecvTime = Now;
        m_errCount = 0;
        return true;
    }

    private bool RefuseBytes(int size)
    {
        LogError($"m_DPOPRecvBuff.write()失敗 freeSize={m_DPOPRecvBuff.freeSize()} size={size}");
        errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_WRITE_BUFFER, $"size={size}");
        return false;
    }
}
