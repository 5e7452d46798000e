using Wire;

namespace zq3d;

/// <summary>Numbers and texts out of bytes; the most significant byte comes first.</summary>
public static partial class Utility
{
    /// <param name="len">1 to 4.</param>
    [Spare]
    public static int bytes2value_b(byte[] bytes, int ofs, int len) => unchecked((int)bytes2longvalue_b(bytes, ofs, len));

    /// <param name="len">1 to 8.</param>
    [Spare]
    public static long bytes2longvalue_b(byte[] bytes, int ofs, int len)
    {
        long value = 0;
        for (int i = 0; i < len; i++)
        {
            value = (value << 8) | bytes[ofs + i];
        }
        return value;
    }

    /// <summary>The first bit is the sign.</summary>
    [Spare]
    public static int bytes2value_bs(byte[] bytes, int ofs, int len)
    {
        int unused = len is > 0 and < 4 ? 32 - 8 * len : 0;
        return bytes2value_b(bytes, ofs, len) << unused >> unused;
    }

    /// <returns>Empty when the bytes are no text.</returns>
    [Spare]
    public static string bytes2str(byte[] src, int ofs, int size) => Utf8.ToText(src.AsSpan(ofs, size));
}
