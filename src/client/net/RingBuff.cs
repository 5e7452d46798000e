using System.Buffers.Binary;
using Wire;

namespace RMQ;

/// <summary>
/// A first-in, first-out queue of bytes with a fixed size; numbers are big-endian. A write that does not fit stores nothing. Its owner
/// locks it. Most rings are large and seldom full, so the memory comes when it is needed, and goes when it has not been for a while.
/// </summary>
public sealed class RingBuff
{
    /// <summary>What reading a number gives when there are too few bytes.</summary>
    public const int None = 0xFFFFFF;

    /// <summary>One byte always stays free: equal places mean an empty ring.</summary>
    private byte[] m_buff = new byte[1];
    private Thrift _thrift;

    /// <summary>The most bytes that it held since it was empty.</summary>
    private int _most;

    private int m_size;
    private int m_readPtr;
    private int m_writePtr;

    public bool init(int size)
    {
        m_size = size;
        m_buff = new byte[Math.Min(size, Thrift.Usual) + 1];
        return cleanup();
    }

    public bool cleanup()
    {
        m_readPtr = m_writePtr = 0;
        return true;
    }

    public int size() => m_size;

    public int stackSize() => m_writePtr - m_readPtr + (m_writePtr < m_readPtr ? m_buff.Length : 0);

    public int freeSize() => size() - stackSize();

    public bool write(byte[] data, int writeSize) => write(data, 0, writeSize);

    public bool write(byte[] data, int ofs, int writeSize) => writeSize <= 0 || write(data.AsSpan(ofs, writeSize));

    public bool write(ReadOnlySpan<byte> data)
    {
        if (data.Length > freeSize())
        {
            return false;
        }
        if (stackSize() + data.Length >= m_buff.Length)
        {
            Grow(stackSize() + data.Length);
        }
        int first = Math.Min(data.Length, m_buff.Length - m_writePtr);
        data[..first].CopyTo(m_buff.AsSpan(m_writePtr));
        data[first..].CopyTo(m_buff);
        m_writePtr = Wrap(m_writePtr + data.Length);
        _most = Math.Max(_most, stackSize());
        return true;
    }

    public bool writeInt64(long v)
    {
        Span<byte> bytes = stackalloc byte[8];
        BinaryPrimitives.WriteInt64BigEndian(bytes, v);
        return write(bytes);
    }

    public bool writeInt32(int v)
    {
        Span<byte> bytes = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, v);
        return write(bytes);
    }

    public bool writeByte(byte v) => write([v]);

    public int readInt32()
    {
        int v = readInt32_noClear();
        SkipInt32();
        return v;
    }

    /// <returns>0 to 65535.</returns>
    [Spare]
    public int readInt16() => stackSize() >= 2 ? (readUByte() << 8) | readUByte() : None;

    [Spare]
    public int readUByte()
    {
        Span<byte> b = stackalloc byte[1];
        return read(b) == 1 ? b[0] : None;
    }

    /// <returns>How many there were, at most so many.</returns>
    public int read(byte[] dest, int n) => Skip(read_noClear(dest, n));

    [Spare]
    public int read(Span<byte> dest) => Skip(read_noClear(dest));

    /// <summary>Leaves them in the ring.</summary>
    public int read_noClear(byte[] dest, int n) => read_noClear(dest.AsSpan(0, Math.Clamp(n, 0, stackSize())));

    public int read_noClear(Span<byte> dest)
    {
        int count = Math.Min(dest.Length, stackSize());
        int first = Math.Min(count, m_buff.Length - m_readPtr);
        m_buff.AsSpan(m_readPtr, first).CopyTo(dest);
        m_buff.AsSpan(0, count - first).CopyTo(dest[first..]);
        return count;
    }

    public int readInt32_noClear()
    {
        Span<byte> bytes = stackalloc byte[4];
        return stackSize() >= 4 && read_noClear(bytes) == 4 ? BinaryPrimitives.ReadInt32BigEndian(bytes) : None;
    }

    /// <returns>How many there were, at most so many.</returns>
    public int Skip(int n)
    {
        int count = Math.Clamp(n, 0, stackSize());
        m_readPtr = Wrap(m_readPtr + count);
        if (m_readPtr == m_writePtr && _most > 0)
        {
            m_readPtr = m_writePtr = 0; // most rings are large and seldom full: the same few pages serve all the time
            if (_thrift.IsTooLong(m_buff.Length, _most))
            {
                m_buff = new byte[Thrift.Usual + 1];
            }
            _most = 0;
        }
        return count;
    }

    /// <summary>Drops a number if there is one.</summary>
    public void SkipInt32() => Skip(stackSize() >= 4 ? 4 : 0);

    /// <summary>Moves bytes to another ring.</summary>
    /// <returns>False when they are not all there or find no room; then nothing moves.</returns>
    public bool moveTo(RingBuff ring, int n)
    {
        if (n > stackSize() || n > ring.freeSize())
        {
            return false;
        }
        int first = Math.Min(n, m_buff.Length - m_readPtr);
        ring.write(m_buff.AsSpan(m_readPtr, first));
        ring.write(m_buff.AsSpan(0, n - first));
        Skip(n);
        return true;
    }

    private void Grow(int needed)
    {
        byte[] longer = new byte[Math.Min(m_size, Math.Max(needed, 2 * m_buff.Length)) + 1];
        (m_writePtr, m_readPtr, m_buff) = (read_noClear(longer), 0, longer);
    }

    private int Wrap(int place) => place < m_buff.Length ? place : place - m_buff.Length;
}
