/*
 * Decides in each step what to post or which answer to collect. htmlUpProceed logs in while
 * m_state is THST_CONNECTREQ; once that is THST_UP, upProceed goes by m_upState. m_gameHttpCase
 * tells which POST is on its way: methodPOSTAccess sets it, and HasEnded sets it back when the
 * answer is in or has failed. methodPOSTLoading then moves the results into m_oneRecvBuff, from
 * where recvProceed lets them change the two states.
 */
using Wire;
using static RMQ.UpState;
using static Wire.FrontServerCodes;

namespace RMQ;

/// <summary>What is posted next. One POST is on its way at a time.</summary>
public sealed partial class RMQHttpThread
{
    // What is on its way
    private const int HTTP_GAMECASE_ACCESS = 1; // nothing
    private const int HTTP_GAMECASE_LOADLOGIN = 2;
    private const int HTTP_GAMECASE_LOADHEART = 3;
    private const int HTTP_GAMECASE_LOADFSGS = 4;
    private const int HTTP_GAMECASE_LOADCOM1 = 5;
    private const int HTTP_GAMECASE_LOADCOM2 = 6;

    // Milliseconds
    private const int CYCLE_HEARTBEART_NOTIFY = 10000;
    private const int SENDWAITTIMEMS = 1000;
    private const int LongestOverfill = 60000;

    /// <summary>After an answer that may have more behind it, the next heartbeat comes so much earlier.</summary>
    private const int SoonerHeartbeat = 5000;

    /// <summary>Steps that the game has for its notices before the connection goes on without them.</summary>
    private const int LongestWindow = 100;

    private readonly GameServerRetry _retry = new();
    private int m_gameHttpCase = HTTP_GAMECASE_ACCESS;
    private long m_connectWaitGsStartTime;

    /// <summary>0 makes a heartbeat due at once.</summary>
    private long m_cycleHeartBeatNotify;
    private long ms_lastSendTime;

    /// <summary>When the ring became nearly full; 0 while it is not.</summary>
    private long m_sendBufferLotTimer;

    /// <summary>The game may write its periodic notices.</summary>
    private bool m_sendWait = true;
    private bool breakflag = true;
    private int breakCount;

    public bool sendWaitTest() => m_sendWait;

    public void sendWaitClear() => m_sendWait = false;

    public void setForceHeartBeat(bool force) => m_cycleHeartBeatNotify = force ? 0 : m_cycleHeartBeatNotify;

    private void htmlUpProceed()
    {
        // m_upState stays on the wait after this failure, so without the look at THST_CONNECTFAIL
        // every later step would call LengthenSecondWait again.
        if (m_upState == UPST_CONNECT_GS_WAIT && m_state != THST_CONNECTFAIL && Now - m_connectWaitGsStartTime >= History.m_timeoutGsWaitTime2)
        {
            (m_state, m_errorReason) = (THST_CONNECTFAIL, IRMQState.ERROR_REASON.CONNECT_GS_WAIT1);
            History.LengthenSecondWait();
            return;
        }
        if (m_state == THST_CONNECTREQ)
        {
            LogIn();
        }
        else if (m_state == THST_UP && (m_gameHttpCase != HTTP_GAMECASE_ACCESS || !LetsGameWrite()))
        {
            // A refused request is repeated with the same _asked once the retry has ended.
            if (_retry.End() && m_upState == UPST_SECOND_REQUEST)
            {
                m_upState = UPST_CONNECT_GS;
            }
            upProceed();
            WatchOverfill();
        }
    }

    /// <returns>True while the game has its turn.</returns>
    private bool LetsGameWrite()
    {
        m_sendWait |= breakflag;
        breakflag = false;
        // The window ends when the game calls sendWaitClear, or else in the 100th step. In the
        // second case m_sendWait is still true, which makes sendHeartBeat ask for responses.
        // Either way this step goes on to upProceed, and the next one without a POST under way
        // opens a new window.
        if (m_sendWait && ++breakCount < LongestWindow)
        {
            return true;
        }
        breakCount = 0;
        breakflag = true;
        return false;
    }

    /// <summary>
    /// The state stays THST_CONNECTREQ until a login result changes it, so a failed POST is
    /// followed by another login in the next step. Each failure counts 4, so two in a row make 8,
    /// which is over MostErrors, and end the attempt.
    /// </summary>
    private void LogIn()
    {
        if (m_gameHttpCase == HTTP_GAMECASE_ACCESS)
        {
            m_sendBuff.cleanup();
            m_oneRecvBuff.cleanup();
            _asked.MakeSessionCreate(MakeConnectGs()).Write(_request.Clear());
            methodPOSTAccess(".lgn", HTTP_GAMECASE_LOADLOGIN);
        }
        else if (HasEnded())
        {
            methodPOSTLoading();
            updateCycleHeartBeat(SoonerHeartbeat);
        }
    }

    private void upProceed()
    {
        if (m_upState is UPST_UNKNOWN or UPST_SECOND_REQUEST)
        {
            return;
        }
        if (!Util.isNetworkEnable())
        {
            // 100 is above both limits of checkErrorCount, which fails the session in this same
            // step with CHECK_ERROR_COUNT2.
            m_errCount2 += 100; // no use to wait
            return;
        }
        switch (m_upState)
        {
            case UPST_CONNECT_GS:
                MakeConnectGs().WriteCommand(_request.Clear(), m_sid);
                methodPOSTAccess(".cmd", HTTP_GAMECASE_LOADCOM1);
                WaitForGameServer();
                break;
            case UPST_CONNECT_GS_WAIT when m_gameHttpCase == HTTP_GAMECASE_LOADCOM1:
                if (HasEnded())
                {
                    // Results start the wait afresh, so the time that the POST took is not lost
                    // from it.
                    m_connectWaitGsStartTime = methodPOSTLoading() > 0 ? Now : m_connectWaitGsStartTime;
                    updateCycleHeartBeat(SoonerHeartbeat);
                }
                break;
            case UPST_CONNECTED when m_gameHttpCase == HTTP_GAMECASE_LOADCOM2:
                EndSendData();
                break;
            case UPST_CONNECTED when m_gameHttpCase == HTTP_GAMECASE_ACCESS && HasMessages:
                // Until more than a second has passed since the last send, nothing is posted, not
                // even a heartbeat.
                if (Now - ms_lastSendTime > SENDWAITTIMEMS)
                {
                    SendData();
                }
                break;
            default:
                // Also serves UPST_CONNECT_GS_WAIT once the request is answered: the answers to
                // these POSTs can bring the record that says whether the game server is ready.
                // Waiting messages stay queued while such a POST is on its way.
                sendHeartBeat();
                break;
        }
    }

    private void WaitForGameServer()
    {
        m_upState = UPST_CONNECT_GS_WAIT;
        m_connectWaitGsStartTime = Now;
    }

    private void sendHeartBeat()
    {
        switch (m_gameHttpCase)
        {
            case HTTP_GAMECASE_LOADFSGS or HTTP_GAMECASE_LOADHEART:
                // Worked out before HasEnded, which sets m_gameHttpCase back.
                int sooner = m_gameHttpCase == HTTP_GAMECASE_LOADFSGS ? SoonerHeartbeat : 0;
                if (HasEnded() && methodPOSTLoading() > 0)
                {
                    updateCycleHeartBeat(sooner);
                }
                break;
            // m_sendWait is still set here only when the window ran out, and then the heartbeat
            // clock is not looked at.
            case HTTP_GAMECASE_ACCESS when m_sendWait:
                sendFsGsGetResponse();
                break;
            case HTTP_GAMECASE_ACCESS when m_cycleHeartBeatNotify == 0 || Now - m_cycleHeartBeatNotify >= CYCLE_HEARTBEART_NOTIFY:
                updateCycleHeartBeat();
                MakePacket(DPOH_CLIENT_HEARTBEAT, default);
                methodPOSTAccess(".cmd", HTTP_GAMECASE_LOADHEART);
                break;
        }
    }

    /// <summary>Asks what the server has for the client.</summary>
    private void sendFsGsGetResponse()
    {
        int command = ClientCommand.Open(_request.Clear(), m_sid, FS_CMD_GSGETREPONSE);
        _request.U16(_asked.m_gsId);
        ClientCommand.Close(_request, command);
        methodPOSTAccess(".cmd", HTTP_GAMECASE_LOADFSGS);
    }

    /// <summary>
    /// Sets the clock back: with 5000 the next heartbeat is due after 5 seconds instead of 10.
    /// </summary>
    private void updateCycleHeartBeat(int sooner = 0) => m_cycleHeartBeatNotify = Now - sooner;

    private void WatchOverfill()
    {
        // While a POST is on its way the timer is neither started, cleared nor judged.
        if (m_gameHttpCase != HTTP_GAMECASE_ACCESS)
        {
            return;
        }
        // Divides first, in whole numbers: a ring of 65536 bytes gives 655 * 70 = 45850.
        if (m_sendBuff.stackSize() < m_sendBuff.size() / 100 * 70)
        {
            m_sendBufferLotTimer = 0;
        }
        else if (m_sendBufferLotTimer == 0)
        {
            m_sendBufferLotTimer = Now;
        }
        else if (Now - m_sendBufferLotTimer >= LongestOverfill)
        {
            FailSession(IRMQState.ERROR_REASON.SEND_PROCEED_BUFFER_OVER_TIME);
        }
    }

    private ConnectGs MakeConnectGs() => _asked.MakeConnectGs("&encoding=UTF8");
}
