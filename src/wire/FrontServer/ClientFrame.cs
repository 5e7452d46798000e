namespace Wire;

/// <summary>What a client sends in one message: [u32 size][u16 net type][data][u16 checksum of all that].</summary>
public static class ClientFrame
{
    public const int Overhead = 8;

    /// <param name="netType">One of the C2W_TCP_CMD numbers.</param>
    public static void Write(ByteWriter to, int netType, ReadOnlySpan<byte> data)
    {
        int start = to.Length;
        to.I32(data.Length).U16(netType).Bytes(data).Crc(start);
    }

    /// <returns>False when it is not exactly one whole frame.</returns>
    public static bool TryRead(ReadOnlySpan<byte> frame, out int netType, out ReadOnlySpan<byte> data)
    {
        var from = new ByteReader(frame);
        int size = from.I32();
        netType = from.U16();
        data = from.Bytes(size);
        return from.U16() == Crc16.Of(frame[..Math.Max(0, frame.Length - 2)]) && !from.Failed && from.Left == 0;
    }
}
