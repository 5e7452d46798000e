/*
 * Compares and cleans strings by thin wrappers over the string methods; a null receiver or key
 * throws, since nothing is checked here.
 */
namespace yxMobile;

public static class StringExtensions
{
    private const char FullWidthLeftBracket = '\uFF3B';
    private const char FullWidthRightBracket = '\uFF3D';

    public static bool ContainsNoCase(this string s, string key) => s.Contains(key, StringComparison.OrdinalIgnoreCase);

    [Spare]
    public static bool ContainsNoCaseByKeyIsLowerCase(this string s, string key) => s.ContainsNoCase(key);

    /// <summary>
    /// Follows the current culture, unlike ContainsNoCase, which is ordinal: under a Turkish
    /// culture "I" and "i" differ here.
    /// </summary>
    [Spare]
    public static bool EqualsIgnoreCase(this string s, string r) => s.Equals(r, StringComparison.CurrentCultureIgnoreCase);

    /// <summary>Players' texts must not open colour codes of the interface.</summary>
    [Spare]
    public static string SanitizeLUMOBBCode(this string s) => s.Replace('[', FullWidthLeftBracket).Replace(']', FullWidthRightBracket);
}
