/*
 * Packs text as UTF-8 through LZComp and unpacks it again; null stays null, and bytes that LZComp
 * rejects raise an InvalidDataException.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace wrap;

public static class CompressString
{
    public static byte[] compress(string text) => new LZComp().encode(Encoding.UTF8.GetBytes(text));

    [return: NotNullIfNotNull(nameof(bytes))]
    public static string? decompress(byte[]? bytes) =>
        bytes is null ? null : Encoding.UTF8.GetString(new LZComp().decode(bytes)
        ?? throw new InvalidDataException("The record is not well packed."));
}
