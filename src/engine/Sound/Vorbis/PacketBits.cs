using System.Buffers.Binary;

namespace Engine;

/// <summary>The bits of one packet, the lowest of each byte first. Beyond its end all are 0, and <see cref="IsOver"/> tells it.</summary>
internal sealed class PacketBits
{
    /// <summary>Zeros after the last byte, so that eight can be read at once.</summary>
    private const int Room = 8;

    private byte[] _bytes = new byte[4096];
    private int _length;
    private long _at;

    public bool IsOver => _at > _length * 8L;

    public long Left => _length * 8L - _at;

    /// <summary>How many bits a number takes that is no higher.</summary>
    public static int WidthOf(int highest) => 32 - BitOperations.LeadingZeroCount((uint)highest);

    public void Clear() => (_length, _at) = (0, 0);

    public void Add(ReadOnlySpan<byte> piece)
    {
        if (_bytes.Length < _length + piece.Length + Room)
        {
            Array.Resize(ref _bytes, Math.Max(_bytes.Length * 2, _length + piece.Length + Room));
        }
        piece.CopyTo(_bytes.AsSpan(_length));
        _length += piece.Length;
        _bytes.AsSpan(_length, Room).Clear();
    }

    /// <summary>The next 32 bits.</summary>
    public uint Peek() => (uint)(BinaryPrimitives.ReadUInt64LittleEndian(_bytes.AsSpan((int)Math.Min(_at >> 3, _length))) >> (int)(_at & 7));

    public void Skip(int bits) => _at += bits;

    /// <summary>What follows makes no sense.</summary>
    public void GiveUp() => _at = _length * 8L + 1;

    /// <param name="bits">31 at most.</param>
    public int Read(int bits)
    {
        int value = (int)(Peek() & ((1u << bits) - 1));
        _at += bits;
        return value;
    }

    public bool ReadFlag() => Read(1) != 0;

    /// <summary>A number of 32 bits in this format's own form: 21 of value, 10 of exponent, one of sign.</summary>
    public float ReadFloat()
    {
        uint bits = Peek();
        _at += 32;
        double value = Math.ScaleB(bits & 0x1FFFFF, (int)(bits >> 21 & 0x3FF) - 788);
        return (float)(bits >> 31 != 0 ? -value : value);
    }
}
