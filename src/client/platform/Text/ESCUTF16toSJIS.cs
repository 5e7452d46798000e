using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text;

namespace util;

/// <summary>Undoes the backslash escapes of texts that web answers hold.</summary>
public static class ESCUTF16toSJIS
{
    private const char FullWidthTilde = '\uFF5E';
    private const char WaveDash = '\u301C';

    /// <returns>The lines of the text.</returns>
    [return: NotNullIfNotNull(nameof(text))]
    public static string[]? getSJIS(string? text)
    {
        if (text is null)
        {
            return null;
        }
        List<string> lines = [];
        var line = new StringBuilder();
        int next;
        for (int start = 0; start < text.Length; start = next)
        {
            // Searching from start + 1 skips the backslash that opens this piece; otherwise the
            // loop would not advance.
            next = text.IndexOf('\\', start + 1);
            next = next < 0 ? text.Length : next;
            ReadOnlySpan<char> piece = text.AsSpan(start, next - start);
            if (piece.StartsWith("\\/"))
            {
                line.Append(piece[1..]);
            }
            else if (piece.StartsWith("\\n"))
            {
                lines.Add(Finish(line));
                line.Append(piece[2..]);
            }
            else if (!piece.StartsWith("\\u"))
            {
                line.Append(piece);
            }
            else if (piece.Length >= 6 && ushort.TryParse(piece[2..6], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out ushort code))
            {
                // Only the escaped tilde is mapped; one written literally passes unchanged.
                line.Append(code == FullWidthTilde ? WaveDash : (char)code).Append(piece[6..]);
            }
        }
        // The last line has no \n behind it; an empty text thus gives one empty line.
        lines.Add(Finish(line));
        return [.. lines];
    }

    /// <summary>Half of a surrogate pair alone becomes U+FFFD.</summary>
    private static string Finish(StringBuilder line)
    {
        string text = Encoding.UTF8.GetString(Encoding.UTF8.GetBytes(line.ToString()));
        line.Clear();
        return text;
    }
}
