/*
 * Carries the engine's frames over a WebSocket. OpenLine makes the socket, and WaitForLine waits
 * until it is open and the first binary message has brought the seed for the codec. From then on
 * sendNet wraps, seals and sends frames, while TakeArrived opens messages and hands their frames
 * on as far as there is room. A frame that does not fit waits in _late and holds back all later
 * messages, so the order is kept.
 */
using System.Diagnostics.CodeAnalysis;
using Wire;

namespace RMQ;

/// <summary>The engine over a WebSocket. Every message is enciphered and signed with keys that are made from the first one.</summary>
[SuppressMessage("Design", "CA1001", Justification = "It lives as long as the program. A clean-up closes the socket, a new seed replaces the codec.")]
public sealed class RMQWebSocketThread() : SocketEngine(History, RMQWebSocket.Statistics, new ErrorReport())
{
    public const int TIMEOUT_READ_TIME = 180000;

    public static readonly ConnectionHistory History = new(gameServerWait: 30000);

    /// <summary>Bytes of a received message. A longer one is never read, and the silence that follows interrupts the session.</summary>
    private const int MostMessage = 1536000;

    /// <summary>What error reports call a deflated message that cannot be opened.</summary>
    private const int DamagedStream = -3;

    private readonly ByteWriter _frame = new();
    private readonly ByteWriter _message = new();

    /// <summary>A frame that was opened and has to wait for room: a message says nothing about its frame's size before.</summary>
    private readonly ByteWriter _late = new();

    /// <summary>Null before the seed has come.</summary>
    private MessageCodec? _codec;

    /// <summary>Other threads look at it too.</summary>
    private volatile GameSocket? m_websocket;

    /// <summary>A message is on its way. The socket's threads clear it.</summary>
    private volatile bool m_sendNetRequesting;

    /// <summary>Null while there is no line.</summary>
    public GameSocket? Socket => m_websocket;

    protected override int LongestSilence => TIMEOUT_READ_TIME;

    protected override int m_disableNetworkWaitTime => 180000;

    protected override bool KnowsOldSessions => true;

    protected override bool IsSending => m_sendNetRequesting;

    public override bool socketClose()
    {
        m_websocket?.Dispose();
        m_websocket = null;
        // IsSending must not stay true for a socket that is gone.
        m_sendNetRequesting = false;
        return true;
    }

    /// <summary>
    /// False means that the address could not be parsed; other exceptions reach the caller. The
    /// THREADCTRL value set at the end tells WaitForLine whether a session is being resumed.
    /// </summary>
    protected override bool OpenLine(bool resumes)
    {
        try
        {
            m_websocket = new GameSocket(Asked.m_url, MostMessage, () => m_sendNetRequesting = false);
        }
        catch (UriFormatException e)
        {
            Report!.LogError($"通信ソケット作成失敗：{Asked.m_url} {e.Message}");
            return false;
        }
        if (!resumes)
        {
            EndTries();
        }
        m_threadControl = resumes ? THREADCTRL_RESUMEREQ_WAIT : THREADCTRL_CONNECTREQ_WAIT;
        return true;
    }

    /// <summary>The first message of a connection makes its keys.</summary>
    protected override void WaitForLine()
    {
        if (Socket is not { } socket)
        {
            return;
        }
        bool resumes = m_threadControl == THREADCTRL_RESUMEREQ_WAIT;
        if (socket.State == GameSocket.ReadyState.Closed)
        {
            // While another try is allowed, nothing more happens here. Otherwise the connection is
            // given up with CONNECT_REQ as the reason.
            Report!.LogError($"[{m_threadControl}]WEBSOCKET接続が閉じられました。 errCount={m_errCount}");
            if (!MayTryAgain())
            {
                GiveUp(IRMQState.ERROR_REASON.CONNECT_REQ, "WebSocketState.Closed");
            }
        }
        else if (socket.State == GameSocket.ReadyState.Open && TakeSeed(socket))
        {
            LineIsOpen(resumes);
        }
    }

    protected override bool sendNet(int netType, ReadOnlySpan<byte> sendData, string label)
    {
        try
        {
            // The throw lands in the catch below, so a missing socket counts as a failed send and
            // not as a closed one.
            GameSocket socket = Socket ?? throw new InvalidOperationException("There is no socket.");
            if (socket.State != GameSocket.ReadyState.Open || Util.DEBUG_SENDERROR)
            {
                // The switch works once: it makes a single send behave as if the socket were
                // closed.
                Util.DEBUG_SENDERROR = false;
                SendOnClosed(socket.State);
                return false;
            }
            if (_codec is null)
            {
                return false;
            }
            // Both writers are used again for each message, so they are cleared first. The frame
            // has to be complete before Seal reads it.
            ClientFrame.Write(_frame.Clear(), netType, sendData);
            _codec.Seal(_frame.Written, _message.Clear());
            // Set before Send, because the socket's threads may clear it before Send returns. Set
            // afterwards, it could overwrite that and leave IsSending true with nothing on its
            // way.
            m_sendNetRequesting = true;
            socket.Send(_message.Written);
            // Counts the sealed message, not the frame inside it.
            HasSent(_message.Length);
            return true;
        }
        catch (Exception e)
        {
            Report!.LogError($"sendNet: error: lastRecvHeartBeat {getStopProgressTime()} ms e={e.Message} errorResumeMode={m_errorResumeMode} netEnable={Util.isNetworkEnable()} {label}");
            SendFailed(e.Message);
            return false;
        }
    }

    /// <summary>
    /// False means only that the connection has failed; having no room is no failure. If _late
    /// holds 3000 bytes and Room is 1000, nothing is taken and the answer is true, so a later call
    /// tries again.
    /// </summary>
    protected override bool TakeArrived()
    {
        if (_late.Length > Room)
        {
            return true;
        }
        if (!TakeBytes(_late.Written))
        {
            return false;
        }
        // Cleared only after TakeBytes has accepted the bytes.
        _late.Clear();
        // A message longer than Room stays in the socket. Its opened frame can still be larger
        // than the message, and TakeMessage then fills _late; the loop stops there, or later
        // messages would overtake that frame.
        while (_late.Length == 0 && Socket is { } socket && socket.TryPeek(out int length) && length <= Room && socket.TryTake(out SocketMessage taken))
        {
            using SocketMessage message = taken;
            if (message.IsBinary && !TakeMessage(message.Bytes))
            {
                return false;
            }
        }
        return true;
    }

    protected override void ReceivingFailed(Exception e)
    {
        // The socket's error code goes into the log only; 0 means that the inner exception had
        // none.
        Report!.LogWarn($"recvProceed: WebSocket接続が異常になりました。 errorCode={(e.InnerException as System.Net.Sockets.SocketException)?.ErrorCode ?? 0} e={e.Message}");
        Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.READ, "recvProceed: e=" + e.Message);
    }

    private bool TakeSeed(GameSocket socket)
    {
        // Messages that are not binary are dropped. False means that no binary one has come yet,
        // and WaitForLine looks again at its next call.
        while (socket.TryTake(out SocketMessage taken))
        {
            using SocketMessage message = taken;
            if (!message.IsBinary)
            {
                continue;
            }
            if (message.Length == MessageKeys.SeedSize)
            {
                MakeDefaultAes(message.Bytes);
            }
            else
            {
                Report!.LogError(m_threadControl == THREADCTRL_CONNECTREQ_WAIT ? "[THREADCTRL_CONNECTREQ_WAIT]1st error" : "[THREADCTRL_RESUMEREQ_WAIT]1st error");
            }
            return true;
        }
        return false;
    }

    /// <param name="aesSeed">16 bytes that the server has chosen.</param>
    private void MakeDefaultAes(ReadOnlySpan<byte> aesSeed)
    {
        _codec?.Dispose();
        _codec = new(MessageKeys.From(aesSeed, AppInfo.m_messageKeyTexts));
        // A frame still waiting came over the previous connection and must not run into the data
        // of the new one.
        _late.Clear();
    }

    /// <summary>The first time the game goes on, if it may be resumed.</summary>
    private void SendOnClosed(GameSocket.ReadyState state)
    {
        Report!.LogError($"[{m_threadControl}]WEBSOCKET接続が閉じられました。 ReadyStatus={(int)state} errCount={m_errCount}");
        // MayTryAgain stands first, so it is called even when m_errorResumeMode is false. If both
        // hold, only the date is renewed and no reason is stored; sendNet still returns false, as
        // this message was not sent.
        if (MayTryAgain() && m_errorResumeMode)
        {
            Report.SetDate();
            return;
        }
        IRMQState.ERROR_REASON reason = Util.isNetworkEnable()
            ? IRMQState.ERROR_REASON.SOCKET_CLOSED_ERR_COUNT
            : IRMQState.ERROR_REASON.SOCKET_CLOSED_NET_DISABLED;
        GiveUp(reason, $"ReadyStatus={(int)state} errCount={m_errCount} errorResumeMode={m_errorResumeMode}");
    }

    /// <summary>
    /// Relies on _late being empty, which the loop in TakeArrived ensures. False ends the
    /// receiving.
    /// </summary>
    private bool TakeMessage(ReadOnlySpan<byte> message)
    {
        ReadOnlySpan<byte> frame = message; // before the seed nothing is enciphered
        OpenResult result = _codec?.Open(message, MostRoom, out frame) ?? OpenResult.Opened;
        switch (result)
        {
            case OpenResult.Refused:
                Report!.LogError(message is [MessageCodec.Deflated, ..] ? "[recvProceed]DecodeToBinary" : "[recvProceed]DecodeError");
                // A refused message is logged and dropped, and the connection goes on; damaged
                // content throws instead.
                return true;
            case OpenResult.Damaged:
                Report!.LogError($"[recvProceed]z.inflate Error. status={DamagedStream}");
                throw new InvalidDataException("z.inflate Error. status={status}");
            case OpenResult.TooLong:
                return RefuseBytes(message.Length);
            // The frame would fit into an emptier buffer, so it is copied to wait. The copy is
            // needed because the message is disposed of after this call. A frame above MostRoom
            // could wait for ever and goes straight to TakeBytes.
            case OpenResult.Opened when frame.Length > Room && frame.Length <= MostRoom:
                _late.Bytes(frame);
                return true;
            default:
                return TakeBytes(frame);
        }
    }
}
