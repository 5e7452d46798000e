namespace zq3d;

/// <summary>
/// Text limits count a half-width character as 1 and a full-width one as 2. Two rules are in use; they differ on control characters and
/// Latin letters with accents.
/// </summary>
public sealed partial class Utilzq3d
{
    public static bool isHankaku(char c) => c is (>= ' ' and <= '~') or (>= '\uFF61' and <= '\uFF9F');

    public static bool isHankakuUtf16(char c) => c is <= '\u00FF' or '\u203E' or (>= '\uFF61' and <= '\uFF9F');

    public static int countTextLength(string s) => s.Length;

    public static string cutText(string s, int maxLength) => s.Length <= maxLength ? s : Prefix(s, Math.Max(maxLength, 0));

    public static int countTextLengthForInputText(string s) => Width(s, isHankakuUtf16);

    public static string cutTextForInputText(string s, int maxLength) => Cut(s, maxLength, isHankakuUtf16);

    /// <returns>Full-width units; a half one left over counts as a whole.</returns>
    public static int countZenkaku(string? text) => string.IsNullOrEmpty(text) ? 0 : (Width(text, isHankaku) + 1) / 2;

    /// <param name="zlen">The limit in full-width units.</param>
    public static string cutStringZenkakuLength(string? text, int zlen) => string.IsNullOrEmpty(text) ? "" : Cut(text, 2 * zlen, isHankaku);

    private static int Width(string s, Func<char, bool> isHalf)
    {
        int width = 0;
        foreach (char c in s)
        {
            width += isHalf(c) ? 1 : 2;
        }
        return width;
    }

    private static string Cut(string s, int limit, Func<char, bool> isHalf)
    {
        int width = 0;
        for (int i = 0; i < s.Length; i++)
        {
            width += isHalf(s[i]) ? 1 : 2;
            if (width > limit)
            {
                return Prefix(s, i);
            }
        }
        return s;
    }

    /// <summary>A character of two units goes as a whole: half of one reaches other players as a broken sign.</summary>
    private static string Prefix(string s, int length) => s[..(length > 0 && char.IsSurrogatePair(s, length - 1) ? length - 1 : length)];
}
