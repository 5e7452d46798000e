namespace Wire;

/// <summary>The client's answer to an echo while it waits for a game server (C2W_TCP_CMD_ECHO).</summary>
public static class EchoRequest
{
    /// <param name="time">Milliseconds, the low 32 bits.</param>
    public static void Write(ByteWriter to, uint time, int deviceKind, string gameUid, string deviceName, string appId, string appVersion, string locale)
    {
        int start = to.Length;
        to.I32(0).U32(time).U16(0).U8(deviceKind).Sz(gameUid).Sz(deviceName).Sz(appId).Sz(appVersion).Sz(locale).Text32("echo");
        to.Crc(start + 4).I32(0); // the frame is four bytes longer than its fields
    }

    /// <returns>The client's time, or null when it is no echo.</returns>
    public static uint? TryRead(ReadOnlySpan<byte> data)
    {
        var from = new ByteReader(data);
        from.I32();
        uint time = from.U32();
        from.Bytes(3);
        for (int i = 0; i < 5; i++)
        {
            from.Sz();
        }
        return from.Text32() == "echo" && !from.Failed ? time : null;
    }
}
