namespace RMQ;

/// <summary>
/// The states of the engine, and what leads from one to the other:
/// <code>
/// READY                     CREATE_SESSION_RES_WAIT: a connect request, and the line is open
///                           SESSION_UP: a resume request, and the line is open
/// CREATE_SESSION_RES_WAIT   SESSION_UP: the front server has made a session
/// SESSION_UP                while the UPST states find a game server and stay with it
///                           ERR_INTERRUPTEDIO: the line broke, or said nothing for long; the session may still be there
/// ERR_INTERRUPTEDIO         READY: a resume request
/// the other errors          READY: a clean-up
/// </code>
/// </summary>
public abstract partial class SocketEngine
{
    /// <summary>Before the first clean-up.</summary>
    public const int THREADST_UNKNOWN = 0;

    /// <summary>A connect request is accepted.</summary>
    public const int THREADST_READY = 0x10010;

    /// <summary>The server has been asked for a session.</summary>
    public const int THREADST_CREATE_SESSION_RES_WAIT = 0x10021;

    /// <summary>The UPST states tell how far the game server is.</summary>
    public const int THREADST_SESSION_UP = 0x10030;

    // Errors stay until a clean-up; after an interruption a resume request will do.
    public const int THREADST_ERR_CONNECTFAIL = 0x20001;
    public const int THREADST_ERR_INTERRUPTEDIO = 0x20002;
    public const int THREADST_ERR_SOCKETCON = 0x20003;
    public const int THREADST_ERR_GSWAIT = 0x20004;
    public const int THREADST_ERR_NO_SERVER = 0x20005;
    public const int THREADST_ERR_SESSION_PERSEC_MAX = 0x20006;
    public const int THREADST_ERR_SESSION_FAILED = 0x20007;

    // Requests, carried out by the next step
    protected const int THREADCTRL_READY = 0;
    private const int THREADCTRL_CLEANUPREQ = 1;
    private const int THREADCTRL_CONNECTREQ = 2;
    private const int THREADCTRL_RESUMEREQ = 3;
    private const int THREADCTRL_CLEANUP2NDREQ = 4;
    protected const int THREADCTRL_CONNECTREQ_WAIT = 5;
    protected const int THREADCTRL_RESUMEREQ_WAIT = 6;
}
