using System.Globalization;

namespace util;

/// <summary>Finds single values in the compact JSON of the servers by searching the text. No blank may stand behind a colon.</summary>
public static partial class Util
{
    /// <param name="bigKey">Must stand before the key: as a rule the name of the object around it.</param>
    /// <returns>Null when it is not there. An escaped quote ends the value.</returns>
    public static string? jsonGetValue2(string text, string bigKey, string key)
    {
        int start = IndexBehind(text, bigKey, 0);
        start = start < 0 ? start : IndexBehind(text, $"\"{key}\"", start);
        if (start < 0 || ++start >= text.Length)
        {
            return null;
        }
        if (text[start] == '"')
        {
            int quote = text.IndexOf('"', start + 1);
            return quote < 0 ? null : text[(start + 1)..quote].Replace("\\/", "/");
        }
        int end = stringIndexOfCharaset(text, ",]}", start);
        return end < 0 ? null : text[start..end];
    }

    /// <returns>-1 when it is missing or no number.</returns>
    public static int jsonGetNumValue2(string text, string bigKey, string key) =>
        int.TryParse(jsonGetValue2(text, bigKey, key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : -1;

    /// <summary>The text between the next two quotes behind the key.</summary>
    [Spare]
    public static string? jsonGetValue(string src, string bigKey, string key)
    {
        int start = IndexBehind(src, bigKey, 0);
        start = start < 0 ? start : IndexBehind(src, key, start);
        int first = start < 0 || start + 1 >= src.Length ? -1 : src.IndexOf('"', start + 1);
        int second = first < 0 ? -1 : src.IndexOf('"', first + 1);
        return second < 0 ? null : src[(first + 1)..second];
    }

    /// <summary>Throws when the value is no number.</summary>
    /// <returns>-1 when it is missing.</returns>
    [Spare]
    public static int jsonGetNumValue(string src, string bigKey, string key)
    {
        int start = IndexBehind(src, bigKey, 0);
        start = start < 0 ? start : IndexBehind(src, key, start);
        if (start < 0)
        {
            return -1;
        }
        start = IndexBehind(src, ":", start);
        int end = start < 0 ? -1 : stringIndexOfCharaset(src, ",}", start);
        return end < 0 ? throw new FormatException("The value has no end.") : int.Parse(src.AsSpan(start, end - start), CultureInfo.InvariantCulture);
    }

    [Spare]
    public static bool jsonFindKey(string src, string bigKey, string key) => src.Contains(key, StringComparison.Ordinal);

    /// <returns>The first place from <paramref name="begin"/> on with one of the characters, or -1.</returns>
    public static int stringIndexOfCharaset(string text, string set, int begin)
    {
        int index = text.AsSpan(begin).IndexOfAny(set);
        return index < 0 ? -1 : begin + index;
    }

    private static int IndexBehind(string text, string key, int start)
    {
        int index = text.IndexOf(key, start, StringComparison.Ordinal);
        return index < 0 ? -1 : index + key.Length;
    }
}
