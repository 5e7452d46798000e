using System.Security.Cryptography;
using System.Text;
using Wire;

namespace util;

/// <summary>CRC-16 of transport frames and stored records, and MD5 digests of cached resources.</summary>
public static partial class Util
{
    private const int Polynomial = 0x8408;

    public static int crc16_sum_range(int sum, byte[]? buf, int ofs, int len) => buf is null || len <= 0 ? sum : Crc16.Of(buf.AsSpan(ofs, len), (ushort)sum);

    /// <summary>One step without the table.</summary>
    [Spare]
    public static int crc16_sum_slow(int sum, byte b)
    {
        sum ^= b;
        for (int i = 0; i < 8; i++)
        {
            sum = (sum & 1) != 0 ? (sum >> 1) ^ Polynomial : sum >> 1;
        }
        return sum;
    }

    /// <returns>The MD5 digest; 16 zero bytes when there is no data.</returns>
    public static byte[] makeHash(byte[]? data) => data is null or [] ? new byte[16] : MD5.HashData(data);

    public static string makeHashString(byte[]? data) => MD5ToString(makeHash(data));

    /// <returns>32 lower-case digits.</returns>
    public static string makeMD5String(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <returns>Upper-case digits, as the names of cached files have them.</returns>
    public static string MD5ToString(byte[] bytes) => Convert.ToHexString(bytes);

    public static string MD5ToStringS(byte[] bytes) => MD5ToString(bytes);

    /// <returns>False when one of them is missing.</returns>
    public static bool compareHash(byte[]? a, byte[]? b) => a is not null && b is not null && a.AsSpan().SequenceEqual(b);

    /// <param name="size">Must be the length of the first.</param>
    [Spare]
    public static bool compareHash(byte[]? a, byte[]? b, int ofs, int size) => a is not null && b is not null && size == a.Length
        && (size < 1 || ofs >= 0 && ofs <= b.Length - size && a.AsSpan().SequenceEqual(b.AsSpan(ofs, size)));

    /// <summary>Fills the 16 bytes from 32 hex digits. A text that is too short gives zeros.</summary>
    public static void makeMD5FromString(byte[] md5, string? text)
    {
        Array.Clear(md5, 0, 16);
        if (text is null || text.Length < 32 || text.AsSpan(0, 32).Contains('\0'))
        {
            return;
        }
        for (int i = 0; i < 16; i++)
        {
            md5[i] = (byte)((hex2byte(text[2 * i]) << 4) | hex2byte(text[2 * i + 1]));
        }
    }
}
