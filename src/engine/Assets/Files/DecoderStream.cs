namespace Engine;

/// <summary>
/// A file in memory, for decoders that believe what it says. Beyond its end they would look for the next piece for ever, so they cannot go there.
/// </summary>
internal sealed class DecoderStream(ArraySegment<byte> file) : MemoryStream(file.Array!, file.Offset, file.Count, writable: false)
{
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
}
