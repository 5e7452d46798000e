namespace Wire;

/// <summary>The body of the command FS_CMD_GSSENDDATA: to which game server, for which session, and game frames or a heartbeat.</summary>
public readonly ref struct GamePacket(int gameServer, uint code, uint sessionId, uint pass, ReadOnlySpan<byte> frames)
{
    public int GameServer => gameServer;

    /// <summary>DPOH_CLIENT_SENDDATA or DPOH_CLIENT_HEARTBEAT.</summary>
    public uint Code => code;

    public uint SessionId => sessionId;
    public uint Pass => pass;

    /// <summary>A run of game frames. Empty in a heartbeat.</summary>
    public ReadOnlySpan<byte> Frames { get; } = frames;

    public void Write(ByteWriter to, ReadOnlySpan<byte> sessionKey)
    {
        int command = ClientCommand.Open(to, sessionKey, FrontServerCodes.FS_CMD_GSSENDDATA);
        to.U16(gameServer).U32(code).U32(sessionId).U32(pass);
        if (code == FrontServerCodes.DPOH_CLIENT_SENDDATA)
        {
            to.I32(Frames.Length).Bytes(Frames);
        }
        ClientCommand.Close(to, command);
    }

    public static bool TryRead(ReadOnlySpan<byte> body, out GamePacket packet)
    {
        var from = new ByteReader(body);
        int gameServer = from.U16();
        uint code = from.U32(), sessionId = from.U32(), pass = from.U32();
        ReadOnlySpan<byte> frames = code == FrontServerCodes.DPOH_CLIENT_SENDDATA ? from.Bytes(from.I32()) : default;
        packet = new(gameServer, code, sessionId, pass, frames);
        return !from.Failed;
    }
}
