namespace Engine;

/// <summary>
/// A file in memory, for decoders that believe what it says. Beyond its end they would look for the next piece for ever, so they cannot go there.
/// </summary>
/// <param name="mostReads">After so many reads in one go it throws: the decoder goes round in circles.</param>
internal sealed class DecoderStream(ArraySegment<byte> file, long mostReads = long.MaxValue)
    : MemoryStream(file.Array!, file.Offset, file.Count, writable: false)
{
    private long _reads;

    public override long Position
    {
        get => base.Position;
        set => base.Position = Math.Min(value, Length);
    }

    public override long Seek(long offset, SeekOrigin loc) => Position = offset + loc switch
    {
        SeekOrigin.Begin => 0,
        SeekOrigin.Current => Position,
        _ => Length,
    };

    public override int Read(byte[] buffer, int offset, int count)
    {
        Count();
        return base.Read(buffer, offset, count);
    }

    public override int ReadByte()
    {
        Count();
        return base.ReadByte();
    }

    /// <summary>The decoder has done one piece of its work, and begins another.</summary>
    public void BeginPiece() => _reads = 0;

    private void Count()
    {
        if (++_reads > mostReads)
        {
            throw new InvalidDataException("The decoder finds no end.");
        }
    }
}
