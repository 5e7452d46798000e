/*
 * Receives once a step: recvProceed lets the derived class put what has arrived into
 * m_DPOPRecvBuff, checks the waiting times, cuts at most one frame out of that ring and gives its
 * reply to TakeBlocks, which feeds the results to TakeResult. A frame is only peeked at until it
 * is whole, acceptable and has room in m_convertedRecvBuff; then it moves to m_tmpResponseBuf,
 * where its checksum is tested. Outside its two receiving states recvProceed does nothing, so
 * bytes left in the ring stay untouched there.
 */
using Wire;
using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>Takes the server's frames apart, one a step, and gives up on servers that do not answer.</summary>
public abstract partial class SocketEngine
{
    /// <summary>
    /// Holds one frame and is used again for the next, so the reply that TryTakeFrame gives out is
    /// valid only until its next call.
    /// </summary>
    private byte[] m_tmpResponseBuf = [];
    private Thrift _thrift;

    /// <summary>Bytes of a whole frame for which the game has no room yet; 0 when there is none.</summary>
    private int _waitingSize;

    /// <summary>Bytes of the frame that is arriving; 0 when there is none.</summary>
    private int m_recvWaitSize;
    /// <summary>
    /// IsWaitTooLong measures the whole wait for a game server from here, whatever arrives
    /// meanwhile.
    /// </summary>
    private long m_connectWaitGsStartTime;

    private void recvProceed()
    {
        if (m_threadState is not (THREADST_SESSION_UP or THREADST_CREATE_SESSION_RES_WAIT))
        {
            return;
        }
        try
        {
            // The order counts: new bytes move m_lastRecvTime before the silence is judged, so an
            // answer that came in this very step is not called late.
            if (TakeArrived() && !IsWaitTooLong() && TryTakeFrame(out ReadOnlySpan<byte> reply))
            {
                TakeBlocks(reply);
            }
        }
        catch (Exception e)
        {
            ReceivingFailed(e);
        }
    }

    /// <summary>Hands all that has arrived to <see cref="TakeBytes"/>, as far as there is <see cref="Room"/>.</summary>
    /// <returns>False when the connection has failed.</returns>
    protected abstract bool TakeArrived();

    /// <summary>The line broke, or what came over it makes no sense.</summary>
    protected abstract void ReceivingFailed(Exception e);

    /// <summary>Bytes that can be taken now.</summary>
    protected int Room => m_DPOPRecvBuff.freeSize();

    /// <summary>Bytes that can be taken when all before them is gone.</summary>
    protected int MostRoom => m_DPOPRecvBuff.size();

    /// <returns>False when the connection has failed.</returns>
    protected bool TakeBytes(ReadOnlySpan<byte> bytes)
    {
        // Nothing arrived is no failure, but no sign of life either: the clocks below must not
        // move.
        if (bytes.Length == 0)
        {
            return true;
        }
        _traffic.addRecvBytes(bytes.Length);
        if (!m_DPOPRecvBuff.write(bytes))
        {
            return RefuseBytes(bytes.Length);
        }
        // m_lastRecvTime is also moved by ComeBack and by the retry wait, while _lastRecv keeps
        // the time of real bytes for the date texts.
        _lastRecv = m_lastRecvTime = Now;
        // WatchSilence raises this count with each interruption and ends the session at the limit;
        // bytes prove that the line works, so counting starts again.
        m_errCount = 0;
        return true;
    }

    protected bool RefuseBytes(int size)
    {
        _report?.LogError($"m_DPOPRecvBuff.write()失敗 freeSize={m_DPOPRecvBuff.freeSize()} size={size}");
        errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_WRITE_BUFFER, $"size={size}");
        return false;
    }

    /// <summary>
    /// Judges the wait for the login and two waits for the game server. On a time-out it fails the
    /// connection first and then calls the matching Lengthen method of _history, which holds the
    /// limits for all connections of this kind.
    /// </summary>
    private bool IsWaitTooLong()
    {
        long silence = Now - m_lastRecvTime;
        if (m_threadState == THREADST_CREATE_SESSION_RES_WAIT)
        {
            if (silence < _history.m_timeoutFsLoginTime)
            {
                return false;
            }
            _report?.LogError("WEBSOCKET: ログイン要求返答なし");
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.SESSION_CREATE_TIMEOUT, $"diffTime={silence}");
            _history.LengthenLoginWait();
            return true;
        }
        if (m_upState != UPST_CONNECT_GS_WAIT)
        {
            return false;
        }
        // Needs silence and no unanswered echo: a value of 0 or more in m_lastEchoTime lifts this
        // limit, but not the one below.
        if (silence >= _history.m_timeoutGsWaitTime && m_lastEchoTime < 0)
        {
            _report?.LogError("WEBSOCKET: GS接続返答なし(1)");
            Fail(THREADST_ERR_GSWAIT, IRMQState.ERROR_REASON.CONNECT_GS_WAIT1, $"diffTime={silence}");
            _history.LengthenGameServerWait();
            return true;
        }
        long waited = Now - m_connectWaitGsStartTime;
        if (waited >= _history.m_timeoutGsWaitTime2)
        {
            _report?.LogError("WEBSCOKET: GS接続返答なし(2)");
            Fail(THREADST_ERR_CONNECTFAIL, IRMQState.ERROR_REASON.CONNECT_GS_WAIT2, $"waitDiffTime={waited}");
            _history.LengthenSecondWait();
            return true;
        }
        return false;
    }

    /// <summary>A frame stays in the ring until it is whole and the game has room for all of it.</summary>
    private bool TryTakeFrame(out ReadOnlySpan<byte> reply)
    {
        reply = default;
        Span<byte> first = stackalloc byte[ServerFrame.MostHead];
        int got = m_DPOPRecvBuff.read_noClear(first);
        // Without a readable head there is no frame to measure, and getProgress then shows 0.
        m_recvWaitSize = 0;
        if (!ServerFrame.TryReadHead(first[..got], out ServerFrameHead head))
        {
            return false;
        }
        int held = m_DPOPRecvBuff.stackSize();
        m_recvWaitSize = (int)Math.Min(head.WholeSize, int.MaxValue);
        // Waiting helps only if the frame can fit into the ring at all; a larger one falls through
        // to the error below, or it would block the ring for good.
        if (held < head.WholeSize && head.WholeSize <= m_DPOPRecvBuff.size())
        {
            return false;
        }
        // The second test catches a reply size that contradicts the frame's own length: behind the
        // head there must be the reply and 2 bytes of checksum. The 2L makes the sum 64 bits wide,
        // so a huge size cannot wrap around.
        if (held < head.WholeSize || held - head.Size < head.ReplySize + 2L)
        {
            _report?.LogError($"2+size({head.ReplySize}) > stackSize({held})");
            errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_BUFF_STACK_SIZE, $"size={head.ReplySize} stackSize={held}");
            return false;
        }
        if (!IsGood(head))
        {
            return false;
        }
        int size = (int)head.ReplySize;
        // The reply's size is the room asked for the game data in it. initialize gives both rings
        // the same size, so a frame that fits the first finds room here once the game has read
        // enough; until then it is peeked at again in every step.
        if (m_convertedRecvBuff.freeSize() < size)
        {
            if (_waitingSize != size)
            {
                _waitingSize = size;
                _report?.LogWarn($"size > m_convertedRecvBuff.freeSize size={size} freeSize={m_convertedRecvBuff.freeSize()}"); // once, not in every step
            }
            return false;
        }
        _waitingSize = 0;
        int all = head.Size + size + 2;
        // A buffer that _thrift finds too long is swapped for one of the usual length; the next
        // test enlarges that again if this frame needs more.
        if (_thrift.IsTooLong(m_tmpResponseBuf.Length, all))
        {
            m_tmpResponseBuf = new byte[Thrift.Usual];
        }
        if (m_tmpResponseBuf.Length < all)
        {
            // At least doubles, so that slowly growing frames do not cost a new array each time:
            // from 5000 bytes, a frame of 6000 leads to 10000.
            m_tmpResponseBuf = new byte[Math.Max(all, 2 * m_tmpResponseBuf.Length)];
        }
        m_DPOPRecvBuff.read(m_tmpResponseBuf, all);
        reply = m_tmpResponseBuf.AsSpan(head.Size, size);
        int sum = Util.getShortFromByte(m_tmpResponseBuf, all - 2);
        // The checksum covers the head as well as the reply. With a head of 12 and a reply of 100
        // bytes, all is 114: the reply is at 12 to 111, the sum at 112 and 113, and bytes 0 to 111
        // are summed.
        int right = Crc16.Of(m_tmpResponseBuf.AsSpan(0, all - 2)), before = head.Size - 6;
        return sum == right || RefuseSum(
            $"recvProceed: nlen={head.WholeSize - before - 2} add={before} ofs={head.Size} size={size} dsum2({sum:x}) != dsum2L({right:x})");
    }

    private bool IsGood(ServerFrameHead head)
    {
        if (head.ResponseCode != RESPONSE_OK)
        {
            _report?.LogWarn($"rspc({head.ResponseCode}) != 200 skipdata! size={head.WholeSize}");
            // Right after a come-back a bad answer only interrupts the session, so that resumeReq
            // can go on with it. The flag is used up by this; the next bad answer goes to
            // errorDisconnect unless ComeBack has set it again.
            if (m_errorResumeMode && m_resumeAfter1stRecv)
            {
                _report?.LogWarn("resumeAfter1stRecv");
                m_threadState = THREADST_ERR_INTERRUPTEDIO;
                m_resumeAfter1stRecv = false;
            }
            else
            {
                errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_RESPONSE_CODE, $"rspc={head.ResponseCode}");
            }
            return false;
        }
        if (head.ReplySize < ServerFrame.LeastReply)
        {
            _report?.LogWarn($"sizeが6以下。size={head.ReplySize}");
            errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_RECV_BLOCK_SIZE, $"size={head.ReplySize}");
            return false;
        }
        return true;
    }

    /// <summary>
    /// Returns false in any case, so that TryTakeFrame can use it as the last part of its result.
    /// </summary>
    private bool RefuseSum(string what)
    {
        _report?.LogWarn(what);
        errorDisconnect(IRMQState.ERROR_REASON.RECV_PROCEED_CHECK_SUM, "");
        return false;
    }

    /// <summary>What the blocks before a damaged one have done stays done.</summary>
    private void TakeBlocks(ReadOnlySpan<byte> reply)
    {
        ReadOnlySpan<byte> whole = reply;
        while (reply.Length > 0)
        {
            // Taken before TryNextBlock moves reply on, for the error line: with 20 of 50 bytes
            // left, the block starts at 30. There the block is read anew as a 4-byte length, the
            // data and a 2-byte sum.
            int at = whole.Length - reply.Length;
            if (!ServerFrame.TryNextBlock(ref reply, out ReadOnlySpan<byte> results))
            {
                var block = new ByteReader(whole[at..]);
                int length = block.I32();
                block.Bytes(length);
                RefuseSum($"recvProceed: bofs={at} dlen={length} dsum({block.U16():x}) != dsumL({Crc16.Of(results):x})");
                return;
            }
            // A block may hold several results in a row. TakeResult consumes at least the code or
            // throws, so the loop comes to an end.
            var from = new ByteReader(results);
            while (from.Left > 0)
            {
                if (!TakeResult(ref from))
                {
                    return;
                }
            }
        }
    }
}
