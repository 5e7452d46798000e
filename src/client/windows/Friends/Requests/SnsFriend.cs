namespace yxMobile;

/// <summary>Sends one request for friendship on the platform at a time, again and again until the server answers or the tries are used up.</summary>
public sealed class SnsFriend
{
    private const int SV_COMMAND_FRIEND_REQUEST_RESPONSE = 3, Accepted = 1;
    private const int REQUEST_TIMEOUT = 5000; // milliseconds
    private const int REQUEST_RETRY_LIMIT = 3;

    /// <summary>Names the request on the platform. It stays after the end, so that the same one is not sent again.</summary>
    private string? m_greetingKey;
    private long m_startTime;
    private int m_retryCnt;

    public enum State
    {
        NONE, REQUEST, OK, ERROR
    }

    private State _state;

    public State getState() => _state;

    public void resetState() => _state = State.NONE;

    public void cleanup()
    {
        resetState();
        (m_greetingKey, m_startTime, m_retryCnt) = (null, 0, 0);
    }

    /// <returns>False when it could not be sent; it is tried again all the same.</returns>
    [Spare]
    public bool requestSnsFriendRequest(string greetingKey)
    {
        if (greetingKey == m_greetingKey)
        {
            return true;
        }
        (m_greetingKey, m_retryCnt, _state) = (greetingKey, 0, State.REQUEST);
        return Send();
    }

    public void proceed()
    {
        if (getState() != State.REQUEST || JavaSystem.currentTimeMillisStatic() - m_startTime <= REQUEST_TIMEOUT)
        {
            return;
        }
        if (m_retryCnt < REQUEST_RETRY_LIMIT)
        {
            m_retryCnt++;
            Send();
        }
        else
        {
            _state = State.ERROR;
        }
    }

    public void recvCommandNotify(byte[] bytes, int start, int length)
    {
        var body = new BinaryAdapter(bytes, start, length);
        if (body.readInt32() != SV_COMMAND_FRIEND_REQUEST_RESPONSE)
        {
            return; // errors and lists have nothing for this
        }
        bool isAccepted = body.readInt8() == Accepted;
        body.readString8S(); // not used
        if (getState() == State.REQUEST && body.readString8S() == m_greetingKey)
        {
            _state = isAccepted ? State.OK : State.ERROR;
        }
    }

    private bool Send()
    {
        m_startTime = JavaSystem.currentTimeMillisStatic();
        return Requests.clientSnsFriendRequest(m_greetingKey!);
    }
}
