using System.Buffers.Binary;

namespace util;

/// <summary>Integers of the wire formats: the most significant byte comes first.</summary>
public static partial class Util
{
    // One array for each width, so that writing a number allocates nothing. The next call overwrites it.
    private static readonly byte[] ms_work_getByteFromShort = new byte[2];
    private static readonly byte[] ms_work_getByteFromInt = new byte[4];
    private static readonly byte[] ms_work_getByteFromLong = new byte[8];

    /// <returns>0 to 65535.</returns>
    public static int getShortFromByte(byte[] src, int ofs = 0) => BinaryPrimitives.ReadUInt16BigEndian(src.AsSpan(ofs));

    public static int getIntFromByte(byte[] src, int ofs = 0) => BinaryPrimitives.ReadInt32BigEndian(src.AsSpan(ofs));

    [Spare]
    public static long getLongFromByte(byte[] src, int ofs = 0) => BinaryPrimitives.ReadInt64BigEndian(src.AsSpan(ofs));

    [Spare]
    public static void getByteFromShort(byte[] dst, int ofs, int i) => BinaryPrimitives.WriteInt16BigEndian(dst.AsSpan(ofs), unchecked((short)i));

    public static void getByteFromInt(byte[] dst, int ofs, int i) => BinaryPrimitives.WriteInt32BigEndian(dst.AsSpan(ofs), i);

    [Spare]
    public static void getByteFromLong(byte[] dst, int ofs, long l) => BinaryPrimitives.WriteInt64BigEndian(dst.AsSpan(ofs), l);

    /// <returns>A shared array: copy it before the next call. Main thread.</returns>
    [Spare]
    public static byte[] getByteFromShort(int i)
    {
        getByteFromShort(ms_work_getByteFromShort, 0, i);
        return ms_work_getByteFromShort;
    }

    /// <returns>A shared array: copy it before the next call. Main thread.</returns>
    [Spare]
    public static byte[] getByteFromInt(int i)
    {
        getByteFromInt(ms_work_getByteFromInt, 0, i);
        return ms_work_getByteFromInt;
    }

    /// <returns>A shared array: copy it before the next call. Main thread.</returns>
    [Spare]
    public static byte[] getByteFromLong(long l)
    {
        getByteFromLong(ms_work_getByteFromLong, 0, l);
        return ms_work_getByteFromLong;
    }

    /// <returns>Four bytes of the stream; those that cannot be read count as 0.</returns>
    [Spare]
    public static int getInt(Stream stream)
    {
        byte[] bytes = new byte[4];
        try
        {
            stream.ReadAtLeast(bytes, 4, throwOnEndOfStream: false);
        }
        catch (IOException)
        {
        }
        return getIntFromByte(bytes);
    }

    [Spare]
    public static byte[] addByte(byte[]? a, byte[]? b) => [.. a ?? [], .. b ?? []];

    [Spare]
    public static byte[] addByteFromRingBuff(byte[]? a, RingBuff ring, int n)
    {
        byte[] more = new byte[Math.Clamp(n, 0, ring.stackSize())];
        ring.read(more, more.Length);
        return addByte(a, more);
    }
}
