/*
 * Turns the bytes that a POST brought back into changes of the session. methodPOSTLoading leaves
 * the results in m_oneRecvBuff; recvProceed, which runs after htmlUpProceed in the same step,
 * empties that ring and hands them one by one to TakeResult. A login or connect result moves
 * m_state and m_upState, while a block of records goes to TakeRecords, which notes the game server
 * as connected, handles its refusal or fills m_toClientRecvBuff. Exceptions thrown here end in
 * proceed, where each adds one to m_errCount2.
 */
using Wire;
using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What the servers answer, and what it does to the session.</summary>
public sealed partial class RMQHttpThread
{
    /// <summary>Milliseconds between two posts of the game from which on a few empty answers are enough.</summary>
    private const int SlowestChecked = 2000;
    private const int MostEmpty = 100;

    /// <summary>Results that have arrived.</summary>
    private readonly RingBuff m_oneRecvBuff = new();
    private byte[] m_tmpCopyBuf = [];

    /// <summary>The key of the session, 16 bytes; empty before the first login.</summary>
    private byte[] m_sid = [];
    private uint m_sessionId = INVALID_SESSION_ID;
    private uint m_sessionPass = INVALID_SESSION_ID;
    private DateTime m_mainteStartDate;
    private DateTime m_mainteEndDate;

    /// <summary>Empty answers to game messages in a row.</summary>
    private int m_errCheck;

    /// <summary>Milliseconds between two posts of the game.</summary>
    public int m_errCheckRate { get; set; } = SlowestChecked;

    /// <summary>
    /// A shorter interval allows more empty answers, about 16 seconds of them up to the cap: 500 ms
    /// gives 32, 100 ms gives 160 and is cut to 100. From 2000 ms on, and for zero or less, it is
    /// 8.
    /// </summary>
    private int MostEmptyAnswers => m_errCheckRate is > 0 and < SlowestChecked ? Math.Min(16000 / m_errCheckRate, MostEmpty) : 8;

    /// <returns>The earliest date when it is not known.</returns>
    public DateTime getMainteStartTime() => m_mainteStartDate;

    public DateTime getMainteEndTime() => m_mainteEndDate;

    private void recvProceed()
    {
        // Between APIReadBegin and APIReadEnd the results stay in their ring, and a later step
        // takes them up.
        if (m_keepFlag || m_oneRecvBuff.stackSize() == 0)
        {
            return;
        }
        if (m_tmpCopyBuf.Length < m_oneRecvBuff.stackSize())
        {
            m_tmpCopyBuf = new byte[Math.Max(m_oneRecvBuff.stackSize(), 2 * m_tmpCopyBuf.Length)];
        }
        // Reading empties the ring, so an exception further down loses the rest of this batch.
        var from = new ByteReader(m_tmpCopyBuf.AsSpan(0, m_oneRecvBuff.read(m_tmpCopyBuf, m_oneRecvBuff.stackSize())));
        while (from.Left >= 2)
        {
            TakeResult(ref from);
            if (from.Failed)
            {
                throw new InvalidDataException("A result is too short.");
            }
        }
    }

    private void TakeResult(ref ByteReader from)
    {
        switch (from.U16())
        {
            case FS_RESULT_LOGIN:
                TakeLogin(ref from);
                break;
            case FS_RESULT_CONNECT_GS:
                int result = from.U8();
                from.Bytes(6);
                // A good result starts the wait afresh. Any other leaves the running wait as it
                // is, to end by its time limit in htmlUpProceed unless a record settles it first.
                if (result == RES_OK && !from.Failed)
                {
                    WaitForGameServer();
                }
                break;
            case FS_RESULT_SENDDATA:
                TakeRecords(ref from);
                break;
            default:
                (m_state, m_errorReason) = (THST_CONNECTFAIL, IRMQState.ERROR_REASON.RECV_PROCEED_UNKNOWN_CODE);
                break;
        }
    }

    private void TakeLogin(ref ByteReader from)
    {
        (int state, int reason) = (from.U16(), from.U16());
        ReadOnlySpan<byte> key = from.Bytes(ClientCommand.KeySize);
        from.Sz();
        if (from.Failed)
        {
            return;
        }
        // Copied because the span lies in m_tmpCopyBuf, which the next batch overwrites.
        m_sid = key.ToArray();
        if (state is FS_LOGIN_STATE_LOGINED or FS_LOGIN_STATE_RESESSION)
        {
            m_state = THST_UP;
            // The login POST already carried the request for the game server, so no separate one
            // is posted.
            WaitForGameServer();
            updateCycleHeartBeat(SoonerHeartbeat);
            m_errCount2 = 0;
            return;
        }
        m_upState = UPST_UNKNOWN;
        (m_state, m_errorReason) = reason switch
        {
            FS_LOGIN_REASON_SESSION_MAX => (THST_SESSION_MAX, IRMQState.ERROR_REASON.FS_LOGIN_STATE_SESSION_MAX),
            FS_LOGIN_REASON_MAINTENANCE => (THST_MAINTENANCE, IRMQState.ERROR_REASON.FS_LOGIN_STATE_MAINTENANCE),
            _ => (THST_CONNECTFAIL, IRMQState.ERROR_REASON.FS_LOGIN_STATE_ATTESTATION_FAILED),
        };
    }

    private void TakeRecords(ref ByteReader from)
    {
        int size = from.I32();
        if (size == 0)
        {
            // With a limit of 8 the ninth empty answer in a row fails the session.
            if (++m_errCheck > MostEmptyAnswers)
            {
                FailSession(IRMQState.ERROR_REASON.ERROR_COUNT_OVER);
            }
            return;
        }
        ReadOnlySpan<byte> records = from.Bytes(size);
        if (from.Failed)
        {
            // recvProceed still throws after this, but the added error can't replace the reason,
            // as checkErrorCount acts only in THST_UP and THST_CONNECTREQ.
            FailSession(IRMQState.ERROR_REASON.RECV_PROCEED_BUFF_READ_SIZE);
            return;
        }
        while (records.Length > 0)
        {
            if (!ServerFrame.TryNextRecord(ref records, out uint code, out ByteReader fields))
            {
                throw new InvalidDataException("A record is too short.");
            }
            // A code without a case is passed over, as TryNextRecord has already moved on to the
            // next record.
            switch (code)
            {
                case DPOH_SERVER_CONNECT_OK:
                    TakeConnected(ref fields);
                    break;
                case DPOH_SERVER_CONNECT_NG:
                    TakeRefusal(GameServerRefusal.Read(ref fields));
                    break;
                case DPOH_SERVER_SENDDATA:
                    if (!TakeGameData(ref fields))
                    {
                        return;
                    }
                    break;
            }
            if (fields.Failed)
            {
                throw new InvalidDataException($"The record {code:x} is too short.");
            }
        }
        m_errCheck = 0;
    }

    private void TakeConnected(ref ByteReader fields)
    {
        fields.U32();
        (uint id, uint pass) = (fields.U32(), fields.U32());
        // Id and pass change together or not at all, since MakePacket sends both.
        if (fields.Failed)
        {
            return;
        }
        (m_sessionId, m_sessionPass) = (id, pass);
        m_state = THST_UP;
        m_upState = UPST_CONNECTED;
        _retry.Clear();
        m_errCount2 = 0;
    }

    private void TakeRefusal(GameServerRefusal refusal)
    {
        m_upState = UPST_UNKNOWN;
        (m_mainteStartDate, m_mainteEndDate) = (refusal.MaintenanceStart, refusal.MaintenanceEnd);
        // Not an error yet: m_state stays as it is, nothing is posted in UPST_SECOND_REQUEST, and
        // htmlUpProceed asks again once the retry has ended. Only when the retries are used up
        // does this reason lead to THST_SESSIONSEC_MAX.
        if (refusal.Reason == REASON_SESSION_PERSEC_MAX && !_retry.IsUsedUp)
        {
            _retry.Start();
            m_upState = UPST_SECOND_REQUEST;
            return;
        }
        m_errorReason = refusal.Error;
        m_state = refusal.Reason switch
        {
            REASON_SESSION_PERSEC_MAX => THST_SESSIONSEC_MAX,
            REASON_SESSION_MAX => THST_SESSION_MAX,
            REASON_MAINTENANCE => THST_MAINTENANCE,
            REASON_SESSION_FAILED => THST_SESSION_FAILED,
            REASON_NO_SERVER => THST_NO_SERVER,
            _ => THST_CONNECTFAIL,
        };
    }

    /// <returns>False when the session has failed.</returns>
    private bool TakeGameData(ref ByteReader fields)
    {
        int size = fields.I32();
        // Checked before the write, so that a frame doesn't go in by halves. The room depends on
        // how fast the game reads, and a game that stops reading can end the session here.
        if (size < 0 || size > m_toClientRecvBuff.freeSize())
        {
            FailSession(IRMQState.ERROR_REASON.RECV_PROCEED_BUFF_FREE_SIZE);
            return false;
        }
        m_toClientRecvBuff.write(GameFrame.Whole(fields.Bytes(size)));
        return true;
    }
}
