using System.Diagnostics.CodeAnalysis;

namespace yxMobile;

/// <summary>
/// Opens, keeps and closes the connection to a game server while the player is outside the world. It shows nothing: its owner reads the
/// state. Main thread.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "It lives as long as the game; a clean-up ends its request.")]
public sealed partial class AutoConnect : IRMQObserver
{
    private USE_CONNECT m_useConnect;
    private Wish _wish;

    /// <summary>At the next connection the list of servers tells which game server.</summary>
    private bool m_useAliveGsId;

    /// <summary>A farewell that the connection has not taken yet.</summary>
    private (int Second, string From)? _farewell;

    /// <summary>What the owner wants.</summary>
    public enum USE_CONNECT
    {
        OFF = 0, ON = 1,

        /// <summary>Forget everything; the connection itself goes on.</summary>
        DETACH = 2, LOGOUT = 3
    }

    /// <summary>What the next frame begins with.</summary>
    private enum Wish
    {
        None, Start, End
    }

    /// <summary>Below 0: errors.</summary>
    public enum CONNECT_STATE
    {
        QLMR_AUTH_ACCOUNT_ERROR = -5, QLMR_AUTH_ERROR = -4, SEND_LOG_ERROR = -3, LOGOUT_ERROR = -2, CONNECT_ERROR = -1, CONNECTED_ERROR = -6,
        NONE = 0, CONNECTING = 1, LOGINING = 2, LOGOUTING = 3, SEND_LOGGING = 4, QLMR_AUTHING = 5, CONNECTED = 6, LOGOUT_COMPLETED = 7
    }

    public enum CONNECT_PHASE
    {
        NONE = 0, INIT = 1, CONNECT_WAIT = 2, LOGIN_WAIT = 3, CONNECTED = 4, CONNECT_ERROR = 5,
        QLMR_AUTH_RETRY = 8, QLMR_AUTH_WAIT = 9, QLMR_AUTH_ERROR = 10, QLMR_AUTH_ACCOUNT_ERROR = 11,
        LOGOUT_WAIT = 12, LOGOUT_COMPLETED = 13, CONNECTED_ERROR = 14, CONNECT_TYPE_CHANGE = 15, CONNECT_TYPE_CHANGE_INFO = 16,
        CONNECT_AUTH_START = 17, CONNECT_AUTH_RETRY = 18, CONNECT_AUTH_WAIT = 19, CONNECT_AUTH_ERROR = 20
    }

    public CONNECT_PHASE ConnectPhase { get; private set; } = CONNECT_PHASE.INIT;
    public CONNECT_STATE ConnectState { get; private set; }

    public USE_CONNECT UseConnect
    {
        get => m_useConnect;
        set
        {
            USE_CONNECT before = m_useConnect;
            m_useConnect = value;
            switch (value)
            {
                case USE_CONNECT.DETACH:
                    detachConnect();
                    break;
                case USE_CONNECT.ON when before != USE_CONNECT.ON:
                    startConnect();
                    break;
                case USE_CONNECT.OFF when before == USE_CONNECT.ON:
                    endConnect();
                    break;
                case USE_CONNECT.LOGOUT when before == USE_CONNECT.ON:
                    logoutConnect();
                    break;
            }
        }
    }

    /// <summary>Drops a connection that is still there.</summary>
    public void cleanup()
    {
        bool useAliveGsId = m_useAliveGsId;
        detachConnect();
        m_useAliveGsId = useAliveGsId;
        m_useConnect = USE_CONNECT.OFF;
        m_connectedConnectFailTrapMode = false;
        m_connectAuthApi?.Dispose();
        m_connectAuthApi = null;
        if (Connection.isInitialized() && Connection.getState() != IRMQState.IRMQ_STATE_READY)
        {
            Connection.cleanup();
        }
    }

    public void startConnect()
    {
        _wish = Wish.Start;
        (m_retryCount, m_waitStartTime) = (0, 0);
    }

    public void endConnect() => _wish = Wish.End;

    public void detachConnect()
    {
        Go(CONNECT_PHASE.NONE, CONNECT_STATE.NONE);
        _wish = Wish.None;
        m_useAliveGsId = false;
        m_lastErrorState = m_retryCount = 0;
        m_waitStartTime = 0;
        _farewell = null;
    }

    public void logoutConnect()
    {
        if (isConnected())
        {
            SayFarewell(-1, "logoutConnect");
        }
    }

    /// <summary>The server has let the player in.</summary>
    public void loginResultOK()
    {
        Go(CONNECT_PHASE.CONNECTED, CONNECT_STATE.CONNECTED);
        string gameUid = Game.getGameUid();
        Game.setGameUid(gameUid, true);
        Options.setLastGameUid(gameUid);
        Options.save(false);
    }

    /// <summary>The server has let the player go.</summary>
    public void logoutRequestOK() => Go(CONNECT_PHASE.LOGOUT_COMPLETED, CONNECT_STATE.LOGOUT_COMPLETED);

    public bool isConnected() => ConnectState == CONNECT_STATE.CONNECTED;

    public bool isConnecting() => ConnectState is CONNECT_STATE.CONNECTING or CONNECT_STATE.SEND_LOGGING or CONNECT_STATE.QLMR_AUTHING;

    public bool isError() => ConnectState < 0;

    public void useAliveGsId() => m_useAliveGsId = true;

    public void clearUseAliveGsId() => m_useAliveGsId = false;

    public void changeConnectPhase(CONNECT_PHASE phase) => ConnectPhase = phase;

    private void Go(CONNECT_PHASE phase, CONNECT_STATE state) => (ConnectPhase, ConnectState) = (phase, state);

    private void SayFarewell(int second, string from)
    {
        _farewell = (second, from);
        TryFarewell();
    }

    /// <summary>Again each frame until the connection takes it.</summary>
    private void TryFarewell()
    {
        if (_farewell is not { } farewell)
        {
            return;
        }
        if (!isConnected())
        {
            _farewell = null; // nobody hears it any more
            _wish = m_useConnect == USE_CONNECT.OFF ? Wish.End : _wish;
        }
        else if (Requests.logoutRequest_NoCtrl(farewell.Second, farewell.From))
        {
            _farewell = null;
            Go(CONNECT_PHASE.LOGOUT_WAIT, CONNECT_STATE.LOGOUTING);
        }
    }
}
