/*
 * Turns bytes, numbers and characters into hex text, and a single hex digit back into its value.
 */
namespace util;

public static partial class Util
{
    [Spare]
    public static string ByteArrayToHexString(byte[] data) => Convert.ToHexString(data);

    [Spare]
    public static string ByteArrayToHexString(byte[] data, int offset, int count) => Convert.ToHexString(data, offset, count);

    /// <returns>0 for anything that is no hex digit.</returns>
    public static byte hex2byte(char c) => (byte)(char.IsAsciiHexDigit(c) ? Convert.ToInt32(c.ToString(), 16) : 0);

    /// <summary>
    /// Upper case with at least two digits, so 10 gives "0A" and 256 gives "100"; ToHexString gives
    /// "a" for 10.
    /// </summary>
    [Spare]
    public static string getHex(int n) => n.ToString("X2");

    [Spare]
    public static string ToHexString(int n) => n.ToString("x");

    [Spare]
    public static string ToHexString(char c) => ToHexString((int)c);
}
