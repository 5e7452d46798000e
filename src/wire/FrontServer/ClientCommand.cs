namespace Wire;

/// <summary>
/// What a client with a session asks of the front server: [u32 size][16 session key][u16 0][u16 command][body][u16 checksum from the
/// command on].
/// </summary>
public static class ClientCommand
{
    public const int KeySize = 16;

    /// <summary>Bytes in front of the body.</summary>
    public const int Head = 24;

    /// <returns>For <see cref="Close"/>, after the body.</returns>
    /// <param name="command">One of the FS_CMD numbers.</param>
    public static int Open(ByteWriter to, ReadOnlySpan<byte> sessionKey, int command)
    {
        int start = to.Length;
        to.I32(0).Bytes(sessionKey).U16(0).U16(command);
        return start;
    }

    public static void Close(ByteWriter to, int opened)
    {
        int from = opened + Head - 2;
        to.Put32(opened, to.Length - from);
        to.Crc(from);
    }

    public static bool TryRead(ReadOnlySpan<byte> data, out ReadOnlySpan<byte> sessionKey, out int command, out ReadOnlySpan<byte> body)
    {
        var from = new ByteReader(data);
        int size = from.I32();
        sessionKey = from.Bytes(KeySize);
        from.U16();
        ReadOnlySpan<byte> signed = from.Bytes(size);
        bool good = from.U16() == Crc16.Of(signed) && !from.Failed && from.Left == 0 && signed.Length >= 2;
        command = good ? (signed[0] << 8) | signed[1] : 0;
        body = good ? signed[2..] : default;
        return good;
    }
}
