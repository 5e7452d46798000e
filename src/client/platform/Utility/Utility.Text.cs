/*
 * Formats integers as text of a minimum width in a chosen radix, optionally in full-width
 * characters. val2str converts and pads first and then lets ToFullWidth translate the finished
 * text, padding included.
 */
using System.Text;

namespace zq3d;

public static partial class Utility
{
    public const int VAL2STR_PADDING_ZERO = 0;

    /// <summary>In full-width characters.</summary>
    public const int VAL2STR_MULTIBYTES = 1;
    public const int VAL2STR_PADDING_SPACE = 2;

    public static readonly string fillStrSP = new(' ', 16);
    public static readonly string fillStr0 = new('0', 16);
    /// <summary>
    /// Position links this string to multibytesNum, so both must keep the same length and order.
    /// </summary>
    public const string singlebytesNum = " 0123456789abcdef-";
    public const string multibytesNum = "　０１２３４５６７８９ａｂｃｄｅｆ-";

    /// <summary>Empty pieces are kept.</summary>
    [Spare]
    public static string[] split_string(string text, string separator) => text.Split(separator);

    /// <param name="digits">Shorter numbers are filled up on the left, by 16 characters at most.</param>
    /// <param name="radix">2, 8, 10 or 16.</param>
    /// <param name="flg">VAL2STR flags.</param>
    [Spare]
    public static string val2str(int val, int digits, int radix, int flg)
    {
        // Only radix 10 writes a minus; in the others -1 appears as its 32-bit pattern, "ffffffff"
        // in hex.
        string number = Convert.ToString(val, radix);
        string fill = (flg & VAL2STR_PADDING_SPACE) != 0 ? fillStrSP : fillStr0;
        // A number longer than digits is not cut. Value 10 with 4 digits in radix 16 gives "000a".
        string text = fill[..Math.Clamp(digits - number.Length, 0, fill.Length)] + number;
        return (flg & VAL2STR_MULTIBYTES) != 0 ? ToFullWidth(text) : text;
    }

    private static string ToFullWidth(string text)
    {
        var wide = new StringBuilder();
        foreach (char c in text)
        {
            // The minus has no wide form here and gets a blank before it.
            wide.Append(c == '-' ? " " : "").Append(multibytesNum[singlebytesNum.IndexOf(c)]);
        }
        return wide.ToString();
    }
}
