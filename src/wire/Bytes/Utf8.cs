using System.Text;

namespace Wire;

public static class Utf8
{
    /// <returns>Empty when the bytes are no text.</returns>
    public static string ToText(ReadOnlySpan<byte> bytes) => System.Text.Unicode.Utf8.IsValid(bytes) ? Encoding.UTF8.GetString(bytes) : "";
}
