namespace Wire;

/// <summary>The numbers that client and front server tell each other.</summary>
public static class FrontServerCodes
{
    // What a client frame carries
    public const int C2W_TCP_CMD_FILEACCESS = 1;
    public const int C2W_TCP_CMD_LOGIN = 2;
    public const int C2W_TCP_CMD_COMMAND = 3;
    public const int C2W_TCP_CMD_ECHO = 4;

    // Commands
    public const int FS_CMD_CONNECT_GS = 2;
    public const int FS_CMD_GSSENDDATA = 3;

    /// <summary>Only over web requests: what has the server for the client?</summary>
    public const int FS_CMD_GSGETREPONSE = 4;

    public const int FS_VERSION = 2;

    // Packets to the game server
    public const uint DPOH_CLIENT_REQUESTCONNECT = 0x10001;
    public const uint DPOH_CLIENT_SENDDATA = 0x30001;
    public const uint DPOH_CLIENT_HEARTBEAT = 0x30003;

    // Results
    public const int RESPONSE_OK = 200;
    public const int FS_RESULT_NOP = 0;
    public const int FS_RESULT_LOGIN = 1;
    public const int FS_RESULT_CONNECT_GS = 2;
    public const int FS_RESULT_SENDDATA = 3;
    public const int FS_RESULT_ECHO = 4;
    public const int RES_OK = 0;
    public const int RES_ERROR = 255;

    // How a login went
    public const int FS_LOGIN_STATE_LOGINED = 1;

    /// <summary>Back into a session that is still there.</summary>
    public const int FS_LOGIN_STATE_RESESSION = 2;
    public const int FS_LOGIN_STATE_PROCESSING = 3;

    /// <summary>The same, and the server tells where the character stands.</summary>
    public const int FS_LOGIN_STATE_RESESSION2 = 4;
    public const int FS_LOGIN_STATE_ERROR = 0xFFFF;
    public const int FS_LOGIN_REASON_MAINTENANCE = 0xFFFF;
    public const int FS_LOGIN_REASON_SESSION_MAX = 0xFFFE;
    public const int FS_LOGIN_REASON_SESSION_RESET = 0xFFEF;

    // Records of the game server
    public const uint DPOH_SERVER_CONNECT_OK = 0x10002;
    public const uint DPOH_SERVER_CONNECT_NG = 0x10003;
    public const uint DPOH_SERVER_RECONNECT_OK = 0x10004;
    public const uint DPOH_SERVER_SENDDATA_NOP = 0x30000;
    public const uint DPOH_SERVER_SENDDATA = 0x30002;

    // Why a game server refuses
    public const int REASON_INVALID = -1;
    public const int REASON_ATTESTATION_FAILED = 0;

    /// <summary>Too many connect at the same time; worth another try.</summary>
    public const int REASON_SESSION_PERSEC_MAX = 1;
    public const int REASON_SESSION_MAX = 2;
    public const int REASON_MAINTENANCE = 5;
    public const int REASON_SESSION_FAILED = 6;
    public const int REASON_AUTH_FALES = 7;
    public const int REASON_NO_SERVER = 8;
}
