using System.Globalization;
using Microsoft.Extensions.Primitives;

namespace Server;

/// <summary>The fields of a request, from its address and its form. Nothing is taken that was not checked.</summary>
public sealed class Fields(IReadOnlyDictionary<string, StringValues> fields)
{
    private const int Longest = 4096;

    /// <returns>Text without control characters.</returns>
    public string Text(string name, int shortest = 0, int longest = 256)
    {
        string value = Find(name);
        return value.Length >= shortest && value.Length <= Math.Min(longest, Longest) && !value.Any(char.IsControl) ? value : throw Bad(name);
    }

    public int Number(string name, int least = 0, int most = int.MaxValue) =>
        int.TryParse(Find(name), NumberStyles.None, CultureInfo.InvariantCulture, out int value) && value >= least && value <= most ? value : throw Bad(name);

    public string OneOf(string name, params ReadOnlySpan<string> allowed)
    {
        string value = Find(name);
        return allowed.Contains(value) ? value : throw Bad(name);
    }

    /// <returns>Lower-case letters and digits of a number in base 16, or an empty text when it may be missing.</returns>
    public string Hex(string name, int length, bool optional = false)
    {
        string value = Find(name);
        return optional && value.Length == 0 || value.Length == length && value.All(char.IsAsciiHexDigitLower) ? value : throw Bad(name);
    }

    public string Language(string name = "lang") => OneOf(name, "ja", "en", "zh-tw");

    public static BadFieldException Bad(string name) => new($"The field {name} is missing or wrong.");

    private string Find(string name) => fields.TryGetValue(name, out StringValues values) ? values.Count == 1 ? values.ToString() : throw Bad(name) : "";
}
