/*
 * Turns a request for a game server into bytes and back: three numbers, a packet code, a tag,
 * device details, then seven texts. Write adds these bare fields, which SessionCreate puts last
 * before its checksum, and WriteCommand wraps them as a command. TryRead takes the bare fields, so
 * ClientCommand.TryRead must strip a command first. No field is named in the bytes, so writer and
 * reader must keep one order.
 */
namespace Wire;

/// <summary>Asks for a game server in the player's name. It stands in <see cref="SessionCreate"/>, and alone in the command FS_CMD_CONNECT_GS.</summary>
public sealed record ConnectGs
{
    /// <summary>
    /// Goes out as one byte a letter. TryRead compares with its own literal, so change both
    /// together.
    /// </summary>
    private const string GameTag = "fve1";

    public int World { get; init; }
    public int Channel { get; init; }
    public int GameServer { get; init; }

    /// <summary>"m" on one maker's phones, else "g".</summary>
    public char DeviceLetter { get; init; } = 'g';

    public int PlatformType { get; init; }
    public string GameUid { get; init; } = "";
    public string SiteUid { get; init; } = "";
    public string BaseUid { get; init; } = "";
    public string Platform { get; init; } = "";
    public string PlatformUid { get; init; } = "";
    public string UserAgent { get; init; } = "";

    /// <summary>"name=value" pairs with "&amp;" between them.</summary>
    public string Extra { get; init; } = "";

    public void Write(ByteWriter to)
    {
        to.U16(World).U16(Channel).U16(GameServer).U32(FrontServerCodes.DPOH_CLIENT_REQUESTCONNECT);
        foreach (char letter in GameTag)
        {
            to.U8(letter);
        }
        // The texts start at byte 18: 6 for the numbers, 4 for the code, 4 for the tag, 4 here.
        // TryRead skips the last two.
        to.U8(DeviceLetter).U8(PlatformType).U16(0);
        to.Text32(GameUid).Text32(SiteUid).Text32(BaseUid).Text32(Platform).Text32(PlatformUid).Text32(UserAgent).Text32(Extra);
    }

    public void WriteCommand(ByteWriter to, ReadOnlySpan<byte> sessionKey)
    {
        // The offset lets Close fill in size and checksum once the fields are written.
        int command = ClientCommand.Open(to, sessionKey, FrontServerCodes.FS_CMD_CONNECT_GS);
        Write(to);
        ClientCommand.Close(to, command);
    }

    /// <returns>Null when it is none.</returns>
    public static ConnectGs? TryRead(ReadOnlySpan<byte> body)
    {
        var from = new ByteReader(body);
        (int world, int channel, int gameServer) = (from.U16(), from.U16(), from.U16());
        if (from.U32() != FrontServerCodes.DPOH_CLIENT_REQUESTCONNECT || !from.Bytes(GameTag.Length).SequenceEqual("fve1"u8))
        {
            return null;
        }
        (char letter, int platformType, _) = ((char)from.U8(), from.U8(), from.U16());
        // Initializers run from top to bottom, and each reads on from the last, so their order is
        // the wire order.
        var read = new ConnectGs
        {
            World = world,
            Channel = channel,
            GameServer = gameServer,
            DeviceLetter = letter,
            PlatformType = platformType,
            GameUid = from.Text32(),
            SiteUid = from.Text32(),
            BaseUid = from.Text32(),
            Platform = from.Text32(),
            PlatformUid = from.Text32(),
            UserAgent = from.Text32(),
            Extra = from.Text32(),
        };
        // Leftover bytes also mean null, so nothing may follow these fields in a body.
        return from.Failed || from.Left > 0 ? null : read;
    }
}
