namespace RMQ;

/// <summary>What all connections have in common: their states and errors.</summary>
public class IRMQState
{
    /// <summary>Before the first clean-up.</summary>
    public const int IRMQ_STATE_UNKNOWN = 0;
    public const int IRMQ_STATE_INITIALIZED = 1;

    /// <summary>A connect request is accepted.</summary>
    public const int IRMQ_STATE_READY = 2;
    public const int IRMQ_STATE_CONNECTING = 3;

    /// <summary>Messages may be written and read.</summary>
    public const int IRMQ_STATE_UP = 4;

    /// <summary>From here on: errors.</summary>
    public const int IRMQ_STATE_CONNECTFAIL = 5;

    /// <summary>A resume request may go on with the session.</summary>
    public const int IRMQ_STATE_INTERRUPTEDIO = 6;
    public const int IRMQ_STATE_CONNECTFAIL_CODE = 7;
    public const int IRMQ_STATE_CONNECTDOWN = 16;

    /// <summary>The server has all the sessions it takes.</summary>
    public const int IRMQ_STATE_CONGESTION = 17;

    /// <summary>The servers are closed for maintenance.</summary>
    public const int IRMQ_STATE_MEAINTENANCE = 18;
    public const int IRMQ_STATE_SESSION_FAILED = 19;
    public const int IRMQ_STATE_CONNECTDOWN30 = 20;
    public const int IRMQ_STATE_SOCKETCON = 21;

    /// <summary>Too many players connect at the same time.</summary>
    public const int IRMQ_STATE_SESSION_PER_SEC_MAX = 22;

    /// <summary>The game server did not answer in time.</summary>
    public const int IRMQ_STATE_GSWAIT = 32;
    public const int IRMQ_STATE_NO_SERVER = 48;
    public const int IRMQ_STATE_QUICK_LOGIN_TIMEOUT = 65;
    public const int IRMQ_STATE_ONMAP_TIMEOUT = 66;

    public enum NET_TYPE
    {
        /// <summary>Lasting, a WebSocket too.</summary>
        TCP,
        HTTP
    }

    /// <summary>How the game server took the client in.</summary>
    public enum SessionType
    {
        None, Normal,

        /// <summary>Back into a session that was still there.</summary>
        Resession
    }

    public enum ERROR_REASON
    {
        NONE, TIMEOUT_READ_TIME, SEND_PROCEED, SEND_ECHO, SESSION_CREATE_REQ, SEND_NET, READ, SESSION_CREATE_TIMEOUT, CONNECT_GS_WAIT1,
        CONNECT_GS_WAIT2, FS_LOGIN_STATE_RESESSION, FS_LOGIN_STATE_MAINTENANCE, FS_LOGIN_STATE_SESSION_MAX, FS_LOGIN_STATE_ATTESTATION_FAILED,
        THREADCTRL_CLEANUP2NDREQ, SEND_PROCEED_READ_SIZE, SEND_PROCEED_READ_SIZE2, SEND_PROCEED_READ_SIZE3, SEND_PROCEED_BUFFER_OVER_TIME,
        RECV_PROCEED_WRITE_BUFFER, RECV_PROCEED_BUFF_STACK_SIZE, RECV_PROCEED_RECV_BLOCK_SIZE, RECV_PROCEED_CHECK_SUM, RECV_PROCEED_RESPONSE_CODE,
        RECV_PROCEED_BUFF_READ_SIZE, RECV_PROCEED_WRITE_CONVERTED_BUFF, RECV_PROCEED_DATA_SIZE, RECV_PROCEED_UNKNOWN_CODE,
        RECV_PROCEED_BUFF_FREE_SIZE, CONNECT_NG_ATTESTATION_FAILED, CONNECT_NG_SESSION_PERSEC_MAX, CONNECT_NG_SESSION_MAX, CONNECT_NG_MAINTENANCE,
        CONNECT_NG_SESSION_FAILED, CONNECT_NG_AUTH_FAILED, CONNECT_NG_NO_SERVER, CONNECT_NG_UNKNOWN, ERROR_COUNT_OVER, CHECK_ERROR_COUNT1,
        CHECK_ERROR_COUNT2, CONNECT_REQ, SOCKET_CLOSED_ERR_COUNT, SOCKET_CLOSED_NET_DISABLED
    }
}
