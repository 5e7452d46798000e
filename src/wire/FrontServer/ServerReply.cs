using static Wire.FrontServerCodes;

namespace Wire;

/// <summary>Whole frames of the front server, each with one result.</summary>
public static class ServerReply
{
    /// <param name="state">One of the FS_LOGIN_STATE numbers.</param>
    /// <param name="reason">One of the FS_LOGIN_REASON numbers when it failed.</param>
    /// <param name="place">With FS_LOGIN_STATE_RESESSION2.</param>
    public static void Login(ByteWriter to, int state, int reason, ReadOnlySpan<byte> sessionKey, SessionPlace? place = null)
    {
        (int frame, int block) = Open(to, C2W_TCP_CMD_LOGIN);
        to.U16(FS_RESULT_LOGIN).U16(state).U16(reason).Bytes(sessionKey).Sz("");
        if (state == FS_LOGIN_STATE_RESESSION2)
        {
            var data = new ByteWriter();
            (place ?? new()).Write(data);
            to.U16(data.Length).Bytes(data.Written);
        }
        Close(to, frame, block);
    }

    /// <summary>The request for a game server was passed on, or not.</summary>
    public static void ConnectGs(ByteWriter to, bool passedOn)
    {
        (int frame, int block) = Open(to, C2W_TCP_CMD_COMMAND);
        to.U16(FS_RESULT_CONNECT_GS).U8(passedOn ? RES_OK : RES_ERROR).U16(0).U16(0).U16(0);
        Close(to, frame, block);
    }

    /// <summary>The game server has taken the player in.</summary>
    /// <param name="again">Into a session that was still there.</param>
    public static void Connected(ByteWriter to, uint sessionId, uint pass, bool again = false)
    {
        Records records = Records.Open(to, again ? DPOH_SERVER_RECONNECT_OK : DPOH_SERVER_CONNECT_OK);
        to.U32(0).U32(sessionId).U32(pass);
        records.Close();
    }

    /// <param name="reason">One of the REASON numbers.</param>
    /// <param name="maintenanceStart">Unix seconds, with REASON_MAINTENANCE. 0 when unknown.</param>
    public static void Refused(ByteWriter to, int reason, uint maintenanceStart = 0, uint maintenanceEnd = 0)
    {
        Records records = Records.Open(to, DPOH_SERVER_CONNECT_NG);
        to.U32(0).I32(reason);
        if (maintenanceStart != 0 || maintenanceEnd != 0)
        {
            to.U32(maintenanceStart).U32(maintenanceEnd);
        }
        records.Close();
    }

    /// <summary>Answers a heartbeat.</summary>
    public static void Nothing(ByteWriter to) => Records.Open(to, DPOH_SERVER_SENDDATA_NOP).Close();

    /// <param name="frames">A run of game frames. The client takes one server frame a step, so put many into one.</param>
    public static void GameData(ByteWriter to, ReadOnlySpan<byte> frames)
    {
        Records records = Records.Open(to, DPOH_SERVER_SENDDATA);
        to.I32(frames.Length).Bytes(frames);
        records.Close();
    }

    /// <param name="time">Milliseconds, the low 32 bits.</param>
    public static void Echo(ByteWriter to, uint time)
    {
        (int frame, int block) = Open(to, C2W_TCP_CMD_ECHO);
        to.U16(FS_RESULT_ECHO).U8(0).U16(0).U16(0).U32(time).U16(0).I32(0);
        Close(to, frame, block);
    }

    private static (int Frame, int Block) Open(ByteWriter to, int netType) => (ServerFrame.Open(to, netType), ServerFrame.OpenBlock(to));

    private static void Close(ByteWriter to, int frame, int block)
    {
        ServerFrame.CloseBlock(to, block);
        ServerFrame.Close(to, frame);
    }

    /// <summary>One record of the game server, with all that stands around it.</summary>
    private readonly record struct Records(ByteWriter To, int Frame, int Block, int All, int One)
    {
        public static Records Open(ByteWriter to, uint code)
        {
            (int frame, int block) = ServerReply.Open(to, C2W_TCP_CMD_COMMAND);
            to.U16(FS_RESULT_SENDDATA);
            var records = new Records(to, frame, block, to.Open(), to.Open());
            to.U32(code);
            return records;
        }

        public void Close()
        {
            To.Close(One).Close(All);
            ServerReply.Close(To, Frame, Block);
        }
    }
}
