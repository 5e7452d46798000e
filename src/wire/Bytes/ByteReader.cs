using System.Buffers.Binary;

namespace Wire;

/// <summary>
/// Reads numbers and texts that came from outside; numbers are big-endian. Past the end every read gives 0 or nothing, and
/// <see cref="Failed"/> is set.
/// </summary>
public ref struct ByteReader(ReadOnlySpan<byte> data)
{
    private ReadOnlySpan<byte> _left = data;

    /// <summary>More was read than there was. Ask it once, after the last field.</summary>
    public bool Failed { get; private set; }

    public readonly int Left => _left.Length;

    public readonly ReadOnlySpan<byte> Rest => _left;

    public byte U8() => Bytes(1) is [var b] ? b : (byte)0;

    public ushort U16() => Bytes(2) is { Length: 2 } b ? BinaryPrimitives.ReadUInt16BigEndian(b) : (ushort)0;

    public int U24() => Bytes(3) is [var a, var b, var c] ? (a << 16) | (b << 8) | c : 0;

    public uint U32() => unchecked((uint)I32());

    public int I32() => Bytes(4) is { Length: 4 } b ? BinaryPrimitives.ReadInt32BigEndian(b) : 0;

    public long I64() => Bytes(8) is { Length: 8 } b ? BinaryPrimitives.ReadInt64BigEndian(b) : 0;

    /// <summary>Text behind a count of 8 bits.</summary>
    public string Text8() => Text(U8());

    /// <summary>Text behind a count of 16 bits.</summary>
    public string Text16() => Text(U16());

    /// <summary>Text behind a count of 32 bits.</summary>
    public string Text32() => Text(I32());

    /// <summary>Text behind a count of 16 bits, with a zero byte after it.</summary>
    public string Sz()
    {
        string text = Text16();
        Bytes(1);
        return text;
    }

    /// <summary>The fields behind a size of 32 bits. What this side does not know of them is skipped.</summary>
    public ByteReader Chunk() => new(Bytes(I32()));

    /// <returns>Empty when there are not so many.</returns>
    public ReadOnlySpan<byte> Bytes(int count)
    {
        if (Failed || (uint)count > (uint)_left.Length)
        {
            Failed = true;
            return default;
        }
        ReadOnlySpan<byte> bytes = _left[..count];
        _left = _left[count..];
        return bytes;
    }

    private string Text(int count) => Utf8.ToText(Bytes(count));
}
