/*
 * Encodes and decodes address text, and reads a query string into a dictionary in which
 * getListValue looks names up with a fallback.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net;

namespace zq3d;

public sealed partial class Utilzq3d
{
    /// <summary>As web forms write it: a space becomes "+".</summary>
    public static string urlEncode(string text) => WebUtility.UrlEncode(text);

    public static string urlDecode(string text) => WebUtility.UrlDecode(text);

    /// <summary>Splits "a=1&amp;b=2". The last of two equal names wins.</summary>
    public static Dictionary<string, string> analyzeUri(string query)
    {
        Dictionary<string, string> values = [];
        foreach (string part in query.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            // Empty pieces are dropped, so "a" and "a=" both give an empty value. Only the value
            // is unescaped, and "+" stays "+" here, unlike in urlDecode: "a=x%20y+z" gives "x
            // y+z".
            string[] pieces = part.Split('=', StringSplitOptions.RemoveEmptyEntries);
            if (pieces.Length > 0)
            {
                values[pieces[0]] = pieces.Length > 1 ? Uri.UnescapeDataString(pieces[1]) : "";
            }
        }
        return values;
    }

    [Spare]
    [return: NotNullIfNotNull(nameof(def))]
    public static string? getListValue(IReadOnlyDictionary<string, string> dictionary, string key, string? def) =>
        dictionary.TryGetValue(key, out string? value) ? value : def;
}
