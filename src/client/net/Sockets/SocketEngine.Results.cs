/*
 * Carries out what the servers answer. TakeResult reads one result from a block: a login leads
 * through SessionIsUp to the wait for a game server, and records go to TakeRecords, where
 * TakeConnected ends that wait, TakeRefusal ends the attempt or begins a delayed retry, and
 * TakeGameData fills the ring that the game reads. The retry is finished by retryGsConnectProc,
 * which proceed calls in every frame. Readers note a short read in Failed, and the callers turn
 * that into an InvalidDataException that recvProceed catches. False from TakeResult gives up the
 * rest of the reply.
 */
using Wire;
using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What the servers answer, and what it does to the session.</summary>
public abstract partial class SocketEngine
{
    /// <summary>
    /// Counts and times the new attempts after a game server had too many sessions in one second;
    /// TakeConnected clears it.
    /// </summary>
    private readonly GameServerRetry _retry = new();

    /// <summary>The key of the session, 16 bytes; empty before the first login.</summary>
    private byte[] m_sid = [];
    /// <summary>
    /// This and the pass are set together by TakeConnected, and only when its record was read
    /// without a failure.
    /// </summary>
    private uint m_sessionId = uint.MaxValue;
    private uint m_sessionPass = uint.MaxValue;

    /// <summary>The server is asked to drop a session that is still there.</summary>
    private bool m_resetResession;
    /// <summary>
    /// Tells a fresh entry from a return to an old session once TakeConnected has run; a refusal by
    /// the game server sets it back to None.
    /// </summary>
    private IRMQState.SessionType m_sessionType;
    /// <summary>
    /// Both dates are replaced at every refusal by a game server, whatever its reason.
    /// </summary>
    private DateTime m_mainteStartDate;
    private DateTime m_mainteEndDate;

    /// <summary>Milliseconds since the server sent its last echo; -1 when that was answered.</summary>
    private int m_lastEchoTime = -1;

    public IRMQState.SessionType getSessionType() => m_sessionType;

    /// <returns>The earliest date when it is not known.</returns>
    public DateTime getMainteStartTime() => m_mainteStartDate;

    public DateTime getMainteEndTime() => m_mainteEndDate;

    /// <returns>False when the rest of the reply is worth nothing.</returns>
    private bool TakeResult(ref ByteReader from)
    {
        int code = from.U16();
        switch (code)
        {
            case FS_RESULT_NOP:
                break;
            case FS_RESULT_LOGIN:
                TakeLogin(ref from);
                break;
            case FS_RESULT_CONNECT_GS:
                int result = from.U8();
                from.Bytes(6);
                // Any other result changes nothing here; the limits in IsWaitTooLong still end a
                // wait that is going on.
                if (result == RES_OK)
                {
                    WaitForGameServer();
                }
                break;
            case FS_RESULT_SENDDATA:
                int size = from.I32();
                // A negative size counts as no records at all; one beyond the end of the block
                // makes the reader fail.
                ReadOnlySpan<byte> records = from.Bytes(Math.Max(size, 0));
                if (from.Failed)
                {
                    _report?.LogError("[FS_RESULT_SENDDATA]error m_oneRecvBuff read() readSize != recvSize");
                    _report?.LogError($"[FS_RESULT_SENDDATA]readSize:{from.Left} recvSize:{size}");
                    errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_BUFF_READ_SIZE, $"readSize={from.Left} recvSize={size}");
                    // The emptied reader ends the loop over this block, and true lets TakeBlocks
                    // go on with the next one.
                    from = default; // the rest of this block was part of the records
                    return true;
                }
                return TakeRecords(records);
            case FS_RESULT_ECHO:
                from.Bytes(5);
                // Compares the low 32 bits of the clock with the server's stamp, whichever is
                // ahead: 1000 against 400 gives 600, and so does 1000 against 1600. The cap keeps
                // a difference above int.MaxValue from turning negative in the cast, which would
                // read as "no echo to answer".
                m_lastEchoTime = (int)Math.Min(Math.Abs((long)unchecked((uint)Now) - from.U32()), int.MaxValue);
                from.Bytes(2);
                from.Bytes(from.I32());
                break;
            default:
                if (m_threadState == THREADST_ERR_CONNECTFAIL)
                {
                    break; // one line tells of it, however long the damaged part is
                }
                _report?.LogWarn($"[recvProceed]不明なDPOHコード: code={code:x}");
                // The length of an unknown result cannot be known, so what follows it cannot be
                // found reliably and the connection is given up.
                errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_UNKNOWN_CODE, $"code={code:x}");
                break;
        }
        // One check serves all the cases above, because a reader that ran short keeps Failed set.
        return !from.Failed ? true : throw new InvalidDataException($"The result {code} is too short.");
    }

    /// <summary>
    /// Reads all fields before it changes anything: after a short read it returns with the session
    /// as it was, and TakeResult throws.
    /// </summary>
    private void TakeLogin(ref ByteReader from)
    {
        (int state, int reason) = (from.U16(), from.U16());
        ReadOnlySpan<byte> key = from.Bytes(ClientCommand.KeySize);
        from.Sz();
        // The place is in the message only for this state, so it must not be read for others.
        SessionPlace? place = state == FS_LOGIN_STATE_RESESSION2 && KnowsOldSessions ? SessionPlace.TryRead(from.Bytes(from.U16())) : null;
        if (from.Failed)
        {
            return;
        }
        // Kept whatever the state says, even when the login is refused below. It is copied because
        // a span cannot be held in a field.
        m_sid = key.ToArray();
        switch (state)
        {
            case FS_LOGIN_STATE_LOGINED:
                _history.m_1stLogined = true;
                m_errCount = 0;
                m_resetResession = false;
                m_sessionType = IRMQState.SessionType.None;
                SessionIsUp();
                break;
            // A login has succeeded before in this history, so the session that the server still
            // has is taken as the client's own and goes on.
            case FS_LOGIN_STATE_RESESSION when _history.m_1stLogined:
                SessionIsUp();
                break;
            case FS_LOGIN_STATE_RESESSION:
                _report?.LogWarn("FS_LOGIN_STATE_RESESSION(2)");
                // Without an earlier login the old session is not taken over: this attempt fails,
                // and the flag is left for a later one.
                m_resetResession = true;
                Refuse(REASON_ATTESTATION_FAILED, IRMQState.ERROR_REASON.FS_LOGIN_STATE_RESESSION, "[FS_LOGIN_STATE_RESESSION]ATTESTATION_FAILED");
                break;
            // The answer is still to come. The state stays as it is, and since these bytes moved
            // m_lastRecvTime, the login's waiting time starts anew.
            case FS_LOGIN_STATE_PROCESSING when KnowsOldSessions:
                break;
            case FS_LOGIN_STATE_RESESSION2 when KnowsOldSessions:
                // A damaged place throws before the session is declared up.
                TakePlace(place ?? throw new InvalidDataException("The session's place is damaged."));
                m_resetResession = false;
                m_sessionType = IRMQState.SessionType.None;
                SessionIsUp();
                break;
            default:
                // Only the error state asks for the old session to be dropped; other refusals
                // withdraw that wish.
                m_resetResession = state == FS_LOGIN_STATE_ERROR;
                m_sessionType = IRMQState.SessionType.None;
                RefuseLogin(reason);
                break;
        }
    }

    private void SessionIsUp()
    {
        m_threadState = THREADST_SESSION_UP;
        WaitForGameServer();
        // The time spent on the login must not count as time without a heartbeat.
        m_cycleHeartBeatNotify = Now;
    }

    private void TakePlace(SessionPlace place)
    {
        // All three numbers or none: with world 3, channel 0 and game server 7 the place asked for
        // stays unchanged, rather than becoming a mixture of old and new.
        if (place is { World: not 0, Channel: not 0, GameServer: not 0 })
        {
            Asked = Asked with { m_worldId = place.World, m_channelId = place.Channel, m_gsId = place.GameServer };
        }
    }

    /// <summary>
    /// Translates the front server's reason into one of the REASON numbers that getReason returns.
    /// A reason without a case of its own is treated as a failed attestation, and its number is
    /// written to the log.
    /// </summary>
    private void RefuseLogin(int reason)
    {
        (string line, int kept, IRMQState.ERROR_REASON error, string memo) = reason switch
        {
            FS_LOGIN_REASON_SESSION_RESET =>
                ("session reset", REASON_ATTESTATION_FAILED, IRMQState.ERROR_REASON.FS_LOGIN_STATE_ATTESTATION_FAILED, "REASON_SESSION_RESET"),
            FS_LOGIN_REASON_SESSION_MAX => ("login max", REASON_SESSION_MAX, IRMQState.ERROR_REASON.FS_LOGIN_STATE_SESSION_MAX, "REASON_SESSION_MAX"),
            FS_LOGIN_REASON_MAINTENANCE => ("miantenance now", REASON_MAINTENANCE, IRMQState.ERROR_REASON.FS_LOGIN_STATE_MAINTENANCE, "REASON_MAINTENANCE"),
            _ => ($"unknoun: result={reason:x}", REASON_ATTESTATION_FAILED, IRMQState.ERROR_REASON.FS_LOGIN_STATE_ATTESTATION_FAILED,
                "REASON_ATTESTATION_FAILED"),
        };
        _report?.LogWarn(line);
        Refuse(kept, error, memo);
    }

    /// <summary>
    /// Refusals of the login and of the game server both end here. The reason goes into the shared
    /// history, where getReason finds it until a clean-up sets it to REASON_INVALID; state chooses
    /// the error that the game sees in getState.
    /// </summary>
    private void Refuse(int reason, IRMQState.ERROR_REASON error, string memo, int state = THREADST_ERR_CONNECTFAIL)
    {
        _history.m_reason = reason;
        m_upState = UPST_UNKNOWN;
        Fail(state, error, memo);
    }

    /// <summary>
    /// Returns false only when TakeGameData has given up the connection; the records, results and
    /// blocks behind it are then skipped.
    /// </summary>
    private bool TakeRecords(ReadOnlySpan<byte> records)
    {
        while (records.Length > 0)
        {
            if (!ServerFrame.TryNextRecord(ref records, out uint code, out ByteReader fields))
            {
                throw new InvalidDataException("A record is too short.");
            }
            switch (code)
            {
                case DPOH_SERVER_CONNECT_OK:
                // The condition belongs to this label alone. Where old sessions are not known,
                // this code falls to the default case and is only logged.
                case DPOH_SERVER_RECONNECT_OK when KnowsOldSessions:
                    TakeConnected(ref fields, again: code == DPOH_SERVER_RECONNECT_OK);
                    break;
                case DPOH_SERVER_CONNECT_NG:
                    TakeRefusal(ref fields);
                    break;
                case DPOH_SERVER_SENDDATA_NOP:
                    break;
                case DPOH_SERVER_SENDDATA:
                    if (!TakeGameData(ref fields))
                    {
                        return false;
                    }
                    break;
                default:
                    // Unlike an unknown result, an unknown record can be skipped, since
                    // TryNextRecord has already cut it off from the next one.
                    _report?.LogWarn($"[recvProceed]unknown type={code:x}");
                    break;
            }
            if (fields.Failed)
            {
                throw new InvalidDataException($"The record {code:x} is too short.");
            }
        }
        return true;
    }

    private void TakeConnected(ref ByteReader fields, bool again)
    {
        fields.U32();
        (uint id, uint pass) = (fields.U32(), fields.U32());
        // This tail is optional. It is read although nothing is kept, so that a tail cut short
        // sets Failed and the record is rejected.
        if (fields.Left > 0 && KnowsOldSessions)
        {
            fields.Sz(); // the zone's name, number and picture: the game learns them when it enters
            if (fields.Left > 0)
            {
                fields.I32();
                fields.I32();
            }
        }
        if (fields.Failed)
        {
            return;
        }
        (m_sessionId, m_sessionPass) = (id, pass);
        m_threadState = THREADST_SESSION_UP;
        // From now on sendProceed lets the queued game messages out.
        m_upState = UPST_CONNECTED;
        _retry.Clear();
        m_sessionType = again ? IRMQState.SessionType.Resession : IRMQState.SessionType.Normal;
        // Coming back into an old session counts as a login, so a later FS_LOGIN_STATE_RESESSION
        // is accepted. A plain connect leaves the flag as it was.
        _history.m_1stLogined |= again;
    }

    private void TakeRefusal(ref ByteReader fields)
    {
        GameServerRefusal refusal = GameServerRefusal.Read(ref fields);
        m_sessionType = IRMQState.SessionType.None;
        (m_mainteStartDate, m_mainteEndDate) = (refusal.MaintenanceStart, refusal.MaintenanceEnd);
        switch (refusal.Reason)
        {
            // The order of the two cases matters: while tries are left the session stays up and
            // waits; the case below takes over when they are used up.
            case REASON_SESSION_PERSEC_MAX when !_retry.IsUsedUp:
                TryGameServerLater();
                break;
            case REASON_SESSION_PERSEC_MAX:
                RefuseGame(refusal, "[DPOH_SERVER_CONNECT_NG]session per sec max", "[DPOH_SERVER_CONNECT_NG]SESSION_PERSEC_MAX",
                    THREADST_ERR_SESSION_PERSEC_MAX);
                break;
            case REASON_ATTESTATION_FAILED:
                RefuseGame(refusal, "[DPOH_SERVER_CONNECT_NG]Auth fail", "[DPOH_SERVER_CONNECT_NG]ATTESTATION_FAILED");
                break;
            case REASON_SESSION_MAX:
                RefuseGame(refusal, "[DPOH_SERVER_CONNECT_NG]login max", "[DPOH_SERVER_CONNECT_NG]SESSION_MAX");
                break;
            case REASON_MAINTENANCE:
                RefuseGame(refusal, $"[DPOH_SERVER_CONNECT_NG]miantenance now({m_mainteStartDate} - {m_mainteEndDate})", "REASON_MAINTENANCE");
                break;
            case REASON_SESSION_FAILED:
                RefuseGame(refusal, "[DPOH_SERVER_CONNECT_NG]session failed", "SESSION_FAILED",
                    KnowsOldSessions ? THREADST_ERR_SESSION_FAILED : THREADST_ERR_CONNECTFAIL);
                break;
            case REASON_AUTH_FALES:
                RefuseGame(refusal, "[DPOH_SERVER_CONNECT_NG]接続切替時のお釣り。またはサーバーではすでにログアウト済みなど", "AUTH_FALES");
                break;
            case REASON_NO_SERVER:
                RefuseGame(refusal,
                    $"[DPOH_SERVER_CONNECT_NG]ゲームサーバーが見つからない worldId={Asked.m_worldId} channelId={Asked.m_channelId} gsId={Asked.m_gsId}",
                    "NO_SERVER", THREADST_ERR_NO_SERVER);
                break;
            default:
                RefuseGame(refusal, $"[DPOH_SERVER_CONNECT_NG]unknoun: result={refusal.Reason:x} last_url=", $"{refusal.Reason:x}");
                break;
        }
    }

    private void RefuseGame(GameServerRefusal refusal, string line, string memo, int state = THREADST_ERR_CONNECTFAIL)
    {
        _report?.LogWarn(line);
        Refuse(refusal.Reason, refusal.Error, memo, state);
    }

    /// <summary>
    /// Keeps the session with the front server and only puts off the game server.
    /// UPST_SECOND_REQUEST is also the state in which secondConnectReq may name another server, so
    /// the game can do that during the wait.
    /// </summary>
    private void TryGameServerLater()
    {
        _history.m_reason = REASON_SESSION_PERSEC_MAX;
        _retry.Start();
        m_threadState = THREADST_SESSION_UP;
        m_upState = UPST_SECOND_REQUEST;
        _report?.LogWarn($"[DPOH_SERVER_CONNECT_NG]retry session per sec max: {_retry.m_retryGsConnectCnt} wait={_retry.m_retryGsConnectWaitSec} sec");
    }

    private void retryGsConnectProc()
    {
        if (_retry.End())
        {
            // If the state has changed during the wait, for example through cleanup2nd or
            // secondConnectReq, that newer wish stands.
            m_upState = m_upState == UPST_SECOND_REQUEST ? UPST_CONNECT_GS : m_upState;
        }
        else if (_retry.m_retryGsConnectFlag)
        {
            // proceed calls WatchSilence after this, which would otherwise interrupt the session
            // during a long wait.
            m_lastRecvTime = Now; // this silence was agreed on
        }
    }

    private bool TakeGameData(ref ByteReader fields)
    {
        int size = fields.I32();
        // Tested for every record, because several in one reply share what is left of the ring.
        if (size < 0 || size > m_convertedRecvBuff.freeSize())
        {
            _report?.LogError($"[DPOH_SERVER_SENDDATA]プロトコルバッファの最大サイズ以上のデータです。dataSize={size} m_convertedRecvBuff.size={m_convertedRecvBuff.size()}");
            errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_DATA_SIZE, $"dataSize={size}");
            return false;
        }
        // Only the undamaged messages at the front reach the ring, so the game never starts
        // reading in the middle of one: of 300 bytes with 200 whole, 200 are written and 100
        // dropped. The connection goes on all the same.
        ReadOnlySpan<byte> frames = fields.Bytes(size), whole = GameFrame.Whole(frames);
        m_convertedRecvBuff.write(whole);
        if (whole.Length < frames.Length)
        {
            _report?.LogError($"[DPOH_SERVER_SENDDATA]a damaged message and all behind it are left out. dataSize={size} whole={whole.Length}");
        }
        return true;
    }
}
