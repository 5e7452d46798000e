namespace Wire;

/// <summary>
/// What the front server sends: [u32][u16 net type][u16 response code][u32 size][reply][u16 checksum of all that]. The reply is a run of
/// blocks.
/// </summary>
public static class ServerFrame
{
    /// <summary>The shortest frame has more. With so many bytes the length of most frames is known.</summary>
    public const int LeastHead = 14;

    /// <summary>With so many the length of every frame is known.</summary>
    public const int MostHead = 18;

    /// <summary>A reply has at least one block.</summary>
    public const int LeastReply = 6;

    private const int Head = 12;

    /// <summary>From here on the head is longer by four bytes that mean nothing.</summary>
    private const int LongHeadFrom = 0xFE00;

    /// <returns>For <see cref="Close"/>, after the blocks.</returns>
    public static int Open(ByteWriter to, int netType, int responseCode = FrontServerCodes.RESPONSE_OK)
    {
        int start = to.Length;
        to.I32(0).U16(netType).U16(responseCode).I32(0);
        return start;
    }

    public static void Close(ByteWriter to, int opened)
    {
        int reply = to.Length - opened - Head;
        to.Put32(opened, reply + 6);
        to.Put32(opened + Head - 4, reply);
        to.Crc(opened);
    }

    /// <param name="bytes">What has arrived, from the first byte of the frame on.</param>
    /// <returns>False when more bytes are needed to tell.</returns>
    public static bool TryReadHead(ReadOnlySpan<byte> bytes, out ServerFrameHead head)
    {
        head = default;
        if (bytes.Length < LeastHead)
        {
            return false;
        }
        var from = new ByteReader(bytes);
        uint size = from.U32();
        int before = 6;
        if (from.U16() >= LongHeadFrom)
        {
            from.I32();
            before = 10;
            if (bytes.Length < MostHead)
            {
                return false;
            }
        }
        head = new(before + 6, size + before + 2L, from.U16(), from.U32());
        return true;
    }

    /// <returns>For <see cref="CloseBlock"/>, after the results.</returns>
    public static int OpenBlock(ByteWriter to) => to.Open();

    public static void CloseBlock(ByteWriter to, int opened) => to.Close(opened).Crc(opened);

    /// <summary>Takes the next block from the front of a reply.</summary>
    /// <returns>False when it was damaged.</returns>
    public static bool TryNextBlock(scoped ref ReadOnlySpan<byte> reply, out ReadOnlySpan<byte> results)
    {
        var from = new ByteReader(reply);
        results = from.Bytes(from.I32());
        bool good = from.U16() == Crc16.Of(results) && !from.Failed;
        reply = from.Rest;
        return good;
    }

    /// <summary>Copies the results of whole frames without what stands around them: answers to web requests carry them so.</summary>
    public static void CopyResults(ReadOnlySpan<byte> frames, ByteWriter to)
    {
        while (TryReadHead(frames, out ServerFrameHead head))
        {
            ReadOnlySpan<byte> reply = frames.Slice(head.Size, (int)head.ReplySize);
            while (TryNextBlock(ref reply, out ReadOnlySpan<byte> results))
            {
                to.Bytes(results);
            }
            frames = frames[(int)head.WholeSize..];
        }
    }

    /// <summary>Takes the next record from the front of the data of FS_RESULT_SENDDATA.</summary>
    /// <returns>False when it was damaged.</returns>
    public static bool TryNextRecord(scoped ref ReadOnlySpan<byte> records, out uint code, out ByteReader fields)
    {
        var from = new ByteReader(records);
        fields = from.Chunk();
        code = fields.U32();
        records = from.Rest;
        return !from.Failed && !fields.Failed;
    }
}
