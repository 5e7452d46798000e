using System.Globalization;

namespace zq3d;

public sealed partial class Utilzq3d
{
    public static string replaceString(string text, string keyword, string? replace) =>
        string.IsNullOrEmpty(keyword) ? text : text.Replace(keyword, replace);

    /// <param name="separators">Each of its characters separates. Empty pieces are dropped.</param>
    [Spare]
    public static string[] splitString(string text, string separators) => text.Split(separators.ToCharArray(), StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A separator at the very end adds no empty piece.</summary>
    [Spare]
    public static string[] splitString(string text, string sepList, bool deleteEmptyLine)
    {
        if (deleteEmptyLine)
        {
            return splitString(text, sepList);
        }
        string[] pieces = text.Split(sepList.ToCharArray());
        return pieces[^1].Length == 0 ? pieces[..^1] : pieces;
    }

    /// <summary>Decimal, or hex after "0x". Throws for anything else.</summary>
    public static int parseInt(string s) => s.Length > 2 && s.StartsWith("0x", StringComparison.Ordinal)
        ? unchecked((int)ulong.Parse(s.AsSpan(2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture))
        : int.Parse(s, CultureInfo.InvariantCulture);

    /// <returns>Exactly <paramref name="count"/> characters: filled with zeros, or the last ones.</returns>
    public static string fixedNum(int val, int count) => val.ToString(CultureInfo.InvariantCulture).PadLeft(count, '0')[^count..];

    public static string expandEnvString(string pattern, int number) => expandEnvString(pattern, number.ToString(CultureInfo.InvariantCulture));

    /// <summary>Puts the text in the place of the first run of "?", or without one, of the last run of "0".</summary>
    public static string expandEnvString(string pattern, string text)
    {
        int start = pattern.IndexOf('?');
        int end = start;
        if (start >= 0)
        {
            while (end < pattern.Length && pattern[end] == '?')
            {
                end++;
            }
        }
        else
        {
            start = end = pattern.LastIndexOf('0') + 1;
            while (start > 0 && pattern[start - 1] == '0')
            {
                start--;
            }
        }
        return start == end ? pattern : string.Concat(pattern.AsSpan(0, start), text.PadLeft(end - start, '0'), pattern.AsSpan(end));
    }
}
