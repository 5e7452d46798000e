using System.Buffers.Binary;
using System.Text;

namespace Wire;

/// <summary>Collects numbers and texts to send; numbers are big-endian. Cleared and used again, it allocates nothing.</summary>
public sealed class ByteWriter(int capacity = 256)
{
    private byte[] _bytes = new byte[capacity];
    private Thrift _thrift;

    public int Length { get; private set; }

    /// <summary>Valid until the next write.</summary>
    public ReadOnlySpan<byte> Written => _bytes.AsSpan(0, Length);

    /// <summary>The same, for who sends it without a copy.</summary>
    public ReadOnlyMemory<byte> Memory => _bytes.AsMemory(0, Length);

    public ByteWriter Clear()
    {
        if (_thrift.IsTooLong(_bytes.Length, Length))
        {
            _bytes = new byte[Thrift.Usual];
        }
        Length = 0;
        return this;
    }

    public ByteWriter U8(int v)
    {
        Add(1)[0] = unchecked((byte)v);
        return this;
    }

    /// <summary>The low 16 bits.</summary>
    public ByteWriter U16(int v)
    {
        BinaryPrimitives.WriteUInt16BigEndian(Add(2), unchecked((ushort)v));
        return this;
    }

    /// <summary>The low 24 bits.</summary>
    public ByteWriter U24(int v) => U8(v >> 16).U16(v);

    public ByteWriter U32(uint v) => I32(unchecked((int)v));

    public ByteWriter I32(int v)
    {
        BinaryPrimitives.WriteInt32BigEndian(Add(4), v);
        return this;
    }

    public ByteWriter I64(long v)
    {
        BinaryPrimitives.WriteInt64BigEndian(Add(8), v);
        return this;
    }

    public ByteWriter Bytes(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Add(bytes.Length));
        return this;
    }

    /// <summary>Text behind a count of 8 bits.</summary>
    public ByteWriter Text8(string text) => U8(Count(text, byte.MaxValue)).Text(text);

    /// <summary>Text behind a count of 16 bits.</summary>
    public ByteWriter Text16(string text) => U16(Count(text, ushort.MaxValue)).Text(text);

    /// <summary>Text behind a count of 32 bits.</summary>
    public ByteWriter Text32(string text) => I32(Count(text, int.MaxValue)).Text(text);

    /// <summary>Text behind a count of 16 bits, with a zero byte after it.</summary>
    public ByteWriter Sz(string text) => Text16(text).U8(0);

    /// <summary>Begins a part with its size in front. <see cref="Close"/> fills the size in.</summary>
    public int Open()
    {
        I32(0);
        return Length;
    }

    public ByteWriter Close(int opened)
    {
        Put32(opened - 4, Length - opened);
        return this;
    }

    /// <summary>Writes the checksum of all bytes from here on.</summary>
    public ByteWriter Crc(int from) => U16(Crc16.Of(Written[from..]));

    /// <summary>Changes a number that was written before.</summary>
    public void Put32(int at, int v) => BinaryPrimitives.WriteInt32BigEndian(_bytes.AsSpan(at, 4), v);

    /// <returns>New bytes for the caller to fill, all of them.</returns>
    public Span<byte> Add(int count)
    {
        int length = checked(Length + count);
        if (length > _bytes.Length)
        {
            Array.Resize(ref _bytes, (int)Math.Min(Math.Max(length, 2L * _bytes.Length), Array.MaxLength));
        }
        Span<byte> added = _bytes.AsSpan(Length, count);
        Length = length;
        return added;
    }

    private static int Count(string text, int most)
    {
        int count = Encoding.UTF8.GetByteCount(text);
        return count <= most ? count : throw new ArgumentException("The text is too long for its count.", nameof(text));
    }

    private ByteWriter Text(string text)
    {
        Encoding.UTF8.GetBytes(text, Add(Encoding.UTF8.GetByteCount(text)));
        return this;
    }
}
