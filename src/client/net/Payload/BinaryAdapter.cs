using System.Buffers.Binary;
using Wire;

namespace util;

/// <summary>
/// Reads the payload of a server message in place; numbers are big-endian. No read throws: past the end it gives 0 or nothing. One thread
/// at a time.
/// </summary>
/// <remarks>It reads an array that its owner fills again, so it lives no longer than the handling of the message.</remarks>
public sealed partial class BinaryAdapter
{
    public byte[] m_buff = [];
    public int m_start;

    /// <summary>Single values behind it are still read when the array has them; texts, blocks and skips end here.</summary>
    public int m_size;
    public int m_ofs;

    public BinaryAdapter()
    {
    }

    public BinaryAdapter(byte[] buff, int start, int size, int ofs = 0) => attach(buff, start, size, ofs);

    public void attach(byte[] buff, int start, int size, int ofs = 0) => (m_buff, m_start, m_size, m_ofs, _reported) = (buff, start, size, ofs, false);

    public void detach() => attach([], 0, 0);

    public byte[] getBuff() => m_buff;

    public int getBuffStart() => m_start;

    public int getReadOffset() => m_ofs;

    /// <returns>Below 0 when more was read than there was.</returns>
    public int leftSize() => m_size - m_ofs;

    public long readInt64() => Take(8) is { Length: 8 } b ? BinaryPrimitives.ReadInt64BigEndian(b) : 0;

    public int readInt32() => Take(4) is { Length: 4 } b ? BinaryPrimitives.ReadInt32BigEndian(b) : 0;

    /// <returns>0 to 16777215.</returns>
    public int readInt24() => Take(3) is [var a, var b, var c] ? (a << 16) | (b << 8) | c : 0;

    public int readInt24s() => readInt24() << 8 >> 8;

    /// <returns>0 to 65535.</returns>
    public int readInt16() => Take(2) is { Length: 2 } b ? BinaryPrimitives.ReadUInt16BigEndian(b) : 0;

    public int readInt16s() => (short)readInt16();

    /// <summary>The low byte comes first.</summary>
    /// <returns>0 to 65535.</returns>
    public int readInt16LE() => Take(2) is { Length: 2 } b ? BinaryPrimitives.ReadUInt16LittleEndian(b) : 0;

    public sbyte readInt8() => unchecked((sbyte)readUByte());

    public byte readUByte() => Take(1) is [var b] ? b : (byte)0;

    /// <summary>Text behind a count of 32 bits.</summary>
    public string readStringS() => Text(readInt32());

    public string readString8S() => Text(readUByte());

    public string readString16S() => Text(readInt16());

    [Spare]
    public string readString24S() => Text(readInt24());

    /// <summary>Text behind a count of 16 bits, with a zero byte after it.</summary>
    public string readSz2()
    {
        string text = readString16S();
        skipInt8();
        return text;
    }

    /// <returns>The block behind a count of 32 bits; null when it is not all there.</returns>
    public byte[]? readBin32() => Block(4);

    [Spare]
    public byte[]? readBin24() => Block(3);

    public byte[]? readBin16() => Block(2);

    public byte[]? readBin8() => Block(1);

    /// <returns>16 bytes, or none and nothing read.</returns>
    public byte[] readMD5() => leftSize() >= 16 ? Take(16).ToArray() : [];

    [Spare]
    public int readData(byte[] buff, int size) => readData(buff, 0, size);

    /// <returns>0 when the bytes are not there, or find no room. They count as read all the same.</returns>
    [Spare]
    public int readData(byte[] buff, int ofs, int size)
    {
        ReadOnlySpan<byte> bytes = Take(size);
        if (bytes.Length == 0 || ofs < 0 || ofs > buff.Length - size)
        {
            return 0;
        }
        bytes.CopyTo(buff.AsSpan(ofs));
        return size;
    }

    /// <returns>Empty when the array ends before. The offset moves on in any case, so that a message that is too short stays so.</returns>
    private ReadOnlySpan<byte> Take(int count)
    {
        if (count <= 0)
        {
            return default;
        }
        long at = (long)m_start + m_ofs;
        m_ofs = (int)Math.Min((long)m_ofs + count, int.MaxValue);
        if (at >= 0 && at <= m_buff.Length - count)
        {
            return m_buff.AsSpan((int)at, count);
        }
        Utilzq3d.logStackTrace(Utilzq3d.LOG_ERROR);
        return default;
    }

    /// <returns>Empty when the message cannot hold so many bytes, however long its array is.</returns>
    private string Text(int count)
    {
        ReadOnlySpan<byte> bytes = Take(count);
        return leftSize() >= 0 ? Utf8.ToText(bytes) : "";
    }

    private byte[]? Block(int countSize)
    {
        if (leftSize() >= countSize)
        {
            int count = countSize switch { 4 => readInt32(), 3 => readInt24(), 2 => readInt16(), _ => readUByte() };
            if (count <= leftSize())
            {
                return Take(count).ToArray();
            }
        }
        Utilzq3d.logStackTrace(Utilzq3d.LOG_ERROR);
        return null;
    }
}
